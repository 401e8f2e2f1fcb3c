/** Pictures that the native side draws. It has a view of its own for each interface. */
import type { ComponentProps } from 'react';

import { FaceCamera, OlderFaceCamera, OlderSecurityCamera, SecurityCamera } from '../native/views';
import { useApp } from '../state/app';

type Props = ComponentProps<typeof SecurityCamera>;

const useIsOlder = () => useApp((app) => app.theme === 'older');

/** What the security camera shows that is playing. */
export const SecurityCameraView = (props: Props) =>
  useIsOlder() ? <OlderSecurityCamera {...props} /> : <SecurityCamera {...props} />;

/** What the front camera sees. */
export const FaceCameraView = (props: Props) =>
  useIsOlder() ? <OlderFaceCamera {...props} /> : <FaceCamera {...props} />;

import type { StyleProp, ViewStyle } from 'react-native';

import { CameraSurface } from '../platform/CameraSurface';

interface SecurityCameraViewProps {
  style?: StyleProp<ViewStyle>;
  /** The page that shows the camera. */
  currentpage?: string;
}

/** The picture of the security camera that is playing, on one of the app's pages. */
export function SecurityCameraView({ style, currentpage = '' }: SecurityCameraViewProps) {
  return <CameraSurface style={style} currentpage={currentpage} />;
}

import type { StyleProp, ViewStyle } from 'react-native';

import { SecurityCamera } from '../native/views';

interface SecurityCameraViewProps {
  style?: StyleProp<ViewStyle>;
  /** The page that shows the camera. */
  currentpage?: string;
}

/** The picture of the security camera that is playing, on one of the app's pages. */
export const SecurityCameraView = ({ style, currentpage = '' }: SecurityCameraViewProps) => (
  <SecurityCamera style={style} currentpage={currentpage} />
);

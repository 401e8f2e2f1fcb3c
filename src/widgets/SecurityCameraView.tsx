import type { StyleProp, ViewStyle } from 'react-native';

import { SecurityCamera } from '../native/views';

/** The picture of the security camera that is playing. One page at a time shows it, so that none needs a name. */
export const SecurityCameraView = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <SecurityCamera style={style} currentpage="" />
);

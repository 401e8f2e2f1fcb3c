import { View, type ViewStyle } from 'react-native';

import { boxStyle } from '../drawing/Picture';
import type { LifeIconProps } from './kinds';

/** An empty box that keeps rows aligned where there is no icon. */
export function IconDummy({ style }: LifeIconProps) {
  return <View style={boxStyle(style) as ViewStyle} />;
}

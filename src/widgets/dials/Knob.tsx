import type { ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';

import { useLife } from '../../theme/LifeTheme';
import type { Point } from './dialMath';

interface KnobProps {
  /** Its middle. */
  at: Point;
  radius: number;
  isHeld: boolean;
  look: ViewStyle;
  children?: ReactNode;
}

/** What the finger drags; a halo shows around the finger that it has got hold of it. */
export function Knob({ at, radius, isHeld, look, children }: KnobProps) {
  const { styles, constants } = useLife();
  const place: ViewStyle = {
    position: 'absolute',
    left: at.x - radius,
    top: at.y - radius,
    width: 2 * radius,
    height: 2 * radius,
    borderRadius: radius,
    boxShadow: isHeld ? `0 0 0 ${0.35 * radius}px ${constants.btnActiveBgColorHT}` : '0 1px 4px rgba(0,0,0,0.3)',
  };
  return <View style={[styles.centred, place, look]}>{children}</View>;
}

import type { ReactNode } from 'react';
import { View } from 'react-native';

import { useLife } from '../../theme/LifeTheme';

/** The raised disc inside a dial's ring. */
export function Disc({ size, children }: { size: number; children: ReactNode }) {
  const { styles, constants } = useLife();
  const look = {
    width: size,
    height: size,
    borderRadius: size / 2,
    backgroundColor: constants.isDark ? constants.cardBgColor : constants.appBgColor, // shadows don't show on black
    boxShadow: constants.isDark ? '0 3px 10px rgba(0,0,0,0.75)' : '0 3px 6px rgba(0,0,0,0.3)',
  };
  return <View style={[styles.centred, look]}>{children}</View>;
}

import type { ViewStyle } from 'react-native';

import type { sidewaysBar as Bar } from './sidewaysBar';

const thin = { scrollbarWidth: 'thin', scrollbarColor: 'rgba(255,255,255,0.45) transparent' } as ViewStyle;

/** A plain mouse has nothing else to scroll sideways with. */
export const sidewaysBar: typeof Bar = globalThis.matchMedia?.('(pointer: fine)').matches
  ? { showsHorizontalScrollIndicator: true, style: thin }
  : { showsHorizontalScrollIndicator: false };

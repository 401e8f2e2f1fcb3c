import type { ComponentProps } from 'react';
import { View } from 'react-native';

import type { GestureRoot as PhoneGestureRoot } from './GestureRoot';

/** As GestureRoot.tsx. In a browser navigation doesn't follow fingers: the packages for that stay out of the page. */
export const GestureRoot = ({ children }: ComponentProps<typeof PhoneGestureRoot>) => (
  <View style={{ flex: 1 }}>{children}</View>
);

import { type ComponentProps, useEffect } from 'react';
import { View } from 'react-native';

import type { GestureRoot as PhoneGestureRoot } from './GestureRoot';
import { ignoreStrayPresses } from './strayPresses';

/** As GestureRoot.tsx. In a browser navigation doesn't follow fingers: the packages for that stay out of the page. */
export function GestureRoot({ children }: ComponentProps<typeof PhoneGestureRoot>) {
  useEffect(ignoreStrayPresses, []);
  return <View style={{ flex: 1 }}>{children}</View>;
}

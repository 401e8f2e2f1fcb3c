import type { ReactNode } from 'react';
import { View } from 'react-native';

import { useLife } from '../../theme/LifeTheme';

/** The line of `NotePill`s on a panel. It keeps its place when there is nothing to say. */
export function NoteLine({ children }: { children: ReactNode }) {
  const { styles, constants } = useLife();
  const look = {
    minHeight: constants.touch,
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: constants.space.s,
    rowGap: constants.space.xs,
  } as const;
  return <View style={[styles.row, look]}>{children}</View>;
}

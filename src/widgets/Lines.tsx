import { Children, type PropsWithChildren } from 'react';
import { View } from 'react-native';

import { useLife } from '../theme/LifeTheme';

/** Lines of a list, side by side where there is room for two. They are read row by row. */
export function Lines({ children }: PropsWithChildren) {
  const { styles, constants } = useLife();
  const { columns } = constants;
  if (columns === 1) return children;
  return (
    <View style={styles.lines}>
      {Children.map(children, (line) => line && <View style={styles.lines_line}>{line}</View>)}
    </View>
  );
}

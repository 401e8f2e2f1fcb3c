/*
 * Draws a link as its name followed by an arrow, at least one touch target high; the label for
 * screen readers leaves the arrow out.
 */
import { Text } from 'react-native';

import { useLife } from '../../theme/LifeTheme';
import { Touch } from '../../widgets/Touch';

/** To a page of what a panel is about. */
export function PageLink({ to, onPress }: { to: string; onPress: () => void }) {
  const { styles, constants } = useLife();
  return (
    <Touch label={to} role="link" onPress={onPress} style={[styles.row, { minHeight: constants.touch }]}>
      <Text style={[styles.value, { color: constants.activeInkColor }]}>{`${to}   ›`}</Text>
    </Touch>
  );
}

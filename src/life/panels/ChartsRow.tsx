/*
 * Draws a pressable row that pushes the chart page and hands it the component row which the
 * surrounding panel reports. It has to stand within a panel's context, and it draws nothing where
 * the interface has no such page.
 */
import { Text } from 'react-native';
import { usePanel } from '../../control/panel';
import { IconCharts, IconRight } from '../../icons/life';
import { about, hasPage, useLifeNavigation } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { Touch } from '../../widgets/Touch';

/** The way to the charts of a component that measures something. */
export function ChartsRow() {
  const { styles, constants } = useLife();
  const { reported } = usePanel();
  const { push } = useLifeNavigation();
  const { width } = styles.main_controlpanel_sliderow;
  // Stands behind the hooks, so that each render calls the same ones in the same order.
  if (!hasPage('LifeChart')) return null;
  return (
    <Touch
      label="Charts"
      onPress={() => push('LifeChart', about(reported))}
      style={[styles.listRow, { width, borderBottomWidth: 0, borderRadius: constants.space.m }]}
    >
      <IconCharts style={styles.icon} />
      <Text style={[styles.strong, styles.fill]}>Charts</Text>
      <IconRight style={styles.icon_small} />
    </Touch>
  );
}

import { Text, View } from 'react-native';

import { PageScroll } from '../../frames/PageScroll';
import { IconAircon, IconHub, IconRight } from '../../icons/life';
import type { Row } from '../../protocol';
import { openDiagnosis } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { ListHeading } from '../../widgets/ListHeading';
import { later } from '../../widgets/later';
import { Button, Touch } from '../../widgets/Touch';
import { isACSystem, readHeaderSystem } from './headerSystem';
import { useOpenSystem } from './useOpenSystem';

const InstallerTools = later(() => import('./InstallerTools'), 'InstallerTools');

const reachWords = (reach: number) =>
  reach >= 10 ? 'On this network' : reach > 0 ? 'Through the cloud' : 'Not in reach';

/** The home of an installer who has no location chosen: the systems of the house that he is in. */
export function FoundSystems({ rows, selected }: { rows: readonly Row[]; selected?: Row }) {
  const { styles, constants } = useLife();
  const open = useOpenSystem();

  if (rows.length === 0) {
    return (
      <View style={[styles.main_centered, { gap: constants.space.l, padding: constants.space.xl }]}>
        <Text role="heading" aria-level={2} style={styles.title}>
          No System Discovered
        </Text>
        <Button title="Check Network" onPress={openDiagnosis} />
      </View>
    );
  }
  return (
    <PageScroll>
      <ListHeading title="Systems Found" />
      {rows.map((row) => {
        const { uid, name, reach } = readHeaderSystem(row);
        const Icon = isACSystem(row) ? IconAircon : IconHub;
        return (
          <Touch key={uid} label={name} onPress={() => open(row)} style={styles.listRow}>
            <Icon style={styles.main_categorylist_row_icon} />
            <View style={styles.main_category_sensor_row}>
              <Text numberOfLines={1} style={styles.strong}>
                {name}
              </Text>
              <Text style={styles.note}>{reachWords(reach)}</Text>
            </View>
            <IconRight style={styles.icon} />
          </Touch>
        );
      })}
      {selected && <InstallerTools system={selected} />}
    </PageScroll>
  );
}

/*
 * Lists the zones of a system with the time each has run in a span of days, and opens a zone when
 * it is tapped. The usage is handed in ready; only the zones' rows are looked up here.
 */
import { Text, View } from 'react-native';

import { zoneKind } from '../../climate/zoneRecord';
import { nameOf } from '../../control/kind';
import { componentKey, useRows } from '../../data';
import { totalOf } from '../../energy/powerLog';
import { daysUsage, type Usage, zoneRunText } from '../../energy/usage';
import { IconActivity, IconRight } from '../../icons/life';
import type { Row } from '../../protocol';
import { memberQueries } from '../../protocol/memberQueries';
import { useOpenComponent } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { Touch } from '../../widgets/Touch';

interface Props {
  system: Row;
  usage: Usage;
  first: Date;
  days: number;
}

/** For how long each zone of a system has run in these days. */
export function ZoneRuns({ system, usage, first, days }: Props) {
  const { styles, constants } = useLife();
  const open = useOpenComponent();
  const { rows = [] } = useRows(memberQueries.zones(system));
  const runs = rows.flatMap((row) => {
    // The key ends in the third entry of the row, as in `halvio_zones_3`. Days without a record
    // are undefined and dropped, while days of 0 minutes stay: undefined, 0, 35 becomes 0, 35.
    const known = daysUsage(usage, `halvio_zones_${row[2]}`, first, days).filter((minutes) => minutes !== undefined);
    // The empty list makes flatMap leave out a zone of which nothing is known; one known to have
    // run 0 minutes is still listed.
    return known.length > 0 ? [{ row, name: nameOf(row, zoneKind), text: zoneRunText(totalOf(known)) }] : [];
  });
  // Also the case until the rows have come, as they default to an empty list.
  if (runs.length === 0) return null;
  return (
    <View>
      {runs.map(({ row, name, text }) => (
        <Touch key={componentKey(row)} label={`${name}, ${text}`} onPress={() => open(row)} style={styles.tallRow}>
          <IconActivity style={styles.icon} />
          <View style={[styles.fill, { marginLeft: constants.space.m }]}>
            <Text style={styles.strong}>{name}</Text>
            <Text style={styles.note}>{text}</Text>
          </View>
          <IconRight style={styles.icon} />
        </Touch>
      ))}
    </View>
  );
}

/*
 * Lets the user switch between three views of a power monitor, two of them imported and the third,
 * the meters, built here. MonitorCharts holds the choice and gives the chosen page the monitor's
 * row. The page of meters fetches the monitor's channels, drops the disabled ones and gives each
 * of the others to a Load, which follows its own row from there.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';

import { useContact } from '../../control/contact';
import { useHubLost, useWhileTold } from '../../control/infoMessage';
import { life, useControl, useFreshRows } from '../../data';
import { IconCharts } from '../../icons/life';
import { powerChannel, type Row } from '../../protocol';
import { memberQueries } from '../../protocol/memberQueries';
import { seriesColor } from '../../theme/colors';
import { useLife } from '../../theme/LifeTheme';
import { ChoiceRow } from '../../widgets/ChoiceRow';
import { EmptyPage } from '../../widgets/EmptyPage';
import { PowerChart } from './PowerChart';
import { PowerShares } from './PowerShares';
import { LoadMeter } from './powerPanels';

/**
 * A component of its own because each circuit needs its own useControl, and hooks can't be called
 * in a loop of changing length. The colour goes by the channel number in the row, as in
 * CircuitLines, so a circuit looks the same in both.
 */
function Load({ row, side }: { row: Row; side: number }) {
  const { constants } = useLife();
  const { row: now } = useControl(row);
  return (
    <LoadMeter
      row={now}
      title={powerChannel.read(now).Name}
      colour={seriesColor(constants, Number(row[2]))}
      style={{ width: side, height: side }}
    />
  );
}

/** What flows at the moment, a meter for each circuit. */
function PowerLoads({ row }: { row: Row }) {
  const { styles, constants } = useLife();
  const { width } = styles.main_chartpanel_chart;
  // At least two meters stand side by side, more where each gets 170 zoomed units. At zoom 1 a
  // width of 600 gives three of 200, and a width of 300 gives two of 150.
  const beside = Math.max(2, Math.floor(width / (170 * constants.zoomfactor)));
  useWhileTold(useHubLost(row));
  const isStale = useContact(row) === 'lost';
  const { rows: channels } = useFreshRows(memberQueries.channels(row), { period: life.updtMilliSecs });
  const circuits = (channels ?? []).filter((each) => powerChannel.read(each).Enabled);
  // Only said once the channels are known; until then the list is empty merely because nothing has
  // come.
  if (channels && circuits.length === 0) return <EmptyPage icon={<IconCharts />} text="All circuits are disabled." />;
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={{ alignItems: 'center' }}>
      <View style={[styles.row, { width, flexWrap: 'wrap', justifyContent: 'center' }, isStale && styles.stale]}>
        {circuits.map((each) => (
          <Load key={each[2]} row={each} side={Math.floor(width / beside)} />
        ))}
      </View>
    </ScrollView>
  );
}

/**
 * Name, label and component. The first entry is also what MonitorCharts falls back to.
 */
const pages = [
  ['graphs', 'Graphs', PowerChart],
  ['shares', 'Shares', PowerShares],
  ['loads', 'Loads', PowerLoads],
] as const;

/** All that a power monitor can tell: through time, by circuit, and now. */
export function MonitorCharts({ row, first }: { row: Row; first?: string }) {
  const { constants } = useLife();
  // An unknown or absent first opens the graphs. It counts only on mounting, so a caller that
  // wants another page opened later must remount this, as NuScreenChart does with its key.
  const [chosen, choose] = useState(pages.find(([name]) => name === first)?.[0] ?? 'graphs');
  const [, , Page] = pages.find(([name]) => name === chosen) ?? pages[0];
  return (
    <>
      <View style={{ padding: constants.space.m }}>
        <ChoiceRow label="View" choices={pages} chosen={chosen} onChoose={choose} />
      </View>
      <Page row={row} first={first} />
    </>
  );
}

/** What a power monitor and its channels measure now, and how today compares with the days before. */
import { View } from 'react-native';

import { useContact } from '../../control/contact';
import { usePanel } from '../../control/panel';
import { useCloudLog } from '../../data';
import { asEnergy, type DaySummary, summarizeDayPowerLog } from '../../energy/daySummary';
import { startOf } from '../../energy/periods';
import { loadPowerLog, wholeUse } from '../../energy/powerLog';
import { useLoad } from '../../energy/useLoad';
import { usePowerMonitor } from '../../energy/usePowerMonitor';
import { ChartsRow } from '../../frames/panels/ChartsRow';
import { FactsPanel } from '../../frames/panels/FactsPanel';
import { NameBlock } from '../../frames/panels/NameBlock';
import { PageRow } from '../../frames/panels/PageRow';
import { PanelFrame } from '../../frames/panels/PanelFrame';
import { IconDiverter } from '../../icons/life';
import { component, powerChannel, type Row } from '../../protocol';
import { about, useLifeNavigation } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import type { MeterProps } from '../../widgets/dials/Meter';
import { SpinMeter } from '../../widgets/dials/SpinMeter';

interface LoadProps extends Pick<MeterProps, 'title' | 'style' | 'colour'> {
  row: Row;
}

/** The more flows, the faster its pointer runs. It stands still while nobody knows what flows now. */
export function LoadMeter({ row, ...look }: LoadProps) {
  // An unknown load is kept apart from none: undefined reads "…", 0 reads "--" and 1500 reads
  // "1.50" with the unit kW. When contact is lost `read` drops to 0, but the figure still follows
  // the load. A battery warning needs a plain 0, so a channel that tells nothing of a battery
  // gives none.
  const { battery } = powerChannel.read(row);
  const load = useLoad(row);
  const watts = load ?? 0;
  const isKnown = useContact(row) !== 'lost';
  return (
    <SpinMeter
      {...look}
      typ="PWRCH"
      read={isKnown ? Math.max(0, watts) : 0}
      cursor={watts > 0}
      readstring={load === undefined ? '…' : watts === 0 ? '--' : (watts / 1000).toFixed(2)}
      unit={watts > 0 ? 'kW' : ''}
      battwarn={battery === 0}
    />
  );
}

export function ControlPanelPowerMonitorChannel() {
  const { styles } = useLife();
  const { row } = usePanel();
  const { Name, Generate } = powerChannel.read(row);
  return (
    <PanelFrame actions={<ChartsRow />}>
      <NameBlock name={Name} lines={[Generate ? 'POWER GENERATION' : 'POWER CONSUMPTION']} />
      <LoadMeter row={row} title="Power Load" style={styles.main_controlpanel_wheel} />
    </PanelFrame>
  );
}

/**
 * The score of the summary is the index here: 0 is "Good", 2 is "Warning".
 */
const verdicts = ['Good', 'Check', 'Warning'] as const;

/** Today beside the same hours of the two days before. */
function useDaySummary(row: Row): { today?: DaySummary; failed?: boolean } {
  const { uid } = component.read(row);
  const { channels } = usePowerMonitor(uid);
  // The two earlier days are counted back from the start of this log, so it has to come first.
  const today = useCloudLog(loadPowerLog, { uid, period: 'minutes', day: undefined }, true);
  const start = today.log?.start;
  // Gives undefined until that start is known, and useCloudLog then has no query to work with.
  // With a start, 1 step means yesterday and 2 the day before it.
  const dayBefore = (steps: number) =>
    start && ({ uid, period: 'minutes', day: startOf('day', start, -steps) } as const);
  const yesterday = useCloudLog(loadPowerLog, dayBefore(1));
  const before = useCloudLog(loadPowerLog, dayBefore(2));
  const generating = channels.filter((each) => powerChannel.read(each).Generate);
  // The summary knows channels by number, whereas a row holds its idx as text in the third entry.
  const numbersOf = (rows: readonly Row[]) => rows.map(([, , idx]) => Number(idx));
  // Only today's log is indispensable. If one of the earlier days is missing or has failed,
  // undefined takes its place in `others` and the summary is still made; `failed` therefore speaks
  // of today alone.
  if (!today.log || channels.length === 0) return { failed: today.failed };
  const others = [yesterday.log?.datasets, before.log?.datasets];
  return {
    today: summarizeDayPowerLog(today.log.datasets, others, numbersOf(wholeUse(channels)), numbersOf(generating)),
  };
}

/**
 * Until there is a summary the name has a single neutral line beneath it, and the meter tells
 * whether the log is awaited or has failed.
 */
export function ControlPanelPowerMonitorSys() {
  const { styles } = useLife();
  const { row } = usePanel();
  const { push } = useLifeNavigation();
  const { today, failed } = useDaySummary(row);
  const kWh = (watts: number) => `${asEnergy(watts).toFixed(1)} kWh`;
  // A peak of 4200 reads "UP TO 4.2 kW AT ONCE". The line on generation appears only if something
  // was generated, so a house without it sees two lines.
  const lines = today
    ? [
        `TODAY ${kWh(today.consumed)} USED`,
        ...(today.generated > 0 ? [`${kWh(today.generated)} GENERATED`] : []),
        `UP TO ${(today.peak / 1000).toFixed(1)} kW AT ONCE`,
      ]
    : ['POWER MONITOR'];
  const facts = <NameBlock name={component.read(row).name} lines={lines} />;
  const ways = (
    <View>
      <PageRow title="Solar Diverters" icon={<IconDiverter />} onPress={() => push('LifeDiverters', about(row))} />
      <ChartsRow />
    </View>
  );
  return (
    <FactsPanel facts={facts} more={ways}>
      <SpinMeter
        style={styles.main_controlpanel_wheel}
        typ="Monitor"
        title={today ? 'Today' : failed ? 'No log at the moment' : 'Waiting for the log'}
        readstring={today ? verdicts[today.score] : failed ? '--' : '…'}
        unit=""
      />
    </FactsPanel>
  );
}

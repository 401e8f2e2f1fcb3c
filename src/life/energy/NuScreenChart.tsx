/*
 * Opens the chart that suits the component named in the route. The live row decides both the title
 * and the chart, and a type without a chart gets an empty page. The entry page is passed on as the
 * chart's first view and is also its key, so another entry page starts the chart anew.
 */
import { useRoute } from '@react-navigation/native';

import { useControl } from '../../data';
import { chartedSensor } from '../../energy/readings';
import { ScreenFrame } from '../../frames/ScreenFrame';
import { IconCharts } from '../../icons/life';
import { component, powerChannel, type Row } from '../../protocol';
import type { LifeRoutes } from '../../state/navigation';
import { EmptyPage } from '../../widgets/EmptyPage';
import { MonitorCharts } from './MonitorCharts';
import { PowerChart } from './PowerChart';
import { SensorChart } from './SensorChart';
import { StationChart } from './StationChart';

const charts = { STATION: StationChart, PWRCH: PowerChart, Monitor: MonitorCharts };

/**
 * The types in the table above get no subtitle, so a power channel carries its name in the title.
 */
function titleOf(row: Row): string {
  const { Type, name } = component.read(row);
  if (Type === 'PWRCH') return `${name} ${powerChannel.read(row).Generate ? 'Power Generation' : 'Power Consumption'}`;
  if (Type === 'Monitor') return 'Power Monitor';
  return Type === 'STATION' ? 'Station Runtime' : (chartedSensor(row)?.title ?? 'Charts');
}

/** What a component has measured or done through time. */
export function NuScreenChart() {
  const { args = [], entrypage } = useRoute().params as LifeRoutes['LifeChart'];
  const { reported } = useControl(args);
  const { Type, name } = component.read(reported);
  // A charted sensor goes before the table. The cast hides that Type may be missing there, which
  // leaves Chart undefined.
  const Chart = chartedSensor(reported) ? SensorChart : charts[Type as keyof typeof charts];
  return (
    <ScreenFrame title={titleOf(reported)} subtitle={Type in charts ? undefined : name}>
      {Chart ? (
        <Chart key={entrypage} row={reported} first={entrypage} />
      ) : (
        <EmptyPage icon={<IconCharts />} text="Chart is not available for this type of device" />
      )}
    </ScreenFrame>
  );
}

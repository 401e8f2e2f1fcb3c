/*
 * Shows the minutes a single irrigation station has run on each day of a week, as bars. The chosen
 * day becomes a number of weeks back for the system log, and weekMinutes picks this station's runs
 * out of the log by its idx.
 */
import { useState } from 'react';

import { loadSystemLog, useCloudLog } from '../../data';
import { backTo, type ShownDay, startOf } from '../../energy/periods';
import { weekMinutes } from '../../energy/stationRuns';
import { component, type Row } from '../../protocol';
import { useLife } from '../../theme/LifeTheme';
import { chartLabels } from '../../values/chartLabels';
import { Chart } from '../../widgets/charts/Chart';
import { ChartFrame } from './ChartFrame';

/**
 * Kept outside the component, so that useCloudLog gets the same function at each render.
 */
const loadWeek = ({ uid, day }: { uid: string; day: ShownDay }) =>
  loadSystemLog({ uid, type: 'stations', back: backTo('week', day) });

/** How long a station of the irrigation has run on the days of a week. */
export function StationChart({ row }: { row: Row }) {
  const { constants } = useLife();
  const [day, setDay] = useState<ShownDay>();
  const { uid, idx } = component.read(row);
  const { log, failed, again } = useCloudLog(loadWeek, { uid, day }, !day);
  // The week is counted from the start of the log that has come, not from the chosen day, so bars
  // and heading agree while another week is loading.
  return (
    <ChartFrame start={log?.start} period="week" {...{ day, setDay, failed, again }}>
      <Chart
        label="Minutes of watering"
        unit="min"
        kind="bars"
        series={[
          {
            samples: log ? weekMinutes(log.datasets, startOf('week', log.start), idx) : [],
            colour: constants.activeInkColor,
          },
        ]}
        labels={chartLabels.weekdayAbbrs}
        when={(weekday) => chartLabels.weekdayNames[weekday] ?? ''}
        say={(minutes) => `${minutes} ${minutes === 1 ? 'minute' : 'minutes'}`}
      />
    </ChartFrame>
  );
}

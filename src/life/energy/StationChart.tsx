import { useState } from 'react';

import { loadSystemLog, useCloudLog } from '../../data';
import { weekMinutes } from '../../energy/stationRuns';
import { component, type Row } from '../../protocol';
import { useLife } from '../../theme/LifeTheme';
import { chartLabels } from '../../values/chartLabels';
import { Chart } from '../../widgets/charts/Chart';
import { ChartFrame } from './ChartFrame';

const sundayOf = (date: Date) => new Date(date.getFullYear(), date.getMonth(), date.getDate() - date.getDay());

/** How long a station of the irrigation has run on the days of a week. */
export function StationChart({ row }: { row: Row }) {
  const { constants } = useLife();
  const [back, setBack] = useState(0);
  const { uid, idx } = component.read(row);
  const { log, failed, again } = useCloudLog(loadSystemLog, { uid, type: 'stations', back });
  return (
    <ChartFrame start={log?.start} period="week" {...{ back, setBack, failed, again }}>
      <Chart
        label="Minutes of watering"
        kind="bars"
        series={[
          {
            samples: log ? weekMinutes(log.datasets, sundayOf(log.start), idx) : [],
            colour: constants.activeInkColor,
          },
        ]}
        labels={chartLabels.weekdayAbbrs}
        when={(day) => chartLabels.weekdayNames[day] ?? ''}
        say={(minutes) => `${minutes} ${minutes === 1 ? 'minute' : 'minutes'}`}
      />
    </ChartFrame>
  );
}

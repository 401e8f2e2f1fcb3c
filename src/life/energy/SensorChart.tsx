import { useState } from 'react';

import { AC_SYSTEM, type LogRequest, loadSystemLog, useCloudLog } from '../../data';
import { type DayEvent, eventsOf, sunEvent, timeOf } from '../../energy/events';
import { chartedSensor, outdoorReadings, ownReadings } from '../../energy/readings';
import { IconAircon, IconPlug, IconSunRise, IconSunSet, IconThermometer } from '../../icons/life';
import { component, type Row } from '../../protocol';
import { useLife } from '../../theme/LifeTheme';
import { chartLabels } from '../../values/chartLabels';
import { isObject } from '../../values/parse';
import { Chart } from '../../widgets/charts/Chart';
import type { Mark } from '../../widgets/charts/plot';
import { Button } from '../../widgets/Touch';
import { ChartFrame } from './ChartFrame';

const eventIcons: Readonly<Record<string, Mark['icon']>> = {
  Setpoint: IconThermometer,
  WendexOn: IconPlug,
  Sunrise: IconSunRise,
  Sunset: IconSunSet,
};

const markOf = (event: DayEvent): Mark => ({
  at: Math.floor(event.second / 3600),
  icon: eventIcons[event.kind] ?? IconAircon,
  text: `${timeOf(event.second)} ${event.text}`,
});

/** The log of the same day as another one; the weather and the events come by requests of their own. */
function useDayLog(uid: string, type: LogRequest['type'], back: number, day: Date | undefined) {
  const { log } = useCloudLog(loadSystemLog, day && { uid, type, back });
  return log && day && log.start.getTime() === day.getTime() ? log.datasets : undefined;
}

/** A day of a sensor, hour by hour; beside it what was measured outside, and what the AC system did. */
export function SensorChart({ row }: { row: Row }) {
  const { constants } = useLife();
  const [back, setBack] = useState(0);
  const [explores, setExplores] = useState(false);
  const { uid, idx } = component.read(row);
  const { log, failed, again } = useCloudLog(loadSystemLog, { uid, type: 'readings', back });
  const weather = useDayLog(uid, 'weather', back, log?.start);
  const events = useDayLog(uid, 'events', back, log?.start);
  const sensor = chartedSensor(row);
  if (!sensor) return null;

  const own = ownReadings(sensor, log?.datasets, idx);
  const outdoors = outdoorReadings(sensor, weather);
  const canExplore =
    Boolean(weather || events) && own.some(({ samples }) => samples.some((sample) => sample !== undefined));
  const system = isObject(events) ? events[AC_SYSTEM] : undefined;
  const sun = sensor.outdoors ? [sunEvent(weather, 'Sunrise'), sunEvent(weather, 'Sunset')] : [];
  const happened = [...eventsOf(system, sensor.events), ...sun].filter((event) => event !== undefined);
  const colours = [constants.activeInkColor, constants.warnColor];

  return (
    <ChartFrame
      start={log?.start}
      period="day"
      {...{ back, setBack, failed, again }}
      actions={
        canExplore && (
          <Button
            title={explores ? 'Only this sensor' : 'Explore'}
            aria-pressed={explores}
            onPress={() => setExplores(!explores)}
          />
        )
      }
    >
      <Chart
        key={String(back)}
        label={sensor.title}
        kind="lines"
        series={[
          ...own.map(({ legend, samples }, i) => ({
            name: legend ?? (explores && outdoors ? 'inside' : undefined),
            samples,
            colour: colours[i] ?? constants.secondaryTextColor,
          })),
          ...(explores && outdoors
            ? [{ name: 'outside', samples: outdoors, colour: constants.secondaryTextColor, dashed: true }]
            : []),
        ]}
        labels={chartLabels.dayHours}
        when={(hour) => `${hour}:00`}
        say={sensor.say}
        marks={explores ? happened.map(markOf) : []}
        band={explores ? sensor.band : undefined}
      />
    </ChartFrame>
  );
}

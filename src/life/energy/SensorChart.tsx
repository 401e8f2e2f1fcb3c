/*
 * Draws one day of a sensor as lines and, once the user explores, adds the outdoor readings, the
 * events of the day and the sensor's band. The readings are loaded first; their start then fixes
 * the day for the weather and the events, so that all three belong together. What a sensor reads,
 * how it is told and which events matter to it comes from chartedSensor.
 */
import { useState } from 'react';

import { useCloudLog } from '../../data';
import { eventsOf, inOrder, sunEvent } from '../../energy/events';
import type { ShownDay } from '../../energy/periods';
import { chartedSensor, outdoorReadings, ownReadings } from '../../energy/readings';
import { loadDay, useDayLog } from '../../energy/useDayLog';
import { component, type Row } from '../../protocol';
import { useLife } from '../../theme/LifeTheme';
import { chartLabels } from '../../values/chartLabels';
import { isObject } from '../../values/parse';
import { Chart } from '../../widgets/charts/Chart';
import { Button } from '../../widgets/Touch';
import { ChartFrame } from './ChartFrame';
import { markOf } from './markOf';

/**
 * Marks are placed on the same 24 places as the labels: an event at second 45000, half past
 * twelve, gives 12.5 and is marked at 12.
 */
const HOURS = 24;

/** A day of a sensor, hour by hour; beside it what was measured outside, and what the AC system did. */
export function SensorChart({ row }: { row: Row }) {
  const { constants } = useLife();
  const [day, setDay] = useState<ShownDay>();
  const [explores, setExplores] = useState(false);
  const { uid, idx } = component.read(row);
  const { log, failed, again } = useCloudLog(loadDay, { uid, type: 'readings', day }, !day);
  // Without a start nothing says which day is meant, so this and the events below depend on the
  // readings.
  const weather = useDayLog(uid, 'weather', log?.start, !day);
  const events = useDayLog(uid, 'events', log?.start, !day);
  const sensor = chartedSensor(row);
  // Must stay below the hooks, since React needs the same ones in the same order at each render.
  if (!sensor) return null;

  const own = ownReadings(sensor, log?.datasets, idx);
  const outdoors = outdoorReadings(sensor, weather);
  // A reading of 0 counts as measured; only undefined is a gap. With gaps alone there is no line
  // to compare anything with, so the button is left out.
  const canExplore =
    Boolean(weather || events) && own.some(({ samples }) => samples.some((sample) => sample !== undefined));
  const sun = sensor.outdoors ? [sunEvent(weather, 'Sunrise'), sunEvent(weather, 'Sunset')] : [];
  // The shape of the events is not taken for granted: if they are no object, each key yields
  // undefined.
  const done = sensor
    .events(idx)
    .flatMap(([key, kinds]) => eventsOf(isObject(events) ? events[key] : undefined, kinds));
  // The events come grouped by key with the sun at the end, so they are sorted before they become
  // marks.
  const happened = inOrder([...done, ...sun]);
  const colours = [constants.activeInkColor, constants.warnColor];

  // A line without a legend is called "inside" only while the outdoor line is drawn beside it. The
  // first two lines have colours of their own, further ones share the secondary colour.
  return (
    <ChartFrame
      start={log?.start}
      period="day"
      {...{ day, setDay, failed, again }}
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
        unit={sensor.unit}
        say={sensor.say}
        marks={explores ? happened.map(markOf(HOURS)) : []}
        band={explores ? sensor.band : undefined}
      />
    </ChartFrame>
  );
}

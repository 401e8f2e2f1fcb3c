/*
 * Draws the electricity use of a monitor or one of its channels, and lets the user change the
 * period, measure, circuits and day. Period and day decide which log is loaded; its datasets
 * become circuits, and these become either one series for the whole or one for each chosen
 * circuit. Samples keep the amounts of the log until the chart is rendered, where a single factor
 * scales them. The total in words takes its own path through the measure, so chart and sentence
 * may use different units.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';

import { useCloudLog, useRows } from '../../data';
import { type DayEvent, switchedOn } from '../../energy/events';
import type { ShownDay } from '../../energy/periods';
import {
  addUp,
  circuitsOf,
  isUsed,
  loadPowerLog,
  type Measure,
  measuresOf,
  type PowerPeriod,
  wholeTotal,
  wholeUseOf,
} from '../../energy/powerLog';
import { useDayLog } from '../../energy/useDayLog';
import { usePowerMonitor } from '../../energy/usePowerMonitor';
import { component, type Row } from '../../protocol';
import { usePlaceOf } from '../../state/site';
import { seriesColor } from '../../theme/colors';
import { useLife } from '../../theme/LifeTheme';
import { chartLabels } from '../../values/chartLabels';
import { ChoiceRow } from '../../widgets/ChoiceRow';
import { Chart } from '../../widgets/charts/Chart';
import { Button } from '../../widgets/Touch';
import { ChartFrame } from './ChartFrame';
import { CircuitLines } from './CircuitLines';
import { markOf } from './markOf';

/**
 * Each entry holds the key, the words on the button, the labels of the axis and a function that
 * puts one place into words. Places count from 0, so in a month place 0 is told as "Day 1" and
 * place 30 as "Day 31".
 */
const periods = [
  ['minutes', '2 Mins', chartLabels.day2Minutes, (place: number) => chartLabels.day2Minutes[place] ?? ''],
  ['day', 'Day', chartLabels.dayHours, (place: number) => `${place}:00`],
  ['week', 'Week', chartLabels.weekdayAbbrs, (place: number) => chartLabels.weekdayNames[place] ?? ''],
  ['month', 'Month', chartLabels.monthDays.map((day) => Number(day) + 1), (place: number) => `Day ${place + 1}`],
  ['year', 'Year', chartLabels.yearMonthAbbrs, (place: number) => chartLabels.yearMonthAbbrs[place] ?? ''],
] as const;

/** What a sample stands for. */
const samplesOf = { minutes: 'minute', day: 'hour', week: 'day', month: 'day', year: 'month' } as const;

/** What flows at a time, where the others tell what has flowed in an hour, a day, a month. */
const power = { name: 'Power', factor: 0.001, unit: 'kW', say: (value: number) => `${value.toFixed(2)} kW` };

/** How many circuits have lines without gaps. */
const STROKES = 8;

/** What was switched on and off on the day that is shown. */
function useSwitched(uid: string, start: Date | undefined, isToday: boolean): readonly DayEvent[] {
  // The rows cover the whole place, so those with another uid are dropped before they are matched
  // with the events.
  const place = usePlaceOf([uid]);
  const { rows: components = [] } = useRows(['CategoryDevices', place, 'globaldevices']);
  const events = useDayLog(uid, 'events', start, isToday);
  return switchedOn(
    events,
    components.filter((each) => each[0] === uid),
  );
}

/** What the house uses, when, why, and what of it costs most. Of a single channel only that. */
export function PowerChart({ row, first }: { row: Row; first?: string }) {
  const { styles, constants } = useLife();
  // A `first` that is missing or is none of the keys gives 'day'.
  const [period, setPeriod] = useState<PowerPeriod>(periods.find(([name]) => name === first)?.[0] ?? 'day');
  const [chosenMeasure, setMeasure] = useState<Measure>('energy');
  // Undefined stands for the period that is still running, which is why `!day` is handed to
  // useSwitched as isToday.
  const [day, setDay] = useState<ShownDay>();
  const [chosen, setChosen] = useState<readonly string[]>([]);
  const [explores, setExplores] = useState(false);
  const { uid, idx, Type, name: ownName } = component.read(row);
  const isMonitor = Type === 'Monitor';

  const { monitor, channels } = usePowerMonitor(uid);
  const { log, failed, again } = useCloudLog(loadPowerLog, { uid, period, day }, !day);
  const measures = measuresOf(monitor);
  const isPower = period === 'minutes';
  const isDay = isPower || period === 'day';
  // Only a chart of a single day has events to mark; for week, month and year the start is held
  // back, and it is undefined too until the log has come.
  const switched = useSwitched(uid, isDay ? log?.start : undefined, !day);
  // Minutes have no choice of measure, so energy is used for their total whatever was chosen. The
  // choice itself stays in the state and counts again in the other periods.
  const measure = measures[isPower ? 'energy' : chosenMeasure];
  // For minutes a sample of 1500 times 0.001 is 1.5, told as "1.50 kW".
  const { name: title, factor, unit, say } = isPower ? power : measure;
  const [, , labels, when] = periods.find(([name]) => name === period) ?? periods[0];
  // Built on `measure` and not on the `factor` and `say` above: in minutes those speak of power,
  // while a total is still an amount of energy.
  const sayTotal = (wattHours: number) => measure.say(wattHours * measure.factor);

  // The third entry of a channel's row is its idx; a single channel keeps only its own.
  const measured = isMonitor ? channels : channels.filter((each) => each[2] === idx);
  // Unused circuits are left out for a monitor only. A single channel keeps its circuit even when
  // nothing has flowed.
  const circuits = circuitsOf(log?.datasets, measured, period).filter(({ samples }) => !isMonitor || isUsed(samples));
  // `chosen` outlives a change of period. Chosen circuits that are not among the used ones of the
  // new period are absent here, and if none is left the whole is drawn.
  const shown = isMonitor ? circuits.filter((each) => chosen.includes(each.row[2] ?? '')) : circuits;
  const colour = constants.activeInkColor;
  // Channel numbers below 8 get a solid line and those from 8 on a dashed one: 7 is solid, 8 is
  // dashed.
  const series =
    shown.length === 0
      ? [{ samples: wholeUseOf(circuits, period), colour }]
      : shown.map(({ row: [, , channel], name, samples }) => ({
          name: isMonitor ? name : undefined,
          samples,
          colour: (isMonitor && seriesColor(constants, Number(channel))) || colour,
          dashed: isMonitor && Number(channel) >= STROKES, // thin lines show less of their colours
        }));

  const { width } = styles.main_chartpanel_chart;
  // Bars are stacked only if there are several and addUp agrees for them; otherwise they are plain
  // bars.
  const kind = isPower ? 'lines' : shown.length > 1 && addUp(shown, circuits) ? 'stack' : 'bars';
  // Stays undefined for a monitor, so that its sentence speaks of the house.
  const [only] = isMonitor ? [] : circuits;
  const total = only
    ? `${ownName} has ${only.generates ? 'generated' : 'used'} ${sayTotal(only.total)}.`
    : `The house has used ${sayTotal(wholeTotal(circuits))}.`;
  // The key gives each period a fresh Chart, so nothing held inside it passes from one to another.
  // In the samples `value && …` leaves undefined as it is, where a bare multiplication would make
  // it NaN.
  return (
    <ChartFrame
      start={log?.start}
      period={isPower ? 'day' : period}
      {...{ day, setDay, failed, again }}
      actions={
        <View style={{ width, gap: constants.space.m, paddingBottom: constants.space.xl }}>
          {log && <Text style={[styles.strong, { textAlign: 'center' }]}>{total}</Text>}
          <ChoiceRow
            label="Period"
            choices={periods}
            chosen={period}
            onChoose={(next) => {
              setPeriod(next);
              // A day picked in one period is not carried into the next, which starts at the
              // present.
              setDay(undefined);
            }}
          />
          {!isPower && (
            <ChoiceRow
              label="Shown as"
              choices={Object.entries(measures).map(([key, { name }]) => [key as Measure, name] as const)}
              chosen={chosenMeasure}
              onChoose={setMeasure}
            />
          )}
          {switched.length > 0 && (
            <Button
              title={explores ? 'Only power' : 'Explore'}
              aria-pressed={explores}
              onPress={() => setExplores(!explores)}
            />
          )}
          {log && isMonitor && <CircuitLines {...{ circuits, chosen }} say={sayTotal} onChoose={setChosen} />}
        </View>
      }
    >
      <Chart
        key={period}
        label={`${title} by ${samplesOf[period]}`}
        kind={kind}
        series={series.map((each) => ({ ...each, samples: each.samples.map((value) => value && value * factor) }))}
        labels={labels}
        when={when}
        unit={unit}
        say={say}
        isFromZero
        marks={explores ? switched.map(markOf(labels.length)) : []}
      />
    </ChartFrame>
  );
}

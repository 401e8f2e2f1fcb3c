import { useState } from 'react';
import { View } from 'react-native';

import { useCloudLog, useLoadComponents } from '../../data';
import {
  channelSamples,
  energyOf,
  isUsed,
  loadPowerLog,
  type Measure,
  measuresOf,
  type PowerPeriod,
  wholeUse,
} from '../../energy/powerLog';
import { component, powerChannel, powerMonitor, type Row } from '../../protocol';
import { useApp } from '../../state/app';
import { seriesColor } from '../../theme/colors';
import { useLife } from '../../theme/LifeTheme';
import { chartLabels } from '../../values/chartLabels';
import { ChoiceRow } from '../../widgets/ChoiceRow';
import { Chart } from '../../widgets/charts/Chart';
import type { Samples } from '../../widgets/charts/plot';
import { Touch } from '../../widgets/Touch';
import { ChartFrame } from './ChartFrame';
import { UseBar } from './UseBar';

const periods = [
  ['minutes', '2 Mins', chartLabels.day2Minutes, (place: number) => chartLabels.day2Minutes[place] ?? ''],
  ['day', 'Day', chartLabels.dayHours, (place: number) => `${place}:00`],
  ['week', 'Week', chartLabels.weekdayAbbrs, (place: number) => chartLabels.weekdayNames[place] ?? ''],
  ['month', 'Month', chartLabels.monthDays.map((day) => Number(day) + 1), (place: number) => `Day ${place + 1}`],
  ['year', 'Year', chartLabels.yearMonthAbbrs, (place: number) => chartLabels.yearMonthAbbrs[place] ?? ''],
] as const;

/** What flows at a time, where the others tell what has flowed in an hour, a day, a month. */
const power = { name: 'Power', factor: 0.001, say: (value: number) => `${value.toFixed(2)} kW` };

interface Circuit {
  row: Row;
  name: string;
  generates: boolean;
  colour: string | undefined;
  samples: Samples;
  /** Watt-hours. */
  total: number;
}

const scaled = (samples: Samples, factor: number): Samples => samples.map((value) => value && value * factor);

/** All circuits together, where any of them is known. */
const summed = (circuits: readonly Circuit[], length: number): Samples =>
  Array.from({ length }, (_, place) => {
    const known = circuits.flatMap(({ samples }) => samples[place] ?? []);
    return known.length > 0 ? known.reduce((total, value) => total + value, 0) : undefined;
  });

/** What the house uses, when, and what of it costs most. Of a single channel only that. */
export function PowerChart({ row, first }: { row: Row; first?: string }) {
  const { styles, constants } = useLife();
  const siteid = useApp((app) => app.selectedsiteid);
  const [period, setPeriod] = useState<PowerPeriod>(periods.find(([name]) => name === first)?.[0] ?? 'day');
  const [chosenMeasure, setMeasure] = useState<Measure>('energy');
  const [back, setBack] = useState(0);
  const [chosen, setChosen] = useState<readonly string[]>([]);
  const { uid, idx, Type } = component.read(row);
  const isMonitor = Type === 'Monitor';

  const [known] = useLoadComponents(['CategoryDevices', siteid, 'power']);
  const { log, failed, again } = useCloudLog(loadPowerLog, { uid, period, back });
  const own = known.filter((each) => each[0] === uid);
  const measures = measuresOf(own.find((each) => each[1] === powerMonitor.group));
  const isPower = period === 'minutes';
  const measure = measures[isPower ? 'energy' : chosenMeasure];
  const { name: title, factor, say } = isPower ? power : measure;
  const [, , labels, when] = periods.find(([name]) => name === period) ?? periods[0];

  const circuits: readonly Circuit[] = own
    .filter((each) => each[1] === powerChannel.group && (isMonitor || each[2] === idx))
    .map((each) => {
      const { Name, Generate } = powerChannel.read(each);
      const samples = channelSamples(log?.datasets, Number(each[2]), period);
      const colour = seriesColor(constants, Number(each[2]));
      return { row: each, name: Name, generates: Generate, colour, samples, total: energyOf(samples, period) };
    })
    .filter(({ samples }) => !isMonitor || isUsed(samples))
    .toSorted((a, b) => Number(a.generates) - Number(b.generates) || b.total - a.total);
  const shown = isMonitor ? circuits.filter((each) => chosen.includes(each.row[2] ?? '')) : circuits;
  const whole = wholeUse(circuits.map((each) => each.row));
  const most = Math.max(...circuits.map(({ total }) => total), 0);
  const toggle = (channel: string) =>
    setChosen(chosen.includes(channel) ? chosen.filter((each) => each !== channel) : [...chosen, channel]);

  return (
    <ChartFrame
      start={log?.start}
      period={period === 'minutes' ? 'day' : period}
      {...{ back, setBack, failed, again }}
      actions={
        <View
          style={{
            width: styles.main_chartpanel_chart.width,
            gap: constants.space.m,
            paddingBottom: constants.space.xl,
          }}
        >
          <ChoiceRow
            label="Period"
            choices={periods}
            chosen={period}
            onChoose={(next) => {
              setPeriod(next);
              setBack(0);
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
          {log &&
            isMonitor &&
            circuits.map(({ row: [, , channel = ''], name, generates, colour, total }) => {
              const isChosen = chosen.includes(channel);
              const text = measure.say(total * measure.factor);
              return (
                <Touch
                  key={channel}
                  role="checkbox"
                  label={`${name}, ${text}${generates ? ' generated' : ''}`}
                  aria-checked={isChosen}
                  onPress={() => toggle(channel)}
                  style={{ minHeight: constants.touch, justifyContent: 'center' }}
                >
                  <UseBar
                    name={name}
                    text={`${generates ? '+' : ''}${text}`}
                    part={most > 0 ? total / most : 0}
                    colour={isChosen ? colour : undefined}
                  />
                </Touch>
              );
            })}
        </View>
      }
    >
      <Chart
        key={`${period} ${back}`}
        label={`${title} by ${{ minutes: 'minute', day: 'hour', week: 'day', month: 'day', year: 'month' }[period]}`}
        kind={isPower ? 'lines' : 'bars'}
        series={
          shown.length === 0
            ? [
                {
                  samples: scaled(
                    summed(
                      circuits.filter((each) => whole.includes(each.row)),
                      labels.length,
                    ),
                    factor,
                  ),
                  colour: constants.activeInkColor,
                },
              ]
            : shown.map(({ name, samples, colour = constants.activeInkColor }) => ({
                name: shown.length > 1 ? name : undefined,
                samples: scaled(samples, factor),
                colour: isMonitor ? colour : constants.activeInkColor,
              }))
        }
        labels={labels}
        when={when}
        say={say}
      />
    </ChartFrame>
  );
}

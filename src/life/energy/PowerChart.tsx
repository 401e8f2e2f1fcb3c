import { useState } from 'react';
import { View } from 'react-native';

import { useCloudLog } from '../../data';
import {
  type Circuit,
  circuitsOf,
  isUsed,
  loadPowerLog,
  type Measure,
  measuresOf,
  type PowerPeriod,
  wholeUseOf,
} from '../../energy/powerLog';
import { usePowerMonitor } from '../../energy/usePowerMonitor';
import { component, type Row } from '../../protocol';
import { seriesColor } from '../../theme/colors';
import { useLife } from '../../theme/LifeTheme';
import { chartLabels } from '../../values/chartLabels';
import { ChoiceRow } from '../../widgets/ChoiceRow';
import { Chart } from '../../widgets/charts/Chart';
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

/** What a sample stands for. */
const samplesOf = { minutes: 'minute', day: 'hour', week: 'day', month: 'day', year: 'month' } as const;

/** What flows at a time, where the others tell what has flowed in an hour, a day, a month. */
const power = { name: 'Power', factor: 0.001, say: (value: number) => `${value.toFixed(2)} kW` };

interface CircuitLineProps {
  circuit: Circuit;
  text: string;
  /** Of what the largest has used. */
  part: number;
  /** It stands in the chart. */
  isChosen: boolean;
  onPress: () => void;
}

function CircuitLine({ circuit: { row, name, generates }, text, part, isChosen, onPress }: CircuitLineProps) {
  const { constants } = useLife();
  return (
    <Touch
      role="checkbox"
      label={`${name}, ${text}${generates ? ' generated' : ''}`}
      aria-checked={isChosen}
      onPress={onPress}
      style={{ minHeight: constants.touch, justifyContent: 'center' }}
    >
      <UseBar
        name={name}
        text={`${generates ? '+' : ''}${text}`}
        part={part}
        colour={isChosen ? seriesColor(constants, Number(row[2])) : undefined}
      />
    </Touch>
  );
}

/** What the house uses, when, and what of it costs most. Of a single channel only that. */
export function PowerChart({ row, first }: { row: Row; first?: string }) {
  const { styles, constants } = useLife();
  const [period, setPeriod] = useState<PowerPeriod>(periods.find(([name]) => name === first)?.[0] ?? 'day');
  const [chosenMeasure, setMeasure] = useState<Measure>('energy');
  const [back, setBack] = useState(0);
  const [chosen, setChosen] = useState<readonly string[]>([]);
  const { uid, idx, Type } = component.read(row);
  const isMonitor = Type === 'Monitor';

  const { monitor, channels } = usePowerMonitor(uid);
  const { log, failed, again } = useCloudLog(loadPowerLog, { uid, period, back });
  const measures = measuresOf(monitor);
  const isPower = period === 'minutes';
  const measure = measures[isPower ? 'energy' : chosenMeasure];
  const { name: title, factor, say } = isPower ? power : measure;
  const [, , labels, when] = periods.find(([name]) => name === period) ?? periods[0];

  const measured = isMonitor ? channels : channels.filter((each) => each[2] === idx);
  const circuits = circuitsOf(log?.datasets, measured, period).filter(({ samples }) => !isMonitor || isUsed(samples));
  const most = Math.max(...circuits.map(({ total }) => total), 0);
  const shown = isMonitor ? circuits.filter((each) => chosen.includes(each.row[2] ?? '')) : circuits;
  const colour = constants.activeInkColor;
  const series =
    shown.length === 0
      ? [{ samples: wholeUseOf(circuits, period), colour }]
      : shown.map(({ row: [, , channel], name, samples }) => ({
          name: shown.length > 1 ? name : undefined,
          samples,
          colour: (isMonitor && seriesColor(constants, Number(channel))) || colour,
        }));
  const toggle = (channel: string) =>
    setChosen(chosen.includes(channel) ? chosen.filter((each) => each !== channel) : [...chosen, channel]);

  const { width } = styles.main_chartpanel_chart;
  return (
    <ChartFrame
      start={log?.start}
      period={isPower ? 'day' : period}
      {...{ back, setBack, failed, again }}
      actions={
        <View style={{ width, gap: constants.space.m, paddingBottom: constants.space.xl }}>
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
            circuits.map((circuit) => {
              const [, , channel = ''] = circuit.row;
              return (
                <CircuitLine
                  key={channel}
                  circuit={circuit}
                  text={measure.say(circuit.total * measure.factor)}
                  part={most > 0 ? circuit.total / most : 0}
                  isChosen={chosen.includes(channel)}
                  onPress={() => toggle(channel)}
                />
              );
            })}
        </View>
      }
    >
      <Chart
        key={`${period} ${back}`}
        label={`${title} by ${samplesOf[period]}`}
        kind={isPower ? 'lines' : 'bars'}
        series={series.map((each) => ({ ...each, samples: each.samples.map((value) => value && value * factor) }))}
        labels={labels}
        when={when}
        say={say}
      />
    </ChartFrame>
  );
}

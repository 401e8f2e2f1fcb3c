import { useState } from 'react';
import { Text, View } from 'react-native';

import { useCloudLog, useLoadComponents } from '../../data';
import {
  channelSamples,
  isUsed,
  loadPowerLog,
  type Measure,
  measuresOf,
  type PowerPeriod,
  totalOf,
  wholeUse,
} from '../../energy/powerLog';
import { component, powerChannel, powerMonitor, type Row } from '../../protocol';
import { useApp } from '../../state/app';
import { useLife } from '../../theme/LifeTheme';
import type { LifeConstants } from '../../theme/lifeConstants';
import { chartLabels } from '../../values/chartLabels';
import { prettyDateText } from '../../values/dates';
import { Chart } from '../../widgets/charts/Chart';
import { Tabs } from '../../widgets/Tabs';
import { Touch } from '../../widgets/Touch';
import { ChartFrame } from './ChartFrame';

const periods = [
  ['day', 'Day', chartLabels.dayHours, (place: number) => `${place}:00`],
  ['week', 'Week', chartLabels.weekdayAbbrs, (place: number) => chartLabels.weekdayNames[place] ?? ''],
  ['month', 'Month', chartLabels.monthDays.map((day) => Number(day) + 1), (place: number) => `Day ${place + 1}`],
  ['year', 'Year', chartLabels.yearMonthAbbrs, (place: number) => chartLabels.yearMonthAbbrs[place] ?? ''],
] as const;

/** The chosen first, at most two: pressing the first again takes both back. */
const choose = ([first, second]: readonly string[], pressed: string): readonly string[] => {
  if (first === undefined) return [pressed];
  return pressed === first ? [] : [first, pressed === second ? second : pressed];
};

/** Ways to tell two channels apart, for people who don't see red and green too. */
const colours = ({ activeInkColor, warnColor }: LifeConstants) => [activeInkColor, warnColor];

interface Channel {
  row: Row;
  name: string;
  generates: boolean;
  samples: readonly (number | undefined)[];
  total: number;
}

/** What the house uses, when, and what of it costs most. Of a single channel only that. */
export function PowerChart({ row, first }: { row: Row; first?: string }) {
  const { styles, constants } = useLife();
  const siteid = useApp((app) => app.selectedsiteid);
  const [period, setPeriod] = useState<PowerPeriod>(periods.find(([name]) => name === first)?.[0] ?? 'day');
  const [measure, setMeasure] = useState<Measure>('energy');
  const [back, setBack] = useState(0);
  const [chosen, setChosen] = useState<readonly string[]>([]);
  const { uid, idx, Type } = component.read(row);
  const isMonitor = Type === 'Monitor';

  const [known] = useLoadComponents(['CategoryDevices', siteid, 'power']);
  const { log, failed, again } = useCloudLog(loadPowerLog, { uid, period, back });
  const own = known.filter((each) => each[0] === uid);
  const measures = measuresOf(own.find((each) => each[1] === powerMonitor.group));
  const { factor, say } = measures[measure];
  const [, periodName, labels, when] = periods.find(([name]) => name === period) ?? periods[0];

  const channels: readonly Channel[] = own
    .filter((each) => each[1] === powerChannel.group && (isMonitor || each[2] === idx))
    .map((each) => {
      const { Name, Generate } = powerChannel.read(each);
      const samples = channelSamples(log?.datasets, Number(each[2]), period).map((value) => value && value * factor);
      return { row: each, name: Name, generates: Generate, samples, total: totalOf(samples) };
    })
    .filter(({ samples }) => !isMonitor || isUsed(samples))
    .toSorted((a, b) => Number(a.generates) - Number(b.generates) || b.total - a.total);
  const whole = isMonitor ? wholeUse(channels.map(({ row }) => row)) : own;
  const shown = channels.filter((each) =>
    chosen.length > 0 ? chosen.includes(each.row[2] ?? '') : whole.includes(each.row),
  );
  const all = chosen.length === 0 && isMonitor;
  const sum = labels.map((_, place) => {
    const known = shown.flatMap(({ samples }) => samples[place] ?? []);
    return known.length > 0 ? known.reduce((total, value) => total + value, 0) : undefined;
  });
  const most = Math.max(...channels.map(({ total }) => total), 0);

  const change = (set: () => void) => {
    set();
    setBack(0);
  };
  return (
    <ChartFrame
      title={log && prettyDateText(log.start.getTime() / 1000, periodName)}
      period={period}
      {...{ back, setBack, failed, again }}
      actions={
        <View
          style={{
            width: styles.main_chartpanel_chart.width,
            gap: constants.space.m,
            paddingBottom: constants.space.xl,
          }}
        >
          <Tabs label="Period" choices={periods} chosen={period} onChoose={(next) => change(() => setPeriod(next))} />
          <Tabs
            label="Shown as"
            choices={Object.entries(measures).map(([key, { name }]) => [key as Measure, name] as const)}
            chosen={measure}
            onChoose={setMeasure}
          />
          {log &&
            isMonitor &&
            channels.map(({ row: [, , channel = ''], name, generates, total }) => {
              const place = chosen.indexOf(channel);
              return (
                <Touch
                  key={channel}
                  role="checkbox"
                  label={`${name}, ${say(total)}${generates ? ' generated' : ''}`}
                  aria-checked={place >= 0}
                  onPress={() => setChosen(choose(chosen, channel))}
                  style={{ minHeight: constants.touch, justifyContent: 'center', gap: constants.space.xs }}
                >
                  <View style={[styles.row, { gap: constants.space.s }]}>
                    <Text numberOfLines={1} style={[styles.strong, styles.fill]}>
                      {name}
                    </Text>
                    <Text style={styles.value}>{`${generates ? '+' : ''}${say(total)}`}</Text>
                  </View>
                  <View style={{ height: 6, borderRadius: 3, backgroundColor: constants.btnBgColor }}>
                    <View
                      style={{
                        height: 6,
                        borderRadius: 3,
                        width: `${most > 0 ? (100 * total) / most : 0}%`,
                        backgroundColor: (place >= 0 && colours(constants)[place]) || constants.secondaryTextColorDim,
                      }}
                    />
                  </View>
                </Touch>
              );
            })}
        </View>
      }
    >
      <Chart
        key={`${period} ${back}`}
        label={`${measures[measure].name} by ${period === 'day' ? 'hour' : period === 'year' ? 'month' : 'day'}`}
        kind="bars"
        series={
          all
            ? [{ samples: sum, colour: constants.activeInkColor }]
            : shown.map(({ name, samples, row: [, , channel = ''] }) => ({
                name: shown.length > 1 ? name : undefined,
                samples,
                colour: colours(constants)[Math.max(0, chosen.indexOf(channel))] ?? constants.activeInkColor,
              }))
        }
        labels={labels}
        when={when}
        say={say}
      />
    </ChartFrame>
  );
}

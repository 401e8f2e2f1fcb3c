/*
 * Shows how long an air conditioning system or one of its zones has run, by day, week or month,
 * and for a system what could be saved. Dashboard holds the period and the day, loads the usage
 * log for them, and turns it into bars and a total inside a ChartFrame. Savings goes its own way:
 * it reads the newest logs whatever day is looked at, and joins them with yesterday's performance,
 * the zones and the price of power into an estimate.
 */
import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Text, View } from 'react-native';

import { useFollowingSystem } from '../../climate/controlZone';
import { freeCooling, goalOf, performanceOf } from '../../climate/performance';
import { isBypass } from '../../climate/zone';
import { AC_SYSTEM, loadSystemLog, useCloudLog, useControl, useRows, useSystemLog } from '../../data';
import { backTo, type ShownDay, startOf } from '../../energy/periods';
import { measuresOf, totalOf } from '../../energy/powerLog';
import { daysUsage, dayUsage, historyOf, readUsage, savingsEstimate } from '../../energy/usage';
import { usePowerMonitor } from '../../energy/usePowerMonitor';
import { ScreenFrame } from '../../frames/ScreenFrame';
import { IconAircon, IconSaveMoney } from '../../icons/life';
import { acSystem, component, type Row, zone } from '../../protocol';
import type { LifeRoutes } from '../../state/navigation';
import { usePlaceOf } from '../../state/site';
import { useLife } from '../../theme/LifeTheme';
import { chartLabels } from '../../values/chartLabels';
import { ChoiceRow } from '../../widgets/ChoiceRow';
import { Chart } from '../../widgets/charts/Chart';
import { EmptyPage } from '../../widgets/EmptyPage';
import { ChartFrame } from './ChartFrame';
import { ZoneRuns } from './ZoneRuns';

/**
 * ShownPeriod is taken from this list, so the compiler asks for a new entry in daysIn and in the
 * chart's labels too.
 */
const periods = [
  ['day', 'Day'],
  ['week', 'Week'],
  ['month', 'Month'],
] as const;
type ShownPeriod = (typeof periods)[number][0];

/**
 * Day 0 of the next month is the last day of this one: for 1 February 2024 it gives 29. December
 * works as well, since month 12 runs over into the next year.
 */
const daysIn = (period: ShownPeriod, first: Date): number =>
  ({ day: 1, week: 7, month: new Date(first.getFullYear(), first.getMonth() + 1, 0).getDate() })[period];

/** The log has the months before and after the one that is asked for, too. */
const loadUsage = ({ uid, day }: { uid: string; day: ShownDay }) =>
  loadSystemLog({ uid, type: 'usage', back: backTo('month', day) });

/**
 * 59 gives "59 minutes", and 90 gives "1.5 hours".
 */
const runText = (minutes: number) => (minutes < 60 ? `${minutes} minutes` : `${(minutes / 60).toFixed(1)} hours`);

/** Percent of yesterday's run in which the system had something to do, and in which its economy device could have done it. */
function useYesterday(row: Row): { busy?: number; wendex?: number } {
  const { uid, wendex } = acSystem.read(row);
  const goal = goalOf(useFollowingSystem(row));
  // Any other value counts as having no such device; the weather is then not asked for, though its
  // hook must still be called.
  const hasWendex = wendex === 'WendexOn' || wendex === 'WendexOff';
  const readings = useSystemLog({ uid, type: 'readings', back: 1 });
  const yesterday = useSystemLog({ uid, type: 'events', back: 1 });
  const today = useSystemLog({ uid, type: 'events' });
  const weather = useSystemLog(hasWendex ? { uid, type: 'weather', back: 1 } : undefined);
  // Savings spreads this result into its figures, so an empty one just leaves both percentages out
  // until the logs are there.
  if (!readings || !yesterday || !today) return {};
  const days = [yesterday, today];
  const performance = performanceOf(readings, days, goal);
  // Cooling and heating together as a share of the span: 300 and 60 out of 1440 give 25. Missing
  // performance or weather leaves its own field undefined without touching the other.
  return {
    busy: performance && Math.round((100 * (performance.cooling + performance.heating)) / performance.span),
    wendex: weather && freeCooling(weather, days, goal),
  };
}

/** From the newest months, whichever are looked at. */
function Savings({ row }: { row: Row }) {
  const { styles, constants } = useLife();
  const yesterday = useYesterday(row);
  const place = usePlaceOf(row);
  const { rows: all = [] } = useRows(['CategoryDevices', place, 'globaldevices']);
  // Rows of one system share their first field; the list holds those of the whole place.
  const own = all.filter((each) => each[0] === row[0]);
  const { UnitCapacity = 0 } = acSystem.read(row);
  const zones = own.filter((each) => component.read(each).Type === 'ZONE');
  const { cost } = measuresOf(usePowerMonitor(row[0]).monitor);

  const usage = readUsage(useSystemLog({ uid: row[0] ?? '', type: 'usage' }));
  // Every hook stands above this return, and must stay there, since the log is missing on the
  // first renders.
  if (!usage) return null;

  const days = historyOf(usage, AC_SYSTEM, new Date());
  const run = totalOf(days);
  const bypass = zones.find(isBypass);
  // Undefined without a bypass zone, which is not the same as a bypass that has never opened.
  const open = bypass && totalOf(historyOf(usage, `halvio_zones_${bypass[2]}`, new Date()));
  // Days without a record don't count, so gaps in the log shorten the time that the estimate rests
  // on.
  const known = days.filter((value) => value !== undefined).length;
  // Without any run there is nothing to estimate from, and the bypass share below would divide by
  // zero.
  if (run === 0 || UnitCapacity === 0) return null;

  // Known days become months of 30.4 days, so 152 make 5. A bypass open for 540 of 600 counts as
  // 90 percent, and never as more than 100. The share of zones set to auto is divided by at least
  // 1, so a system without zones gives 0 instead of NaN.
  const savings = savingsEstimate({
    months: known / 30.4,
    run,
    bypass: open && Math.min(100, Math.round((100 * open) / run)),
    ...yesterday,
    sensed: zones.filter((each) => zone.read(each).ZoneType === 'auto').length / Math.max(1, zones.length),
    capacity: UnitCapacity,
    price: 1000 * cost.factor,
  });
  return savings.map(({ title, amount, text }) => (
    <View key={title} style={{ width: styles.main_chartpanel_chart.width, gap: constants.space.xs }}>
      <View style={[styles.row, { gap: constants.space.s }]}>
        <IconSaveMoney style={styles.icon} />
        <Text role="heading" aria-level={2} style={styles.strong}>{`${title}: about $${amount} in ten years`}</Text>
      </View>
      <Text style={styles.note}>{text}</Text>
    </View>
  ));
}

/** How long a system or a zone has run, and what could be saved. */
function Dashboard({ row }: { row: Row }) {
  const { styles, constants } = useLife();
  const { width } = styles.main_chartpanel_chart;
  const [period, setPeriod] = useState<ShownPeriod>('week');
  const [day, setDay] = useState<ShownDay>();
  const { uid, idx, Type, name } = component.read(row);
  // One log serves all three periods, so period isn't part of the request.
  const { log, asOf = new Date(), failed, again } = useCloudLog(loadUsage, { uid, day }, !day);
  // With no day chosen, the period is the one in which asOf lies, or the present one as long as
  // there is no asOf.
  const first = startOf(period, day ?? asOf);
  const days = daysIn(period, first);
  const usage = readUsage(log);
  const key = Type === 'ZONE' ? `halvio_zones_${idx}` : AC_SYSTEM;
  // A single day is drawn from dayUsage by the hour, longer periods from daysUsage with one bar
  // for each day.
  const samples = usage ? (days === 1 ? dayUsage(usage, key, first) : daysUsage(usage, key, first, days)) : [];
  // Taken by days even when one day is shown, for the total in the text. Days without a record are
  // dropped, so that none left means "nobody knows" and not a run of 0 minutes.
  const known = usage ? daysUsage(usage, key, first, days).filter((minutes) => minutes !== undefined) : [];
  // The days of the month count from 0 in the list, so 1 is added, as it is for "Day" in the
  // chart's when.
  const labels = {
    day: chartLabels.dayHours,
    week: chartLabels.weekdayAbbrs,
    month: chartLabels.monthDays.map((index) => Number(index) + 1),
  };

  // A log that has come but can't be read as usage counts as failed; otherwise the loading sign
  // would stay for good. Samples are minutes, divided by 60 except for a single day, and an
  // undefined one stays undefined. The key gives each period a fresh chart.
  return (
    <ChartFrame
      start={usage && first}
      {...{ period, day, setDay, again }}
      failed={failed || (log !== undefined && !usage)}
      actions={
        <View style={{ width, gap: constants.space.l, paddingBottom: constants.space.xl }}>
          <ChoiceRow
            label="Period"
            choices={periods}
            chosen={period}
            onChoose={(next) => {
              setPeriod(next);
              // The chosen day belonged to the old period, so the new one starts at the present.
              setDay(undefined);
            }}
          />
          {usage && (
            <Text style={[styles.strong, { textAlign: 'center' }]}>
              {known.length > 0
                ? `${name} has run for ${runText(totalOf(known))}.`
                : `Nobody knows for how long ${name} has run.`}
            </Text>
          )}
          {Type === 'Aircon' && usage && <ZoneRuns system={row} {...{ usage, first, days }} />}
          {Type === 'Aircon' && <Savings row={row} />}
        </View>
      }
    >
      <Chart
        key={period}
        label="Run time"
        unit={days === 1 ? 'min' : 'hours'}
        kind="bars"
        series={[
          {
            samples: samples.map((value) => (days === 1 ? value : value && value / 60)),
            colour: constants.activeInkColor,
          },
        ]}
        labels={labels[period]}
        when={(place) =>
          days === 1 ? `${place}:00` : period === 'week' ? (chartLabels.weekdayNames[place] ?? '') : `Day ${place + 1}`
        }
        say={(value) => (days === 1 ? `${Math.round(value)} minutes` : `${value.toFixed(1)} hours`)}
      />
    </ChartFrame>
  );
}

/**
 * Also decides which types have a dashboard: one that isn't listed here gets the empty page.
 */
const titles: Readonly<Record<string, string>> = { Aircon: 'AC System', ZONE: 'Zone' };

export function NuScreenDash() {
  const { args = [] } = useRoute().params as LifeRoutes['LifeDash'];
  // The title, the name and the dashboard all go by the reported row, not by the arguments of the
  // route.
  const { reported } = useControl(args);
  const { Type, name } = component.read(reported);
  return (
    <ScreenFrame title={titles[Type] ?? 'Dashboard'} subtitle={name}>
      {titles[Type] ? (
        <Dashboard row={reported} />
      ) : (
        <EmptyPage icon={<IconAircon />} text="This is a new device type or something wrong with device settings" />
      )}
    </ScreenFrame>
  );
}

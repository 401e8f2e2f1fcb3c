/*
 * Tests the calculations behind the energy pages: the scale and window of a chart, then power
 * logs, sensor readings, events, station runs, and usage with its savings. Logs are plain data
 * that may have gaps or the wrong shape, and such places mostly become undefined, so that a chart
 * can show a gap instead of a zero.
 */
import { expect, test } from 'vitest';

import { summarizeDayPowerLog } from '../../../src/energy/daySummary';
import { eventsOf, sunEvent, switchedOn, timeOf } from '../../../src/energy/events';
import { addUp, channelSamples, circuitsOf, wholeTotal, wholeUse, wholeUseOf } from '../../../src/energy/powerLog';
import { chartedSensors, outdoorReadings, ownReadings } from '../../../src/energy/readings';
import { weekMinutes } from '../../../src/energy/stationRuns';
import { daysUsage, dayUsage, historyOf, readUsage, savingsEstimate, zoneRunText } from '../../../src/energy/usage';
import { device, powerChannel, splitUnit } from '../../../src/protocol';
import {
  barStretch,
  isDense,
  labelled,
  lineStretch,
  panned,
  scaleOf,
  wholeView,
  windowOf,
  zoomed,
} from '../../../src/widgets/charts/chartView';

// The marks enclose the values in round steps: 12.31 from zero needs 0 to 15. Without values, or
// with zeros alone, the scale runs from 0 to 1.
test.each([
  [[12.31, 3], true, [0, 5, 10, 15]],
  [[21.4, 23.9], false, [21, 22, 23, 24]],
  [[0, 0], true, [0, 0.5, 1]],
  [[], true, [0, 0.5, 1]],
  [[-4, 7], false, [-5, 0, 5, 10]],
])('the scale of %j has round steps', (values, fromZero, marks) => {
  expect(scaleOf(values, fromZero).marks).toEqual(marks);
});

test('a chart is drawn apart around what lies between the fingers, and never beyond its ends', () => {
  // Four times as large, 24 bars leave a window of 6. The point at 0.75, bar 18, stays in place:
  // 18 - 0.75 × 6 = 13.5, rounded to 14.
  const near = zoomed(wholeView, 4, 0.75, 24, barStretch);
  expect([near.zoom, windowOf(near, 24)]).toEqual([4, [14, 20]]);
  // 4 × 4 would be 16, but bars stop at 8; with the fingers at the left edge the start stays at
  // 14.
  expect(zoomed(near, 4, 0, 24, barStretch)).toEqual({ zoom: 8, start: 14 });
  // Lines stop at 10: 720 / 10 = 72 points are seen, and the last such window starts at 648.
  expect(zoomed(wholeView, 60, 1, 720, lineStretch)).toEqual({ zoom: 10, start: 648 });
  expect(zoomed(near, 0.1, 0.3, 24, barStretch)).toEqual(wholeView);
  // Half a window to the left moves the start by 3, from 14 to 17; larger moves are held between 0
  // and 24 - 6 = 18.
  expect([-0.5, -9, 9].map((way) => panned(near, way, 24).start)).toEqual([17, 18, 0]);
  expect(panned(wholeView, -0.5, 24)).toEqual(wholeView);
});

// The third value is the most labels that fit. Labels stand at multiples of their step, not at the
// window's start: from 100 to 172 the first is 105.
test.each([
  ['a day of two minutes each', [0, 720], 7, [0, 120, 240, 360, 480, 600]],
  ['the same on a wall', [0, 720], 27, Array.from({ length: 24 }, (_, hour) => 30 * hour)],
  ['the same, drawn apart', [100, 172], 7, [105, 120, 135, 150, 165]],
  ['hours', [0, 24], 7, [0, 4, 8, 12, 16, 20]],
  ['days of a month', [0, 31], 7, [0, 6, 12, 18, 24, 30]],
] as const)('the times below %s are round', (_, window, most, places) => {
  expect(labelled(window, most, isDense(window[1]))).toEqual(places);
});

// The first device has channels 0 to 2, so channel 3 is the first of the second device. 65535 and
// text that is no number are gaps, but the text 1200 counts; channel 4 is a bare 7 and thus no
// list.
test('channels count through all devices; what is missing, or no list, stays a gap', () => {
  const log = [
    [[1], [2], [3]],
    [[100, 65535, 'x', '1200', '65535'], 7],
  ];
  expect(channelSamples(log, 3, 'week')).toEqual([100, undefined, undefined, 1200, ...Array(3).fill(undefined)]);
  expect(channelSamples(log, 4, 'week')).toEqual(Array(7).fill(undefined));
  // 48 values make 24 hours by adding pairs: 2 + 2 = 4.
  expect(channelSamples([[Array(48).fill(2)]], 0, 'day')).toEqual(Array(24).fill(4));
});

test('what a home uses is told by the channels that count; without any by all that consume', () => {
  const grid = powerChannel.write({ AddToTotal: true });
  const solar = powerChannel.write({ AddToTotal: true, Generate: true });
  const oven = powerChannel.write({ AddToTotal: false });
  expect(wholeUse([grid, solar, oven])).toEqual([grid]);
  // Solar is set to count but generates, so no consuming channel counts, and the oven steps in.
  expect(wholeUse([solar, oven])).toEqual([oven]);
});

test('the circuits of a day: the largest first, what generates last, and what all use together', () => {
  const circuit = (idx: string, fields = {}) => powerChannel.write({ idx, Name: idx, AddToTotal: true, ...fields });
  const channels = [circuit('0', { Generate: true }), circuit('1'), circuit('2')];
  // Totals are 900, 100 and 200 + 50 = 250. The 900 comes last although it is the largest, as it
  // generates.
  const circuits = circuitsOf([[[900], [100], [200, 50]]], channels, 'week');
  expect(circuits.map(({ name, total }) => [name, total])).toEqual([
    ['2', 250],
    ['1', 100],
    ['0', 900],
  ]);
  // Where one circuit has a value and another has a gap, the value stands: 100 + 200 = 300, then
  // 50 alone.
  expect(wholeUseOf(circuits, 'week')).toEqual([300, 50, ...Array(5).fill(undefined)]);
});

test('circuits are stacked unless one generates or measures others, too', () => {
  const circuit = (idx: string, fields = {}) => powerChannel.write({ idx, Name: idx, AddToTotal: false, ...fields });
  // Circuit 0 counts as the whole, so stacking it on another would count that one twice.
  const channels = [circuit('0', { AddToTotal: true }), circuit('1', { Generate: true }), circuit('2'), circuit('3')];
  const all = circuitsOf([[[9], [5], [4]], [[3]]], channels, 'week');
  const stacked = (...names: string[]) =>
    addUp(
      all.filter(({ name }) => names.includes(name)),
      all,
    );
  expect([stacked('2', '3'), stacked('0', '2'), stacked('1', '2')]).toEqual([true, false, false]);
  // The whole is the 9 of the counting circuit, not the sum of those it measures.
  expect(wholeTotal(all)).toBe(9);
});

test('a day is worth a look when its peak is high, and more so when it takes three times as much as others', () => {
  // 720 samples of one power, an empty channel and one with a gap.
  const day = (watts: number) => [[Array(720).fill(watts), [], [50, 65535, 50]]];
  const summary = (watts: number, ...others: unknown[]) => summarizeDayPowerLog(day(watts), others, [0], [0, 2]);
  // 500 × 720 = 360,000, and 50 + 50 = 100 with the gap left out. With no other day to compare,
  // usual is 0 and scores nothing.
  expect(summary(500, undefined)).toEqual({ consumed: 360_000, generated: 100, peak: 500, usual: 0, score: 0 });
  expect(summary(500, day(100)).score).toBe(1);
  expect(summary(12_000, day(100)).score).toBe(2);
  // 500 is two and a half times 200, which is less than the three times it takes.
  expect(summary(500, day(200)).score).toBe(0);
});

/**
 * An unknown type would be undefined; the cast is for the types named in these tests, which have a
 * chart.
 */
const sensor = (type: string) => chartedSensors[type] as NonNullable<(typeof chartedSensors)[string]>;

test('a sensor shows the last reading of each hour, in its unit, and gases as an index', () => {
  // A log starts with a value and goes on with changes, 12 to an hour. The change of 5 opens the
  // second hour, so 23.0 becomes 23.5, and the 65535 after it adds nothing.
  const hours = (first: number, change: number) => [
    first,
    ...Array(287)
      .fill(0)
      .map((_, i) => (i === 11 ? change : i === 12 ? 65535 : 0)),
  ];
  const log = { halvio_zones_3: { Temp: hours(230, 5) }, halvio_systemsettings_0: { IneCO2: [600], InTVOC: [60] } };
  const [room] = ownReadings(sensor('ZoneTempTS'), log, '3');
  expect(room?.samples.slice(0, 3)).toEqual([23, 23.5, 23.5]);
  expect(ownReadings(sensor('AQTS'), log, '0').map(({ samples }) => samples.at(-1))).toEqual([50, 50]);
  // A missing log still gives 24 places, all of them gaps, while outdoor readings without a log
  // are undefined as a whole.
  expect(ownReadings(sensor('ZoneTempTS'), undefined, '3')[0]?.samples).toEqual(Array(24).fill(undefined));
  expect(outdoorReadings(sensor('RHTS'), { RH: [55] })?.at(-1)).toBe(55);
  expect(outdoorReadings(sensor('RHTS'), {})).toBeUndefined();
});

test('events in words, by their time; of two in one second the first kind counts', () => {
  // Each kind maps a value to the seconds at which it was taken on. At 3660 both mode and setpoint
  // changed, and the kind listed first wins. 90,000 lies beyond the day's 86,400 seconds, and a
  // value without a list is passed over.
  const log = { SysMode: { 3: [3660] }, Setpoint: { 245: [0, 3660, 90_000] }, Fan: { 1: 'soon' } };
  const texts = eventsOf(log, ['SysMode', 'Setpoint', 'Fan']).map(({ second, text }) => `${timeOf(second)} ${text}`);
  expect(texts).toEqual(['00:00 Set 24.5°C', '01:01 Mode Vent']);
  // Sunrise is kept as hours and minutes in one number: 614 is 6:14.
  expect(sunEvent({ Sunrise: [614] }, 'Sunrise')?.second).toBe(6 * 3600 + 14 * 60);
  expect(sunEvent('none', 'Sunset')).toBeUndefined();
});

test("what was switched is told by its name; what has gone since isn't", () => {
  const lamp = device.write({ idx: '7', name: 'Living Lamp' }, ['', device.group]);
  // Lamp 8 has no row and is left out. Events are sorted by time, so on at 60 comes before off at
  // 7200, whatever the order of the keys.
  const log = { lumbrel_lamps_7: { On: { 0: [7200], 1: [60] } }, lumbrel_lamps_8: { On: { 1: [60] } } };
  expect(
    switchedOn({ ...log, halvio_systemsettings_0: { SysOn: { 1: [3600] } } }, [lamp]).map(({ text }) => text),
  ).toEqual(['Living Lamp turn on', 'AC On', 'Living Lamp turn off']);
  const units = ['Study', 'Loft'].map((name, i) => splitUnit.write({ idx: `${i}`, name }, ['', splitUnit.group]));
  // Both 1 and On stand for switched on. Loft, at 60, precedes Study, at 90.
  const runs = { split_units_0: { SysOn: { 1: [90] } }, split_units_1: { SysOn: { On: [60] } } };
  expect(switchedOn(runs, units).map(({ text }) => text)).toEqual(['AC On, Loft', 'AC On, Study']);
});

test('a station ran from a start to the next stop, day by day of the calendar', () => {
  const monday = new Date(2027, 2, 29);
  const sunday = new Date(2027, 2, 28);
  // In seconds, as the log keeps its times, counted from Monday's midnight.
  const at = (hour: number, minute = 0) => monday.getTime() / 1000 + hour * 3600 + minute * 60;
  const day = {
    sprell_stations_2: { State: { 2: [at(8), at(8, 5), at(18), at(23)], 0: [at(8, 20), at(18, 5), at(3)] } },
  };
  // 8:00 to 8:20 makes 20 minutes, the start at 8:05 falling within that run, and 18:00 to 18:05
  // makes 5. The start at 23:00 has no later stop and adds nothing. Monday is the second day of
  // this week.
  expect(weekMinutes({ [monday.getTime() / 1000]: day, nonsense: 7 }, sunday, '2')).toEqual([0, 25, 0, 0, 0, 0, 0]);
});

test('a week that runs over the end of a month takes its days from both, kept by hours or by days', () => {
  const hours = (minutes: number, days: number) => ({ zone: { rt: Array(24 * days).fill(minutes) } });
  // The middle dataset is the month of the start, with the months before and after on either side.
  const usage = readUsage({
    start: new Date(2027, 2, 9),
    datasets: [null, hours(10, 31), { zone: { rt: [7, 8, 9] } }],
  });
  if (!usage) throw new Error('not read');
  // Four days of March, each 24 × 10 = 240, then three of April, which are kept as daily totals.
  expect(daysUsage(usage, 'zone', new Date(2027, 2, 28), 7)).toEqual([240, 240, 240, 240, 7, 8, 9]);
  expect(daysUsage(usage, 'zone', new Date(2027, 1, 27), 2)).toEqual([undefined, undefined]);
  // A month kept by days can't tell its hours, so they stay gaps.
  expect(dayUsage(usage, 'zone', new Date(2027, 3, 1))).toEqual(Array(24).fill(undefined));
  expect(readUsage({ start: new Date(), datasets: [1, 2] })).toBeUndefined();
});

test('history ends with yesterday, though a month is kept with all its days', () => {
  const month = { zone: { rt: Array(31).fill(5) } };
  const usage = readUsage({ start: new Date(2027, 0, 3), datasets: [month, month, null] });
  // On 3 January that is 31 days of December and 2 of January; the values for today and later are
  // cut off.
  expect(usage && historyOf(usage, 'zone', new Date(2027, 0, 3, 23))).toEqual(Array(33).fill(5));
});

test('savings are told only for what the system has and what has been measured', () => {
  const system = { months: 12, run: 60_000, sensed: 0.5, capacity: 10, price: 0.25 };
  // Without the fields for a saving there is no entry for it, not one of zero.
  expect(savingsEstimate(system)).toEqual([]);
  const all = savingsEstimate({ ...system, wendex: 20, bypass: 10, busy: 30 });
  expect(all.map(({ title, amount }) => [title, amount])).toEqual([
    ['Wendex', 1750],
    ['Bypass', 750],
    ['Idle', 1875],
  ]);
  // A system busy for 90 has no idle time worth an entry, unlike one at 30.
  expect(savingsEstimate({ ...system, busy: 90 })).toEqual([]);
});

test('hours of a zone are told from a hundred minutes on', () => {
  // 100 minutes are 1.67 hours and are rounded to 2.
  expect([45, 99, 100, 180].map(zoneRunText)).toEqual(['45 Mins', '99 Mins', '2 Hrs', '3 Hrs']);
});

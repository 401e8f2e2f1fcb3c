/*
 * Tests the calculations behind energy advice, sleep countdown, time to setpoint and performance.
 * Figures about neighbours are first read into a checked form, then compared with the unit.
 * Performance and free cooling instead combine temperature readings with the system's log of the
 * same day. Temperatures are mostly tenths of a degree, times within a log are seconds since
 * midnight, and input that can't support an answer must give undefined.
 */
import { expect, test } from 'vitest';

import {
  type AdvisedUnit,
  adviceFor,
  majoritySetpoints,
  type Neighbourhood,
  readNeighbourhood,
  savingAgainstNeighbours,
} from '../../../src/climate/advice';
import { freeCooling, type Performance, performanceOf, performanceVerdicts } from '../../../src/climate/performance';
import { countdownText, latestSleepTimer } from '../../../src/climate/sleepCountdown';
import { timeToSetpoint } from '../../../src/climate/timeToSetpoint';
import { AC_SYSTEM } from '../../../src/data';

const cooling: AdvisedUnit = { mode: 'Cool', setpoint: 240, wendex: 'WendexDisabled', hasNoSetpoint: false };
/**
 * Shares are in thousandths and paired with their setpoints, the commonest first: 400 of 1000
 * neighbours have 23.0°.
 */
const neighbours = {
  on: 700,
  setpoints: [
    [230, 400],
    [240, 300],
    [250, 200],
    [200, 100],
  ] as [number, number][],
};

test('the majority ends with the setpoint that makes it one', () => {
  // 400 thousandths are no majority; with the next 300 the sum is 700, past half, so the list ends
  // at 240. No neighbours give an empty list.
  expect(majoritySetpoints(neighbours)).toEqual([230, 240]);
  expect(majoritySetpoints({ on: 0, setpoints: [] })).toEqual([]);
});

const mild = (outdoor: number): Neighbourhood => ({ outdoor, modes: {} });
const cold: Neighbourhood = { outdoor: 120, modes: { Heat: { on: 600, setpoints: [] } } };
const hot = (on: number): Neighbourhood => ({ outdoor: 300, modes: { Cool: { ...neighbours, on } } });
const frosty: Neighbourhood = { outdoor: 100, modes: { Heat: { on: 600, setpoints: [[200, 700]] } } };

// With a setpoint of 24.0°, outside air of 18.0° is worth using, but 20.0° and 15.0° are not. For
// 230 the share of 90 fits the neighbours at that setpoint or above: 400 + 300 + 200 = 900
// thousandths. For 240 it is 300 + 200, so 50. A change of mode keeps its share in thousandths.
test.each([
  ['air that is cool enough', mild(180), { wendex: 'WendexOff' }, { kind: 'OutIsCoolerEnableWendex', outdoor: 180 }],
  ['warmer air', mild(200), { wendex: 'WendexOff' }, undefined],
  ['colder air', mild(150), { wendex: 'WendexOff' }, undefined],
  ['neighbours who heat', cold, {}, { kind: 'MajorityMode', mode: 'Heat', present: 'Cool', share: 600 }],
  ['neighbours who cool', hot(900), { mode: 'Heat' }, { kind: 'MajorityMode', mode: 'Cool', share: 900 }],
  ['a low setpoint', hot(700), { setpoint: 210 }, { to: 'OutMajority', setpoint: 230, saving: 18, share: 90 }],
  ['one within the majority', hot(700), { setpoint: 230 }, { to: 'InMajority', setpoint: 240, share: 50 }],
  ['a limit below the majority', hot(700), { setpoint: 220, limits: { min: 0, max: 225 } }, undefined],
  ['a zone that decides', hot(700), { setpoint: 210, hasNoSetpoint: true }, undefined],
  ['a high setpoint for heating', frosty, { mode: 'Heat', setpoint: 230 }, { to: 'OutMajority', setpoint: 200 }],
  ['hardly any gain', hot(700), { setpoint: 225 }, undefined],
])('advice: %s', (_, neighbourhood, unit, advice) => {
  const given = adviceFor(neighbourhood, { ...cooling, ...unit });
  // toMatchObject compares just the fields a row names, so rows may leave out saving or share.
  if (advice) expect(given).toMatchObject(advice);
  else expect(given).toBeUndefined();
});

// Cooling to 27.0° is thriftier than what these neighbours do. If the zones decide instead, the
// same figure says nothing about use, so there is no saving to tell.
test('only a setpoint that the unit follows saves anything', () => {
  const thrifty = { ...cooling, setpoint: 270 };
  expect(savingAgainstNeighbours(hot(700), thrifty)).toBe(44);
  expect(savingAgainstNeighbours(hot(700), { ...thrifty, hasNoSetpoint: true })).toBeUndefined();
});

test('figures of the neighbours come by mode, in an object or in a list', () => {
  const cool = { on: 640, sp: { 230: 210 } };
  const read = { outdoor: 310, modes: { Cool: { on: 640, setpoints: [[230, 210]] } } };
  // Mode 1 is Cool. A list counts from 0, so null fills the first place and Cool still lands on 1.
  // The keys of sp are strings and must come out as numbers.
  for (const md of [{ 1: cool }, [null, cool]]) expect(readNeighbourhood({ at: 310, md })).toEqual(read);
});

// Either step may reject the log: reading gives undefined, or what was read leads to no advice.
// Neither may throw.
test.each([undefined, 'x', [], { md: [1] }, { at: 'warm', md: { 1: { sp: null } } }])(
  'a log that holds %j gives no advice',
  (datasets) => {
    const read = readNeighbourhood(datasets);
    expect(read && adviceFor(read, cooling)).toBeUndefined();
  },
);

const MINUTE = 60_000;
const midnight = new Date(2026, 11, 24);
/**
 * SleepTimer maps a length in minutes to the seconds of the day at which timers of that length
 * were started.
 */
const started = (SleepTimer: unknown) => ({ start: midnight, datasets: { [AC_SYSTEM]: { SleepTimer } } });

test('the sleep timer that was started last counts', () => {
  // The 60-minute timer was last started at 19:00 and ends at 20:00; the longer one began at 2:00.
  // The latest start wins, not the longest timer, so a length of 0 at 19:00 beats an hour begun at
  // 1:00.
  const endsAt = midnight.getTime() + 20 * 60 * MINUTE;
  expect(latestSleepTimer(started({ 60: [3600, 19 * 3600], 120: [7200] }))).toEqual({ minutes: 60, endsAt });
  expect(latestSleepTimer(started({ 0: [19 * 3600], 60: [3600] }))?.minutes).toBe(0);
  for (const nothing of [undefined, started(null), started({ 60: 'soon' })]) {
    expect(latestSleepTimer(nothing)).toBeUndefined();
  }
});

// From an hour on, the text counts in whole hours, and 90 minutes read as 2 Hours. Once the end
// has passed there is no text.
test.each([
  [90, '2 Hours'],
  [60, '1 Hour'],
  [50, '50 Minutes'],
  [1, '1 Minute'],
  [-10, undefined],
])('%i minutes before its end a timer says %s', (minutes, text) => {
  expect(countdownText(minutes * MINUTE, 0)).toBe(text);
});

test('the time to the setpoint', () => {
  const run = { tempef: [40, 10, 45], mode: 'Cool', actual: 26, target: 23, supply: 15, scale: 140, airflow: 50 };
  const { likely = 0, min = 0, max = 0 } = timeToSetpoint(run) ?? {};
  expect(min < likely && likely < max).toBe(true);
  // At medium speed the likely time is divided by 0.8, so 80 minutes would become 100.
  expect(timeToSetpoint({ ...run, fanSpeed: 'Medium' })?.likely).toBe(Math.round(likely / 0.8));
  // None of these has a meaningful time: the mode is Dry, heating starts above its target, the
  // target is already reached, or figures are zero, missing or out of order.
  for (const unknown of [
    { mode: 'Dry' },
    { mode: 'Heat' },
    { target: 26 },
    { supply: 0 },
    { tempef: [] },
    { tempef: [10, 10, 45] },
  ]) {
    expect(timeToSetpoint({ ...run, ...unknown })).toBeUndefined();
  }
});

/**
 * A run that went well, used as the base: rows override single fields, and the test on a recorded
 * day expects the fields it doesn't list to stay as here.
 */
const good: Performance = {
  temperature: 230,
  deviation: 4,
  approach: 80,
  runs: 1,
  span: 100,
  cooling: 20,
  heating: 0,
  weight: 0,
};

test.each([
  [{}, ['maintained', 'swiftly', 'high efficiency']],
  [{ temperature: 280, deviation: -25, cooling: 60 }, ['still high', 'difficult', 'decently']],
  [{ temperature: 150, runs: 0, span: 0 }, ['undersized']],
  [{ approach: 30, cooling: 0 }, ['maintained', 'decent pace']],
])('performance %j', (changes, words) => {
  const verdicts = performanceVerdicts({ ...good, ...changes });
  expect(verdicts).toHaveLength(words.length);
  for (const [i, word] of words.entries()) expect(verdicts[i]).toContain(word);
});

const log = (entry: object) => ({ start: midnight, datasets: { [AC_SYSTEM]: entry } });
const goal = { mode: 'Cool', setpoint: 230, setBy: AC_SYSTEM };

test.each([
  { 1: [3600], 0: [7200] },
  { On: [3600], Off: [7200] },
])('performance is read from what a day has recorded: %j', (SysOn) => {
  // On from 1:00 to 2:00: from 25.0° down to the setpoint within half an hour.
  const Temp = [250, ...Array(12).fill(0), -10, -10, ...Array(10).fill(0), 65535];
  // Temp starts with a reading and goes on with differences. The figures fit steps of five
  // minutes: twelve zeros reach 1:00, then 250 - 10 - 10 = 230. Cooling took two steps, 10 of the
  // 60 minutes in the span. Both ways of naming the on and off states must give the same result.
  expect(performanceOf(log({ Temp }), [log({ SysOn })], goal)).toEqual({
    ...good,
    temperature: 230,
    deviation: 0,
    approach: 100,
    span: 60,
    cooling: 10,
  });
  // Without a record of when the system ran there is nothing to judge.
  expect(performanceOf(log({ Temp }), [log({})], goal)).toBeUndefined();
});

/**
 * On from midnight to 2:00, so a run that works throughout gives 120 minutes.
 */
const SysOn = { 1: [0], 0: [7200] };
// The room stays at 25.0°. Values logged for the day win over the present goal: a logged setpoint
// of 25.0° leaves no work although the goal says 20.0°, and a log that turns to cooling at 1:00
// leaves 60 of 120 minutes. A setpoint logged later shows that the present one didn't apply on
// that day, so no run counts.
test.each([
  ['in a room that is colder than asked for cooling has nothing to do', { setpoint: 280 }, {}, {}, [0, 0]],
  ['what heats works there', { setpoint: 280, mode: 'Heat' }, {}, {}, [1, 120]],
  ['ventilation follows no setpoint', { setpoint: undefined }, { Setpoint: { 200: [0] } }, {}, [0, 0]],
  ['the setpoint of that time counts', { setpoint: 200 }, { Setpoint: { 250: [0] } }, {}, [1, 0]],
  ['so does the mode', {}, { SysMode: { 3: [0], 1: [3600] } }, {}, [1, 60]],
  ['what was changed since tells nothing of that day', { setpoint: 200 }, {}, { Setpoint: { 200: [60] } }, [0, 0]],
])('%s', (_, changes, then, since, [runs, work]) => {
  const readings = log({ Temp: [250, ...Array(30).fill(0)] });
  const performance = performanceOf(readings, [log({ SysOn, ...then }), log(since)], { ...goal, ...changes });
  expect([performance?.runs, (performance?.cooling ?? 0) + (performance?.heating ?? 0)]).toEqual([runs, work]);
});

// The setpoint is 23.0° and the system is on from 1:00 to 2:00. With heating logged until 1:30 and
// cooling after it, half of the hour qualifies, hence 50.
test.each<[string, number, object, string, number]>([
  ['it was cooler outside', 200, {}, 'Cool', 100],
  ['it was warmer outside', 240, {}, 'Cool', 0],
  ['it was heated', 200, {}, 'Heat', 0],
  ['it was cooled for half of the time', 200, { Heat: [0], Cool: [5400] }, 'Cool', 50],
])('outside air could have cooled an hour: %s', (_, first, SysMode, mode, share) => {
  const weather = (datasets: object) => ({ start: midnight, datasets });
  const days = [log({ SysOn: { 1: [3600], 0: [7200] }, SysMode })];
  // The differences are strings here, so numbers written as text have to be read too.
  const outside = weather({ Temp: [first, ...Array(40).fill('0')] });
  expect(freeCooling(outside, days, { ...goal, mode })).toBe(share);
  // Missing weather gives undefined, which differs from 0, the answer when outside air was of no
  // use.
  expect(freeCooling(weather({}), days, { ...goal, mode })).toBeUndefined();
});

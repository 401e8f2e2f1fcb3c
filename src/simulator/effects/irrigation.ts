/*
 * Simulates watering by patching station, program and system rows and letting the home's clock end
 * each turn. Programs and tests both become a list of turns that waterInTurn works off one by one,
 * after stopProgram has cleared what ran before; a manual run has a timer of its own. The exported
 * tables tie command names to these functions, while beginDay and resumeWatering go through the
 * rows of all hubs.
 */
import { irrigationSystem, program, type Row, station } from '../../protocol';
import { rainWaits } from '../../protocol/words/rainWaits';
import type { Effect, Home } from '../home';
import * as make from '../households/parts';
import { firmwareList, setPassword, setting } from './acSystem';
import { addAll, pairIrrigation } from './pairing';

const MINUTE = 60_000;
const WATERING = '2';
/**
 * Stands in CurrentProgram while no program runs; a value below 9 is the slot of the running one.
 */
const NONE = '9';

const stationsOf = (home: Home, uid: string) => home.rows.list(station.group, uid);
/**
 * Programs and tests share this clock key, so a system has one pending end of a turn, and a new
 * entry displaces the old.
 */
const timer = (uid: string) => `water ${uid}`;

/** One station waters at a time; after the last one `done`. */
function waterInTurn(
  home: Home,
  uid: string,
  turns: readonly (readonly [row: Row, minutes: number])[],
  done: () => void,
) {
  const [next, ...others] = turns;
  // An empty list is done at once: a program without a station to water is marked as running and
  // stopped again within the same call.
  if (!next) return done();
  const [row, minutes] = next;
  home.rows.patch(row, { State: WATERING });
  const over = () => {
    // The count of dry days starts over only when a turn has run its full time; a turn that is cut
    // short leaves it as it was.
    home.rows.patch(row, { State: '0', daysSinceRun: '0' });
    waterInTurn(home, uid, others, done);
  };
  home.clock.after(minutes * MINUTE, over, timer(uid));
}

function stopWater(home: Home, uid: string) {
  // An empty callback under the same key displaces the pending end of the turn, which would
  // otherwise start the next station.
  home.clock.after(0, () => {}, timer(uid));
  for (const row of stationsOf(home, uid)) home.rows.patch(row, { State: '0', running: '0' });
}

function stopProgram(home: Home, uid: string) {
  stopWater(home, uid);
  const system = home.rows.find(uid, irrigationSystem.group);
  if (system) home.rows.patch(system, { CurrentProgram: NONE });
  for (const row of home.rows.list(program.group, uid)) home.rows.patch(row, { running: '0' });
}

function runProgram(home: Home, uid: string, slot: string) {
  // Comes before the lookup, so an order for an unknown slot answers ERR but has still stopped
  // whatever was watering.
  stopProgram(home, uid);
  const system = home.rows.find(uid, irrigationSystem.group);
  const row = home.rows.find(uid, program.group, slot);
  if (!system || !row) return 'ERR';
  const { Ratio = 0 } = irrigationSystem.read(system);
  const { runtimes } = program.read(row);
  const turns = stationsOf(home, uid).flatMap((part) => {
    // Ratio is an offset in percent: 10 minutes with a Ratio of -20 become 8, and -100 leaves 0,
    // which drops the station from the turns.
    const minutes = (runtimes[Number(part[2])] ?? 0) * (1 + Ratio / 100);
    return minutes > 0 && station.read(part).Mode !== 2 ? [[part, minutes] as const] : [];
  });
  home.rows.patch(system, { CurrentProgram: slot });
  home.rows.patch(row, { running: '1' });
  // Slot 0 is written as -1 and slot 2 as -3, so that the first slot differs from the 0 of a
  // station that isn't in a program.
  for (const [part] of turns) home.rows.patch(part, { running: String(-1 - Number(slot)) });
  waterInTurn(home, uid, turns, () => stopProgram(home, uid));
}

const switchProgram: Effect = (home, [uid = ''], slot = '', run = '') =>
  run === '1' ? runProgram(home, uid, slot) : stopProgram(home, uid);

/** Programs take no such order themselves: their controller does. */
export const orderProgram =
  (run: '0' | '1') =>
  (home: Home, [uid = '', , slot = '']: Row): void =>
    home.command([uid, irrigationSystem.group, '0', '25'], 'toggleReticProgram', slot, run);

function test(home: Home, row: Row, mode?: string) {
  const [uid = ''] = row;
  stopProgram(home, uid);
  if (mode !== 'Testing') return;
  const { TestTime = 1 } = irrigationSystem.read(row);
  // Unlike a program, the test takes every station whatever its Mode, each for the same time.
  const turns = stationsOf(home, uid).map((part) => [part, TestTime] as const);
  waterInTurn(home, uid, turns, () => home.rows.patch(row, { TestMode: 'Test' }));
}

/** A manual run ends a program and every other run, and after a while itself. */
function setMode(home: Home, row: Row, mode?: string) {
  const [uid = '', , idx] = row;
  // Leaving manual mode keeps the timer pending; its callback looks at Mode again and then finds
  // nothing to end.
  if (mode !== '1') {
    home.rows.patch(row, { State: '0' });
    return;
  }
  const { CurrentProgram = 9 } = irrigationSystem.read(home.rows.find(uid, irrigationSystem.group));
  if (CurrentProgram < 9) stopProgram(home, uid);
  for (const other of stationsOf(home, uid)) {
    if (other[2] !== idx && station.read(other).Mode === 1) home.rows.patch(other, { Mode: '0', State: '0' });
  }
  // Has to follow stopProgram, which sets the State of all stations of the system to 0.
  home.rows.patch(row, { State: WATERING });
  const { ManualTime = 10 } = irrigationSystem.read(home.rows.find(uid, irrigationSystem.group));
  const over = () => {
    // The row is read afresh because its Mode may have changed since the timer was set.
    if (station.read(home.rows.now(row)).Mode === 1) home.rows.patch(row, { Mode: '0', State: '0' });
  };
  home.clock.after(ManualTime * MINUTE, over, `manual ${uid}`);
}

function setNumberOfStations(home: Home, [uid = '']: Row, count?: string) {
  // With a count of 4, stations 4 and up go and those missing among 0 to 3 are added; stations
  // that stay keep their settings. Without a count both comparisons fail and nothing changes.
  for (const row of stationsOf(home, uid)) if (Number(row[2]) >= Number(count)) home.rows.remove(row);
  for (let idx = 0; idx < Number(count); idx++) {
    if (home.rows.find(uid, station.group, String(idx))) continue;
    addAll(home, make.station(uid, { idx: String(idx), Name: `Station ${idx + 1}` }));
  }
}

export const irrigationSystemEffects = {
  infoHwlist: firmwareList,
  pair: pairIrrigation,
  setConfigPassword: setPassword,
  setReticNoOfStations: setNumberOfStations,
  setRfCh: setting('rfChOrBeep'),
  toggleReticProgram: switchProgram,
  toggleReticSysTest: test,
} satisfies Record<string, Effect>;

export const programEffects = {
  setReticProgStnRuntimes: (home, row, idx, minutes = '') =>
    void home.rows.patch(row, { [`runtimes.${idx}`]: minutes }),
} satisfies Record<string, Effect>;

export const stationEffects = { setReticStationMode: setMode } satisfies Record<string, Effect>;

const LONGEST_AGO = 7;

/** Another day without water, and one less to wait for the rain. */
export function beginDay(home: Home): void {
  for (const row of home.rows.list(station.group)) {
    const { daysSinceRun = 0 } = station.read(row);
    // Stops counting at the limit: 6 becomes 7, and 7 stays 7.
    home.rows.patch(row, { daysSinceRun: String(Math.min(daysSinceRun + 1, LONGEST_AGO)) });
  }
  for (const row of home.rows.list(irrigationSystem.group)) {
    // Each day moves one entry towards the front of the list; the first entry, or a text that
    // isn't in it, is left alone.
    const days = rainWaits.indexOf(irrigationSystem.read(row).RainWait ?? 'Fine');
    if (days > 0) home.rows.patch(row, { RainWait: rainWaits[days - 1] ?? 'Fine' });
  }
}

/** What was watering begins its turn anew. */
export function resumeWatering(home: Home): void {
  for (const row of home.rows.list(irrigationSystem.group)) {
    const { uid, CurrentProgram = 9, TestMode } = irrigationSystem.read(row);
    if (CurrentProgram < 9) runProgram(home, uid, String(CurrentProgram));
    else if (TestMode === 'Testing') test(home, row, TestMode);
  }
  // Runs after the programs, so a station in manual mode stops a program that was just resumed on
  // its system.
  for (const row of home.rows.list(station.group)) if (station.read(row).Mode === 1) setMode(home, row, '1');
}

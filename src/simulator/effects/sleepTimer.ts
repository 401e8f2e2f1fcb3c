import { acSystem, keyOf, type Row, splitUnit, vrfUnit } from '../../protocol';
import { acunitSleepTimerIntMap } from '../../protocol/words/acNames';
import type { Effect, Home, Source } from '../home';

const MINUTE = 60_000;
const KEPT = 2 * 24 * 60 * MINUTE;
const lengths: Readonly<Record<string, string>> = acunitSleepTimerIntMap;
const minutesOf = (label: string) => Number(lengths[label] ?? 0);

/** The key under which the timers of a unit are kept that were set lately: when, and for how many minutes. */
const logKey = (row: Row) => `sleep_${keyOf(row)}`;

/** Also those that were switched off, which last no minute. */
export const startedTimers = ({ keys }: Source, row: Row): { at: number; minutes: number }[] =>
  (keys.get(logKey(row)) ?? '').split(',').flatMap((entry) => {
    const [at = 0, minutes = 0] = entry.split(':').map(Number);
    return at ? { at, minutes } : [];
  });

function note(home: Home, row: Row, minutes: number): void {
  const now = home.clock.now();
  const kept = startedTimers(home, row).filter(({ at }) => now - at < KEPT);
  home.keys.set(logKey(row), [...kept, { at: now, minutes }].map((timer) => `${timer.at}:${timer.minutes}`).join());
}

/** Switches the unit off when its time is over, with the command that it takes for that. */
function sleepTimer(field: string, powerCommand: string) {
  const wait = (home: Home, row: Row, ms: number) => {
    const ends = () => {
      home.command(home.rows.now(row), powerCommand, 'Off');
      home.rows.patch(row, { [field]: 'Sleep' });
    };
    home.clock.after(ms, ends, `sleep ${keyOf(row)}`);
  };
  const set: Effect = (home, row, label = '') => {
    const minutes = minutesOf(label);
    note(home, row, minutes);
    if (minutes > 0) wait(home, row, minutes * MINUTE);
    else home.clock.after(0, () => {}, `sleep ${keyOf(row)}`);
  };
  const resume = (home: Home, row: Row) => {
    const minutes = minutesOf(home.rows.get(row, field));
    if (minutes === 0) return;
    const { at = home.clock.now() } = startedTimers(home, row).at(-1) ?? {};
    wait(home, row, at + minutes * MINUTE - home.clock.now());
  };
  return { set, resume };
}

const ac = sleepTimer('sleepTimer', 'toggleAirconPower');
const split = sleepTimer('SleepTimer', 'toggleSplitUnitPower');
const vrf = sleepTimer('sleepTimer', 'toggleVrfUnitPower');

export const acSleepTimer = ac.set;
export const splitSleepTimer = split.set;
export const vrfSleepTimer = vrf.set;

export function resumeSleepTimers(home: Home): void {
  for (const row of home.rows.list(acSystem.group)) ac.resume(home, row);
  for (const row of home.rows.list(splitUnit.group)) split.resume(home, row);
  for (const row of home.rows.list(vrfUnit.group)) vrf.resume(home, row);
}

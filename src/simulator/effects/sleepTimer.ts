/*
 * Runs the sleep timers of three kinds of air-conditioning units, which differ only in the name of
 * their field and their power command. Setting one notes its length in the journal and starts a
 * clock action; after a restart the time left is worked out from the field and that note.
 */
import { acSystem, keyOf, type Row, splitUnit, vrfUnit } from '../../protocol';
import { acunitSleepTimerIntMap } from '../../protocol/words/acNames';
import { entriesOf, note } from '../cloud/journal';
import type { Effect, Home } from '../home';

const MINUTE = 60_000;
const lengths: Readonly<Record<string, string>> = acunitSleepTimerIntMap;
/** The journal's word for a timer; with 0 minutes one was switched off. */
const TIMER = 'SleepTimer';
const minutesOf = (label: string) => Number(lengths[label] ?? 0);

/** Switches the unit off when its time is over, with the command that it takes for that. */
function sleepTimer(field: string, powerCommand: string) {
  const wait = (home: Home, row: Row, ms: number) => {
    const ends = () => {
      home.command(home.rows.now(row), powerCommand, 'Off');
      home.rows.patch(row, { [field]: 'Sleep' });
    };
    home.clock.after(ms, ends, `sleep ${keyOf(row)}`);
  };
  // Zero minutes cancels: an action that does nothing takes the place of the pending one, as both
  // have the same key.
  const set: Effect = (home, row, label = '') => {
    const minutes = minutesOf(label);
    note(home, row, TIMER, minutes);
    if (minutes > 0) wait(home, row, minutes * MINUTE);
    else home.clock.after(0, () => {}, `sleep ${keyOf(row)}`);
  };
  // The wait counts from the last note: 30 minutes noted 10 minutes ago leave 20. Without a note
  // the full length runs from now.
  const resume = (home: Home, row: Row) => {
    const minutes = minutesOf(home.rows.get(row, field));
    if (minutes === 0) return;
    const started = entriesOf(home, row).filter(({ kind }) => kind === TIMER);
    const { at = home.clock.now() } = started.at(-1) ?? {};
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

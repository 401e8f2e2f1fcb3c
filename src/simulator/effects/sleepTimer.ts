import { acSystem, keyOf, splitUnit, vrfUnit } from '../../protocol';
import { acunitSleepTimerIntMap } from '../../protocol/words/acNames';
import type { Effect, Home } from '../home';

const MINUTE = 60_000;
const minutes: Readonly<Record<string, string>> = acunitSleepTimerIntMap;

/** Switches the unit off when its time is over, with the command that it takes for that. */
const sleepTimer =
  (field: string, powerCommand: string): Effect =>
  (home, row, label = '') => {
    const key = `sleep ${keyOf(row)}`;
    if (!label || label === 'Sleep') {
      home.clock.after(0, () => {}, key);
      return;
    }
    const ends = () => {
      home.command(home.rows.now(row), powerCommand, 'Off');
      home.rows.patch(row, { [field]: 'Sleep' });
    };
    home.clock.after(Number(minutes[label] ?? 0) * MINUTE, ends, key);
  };

export const acSleepTimer = sleepTimer('sleepTimer', 'toggleAirconPower');
export const splitSleepTimer = sleepTimer('SleepTimer', 'toggleSplitUnitPower');
export const vrfSleepTimer = sleepTimer('sleepTimer', 'toggleVrfUnitPower');

/** How long they have run is forgotten: they begin anew. */
export function resumeSleepTimers(home: Home): void {
  for (const row of home.rows.list(acSystem.group)) void acSleepTimer(home, row, home.rows.get(row, 'sleepTimer'));
  for (const row of home.rows.list(splitUnit.group)) void splitSleepTimer(home, row, home.rows.get(row, 'SleepTimer'));
  for (const row of home.rows.list(vrfUnit.group)) void vrfSleepTimer(home, row, home.rows.get(row, 'sleepTimer'));
}

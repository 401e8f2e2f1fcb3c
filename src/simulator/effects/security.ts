/*
 * Carries out commands to security systems, their accessories, and doors and locks of other
 * makers. A door's run takes time: its row first shows the movement, and a timer under the door's
 * own key later writes where it came to rest. After a restart, resumeDoors sets going again the
 * doors whose rows still show a movement.
 */
import { keyOf, type Row, vendorDoor } from '../../protocol';
import type { Effect, Home } from '../home';
import { setting } from './acSystem';

const DOOR_RUN = 15_000;

export const securitySystemEffects = { setEnabled: setting('manualRunOrEnabled') } satisfies Record<string, Effect>;

export const accessoryEffects = {
  deleteSecurityAcc: (home, row) => home.rows.remove(row),
} satisfies Record<string, Effect>;

const ways: Readonly<Record<string, readonly [runCode: string, Reed: string]>> = {
  '1': ['1', 'Open'],
  '0': ['3', 'Closed'],
};

/** The key for when a door of another maker last began or ended to move. */
export const doorMovedKey = (row: Row) => `door_${keyOf(row)}`;

/** "1" opens, "0" closes, "2" stops on the way. A door that is there already stays. */
function runDoor(home: Home, row: Row, order = '') {
  // One key for each door, so a stop or an opposite order replaces the arrival that is still
  // pending.
  const key = `door ${keyOf(row)}`;
  const change = (fields: Readonly<Record<string, string>>) => {
    home.keys.set(doorMovedKey(row), String(home.clock.now()));
    home.rows.patch(row, fields);
  };
  const { runCode, Reed } = vendorDoor.read(row);
  const way = ways[order];
  if (!way) {
    if (runCode === '1' || runCode === '3') home.clock.after(0, () => change({ runCode: '2', Reed: 'Open' }), key);
    return;
  }
  // Only a door at rest is skipped; one still moving that way starts its 15 seconds anew, which
  // resumeDoors relies on.
  if (runCode === '0' && Reed === way[1]) return;
  change({ runCode: way[0] });
  home.clock.after(DOOR_RUN, () => change({ runCode: '0', Reed: way[1] }), key);
}

export const vendorDoorEffects = { setStatus: runDoor } satisfies Record<string, Effect>;

export const vendorLockEffects = {
  setStatus: (home, row) => void home.rows.patch(row, { LastActionTime: String(Math.floor(home.clock.now() / 1000)) }),
} satisfies Record<string, Effect>;

export function resumeDoors(home: Home): void {
  for (const row of home.rows.list(vendorDoor.group)) {
    const { runCode } = vendorDoor.read(row);
    if (runCode === '1' || runCode === '3') runDoor(home, row, runCode === '1' ? '1' : '0');
  }
}

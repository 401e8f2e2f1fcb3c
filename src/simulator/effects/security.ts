import { keyOf, type Row, vendorDoor } from '../../protocol';
import type { Effect, Home } from '../home';
import { setting } from './acSystem';

const DOOR_RUN = 15_000;

export const securitySystemEffects = { setEnabled: setting('manualRunOrEnabled') } satisfies Record<string, Effect>;

export const accessoryEffects = {
  deleteSecurityAcc: (home, row) => home.rows.remove(row),
} satisfies Record<string, Effect>;

/** "1" opens, "0" closes, "2" stops on the way. */
function runDoor(home: Home, row: Row, order?: string) {
  const arrive = (fields: Readonly<Record<string, string>>) => () => home.rows.patch(row, fields);
  const move = (runCode: string, Reed: string) => {
    home.rows.patch(row, { runCode });
    home.clock.after(DOOR_RUN, arrive({ runCode: '0', Reed }), `door ${keyOf(row)}`);
  };
  if (order === '1') move('1', 'Open');
  else if (order === '0') move('3', 'Closed');
  else home.clock.after(0, arrive({ runCode: '2', Reed: 'Open' }), `door ${keyOf(row)}`);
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

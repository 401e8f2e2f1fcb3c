import { keyOf } from '../../protocol';
import type { Effect } from '../home';

const WHOLE_WAY = 30_000;
const DOOR_RUN = 15_000;
const garageDoors = ['CGDO', 'CACRGD', 'CVFCGD'];

export const deviceEffects = {
  setRollerBlindPos: (home, row, position: string) => home.moveTowards(row, 'Pos', Number(position), WHOLE_WAY / 100),

  toggleLightPower(home, row) {
    if (!garageDoors.includes(home.rows.get(row, 'Type'))) return;
    const turned = home.rows.get(row, 'Reed') === 'Open' ? 'Closed' : 'Open';
    home.clock.after(DOOR_RUN, () => home.rows.patch(row, { Reed: turned }), `door ${keyOf(row)}`);
  },
} satisfies Record<string, Effect>;

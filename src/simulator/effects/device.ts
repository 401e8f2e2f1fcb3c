import { keyOf } from '../../protocol';
import type { Effect } from '../home';

const WHOLE_WAY = 30_000;
const DOOR_RUN = 15_000;
const garageDoors = ['CGDO', 'CACRGD', 'CVFCGD'];

const moveBlind: Effect = (home, row, position: string) => {
  home.rows.patch(row, { colourTemp: position });
  home.moveTowards(row, 'Pos', Number(position), WHOLE_WAY / 100);
};

export const deviceEffects = {
  setRollerBlindPos: moveBlind,

  toggleLightPower(home, row, on: string) {
    home.rows.patch(row, { On: on });
    if (!garageDoors.includes(home.rows.get(row, 'Type'))) return;
    const turned = home.rows.get(row, 'Reed') === 'Open' ? 'Closed' : 'Open';
    home.clock.after(DOOR_RUN, () => home.rows.patch(row, { Reed: turned }), `door ${keyOf(row)}`);
  },
} satisfies Record<string, Effect>;

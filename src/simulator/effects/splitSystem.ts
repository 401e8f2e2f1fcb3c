/*
 * Handles commands to split systems and their units, mostly with effects shared with other
 * modules.
 */
import { splitUnit } from '../../protocol';
import type { Effect } from '../home';
import { setting } from './acSystem';
import { setUnitOfFavourite } from './favourites';
import { pairSplitUnit } from './pairing';
import { splitSleepTimer } from './sleepTimer';

export const splitSystemEffects = {
  rfpair: pairSplitUnit,
  splitAllOnOff(home, [uid = ''], power = '') {
    for (const row of home.rows.list(splitUnit.group, uid)) {
      // Units take part by their own flags: "On" reaches those with AlOn, any other power those
      // with AlOf, and the rest stay as they are.
      const { AlOn, AlOf } = splitUnit.read(row);
      if (power === 'On' ? AlOn : AlOf) home.rows.patch(row, { On: power });
    }
  },
  toggleSplitSysBeep: setting('rfChOrBeep'),
} satisfies Record<string, Effect>;

export const splitUnitEffects = {
  setDevFavSettings: setUnitOfFavourite,
  toggleSplitUnitSleepTimer: splitSleepTimer,
} satisfies Record<string, Effect>;

/*
 * Lays out a roller blind's settings as data: useBoundInputs gathers the facts by which each of
 * boundInputLines decides whether it appears, so the two belong together.
 */
import { settings } from '../control/settings';
import { device } from '../protocol';
import { boundInputLines, useBoundInputs } from './boundInputs';
import { blindAllOff, blindAllOn } from './choices';
import { groupLine } from './groups';

export const blindSettings = settings(device, {
  name: 'renameLight',
  about: { Category: 'Blind' },
  useFacts: useBoundInputs,
  sections: [
    {
      lines: [
        groupLine,
        ...boundInputLines,
        { kind: 'switch', set: 'setRollerBlindReverse', title: 'Reverse' },
        { kind: 'picker', set: 'setRollerBlindAllOn', title: 'On All On', choice: blindAllOn },
        { kind: 'picker', set: 'setRollerBlindAllOff', title: 'On All Off', choice: blindAllOff },
        {
          kind: 'fact',
          title: 'Calibrate',
          says: () => 'Finds its ends',
          // Opening this line sends the command itself; unlike a move, it passes no field or value
          // that would confirm the result.
          open: ({ row, change }) => change(device.command('calibrateRollerBlind', row)),
        },
      ],
    },
  ],
  remove: { command: (row) => device.command('deleteDevice', row) },
});

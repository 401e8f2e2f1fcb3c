/** The split units of a hub, which have no name together. */
import { useState } from 'react';

import { kind } from '../control/kind';
import { members, settings } from '../control/settings';
import { succeeds, useLoadWhenShown } from '../data';
import { type Row, settingsSystem, splitSystem } from '../protocol';

/** Only the settings of old hubs tell it. */
function useBeep(row: Row) {
  const [systems, , reload] = useLoadWhenShown(['Settings']);
  const [asked, setAsked] = useState<boolean>();
  const own = systems.find(([uid, sub]) => uid === row[0] && sub === splitSystem.group);
  const beep = settingsSystem.read(own).rfChOrBeep;
  return {
    beeps: asked ?? (beep === undefined ? undefined : beep === 1),
    waits: asked !== undefined,
    async setBeep(beeps: boolean): Promise<boolean> {
      setAsked(beeps);
      const isTaken = await succeeds(splitSystem.command('toggleSplitSysBeep', row, beeps));
      await reload(['Settings']);
      setAsked(undefined);
      return isTaken;
    },
  };
}

export const splitSystemKind = kind({
  types: ['Split'],
  category: false,
  isSystem: true,
  title: 'Split System',
  settings: settings(splitSystem, {
    about: { Category: 'Airconditioning' },
    useFacts: useBeep,
    sections: [
      {
        lines: [
          members('Units'),
          {
            kind: 'switch',
            title: 'Beep',
            if: (_row, { beeps }) => beeps !== undefined,
            value: (_row, { beeps }) => beeps,
            waits: (_row, { waits }) => waits,
            set: (_panel, beeps, { setBeep }) => setBeep(beeps),
          },
        ],
      },
    ],
  }),
});

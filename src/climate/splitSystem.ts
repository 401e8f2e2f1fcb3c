/** The split units of a hub, whose common name can't be changed. */
import { kind } from '../control/kind';
import { members, settings } from '../control/settings';
import { type SettingsRow, useSettingsRow } from '../control/useSettingsRow';
import { type Row, settingsSystem, splitSystem } from '../protocol';

/** Old hubs don't tell it. */
const beepOf = (own: Row | undefined) => settingsSystem.read(own).rfChOrBeep;

export const splitSystemKind = kind({
  types: ['Split'],
  category: false,
  isSystem: true,
  title: 'Split System',
  settings: settings(splitSystem, {
    about: { Name: (row) => splitSystem.read(row).name, Category: 'Airconditioning' },
    useFacts: useSettingsRow,
    sections: [
      {
        lines: [
          members('Units'),
          {
            kind: 'switch',
            title: 'Beep',
            if: (_row, kept: SettingsRow) => beepOf(kept.own) !== undefined,
            value: (_row, kept: SettingsRow) => beepOf(kept.own) === 1,
            waits: (row, { waitsFor }: SettingsRow) => waitsFor(splitSystem.command('toggleSplitSysBeep', row, true)),
            set: ({ row }, beeps, { order }: SettingsRow) =>
              order(splitSystem.command('toggleSplitSysBeep', row, beeps), (own) => (beepOf(own) === 1) === beeps),
          },
        ],
      },
    ],
  }),
});

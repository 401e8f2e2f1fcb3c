/*
 * Defines the settings page of the economy function, whose single switch enables or disables it.
 */
import { type Switch, settings } from '../control/settings';
import { acSystem } from '../protocol';

const DISABLED = 'WendexDisabled';

/** Whether the AC system may use it. */
export const wendexSwitch: Switch<unknown> = {
  kind: 'switch',
  title: 'Enabled',
  value: (row) => acSystem.read(row).wendex !== DISABLED,
  // Enabling is confirmed by any value except DISABLED, because the function may then be on or
  // off; until the answer comes, the row shows 'WendexOff'.
  set: ({ row, change }, on) =>
    change(acSystem.command('enableWendex', row, on), {
      field: acSystem.at.wendex,
      operator: on ? '!=' : '=',
      value: DISABLED,
      shown: { [acSystem.at.wendex]: on ? 'WendexOff' : DISABLED },
    }),
};

export const wendexSettings = settings(acSystem, {
  about: { Name: (row) => acSystem.read(row).name, Category: 'Wendex' },
  hasPlace: false, // it is where its AC system is
  sections: [
    {
      lines: [wendexSwitch],
    },
  ],
});

/** What can be set of whatever hangs on an outlet, relay or contact of the hub. Each can be made another of them. */
import { type GivenLine, type SettingsLine, settings } from '../control/settings';
import { device, type Row } from '../protocol';
import { type BoundInputs, boundInputLines, useBoundInputs } from './boundInputs';
import { deviceRole, roleOf, setDeviceRole } from './deviceRoles';
import { groupLine } from './groups';
import { occupancySections } from './occupancySettings';

const hasChoice = (row: Row) => deviceRole(row).options.length > 0;

const role: readonly SettingsLine[] = [
  {
    kind: 'picker',
    title: 'Type',
    if: hasChoice,
    value: (row) => device.read(row).Type,
    choice: deviceRole,
    set: setDeviceRole,
  },
  { kind: 'fact', title: 'Type', if: (row) => !hasChoice(row) && roleOf(row) !== '', says: roleOf },
];

interface Output {
  lines?: readonly GivenLine<typeof device, BoundInputs>[];
  sections?: typeof occupancySections;
}

const output = (Category: string, { lines = [], sections = [] }: Output = {}) =>
  settings(device, {
    name: 'renameLight',
    about: { Category },
    useFacts: useBoundInputs,
    sections: [{ lines: [...role, groupLine, ...boundInputLines, ...lines] }, ...sections],
    remove: { command: (row) => device.command('deleteDevice', row) },
  });

/** How long a finger would stay on the door's own button, or the latch open. */
const pulse = {
  kind: 'stepper',
  set: 'setDevicePulse',
  title: 'Pulse',
  text: (halfSeconds: number) => `${(halfSeconds / 2).toFixed(1)} s`,
} as const;

export const plugSettings = output('Smart Power', { sections: occupancySections });
export const garageDoorSettings = output('Garage Door', { lines: [pulse] });
export const doorStrikeSettings = output('Door Strike', { lines: [pulse] });
export const temperatureControllerSettings = output('Temperature Controller');
export const fireplaceSettings = output('Gas Fire');

/** For a device whose type nobody knows, or not yet. */
export const unknownSettings = settings(device, {
  about: { ID: ([, , idx]) => `L ${Number(idx) + 1}`, Category: 'Device', Type: 'Unknown' },
});

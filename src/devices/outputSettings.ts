/** What can be set of whatever hangs on an outlet, relay or contact of the hub. Each can be made another of them. */
import { type GivenLine, type SettingsLine, settings } from '../control/settings';
import { device } from '../protocol';
import { deviceRole, setDeviceRole } from './deviceRoles';
import { groupLine } from './groups';

const role: SettingsLine<undefined> = {
  kind: 'picker',
  title: 'Type',
  if: (row) => deviceRole(row).options.length > 0,
  value: (row) => device.read(row).Type,
  choice: deviceRole,
  set: setDeviceRole,
};

const output = (Category: string, ...lines: readonly GivenLine<typeof device>[]) =>
  settings(device, {
    name: 'renameLight',
    about: { Category },
    hasPlace: true,
    sections: [{ lines: [role, groupLine, ...lines] }],
    remove: { command: (row) => device.command('deleteDevice', row) },
  });

/** As long as a finger would stay on the door's own button, or the latch open. */
const pulse = {
  set: 'setDevicePulse',
  title: 'Pulse',
  text: (halfSeconds: number) => `${(halfSeconds / 2).toFixed(1)} s`,
} as const;

export const plugSettings = output('Smart Power');
export const garageDoorSettings = output('Garage Door', pulse);
export const doorStrikeSettings = output('Door Strike', pulse);
export const temperatureControllerSettings = output('Temperature Controller');
export const fireplaceSettings = output('Gas Fire');

/** For a device whose type nobody knows, or not yet. */
export const unknownSettings = settings(device, {
  about: { ID: ([, , idx]) => `L ${Number(idx) + 1}`, Category: 'Device', Type: 'Unknown' },
  hasPlace: true,
});

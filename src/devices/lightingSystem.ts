/** What hangs off a hub: people see its devices, and installers set it up as one. */
import { kind } from '../control/kind';
import { configPassword, members, settings } from '../control/settings';
import { deviceSystem } from '../protocol';

export const lightingSystemKind = kind({
  types: ['Devices'],
  category: false,
  isSystem: true,
  title: 'Devices',
  settings: settings(deviceSystem, {
    name: 'renameLightingSys',
    about: { Category: 'Devices' },
    sections: [{ lines: [members('Devices and Switches')] }, { for: 'installer', lines: [configPassword] }],
  }),
});

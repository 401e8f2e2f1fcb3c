/** What an outlet, relay or contact drives. With each role it becomes another kind of device: the roles are type codes. */
import type { Changeable } from '../data';
import { type Call, device, type Row } from '../protocol';
import type { DeviceType } from '../protocol/words/deviceKinds';
import type { Choice } from '../state/selection';

const DOOR = 'Garage Door Controller';
const STRIKE = 'Door Strike Controller';
const HEATER = 'Heater Temperature Controller';
const COOLER = 'Cooler Temperature Controller';

export const roleNames: Readonly<Partial<Record<DeviceType, string>>> = {
  CGPO: 'Smart Plug',
  CGDO: DOOR,
  'CGPOTC H': HEATER,
  'CGPOTC C': COOLER,
  CACR: 'Relay',
  CACRSW: 'Relay',
  CACRGD: DOOR,
  CACRDS: STRIKE,
  'CACRTC H': HEATER,
  'CACRTC C': COOLER,
  CVFC: 'Voltage Free Contact Module',
  CVFCGD: DOOR,
  CVFCDS: STRIKE,
  'CVFCTC H': HEATER,
  'CVFCTC C': COOLER,
};

/** The roles that one and the same device can take. */
const roles: readonly (readonly DeviceType[])[] = [
  ['CGPO', 'CGDO', 'CGPOTC H', 'CGPOTC C'],
  ['CACR', 'CACRGD', 'CACRTC H', 'CACRTC C'],
  ['CVFC', 'CVFCGD', 'CVFCDS', 'CVFCTC H', 'CVFCTC C'],
];

const optionOf = (value: DeviceType) => ({ value, label: roleNames[value] ?? value });

export const deviceRole = (row: Row): Choice<DeviceType> => ({
  intro: 'Set device to a specific control type',
  options: (roles.find((types) => types.some((type) => type === device.read(row).Type)) ?? []).map(optionOf),
});

/** What a device is used as, also one that can be nothing else. */
export const roleOf = (row: Row): string => roleNames[device.read(row).Type as DeviceType] ?? '';

export function roleCommand(row: Row, role: DeviceType): Call {
  const { Type } = device.read(row);
  const isOutlet = Type === 'CGPO' || Type === 'CGDO';
  if (isOutlet && (role === 'CGPO' || role === 'CGDO')) return device.command('setCGPOGarage', row, role);
  return device.command('setDeviceType', row, role);
}

export function setDeviceRole({ row, change }: Changeable, role: DeviceType): void {
  const types = [device.read(row).Type, role];
  // Between a garage door and a thermostat an outlet must be a plain one.
  const isDetour = types.includes('CGDO') && !types.includes('CGPO');
  const before = isDetour ? device.write({ Type: 'CGPO' }, row) : row;
  change(roleCommand(before, role), { after: isDetour ? [roleCommand(row, 'CGPO')] : [] });
}

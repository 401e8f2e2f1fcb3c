/**
 * Devices that are switched as one, and by the same buttons: those of a hub that carry the same number. Power channels
 * have groups of their own.
 */
import { sendOrTell } from '../control/sendOrTell';
import type { SettingsLine } from '../control/settings';
import { refresh } from '../data';
import { component, device, powerChannel, type Row, wallSwitch } from '../protocol';
import { openExtra } from '../state/navigation';

export const NO_GROUP = 255;
const LAST_GROUP = 250;

const isChannel = ([, group]: Row) => group === powerChannel.group;
/** Switches and sensors are bound to a group: they have no number themselves. */
export const isMember = (row: Row): boolean => isChannel(row) || row[1] === device.group;

export const groupOf = (row: Row): number =>
  (isChannel(row) ? powerChannel.read(row).GrNo : device.read(row).Group) ?? NO_GROUP;

/** A number that nothing of its hub has: else those would join, too. */
export function freeGroup(row: Row, rows: readonly Row[]): number | undefined {
  const taken = rows.filter(([uid, group]) => uid === row[0] && group === row[1]).map(groupOf);
  const idx = Number(row[2]);
  const others = Array.from({ length: Math.max(0, LAST_GROUP - idx + 1) }, (_, i) => LAST_GROUP - idx - i);
  return [idx, ...others].find((no) => no <= LAST_GROUP && !taken.includes(no));
}

/** Resolves to whether the hub has taken it. */
export async function joinGroup(row: Row, no: number): Promise<boolean> {
  const { uid, idx } = component.read(row);
  const command = isChannel(row)
    ? powerChannel.command('setPowerChannelGroup', row, no)
    : device.command('setLightGrNo', row, no);
  if (!(await sendOrTell(command))) return false;
  void refresh(isChannel(row) ? ['PowerSys', uid, '0'] : ['DeviceX', uid, idx]);
  return true;
}

const titles: readonly (readonly [title: string, ...types: readonly string[]])[] = [
  ['Zone', 'ZONES'],
  ['Light', 'CL5', 'CACD', 'CACDSW'],
  ['Smart Power', 'CGPO', 'CACR', 'CACRSW', 'CVFC'],
  ['Garage Door', 'CGDO', 'CACRGD', 'CVFCGD'],
  ['Blind & Curtain', 'CACRB'],
  ['Door Strike', 'CVFCDS'],
  ['Temperature Controller', 'CGPOTC H', 'CGPOTC C', 'CACRTC H', 'CACRTC C', 'CVFCTC H', 'CVFCTC C'],
  ['Power Channel', 'PWRCH'],
  ['Wall Switch', 'SWITCH'],
  ['Sensor', 'LiWS', 'OccWS', 'Reed'],
];

const LIGHT_SENSOR = 16;
const OCCUPANCY_SENSOR = 8;
const SENSORS = '34';

/** What of a wall switch works on the group: its buttons, and each of its sensors as a component of its own. */
function partsOf(row: Row): readonly Row[] {
  if (row[1] !== wallSwitch.group) return [row];
  const { sensors = 0, NoBut = 0 } = wallSwitch.read(row);
  const sensor = (type: string) => row.with(1, SENSORS).with(component.at.Type, type);
  if (NoBut === 0) return [sensor('Reed')];
  return [
    ...(sensors >= LIGHT_SENSOR ? [sensor('LiWS')] : []),
    ...(sensors & OCCUPANCY_SENSOR ? [sensor('OccWS')] : []),
    ...(sensors % OCCUPANCY_SENSOR > 0 ? [row] : []),
  ];
}

/** The sensors in a wall switch, as components of their own. */
export const sensorsIn = (row: Row): readonly Row[] => partsOf(row).filter(([, group]) => group === SENSORS);

/** A hub's answer under headings, in their order. Other kinds can't be joined. */
export function sortGroupDevs(listing: readonly Row[]) {
  const rows = listing.flatMap(partsOf);
  return titles.flatMap(([title, ...types]) => {
    const found = rows.filter((row) => types.includes(component.read(row).Type));
    return found.length > 0 ? [{ title, rows: found }] : [];
  });
}

/** The line that leads from a device's settings to its group. */
export const groupLine: SettingsLine<unknown> = {
  kind: 'fact',
  title: 'Group',
  says: (row) => (groupOf(row) === NO_GROUP ? 'None' : `No. ${groupOf(row)}`),
  open: ({ row }) => openExtra(row, 'DeviceGroup'),
};

/**
 * Devices that are switched as one, and by the same buttons: those of a hub that carry the same number. Power channels
 * have groups of their own.
 */
import { type Message, NOT_CONFIRMED } from '../control/infoMessage';
import type { SettingsLine } from '../control/settings';
import { load, loadCompRow, refresh, reportFailure, saveAll } from '../data';
import { component, device, powerChannel, type Row, SENSORS, sensorIn, wallSwitch } from '../protocol';
import { type DeviceKind, deviceKind } from '../protocol/words/deviceKinds';
import { openExtra } from '../state/navigation';

export const NO_GROUP = 255;
const LAST_GROUP = 250;

const isChannel = ([, group]: Row) => group === powerChannel.group;
/** Switches and sensors are bound to a group: they have no number themselves. */
export const isMember = (row: Row): boolean => isChannel(row) || row[1] === device.group;

export const groupOf = (row: Row): number =>
  (isChannel(row) ? powerChannel.read(row).GrNo : device.read(row).Group) ?? NO_GROUP;

const NO_FREE_GROUP = 'warning|There is no free group for this device. Please take another one out of its group first.';

/**
 * A number that nothing of its hub goes by: else other devices would join, or their old buttons would work it. Undefined
 * when there is none or the hub doesn't say: people are told.
 */
export async function freeGroup(row: Row, tell: (message: Message) => void): Promise<number | undefined> {
  const [uid = '', sub] = row;
  const idx = Number(row[2]);
  const others = Array.from({ length: Math.max(0, LAST_GROUP - idx + 1) }, (_, i) => LAST_GROUP - idx - i);
  for (const no of [idx, ...others].filter((each) => each <= LAST_GROUP)) {
    const users = await load(['GroupDevs', uid, sub as '4' | '15', String(no)]);
    if (users?.length === 0) return no;
    if (!users) {
      tell(NOT_CONFIRMED);
      return undefined;
    }
  }
  tell(NO_FREE_GROUP);
  return undefined;
}

/** Resolves to whether its row shows it: else people are told. */
export async function joinGroup(row: Row, no: number): Promise<boolean> {
  const { uid, idx } = component.read(row);
  const command = isChannel(row)
    ? powerChannel.command('setPowerChannelGroup', row, no)
    : device.command('setLightGrNo', row, no);
  const missing = await saveAll([command], async () => {
    await refresh(isChannel(row) ? ['PowerSys', uid, '0'] : ['DeviceX', uid, idx]);
    const now = await loadCompRow([uid, row[1] ?? '', idx]);
    return now && (groupOf(now) === no ? [] : [command]);
  });
  if (missing.length > 0) reportFailure(row);
  return missing.length === 0;
}

/** The kind of a device; what else there is goes by its code. */
const sortOf = (row: Row): string => {
  const { Type } = component.read(row);
  return deviceKind(Type) ?? Type;
};

/** Nobody lights a fire by the button of a lamp. */
export const mayJoin = (row: Row): boolean => isMember(row) && sortOf(row) !== 'fireplace';

type Sort = DeviceKind | 'ZONES' | 'PWRCH' | 'SWITCH' | 'LiWS' | 'OccWS' | 'Reed';

const titles: readonly (readonly [title: string, ...sorts: readonly Sort[]])[] = [
  ['Zone', 'ZONES'],
  ['Light', 'colourLight', 'dimmer'],
  ['Smart Power', 'switched'],
  ['Garage Door', 'garageDoor'],
  ['Blind & Curtain', 'blind'],
  ['Door Strike', 'doorStrike'],
  ['Temperature Controller', 'heaterControl', 'coolerControl'],
  ['Gas Fire', 'fireplace'],
  ['Power Channel', 'PWRCH'],
  ['Wall Switch', 'SWITCH'],
  ['Sensor', 'LiWS', 'OccWS', 'Reed'],
];

const LIGHT_SENSOR = 16;
const OCCUPANCY_SENSOR = 8;
/** A door contact is a wall switch without buttons. People know it as the sensor that it is. */
export const isContact = (row: Row): boolean => row[1] === wallSwitch.group && wallSwitch.read(row).NoBut === 0;

/** The row under which a component is listed. */
export const asKnown = (row: Row): Row => (isContact(row) ? sensorIn(row, 'Reed') : row);

/** What of a wall switch works on the group: its buttons, and each of its sensors as a component of its own. */
function partsOf(row: Row): readonly Row[] {
  if (row[1] !== wallSwitch.group) return [row];
  if (isContact(row)) return [asKnown(row)];
  const { sensors = 0 } = wallSwitch.read(row);
  return [
    ...(sensors >= LIGHT_SENSOR ? [sensorIn(row, 'LiWS')] : []),
    ...(sensors & OCCUPANCY_SENSOR ? [sensorIn(row, 'OccWS')] : []),
    ...(sensors % OCCUPANCY_SENSOR > 0 ? [row] : []),
  ];
}

/** The sensors in a wall switch, as components of their own. */
export const sensorsIn = (row: Row): readonly Row[] => partsOf(row).filter(([, group]) => group === SENSORS);

/** A hub's answer under headings, in their order. Other kinds can't be joined. */
export function sortGroupDevs(listing: readonly Row[]) {
  const rows = listing.flatMap(partsOf);
  return titles.flatMap(([title, ...sorts]) => {
    const found = rows.filter((row) => sorts.some((sort) => sort === sortOf(row)));
    return found.length > 0 ? [{ title, rows: found }] : [];
  });
}

/** The line that leads from a device's settings to its group. */
export const groupLine: SettingsLine<unknown> = {
  kind: 'fact',
  title: 'Group',
  fromAfar: true,
  if: (row) => mayJoin(row) || groupOf(row) !== NO_GROUP,
  says: (row) => (groupOf(row) === NO_GROUP ? 'None' : `No. ${groupOf(row)}`),
  open: ({ row }) => openExtra(row, 'DeviceGroup'),
};

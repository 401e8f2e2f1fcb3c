/** Wireless devices are found after a while, or not at all. */
import { device, powerChannel, splitUnit, wallSwitch, zone } from '../../protocol';
import { deviceKind } from '../../protocol/deviceKinds';
import type { Row } from '../../protocol/family';
import type { Effect, Home } from '../home';
import * as make from '../households/parts';

/**
 * The stored key that says what waits to be paired next: a device's type code, "switch", "irrigation", "power"
 * or "nothing". Unless it says so, a relay waits.
 */
export const WAITS_FOR_PAIRING = 'simulated_pairing';

const SEARCH = 5000;
const WINDOW = 10_000;

const waiting = (home: Home) => home.keys.get(WAITS_FOR_PAIRING) || 'CACR';

const deviceFound = (Type: number, Index?: number) => JSON.stringify({ LiPair: { Type, Index } });
/** Some readers look for the "OK", others for the type. */
const accessoryFound = (found: boolean) =>
  JSON.stringify(found ? { RfPair: { Type: 1 }, Result: 'OK' } : { RfPair: { Type: 0 } });

/** Resolves to whether something answered. */
async function search(home: Home): Promise<boolean> {
  const found = waiting(home) !== 'nothing';
  await home.clock.sleep(found ? SEARCH : WINDOW);
  return found;
}

export const pairAccessory = async (home: Home): Promise<string> => accessoryFound(await search(home));

/** Slot 14 is the AC system's own sensor, the others are zones. */
export const pairSensor = async (home: Home, row: Row, slot = '0'): Promise<string> => {
  if (!(await search(home))) return accessoryFound(false);
  const target = home.rows.find(row[0] ?? '', zone.group, slot);
  if (slot === '14') home.rows.patch(row, { controlSensor: 'rfsensor' });
  else if (target) {
    const { ZoneType } = zone.read(target);
    home.rows.patch(target, {
      SensType: '3',
      battery: '0',
      rfSignal: '0',
      sensorFault: '0',
      ...(ZoneType === 'opcl' && { ZoneType: 'auto' }),
    });
  }
  return accessoryFound(true);
};

/** The first index of a group that nothing uses. */
export function freeIndex(home: Home, uid: string, group: string, isFree = (_row: Row) => false): number {
  const used = new Set(home.rows.list(group, uid).flatMap((row) => (isFree(row) ? [] : Number(row[2]))));
  let idx = 0;
  while (used.has(idx)) idx++;
  return idx;
}

function addDevice(home: Home, uid: string, Type: string): number {
  const idx = freeIndex(home, uid, device.group);
  const name = deviceKind(Type) === 'blind' ? 'New Blind' : 'New Device';
  for (const row of make.device(uid, { idx: String(idx), Type, name })) home.rows.add(row);
  return idx;
}

function addSwitch(home: Home, uid: string): number {
  const idx = freeIndex(home, uid, wallSwitch.group, (row) => !wallSwitch.read(row).Att);
  for (const row of make.wallSwitch(uid, { idx: String(idx) })) home.rows.add(row);
  return idx;
}

function addPowerDevice(home: Home, uid: string): number {
  const number = Math.floor(freeIndex(home, uid, powerChannel.group) / 3);
  for (const circuit of [0, 1, 2]) {
    const [row = []] = make.powerChannel(uid, { idx: String(number * 3 + circuit), Name: `Circuit ${circuit + 1}` });
    home.rows.add(row);
  }
  return number;
}

const finds: Readonly<Record<string, readonly [type: number, add: (home: Home, uid: string) => number]>> = {
  switch: [2, addSwitch],
  irrigation: [6, () => 0],
  power: [8, addPowerDevice],
};

/** What the hub finds becomes a component of its own. */
const pairWith =
  (expected?: string): Effect =>
  async (home, [uid = '']) => {
    if (!(await search(home))) return deviceFound(0);
    const found = expected ?? waiting(home);
    const [Type, add] = finds[found] ?? [1, (_: Home, hub: string) => addDevice(home, hub, found)];
    return deviceFound(Type, add(home, uid));
  };

export const pairDevice = pairWith();
export const pairIrrigation = pairWith('irrigation');
export const pairPower = pairWith('power');

export const pairSplitUnit: Effect = async (home, [uid = '']) => {
  if (!(await search(home))) return deviceFound(0);
  const idx = freeIndex(home, uid, splitUnit.group, (row) => !splitUnit.read(row).present);
  for (const row of make.splitUnit(uid, { idx: String(idx), name: `Split ${idx + 1}` })) home.rows.add(row);
  return deviceFound(9, idx);
};

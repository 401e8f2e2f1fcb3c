/** Wireless devices are found after a while, or not at all. */
import {
  device,
  irrigationSystem,
  powerChannel,
  powerMonitor,
  type Row,
  speaker,
  splitSystem,
  splitUnit,
  vendorLock,
  vrfUnit,
  wallSwitch,
  zone,
} from '../../protocol';
import { deviceKind } from '../../protocol/words/deviceKinds';
import { CIRCUITS, meterOf } from '../../protocol/words/meters';
import { deviceAtHand } from '../atHand';
import { generationOf } from '../generation';
import type { Effect, Home } from '../home';
import * as make from '../households/parts';
import { fitSensor } from './zone';

/**
 * The stored key that says what waits to be paired: a device's type code, "switch", "reed", "irrigation", "power",
 * "split", "lock", "speaker" or "nothing". Unless it says so, what the page is about waits, or a relay.
 */
export const WAITS_FOR_PAIRING = 'simulated_pairing';

/** How long hubs look before they find something, and before they give up. */
const SEARCH = { 1: 5000, 2: 40_000 };
const WINDOW = { 1: 10_000, 2: 60_000 };

export const waiting = (home: Home): string => home.keys.get(WAITS_FOR_PAIRING) || deviceAtHand() || 'CACR';

const deviceFound = (Type: number, Index?: number) => JSON.stringify({ LiPair: { Type, Index } });
const accessoryFound = (found: boolean) => JSON.stringify({ RfPair: { Type: found ? 8 : 0 } });
/** What takes a place of its own is told in either form. */
const sensorFound = (uid: string, found: boolean) => {
  if (generationOf(uid) === 1) return accessoryFound(found);
  return found ? '{OK}' : 'ERR';
};

/** Resolves to whether something answered. */
async function search(home: Home, uid: string): Promise<boolean> {
  const found = waiting(home) !== 'nothing';
  await home.clock.sleep((found ? SEARCH : WINDOW)[generationOf(uid)]);
  return found;
}

export const pairAccessory = async (home: Home, [uid = '']: Row): Promise<string> =>
  accessoryFound(await search(home, uid));

/** The sensor of a fan-coil unit. */
export const pairUnitSensor: Effect = async (home, [uid = ''], idx) => {
  const row = home.rows.find(uid, vrfUnit.group, idx);
  if (!row) return 'ERR';
  const found = await search(home, uid);
  if (found) home.rows.patch(row, { sensorState: '1' });
  return sensorFound(uid, found);
};

/** Slot 14 is the AC system's own sensor, the others are zones. */
export const pairSensor = async (home: Home, row: Row, slot = '0'): Promise<string> => {
  const [uid = ''] = row;
  if (!(await search(home, uid))) return sensorFound(uid, false);
  const target = home.rows.find(uid, zone.group, slot);
  if (slot === '14') home.rows.patch(row, { controlSensor: 'rfsensor' });
  else if (target) {
    const { ZoneType } = zone.read(target);
    fitSensor(home, target, '3');
    home.rows.patch(target, {
      SensType: '3',
      battery: '0',
      rfSignal: '0',
      sensorFault: '0',
      ...(ZoneType === 'opcl' && { ZoneType: 'auto' }),
    });
  }
  return sensorFound(uid, true);
};

/** The first index of a group that nothing uses. */
export function freeIndex(home: Home, uid: string, group: string, isFree = (_row: Row) => false): number {
  const used = new Set(home.rows.list(group, uid).flatMap((row) => (isFree(row) ? [] : Number(row[2]))));
  let idx = 0;
  while (used.has(idx)) idx++;
  return idx;
}

type Add = (home: Home, uid: string) => number;

export const addAll = (home: Home, rows: readonly Row[]) => {
  for (const row of rows) home.rows.add(row);
};

const addDevice =
  (Type: string): Add =>
  (home, uid) => {
    const idx = freeIndex(home, uid, device.group);
    const name = deviceKind(Type) === 'blind' ? 'New Blind' : 'New Device';
    addAll(home, make.device(uid, { idx: String(idx), Type, name }));
    return idx;
  };

const addSwitch: Add = (home, uid) => {
  const idx = freeIndex(home, uid, wallSwitch.group, (row) => !wallSwitch.read(row).Att);
  addAll(home, make.wallSwitch(uid, { idx: String(idx) }));
  return idx;
};

const addContact: Add = (home, uid) => {
  const idx = freeIndex(home, uid, wallSwitch.group, (row) => !wallSwitch.read(row).Att);
  addAll(home, make.wallSwitch(uid, { idx: String(idx), sensors: 0, NoBut: 0, But1Sys: 1 }));
  return idx;
};

/** All controllers of a hub are one system, and counted. */
const addController: Add = (home, uid) => {
  if (home.rows.find(uid, irrigationSystem.group)) return 1;
  addAll(home, [...make.irrigationSystem(uid, { Tag2: 'Irrigation', NoOfStations: 0 }), ...make.programs(uid)]);
  return 0;
};

const addPowerDevice: Add = (home, uid) => {
  if (!home.rows.find(uid, powerMonitor.group)) addAll(home, make.powerMonitor(uid, { Tag2: 'Power' }));
  const number = meterOf(freeIndex(home, uid, powerChannel.group));
  for (let circuit = 0; circuit < CIRCUITS; circuit++)
    addAll(home, make.powerChannel(uid, { idx: String(number * CIRCUITS + circuit), Name: `Circuit ${circuit + 1}` }));
  return number;
};

const addSplitUnit: Add = (home, uid) => {
  if (!home.rows.find(uid, splitSystem.group)) addAll(home, make.splitSystem(uid, {}));
  const idx = freeIndex(home, uid, splitUnit.group, (row) => !splitUnit.read(row).present);
  addAll(home, make.splitUnit(uid, { idx: String(idx), name: `Split ${idx + 1}` }));
  return idx;
};

const finds: Readonly<Record<string, readonly [type: number, add: Add]>> = {
  switch: [2, addSwitch],
  reed: [2, addContact],
  irrigation: [6, addController],
  power: [8, addPowerDevice],
  split: [9, addSplitUnit],
};

/**
 * What its own maker's app links to a hub comes a while after the app has begun to ask for it, and once, however often it
 * asks.
 */
const linked =
  (what: 'lock' | 'speaker', group: string, rows: (uid: string, idx: string) => readonly Row[]) =>
  (home: Home, uid = ''): void => {
    const key = `link ${what}`;
    if (waiting(home) !== what || home.clock.awaits(key)) return;
    home.clock.after(6 * WINDOW[1], () => {}, key);
    home.clock.after(
      SEARCH[1],
      () => addAll(home, rows(uid, String(home.rows.list(group, uid).length))),
      `${key} done`,
    );
  };

export const linkLock = linked('lock', vendorLock.group, (uid, idx) =>
  make.vendorLock(uid, { idx, name: `Lock ${Number(idx) + 1}` }),
);
export const linkSpeaker = linked('speaker', speaker.group, (uid, idx) =>
  make.speaker(uid, {
    name: 'New Speaker',
    speakerKey: `RINCON02${idx}`,
    address: `192.168.1.${70 + Number(idx)}`,
  }),
);

/** What is found becomes a component of its own. */
async function pair(home: Home, uid = '', expected?: string): Promise<string> {
  if (!(await search(home, uid))) return deviceFound(0);
  const found = expected ?? waiting(home);
  const [type, add] = finds[found] ?? [1, addDevice(found)];
  return deviceFound(type, add(home, uid));
}

/** A hub finds whatever waits; with a slot it looks for the wall switch whose sensor is to stand there. */
export const pairDevice: Effect = (home, [uid], slot) => pair(home, uid, slot === undefined ? undefined : 'switch');
export const pairIrrigation: Effect = (home, [uid]) => pair(home, uid, 'irrigation');
export const pairPower: Effect = (home, [uid]) => pair(home, uid, 'power');
export const pairSplitUnit: Effect = (home, [uid]) => pair(home, uid, 'split');

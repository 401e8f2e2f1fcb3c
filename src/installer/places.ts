/** Where a new device can go: the systems, zones and cameras of a location that can take it. */
import { brand } from '../brand/brand';
import { controlSensorPlaces, zoneSensorPlaces } from '../climate/sensorPlaces';
import { loadCompRow, refresh, send } from '../data';
import {
  acSystem,
  appCommand,
  camera,
  component,
  deviceSystem,
  INSTALLER_SITE,
  irrigationSystem,
  powerMonitor,
  type Row,
  securitySystem,
  site,
  siteIdOf,
  splitSystem,
  vrfSystem,
  vrfUnit,
  zone,
} from '../protocol';
import { hubsFound } from '../protocol/texts/discovery';
import type { Choice } from '../state/selection';

export interface Places {
  /** What is chosen there. */
  title: string;
  find(location: Row | undefined): Promise<readonly Row[]>;
  choice(rows: readonly Row[]): Choice<Row>;
  /** What people can do when there is none. */
  none: string;
  /** Asked of those who begin without a choice; otherwise the list opens. */
  missing?: string;
}

/** All that one hub has to offer. */
type Read = (uid: string) => Promise<readonly Row[]>;

/** One after the other: hubs answer slowly. Rows that can't be read are left out. */
async function readAll<T>(things: readonly T[], read: (thing: T) => Promise<readonly Row[]>): Promise<Row[]> {
  const rows: Row[] = [];
  for (const thing of things) rows.push(...(await read(thing)));
  return rows;
}

async function one(uid: string, group: string, idx: number | string = '0'): Promise<readonly Row[]> {
  const row = await loadCompRow([uid, group, idx]);
  return row ? [row] : [];
}
const members = (uid: string, group: string, indexes: readonly (number | string)[]) =>
  readAll(indexes, (idx) => one(uid, group, idx));

const system =
  ({ group }: { group: string }): Read =>
  (uid) =>
    one(uid, group);

/** An AC system with its zones. */
async function withZones(uid: string): Promise<readonly Row[]> {
  const [row] = await one(uid, acSystem.group);
  const { NoOfZones = 0 } = acSystem.read(row);
  return row ? [row, ...(await members(uid, zone.group, [...Array(NoOfZones).keys()]))] : [];
}

/** The first unit is the one that the AC system itself stands for. */
async function withZonesAndUnits(uid: string): Promise<readonly Row[]> {
  const { FCUIdxs } = vrfSystem.read((await one(uid, vrfSystem.group))[0]);
  const units = FCUIdxs.length > 1 ? FCUIdxs.filter((idx) => Number(idx) > 0) : [];
  return [...(await withZones(uid)), ...(await members(uid, vrfUnit.group, units))];
}

const INDOOR = 'CAMBX1Q';

async function accessoryCameras(uid: string): Promise<readonly Row[]> {
  const { CamNext = 0 } = securitySystem.read((await one(uid, securitySystem.group))[0]);
  const cameras = await members(uid, camera.group, [...Array(CamNext).keys()]);
  return cameras.filter((row) => camera.read(row).model === INDOOR && camera.read(row).takesAccessories);
}

async function securitySystems(uid: string): Promise<readonly Row[]> {
  const rows = await one(uid, securitySystem.group);
  if (rows.length > 0) void refresh(['SecuritySys', uid, '0']);
  return rows;
}

/** Every hub of the location, wherever it is reached. */
const ofLocation = (read: Read) => async (location: Row | undefined) => readAll(site.read(location).systems, read);

/**
 * The hubs of the location that answer on this network and have such a module: only there can something be paired with
 * them. An installer's own location has whatever is found.
 */
const nearby =
  (module: string, read: Read, takesAll = false) =>
  async (location: Row | undefined) => {
    const { systems } = site.read(location);
    if (systems.length === 0) return [];
    const isOurs = (uid: string) => (takesAll && siteIdOf(location) === INSTALLER_SITE) || systems.includes(uid);
    const hubs = hubsFound(await send(appCommand('localServices'))).filter(
      ({ uid, services }) => isOurs(uid) && services.some((service) => service.startsWith(module)),
    );
    return readAll(
      hubs.map(({ uid }) => uid),
      read,
    );
  };

const { brandName } = brand;
const systemChoice = (rows: readonly Row[]): Choice<Row> => ({
  intro: 'Select Target System',
  options: rows.map((row) => {
    const { name, uid } = component.read(row);
    return { value: row, label: name || `ID:${uid}`, hint: `ID:${uid}` };
  }),
  answers: 'once',
});

const noneNearby = (what: string) =>
  `No ${what} was found. Connect this device to the same Wi-Fi as your ${brandName} hub.`;

const systems = (find: Places['find'], what: string): Places => ({
  title: 'System',
  find,
  choice: systemChoice,
  none: noneNearby(what),
});

export const acSystems = systems(nearby('Halvio', system(acSystem)), 'AC system');
export const splitSystems = systems(nearby('Split', system(splitSystem)), 'system with split units');
export const lightingSystems = systems(nearby('Lumbrel', system(deviceSystem)), 'suitable hub');
export const irrigationSystems = systems(nearby('Sprell', system(irrigationSystem)), 'irrigation system');
export const powerSystems = systems(nearby('Voltrin', system(powerMonitor)), 'power monitor');

export const hubs: Places = {
  ...systems(ofLocation(system(deviceSystem)), 'hub'),
  none: `This location has no ${brandName} hub yet. Add the hub first.`,
};
export const securityHosts: Places = {
  ...hubs,
  find: ofLocation(securitySystems),
  none: 'No hub of this location has a security system.',
};
export const hostCameras: Places = {
  title: 'Camera',
  find: ofLocation(accessoryCameras),
  choice: (rows) => ({
    intro: 'Select the camera that will work with it',
    options: rows.map((row) => ({ value: row, label: camera.read(row).name, row })),
    answers: 'once',
  }),
  none: 'Sensors and buttons work with an indoor camera. Add the camera first.',
};

/** For sensors that zones and fan-coil units take, and for those that AC units take as well. */
export const zones: Places = {
  title: 'Zone',
  find: nearby('Halvio', withZones, true),
  choice: zoneSensorPlaces,
  none: noneNearby('AC system with zones'),
  missing: 'Please select a zone in step one',
};
export const zonesAndUnits: Places = { ...zones, find: nearby('Halvio', withZonesAndUnits, true) };
export const climatePlaces: Places = { ...zonesAndUnits, title: 'Zone or AC Unit', choice: controlSensorPlaces };

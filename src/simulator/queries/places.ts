/** Sites, rooms and what stands there; lists of systems. */
import {
  accessibleSystem,
  acFavourite,
  acSystem,
  airQuality,
  camera,
  defaultUser,
  deviceFavourite,
  deviceSystem,
  entertainmentSystem,
  globalScene,
  hub,
  INSTALLER_SITE,
  irrigationSystem,
  keyOf,
  localScene,
  powerChannel,
  powerMonitor,
  program,
  type Row,
  room,
  roomIdOf,
  SENSORS,
  securityEvent,
  securitySystem,
  site,
  siteIdOf,
  solarDiverter,
  speaker,
  splitFavourite,
  splitSystem,
  tablet,
  vrfFavourite,
  vrfSystem,
  weather,
} from '../../protocol';
import { families, familyOf } from '../../protocol/familyOf';
import { ended, headsEachSystem } from '../generation';
import { CLOUD } from '../home';
import { storedSite } from '../storedSite';
import { byKey, component } from './components';
import { hubsOf, isLocal, isOnline, isSignedIn, linkOf, modulesOf } from './hubs';
import { isInUse } from './isInUse';
import type { Query, Source } from './query';
import { ECONOMY, sensorsOf } from './sensors';

const siteRow = ({ rows }: Source, siteId: string) => rows.find(CLOUD, 'site', siteId);
const siteOf = ({ rows }: Source, uid: string): string => {
  const holder = rows.list('site').find((row) => site.read(row).systems.includes(uid));
  return holder ? siteIdOf(holder) : INSTALLER_SITE;
};

/** Whether the account may use a hub. Installers use those that nobody has linked yet, too. */
function isUsable({ rows, user }: Source, uid: string): boolean {
  const isInstaller = Number(defaultUser.read(user).installerCode) > 100_000;
  return isInstaller || accessibleSystem.read(rows.find(uid, 'access')).access !== 0;
}

/** The hubs of a site, or of the site that a room belongs to; without an id those of all sites. */
function hubsAt(home: Source, place = ''): readonly string[] {
  const siteId = place.slice(0, 2);
  if (siteId === '' || siteId === '0') return hubsOf(home);
  const row = siteRow(home, siteId);
  if (row) return site.read(row).systems;
  return hubsOf(home).filter((uid) => siteOf(home, uid) === siteId && isUsable(home, uid));
}

/** What stands on the wall beside the app: its rows belong to the tablet, which no site lists. */
const tabletsOf = (home: Source): string[] => {
  const hubs = hubsOf(home);
  const tablets = [...home.rows.list(tablet.group), ...home.rows.list(camera.group)].map(([uid = '']) => uid);
  return [...new Set(tablets)].filter((uid) => !hubs.includes(uid));
};

/** Groups that have lists of their own, or that people know nothing of. */
const elsewhere: readonly unknown[] = [
  ...[splitSystem, vrfSystem, airQuality, securityEvent, solarDiverter],
  ...[localScene, globalScene, entertainmentSystem, speaker],
];
const byCode = families
  .filter((family) => !elsewhere.includes(family))
  .sort((one, other) => Number(one.group) - Number(other.group));
/** Systems have lower codes than their members: lists take their headings from the system rows. */
const listed = [...new Set(byCode.flatMap(({ group, groups = [] }) => [group, ...groups]))];

function componentsOf(home: Source, uid: string): Row[] {
  const rows = listed.flatMap((group) => {
    if (group !== ECONOMY) return home.rows.list(group, uid).filter(isInUse);
    return component(home, uid, ECONOMY).filter((row) => acSystem.read(row).wendex !== 'WendexDisabled');
  });
  return [...rows, ...rows.flatMap((row) => sensorsOf(home, row))];
}

const categoryDevices: Query = (home, place, what) => {
  if (!place) return [];
  const hubs = hubsAt(home, place);
  if (what === 'power')
    return hubs.flatMap((uid) =>
      [powerMonitor.group, powerChannel.group].flatMap((group) => home.rows.list(group, uid)),
    );
  return [...hubs, ...tabletsOf(home)].flatMap((uid) => componentsOf(home, uid));
};

const scenes = [
  acFavourite.group,
  deviceFavourite.group,
  program.group,
  solarDiverter.group,
  localScene.group,
  splitFavourite.group,
  vrfFavourite.group,
];
const NO_ROOM = '0';

const roomIdOfRow = (row: Row): string => {
  const { siteId, roomNo } = room.read(row);
  return roomNo === NO_ROOM ? NO_ROOM : roomIdOf(siteId, roomNo);
};

/**
 * A site's rooms with what stands in them. Where a component is its own row tells; the room's list gives the order,
 * and holds sensors besides. The rooms' own order is kept under the key `rooms_91`.
 */
function roomsOf(home: Source, siteId: string): Row[] {
  const contents = new Map<string, string[]>();
  for (const uid of [...hubsAt(home, siteId), ...tabletsOf(home)]) {
    for (const row of listed.flatMap((group) => home.rows.list(group, uid))) {
      if (!familyOf(row)?.inRooms) continue;
      const roomId = row[5] || NO_ROOM;
      contents.set(roomId, [...(contents.get(roomId) ?? []), keyOf(row)]);
    }
  }
  const furnished = (row: Row) => {
    const here = contents.get(roomIdOfRow(row)) ?? [];
    const held = room.read(row).devices.filter((key) => here.includes(key) || key.includes(`_${SENSORS}_`));
    return room.write({ devices: [...new Set([...held, ...here])] }, row);
  };

  const order = home.keys.get(`rooms_${siteId}`)?.split(',') ?? [];
  const rank = (row: Row) => (order.includes(roomIdOfRow(row)) ? order.indexOf(roomIdOfRow(row)) : order.length);
  const rooms = home.rows.list('room').filter((row) => row[room.at.siteId] === siteId);
  const noRoom = rooms.find((row) => roomIdOfRow(row) === NO_ROOM) ?? room.write({ siteId, roomNo: NO_ROOM });
  const others = rooms.filter((row) => row !== noRoom).sort((one, other) => rank(one) - rank(other));
  return [noRoom, ...others].map(furnished);
}

/** Short form: a room's id. Long form: site, room number and the keys to answer. */
const roomComponents: Query = (home, place = '', _roomNo, keys) => {
  const roomRow = roomsOf(home, place.slice(0, 2)).find((row) => roomIdOfRow(row) === place);
  const wanted = keys?.split(',') ?? (roomRow ? room.read(roomRow).devices : []);
  return wanted.flatMap((key) => byKey(home, key));
};

const pinnedScenes: Query = (home, place = '') => {
  const siteHere = siteRow(home, place);
  const roomHere = home.rows.find(CLOUD, 'room', place);
  const keys = siteHere ? storedSite.read(siteHere).pinnedScenes : roomHere ? room.read(roomHere).scenes : [];
  return keys.flatMap((key) => byKey(home, key));
};

/** The air conditioner and the devices of a hub: some have a row each, others one for both. */
function systemRows({ rows }: Source, uid: string): Row[] {
  const found = [acSystem, deviceSystem].flatMap(({ group }) => rows.list(group, uid));
  return headsEachSystem(uid) ? found : found.slice(0, 1);
}

/** The systems with how their hub is reached, and the weather there, in place of fields 4 and 5. */
const headerSystems: Query = (home, siteId) =>
  hubsAt(home, siteId).flatMap((uid) => {
    const link = linkOf(home, uid);
    const account = defaultUser.read(home.user);
    const status = {
      local: Number(isLocal(link)),
      online: Number(isOnline(link)),
      user: account.email,
      installercode: home.user[defaultUser.at.installerCode] ?? '',
      brandnew: 0,
      name: home.rows.find(uid, hub.group)?.[hub.at.DeviceName] ?? '',
      modules: modulesOf(home, uid),
    };
    const weatherRow = home.rows.find(uid, weather.group);
    const outside = weatherRow && home.shown(weatherRow);
    const wx = Object.fromEntries(Object.entries(weather.at).map(([name, index]) => [name, outside?.[index] ?? '']));
    return systemRows(home, uid).map((row) => {
      const header = [...home.shown(row)];
      header[4] = JSON.stringify(status);
      header[5] = JSON.stringify(outside ? { wx } : {});
      return header;
    });
  });

const kinds: Readonly<Record<string, string>> = {
  [acSystem.group]: 'Aircon',
  [splitSystem.group]: 'Split',
  [deviceSystem.group]: 'Devices',
  [irrigationSystem.group]: 'Irrigation',
  [powerMonitor.group]: 'Monitor',
  [securitySystem.group]: 'Security',
};

/** The systems that the settings show in the app, the entertainment system last. */
const mainList: Query = (home) => {
  const systems = hubsOf(home).flatMap((uid) =>
    Object.entries(kinds).flatMap(([group, kind]) => {
      const row = home.rows.find(uid, group);
      if (!row || home.rows.get(row, 'visible') === '0') return [];
      const link = linkOf(home, uid);
      if (!isLocal(link) && !isSignedIn(home)) return [];
      const cloud = isOnline(link) ? '2' : '0';
      const shown = home.shown(row);
      return [[...shown.slice(0, 4), isLocal(link) ? '1' : '0', cloud, kind, ...shown.slice(7)]];
    }),
  );
  const entertainment = home.rows.find(CLOUD, entertainmentSystem.group);
  return entertainment && home.rows.get(entertainment, 'visible') !== '0' ? [...systems, entertainment] : systems;
};

const noSite: Row = ['9', '0', '0', '0', 'NoneDeviceLinked', '', '{}'];

export const places: Readonly<Record<string, Query>> = {
  '': mainList,
  HeaderSystems: headerSystems,
  CategoryDevices: categoryDevices,
  RecipeDevices: (home, siteId) => (isSignedIn(home) ? categoryDevices(home, siteId) : []),
  Sites: (home) => {
    if (!isSignedIn(home)) return [];
    const sites = home.rows.list('site');
    return sites.length > 0 ? sites.map((row) => ended(row.slice(0, storedSite.at.pinnedComps))) : [noSite];
  },
  PinnedRooms: (home, siteId = '') => roomsOf(home, siteId),
  PinnedComps: (home, siteId = '') => {
    const row = siteRow(home, siteId);
    return row ? storedSite.read(row).pinnedComps.flatMap((key) => byKey(home, key)) : [];
  },
  PinnedScenes: pinnedScenes,
  RoomComps: roomComponents,
  Scenes: (home, siteId) => [
    ...home.rows.list(globalScene.group),
    ...scenes.flatMap((group) => hubsAt(home, siteId).flatMap((uid) => home.rows.list(group, uid))),
  ],

  SiteUsableSys: (home) =>
    home.rows
      .list('access')
      .filter((row) => accessibleSystem.read(row).access)
      .map(([uid = '', , name = '']) => [uid, name, siteOf(home, uid)]),
  AccessibleDevices: (home) =>
    home.rows.list('access').map((row) => {
      const link = linkOf(home, row[0] ?? '');
      const shown = [...row];
      if (link === '0') shown[accessibleSystem.at.status] = '0';
      shown[accessibleSystem.at.clockCount] = isLocal(link) ? '1' : '0';
      return shown;
    }),
};

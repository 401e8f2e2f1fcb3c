/** Components by their address, and lists of one kind. */
import {
  accessory,
  acFavourite,
  acSystem,
  camera,
  device,
  deviceFavourite,
  deviceSystem,
  face,
  hub,
  playlistEntry,
  powerChannel,
  type Row,
  SENSORS,
  securityEvent,
  securitySystem,
  solarDiverter,
  splitFavourite,
  splitSystem,
  splitUnit,
  vendorDoor,
  wallSwitch,
  weather,
  zone,
} from '../../protocol';
import type { DeviceKind } from '../../protocol/words/deviceKinds';
import { targetKinds } from '../../protocol/words/targetKinds';
import { library } from '../households/account';
import { ofKind } from './copies';
import { withPicture } from './pictures';
import { only, type Query, type Source } from './query';
import { disguised, ECONOMY, sensorsAt } from './sensors';

/** One row at the most, also where several sensors share the address. */
export function component(home: Source, uid = '', sub = '', idx = '0'): readonly Row[] {
  if (sub === SENSORS) return sensorsAt(home, uid, idx).slice(0, 1);
  if (sub !== ECONOMY) return only(home.rows.find(uid, sub, idx));
  const system = home.rows.find(uid, acSystem.group);
  return system ? [disguised(home.shown(system), ECONOMY, 'Wendex')] : [];
}

export const byKey = (home: Source, key: string): readonly Row[] => component(home, ...key.split('_'));

const at =
  (group: string): Query =>
  ({ rows }, uid = '', idx = '0') =>
    only(rows.find(uid, group, idx || '0'));

const all =
  (group: string): Query =>
  ({ rows }, uid) =>
    rows.list(group, uid);

const devicesOf =
  (kind: DeviceKind): Query =>
  ({ rows }, uid, highest = '255') =>
    ofKind(rows.list(device.group, uid), kind).filter(([, , idx = '']) => indexes(highest).includes(idx));

/** Places where nothing is are answered too: they have no type. */
const devicePlaces: Query = ({ rows }, uid = '', highest = '255') =>
  indexes(highest).map(
    (idx) => rows.find(uid, device.group, idx) ?? device.write({ uid, sub: device.group, idx, proto: '5' }),
  );

const first =
  (group: string): Query =>
  ({ rows }, uid, count = '255') =>
    rows.list(group, uid).filter((row) => Number(row[2]) < Number(count));

/** "0" up to the highest; "255" is none. */
export const indexes = (highest: string): string[] =>
  highest === '255' ? [] : Array.from({ length: Number(highest) + 1 }, (_, index) => String(index));

/** The group number that a row carries; "255" is none. */
const groupNumber = (row: Row): string | undefined =>
  row[row[1] === powerChannel.group ? powerChannel.at.GrNo : device.at.Group];

const buttons = [
  [wallSwitch.at.But1Sys, wallSwitch.at.But1No],
  [wallSwitch.at.But2Sys, wallSwitch.at.But2No],
  [wallSwitch.at.But3Sys, wallSwitch.at.But3No],
] as const;

/** Wall switches that work on a device group. Their bits tell which of their parts do. */
const boundTo = ({ rows }: Source, uid: string, group: string): Row[] =>
  rows.list(wallSwitch.group, uid).flatMap((row) => {
    const { Att, LiNo, OccSys, OccNo } = wallSwitch.read(row);
    const isPressed = buttons.some(
      ([kind, number]) => Number(row[kind]) === targetKinds.group && row[number] === group,
    );
    const sensors =
      (String(LiNo) === group ? 16 : 0) +
      (OccSys === targetKinds.group && String(OccNo) === group ? 8 : 0) +
      (isPressed ? 1 : 0);
    return Att && sensors > 0 ? [wallSwitch.write({ sensors }, row)] : [];
  });

/** The component that button 1 of a switch works on. */
const switchTarget: Query = ({ rows }, uid = '', idx) => {
  const { But1Sys, But1No } = wallSwitch.read(rows.find(uid, wallSwitch.group, idx) ?? []);
  if (But1Sys === targetKinds.group)
    return rows
      .list(device.group, uid)
      .filter((row) => device.read(row).Group === But1No)
      .slice(0, 1);
  if (But1Sys === targetKinds.acSystem) return only(rows.find(uid, acSystem.group));
  return But1Sys === targetKinds.zone ? only(rows.find(uid, zone.group, String(But1No))) : [];
};

const cameraByKey = ({ rows }: Source, key: string | undefined) =>
  rows.list(camera.group).filter((row) => row[camera.at.camKey] === key);

/** Which doors of another maker are linked, and how that maker knows them. Their own rows have the rest. */
const linkedDoors: Query = ({ rows }, uid) =>
  rows.list(vendorDoor.group, uid).map((row) => {
    const { idx, name, DoorID, Token } = vendorDoor.read(row);
    return vendorDoor.write({ idx, name, DoorID, Token }).slice(0, vendorDoor.at.Token + 1);
  });

/** Texts that tell of a track. */
const TRACK = 14;

/** The key that is set once a system's weather has been asked for: before that nobody tells it. */
export const weatherKey = (uid: string): string => `weather_${uid}`;

export const components: Readonly<Record<string, Query>> = {
  GetCompKV: component,
  GetDevKV: ({ rows }, uid = '', sub = hub.group, _idx, field) =>
    field === undefined ? [] : only(rows.find(uid, sub)),
  // An index of 100 and more names a part of the component `parent`.
  GetNestedCompKV: ({ rows }, uid = '', sub = '', parent, idx = '') =>
    only(rows.find(uid, sub, idx) ?? rows.find(uid, sub, parent)),

  GetGrCompKV: ({ rows }, uid = '', sub = '', group) =>
    group === '255'
      ? []
      : rows
          .list(sub, uid)
          .filter((row) => groupNumber(row) === group)
          .slice(0, 1),
  GroupDevs: (home, uid = '', sub = '', group = '') => [
    ...home.rows.list(sub, uid).filter((row) => groupNumber(row) === group),
    ...(group === '255' || sub !== device.group ? [] : boundTo(home, uid, group)),
  ],

  AirconSys: at(acSystem.group),
  AirconZone: at(zone.group),
  AirconSchedules: all(acFavourite.group),
  SplitSys: at(splitSystem.group),
  SplitSummary: ({ rows }, uid) => rows.list(splitUnit.group, uid).filter((row) => splitUnit.read(row).present),
  SplitFave: all(splitFavourite.group),

  DevicesSys: at(deviceSystem.group),
  DevicesSummaries: devicePlaces,
  DevicesAll: devicePlaces,
  GarageDoors: devicesOf('garageDoor'),
  DoorStrikes: devicesOf('doorStrike'),
  DevicesFavs: all(deviceFavourite.group),
  SwitchTarget: switchTarget,

  PowerChannels: all(powerChannel.group),
  PowerSolarDiverters: all(solarDiverter.group),

  SecuritySys: at(securitySystem.group),
  Cameras: first(camera.group),
  Camera: cameraByKey,
  CamWithSnapshot: (home, uid = '', _sub, idx, key) => {
    const row = home.rows.find(uid, camera.group, idx);
    return row ? [row] : cameraByKey(home, key);
  },
  SecuritySensors: all(accessory.group),
  SecurityEvents: ({ rows }, uid) => rows.list(securityEvent.group, uid).map(withPicture).reverse(),
  Faces: all(face.group),
  CenturionGarageDoor: linkedDoors,
  Wx: ({ rows, keys }) => rows.list(weather.group).filter(([uid = '']) => keys.has(weatherKey(uid))),
  MusicLights: ({ rows }) => rows.list(device.group).filter((row) => device.read(row).Fx === 7),
  Recipes: ({ rows }) => rows.list('recipe'),
  /** Only their order tells entries apart: a track may stand there twice. */
  Playlist: ({ rows }) => rows.list('playlist').map((row) => playlistEntry.write({ idx: '0' }, row)),
  /** A track is what a row of the playlist has from its eighth field on. */
  MusicLibrary: () =>
    library.map((row) => Array.from({ length: TRACK }, (_, index) => row[device.at.name + index] ?? '')),
};

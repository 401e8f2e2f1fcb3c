/** Which rows the app's library reads anew from a hub, by the name of the request. */
import {
  accessory,
  acFavourite,
  acSystem,
  camera,
  device,
  deviceFavourite,
  deviceSystem,
  entertainmentSystem,
  face,
  globalScene,
  hotWater,
  hotWaterSystem,
  hub,
  irrigationSystem,
  localScene,
  powerChannel,
  powerMonitor,
  program,
  type Row,
  securityEvent,
  securitySystem,
  solarDiverter,
  speaker,
  splitFavourite,
  splitSystem,
  splitUnit,
  station,
  tablet,
  vendorDoor,
  vendorLock,
  vrfFavourite,
  vrfSystem,
  vrfUnit,
  wallSwitch,
  zone,
} from '../protocol';
import { CLOUD, type Source } from './home';
import { hubsOf, isLocal, linkOf } from './queries/hubs';

type Renewed = readonly [uid: string, group: string, idx?: string];

interface Kind {
  readonly group: string;
  /** Further ones that its rows stand in. */
  readonly groups?: readonly string[];
}
const codesOf = ({ group, groups = [] }: Kind) => [group, ...groups];

/** All that there is of these kinds, whatever stands behind the hub's id. */
const whole: Readonly<Record<string, readonly Kind[]>> = {
  AirconSys: [acSystem],
  DevicesSys: [deviceSystem, hub],
  ReticSys: [irrigationSystem],
  PowerSys: [powerMonitor, powerChannel],
  PowerChannels: [powerChannel],
  SecuritySys: [securitySystem],
  Cameras: [camera],
  SecuritySensors: [accessory],
  Faces: [face],
  SecurityEvents: [securityEvent],
  SplitSys: [splitSystem, splitUnit],
  SplitSummary: [splitUnit],
  SplitFave: [splitFavourite],
  Speakers: [speaker],
  SecurityGarageDoors: [vendorDoor],
  CenturionGarageDoor: [vendorDoor],
  SecurityLocks: [vendorLock],
  ControllerTablets: [tablet],
  HotWaterSys: [hotWaterSystem, hotWater],
  VrfSys: [vrfSystem, vrfUnit],
  Hardwares: [hub],
  EntertainmentSys: [entertainmentSystem],
};

/** Which kind the indexes or slots are of that stand behind the hub's id. */
const listed: Readonly<Record<string, Kind>> = {
  AirconZone: zone,
  AirconZones: zone,
  AirconSchedules: acFavourite,
  DeviceX: device,
  Device: device,
  DevicesSummaries: device,
  DevicesAll: device,
  GarageDoors: device,
  DoorStrikes: device,
  SwitchX: wallSwitch,
  Switch: wallSwitch,
  DevicesFavs: deviceFavourite,
  StationX: station,
  ReticStations: station,
  ReticPrograms: program,
  PowerSolarDiverters: solarDiverter,
  SceneLocal: localScene,
  VrfFavor: vrfFavourite,
};

const allGroups = new Set([...Object.values(whole).flat(), ...Object.values(listed)].flatMap(codesOf));

export function renewedBy(home: Source, name: string, [uid = '', ...indexes]: Row): readonly Renewed[] {
  if (name === 'AllLocal') {
    const found = hubsOf(home).filter((each) => isLocal(linkOf(home, each)));
    return found.flatMap((each) => [...allGroups].map((group) => [each, group] as const));
  }
  if (name === 'GlobauxScenes') return [[CLOUD, globalScene.group]];
  if (name === 'Recipes') return [[CLOUD, 'recipe']];
  const kind = listed[name];
  // Behind the slots stands the highest index of the devices that they set.
  const asked = name === 'DevicesFavs' ? indexes.slice(0, -1) : indexes;
  if (kind) return asked.map((idx) => [uid, kind.group, idx]);
  return (whole[name] ?? []).flatMap(codesOf).map((group) => [uid, group]);
}

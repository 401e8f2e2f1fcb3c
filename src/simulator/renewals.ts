/** Which rows the app's library reads anew from a hub, by the name of the request. */
import { globalScene, type Row } from '../protocol';
import { CLOUD, type Source } from './home';
import { hubsOf, isLocal, linkOf } from './queries/hubs';

type Renewed = readonly [uid: string, group: string, idx?: string];

/** All that there is of these groups, whatever stands behind the hub's id. */
const whole: Readonly<Record<string, readonly string[]>> = {
  AirconSys: ['0'],
  DevicesSys: ['3', '35'],
  ReticSys: ['7'],
  PowerSys: ['10', '15'],
  PowerChannels: ['15'],
  SecuritySys: ['20'],
  Cameras: ['21'],
  SecuritySensors: ['22'],
  Faces: ['23'],
  SecurityEvents: ['24'],
  SplitSys: ['28', '30'],
  SplitSummary: ['30'],
  SplitFave: ['29'],
  Speakers: ['19'],
  SecurityGarageDoors: ['31'],
  CenturionGarageDoor: ['31'],
  SecurityLocks: ['36'],
  ControllerTablets: ['37'],
  HotWaterSys: ['38', '39', '40'],
  VrfSys: ['42', '43'],
  Hardwares: ['35'],
  EntertainmentSys: ['18'],
};

/** Of this group the indexes or slots that stand behind the hub's id. */
const listed: Readonly<Record<string, string>> = {
  AirconZone: '1',
  AirconZones: '1',
  AirconSchedules: '2',
  DeviceX: '4',
  Device: '4',
  DevicesSummaries: '4',
  DevicesAll: '4',
  GarageDoors: '4',
  DoorStrikes: '4',
  SwitchX: '5',
  Switch: '5',
  DevicesFavs: '6',
  StationX: '8',
  ReticStations: '8',
  ReticPrograms: '9',
  PowerSolarDiverters: '11',
  SceneLocal: '13',
  VrfFavor: '44',
};

const allGroups = [...new Set([...Object.values(whole).flat(), ...Object.values(listed)])];

export function renewedBy(home: Source, name: string, [uid = '', ...indexes]: Row): readonly Renewed[] {
  if (name === 'AllLocal') {
    const found = hubsOf(home).filter((each) => isLocal(linkOf(home, each)));
    return found.flatMap((each) => allGroups.map((group) => [each, group] as const));
  }
  if (name === 'GlobauxScenes') return [[CLOUD, globalScene.group]];
  if (name === 'Recipes') return [[CLOUD, 'recipe']];
  const group = listed[name];
  // Behind the slots stands the highest index of the devices that they set.
  const asked = name === 'DevicesFavs' ? indexes.slice(0, -1) : indexes;
  if (group) return asked.map((idx) => [uid, group, idx]);
  return (whole[name] ?? []).map((each) => [uid, each]);
}

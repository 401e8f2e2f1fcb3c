/** What the native library answers with rows, and what it can be asked to read anew from hubs and the cloud. */

/** What `load` puts together itself, each under the name of the request that renews it: the library isn't asked for these. */
interface OwnQueries {
  AirconZones: [uid: string, count: string];
  SwitchX: [uid: string, lastIndex: string];
}

interface Queries extends OwnQueries {
  // Any component
  /** Its row. Sensors are read in what they are built into. */
  GetCompKV: [uid: string, sub: string, idx: string, ...ignored: string[]];
  /** A hub's row. The last text is "0", or the index of the field that is wanted. */
  GetDevKV: [uid: string, sub: string, idx: string, field: string];
  /** A door or lock of another maker, which stands under a parent. */
  GetNestedCompKV: [uid: string, sub: string, parent: string, idx: string];
  /** The component with this number in groups "4" and "15". */
  GetGrCompKV: [uid: string, sub: string, groupNo: string];
  /** The members of a device group, then the wall switches bound to it. */
  GroupDevs: [uid: string, sub: '4' | '15', group: string];
  /** Every component of a site, hub by hub, each system before its members. */
  CategoryDevices: [siteOrRoomId: string, kinds: 'globaldevices' | 'power'];
  PinnedComps: [siteId: string];
  PinnedScenes: [siteOrRoomId: string];
  PinnedRooms: [siteId: string];
  RoomComps: [roomId: string] | [siteId: string, roomNumber: string, keys: string];
  Scenes: [siteId: string];
  HeaderSystems: [siteId: string];
  Sites: [];
  SiteUsableSys: [all: ''];
  AccessibleDevices: [];

  // Lists of the older interface
  /** The main list has no name. */
  '': [];
  AirconSys: [uid: string, idx: string];
  AirconZone: [uid: string, idx: string];
  AirconSchedules: [uid: string, ...ignored: string[]];
  SplitSys: [uid: string, idx: string];
  SplitSummary: [uid: string, count: string];
  SplitFave: [uid: string, ...ignored: string[]];
  DevicesSys: [uid: string, idx: string];
  DevicesSummaries: [uid: string, lastIndex: string];
  DevicesAll: [uid: string, lastIndex: string];
  GarageDoors: [uid: string, lastIndex: string];
  DoorStrikes: [uid: string, lastIndex: string];
  DevicesFavs: [uid: string, lastIndex: string];
  ReticStations: [uid: string, count: string, ratio: string, soakMinutes: string, soakRepeats: string];
  ReticPrograms: [uid: string, stations: string];
  PowerChannels: [uid: string];
  PowerSolarDiverters: [uid: string];
  AirQuality: [uid: string];
  Settings: [];
  DevicesSettings: [uid: string];
  Msgs: [];
  /** What button 1 of a wall switch controls. */
  SwitchTarget: [uid: string, idx: string];
  Wx: [];

  // Security
  SecuritySys: [uid: string, idx: string];
  /** "245" for all cameras. */
  Cameras: [uid: string, count: string];
  SecuritySensors: [uid: string, ...ignored: string[]];
  SecurityEvents: [uid: string, ...ignored: string[]];
  Faces: [uid: string, sub: string, idx: string, proto: string];
  /** Field 2 is a PNG as Base64 text. */
  FaceImg: [uid: string, name: string];
  CamWithSnapshot: [uid: string, sub: '21', idx: string, camKey: string];
  Camera: [camKey: string];
  CenturionGarageDoor: [uid: string, kind: '2'];

  // Music
  Speakers: [uid: string];
  SonosSpeakers: [];
  /** State (0 stopped, 1 starting, 2 playing, or a word for it), volume, title, artist, album, album art, seconds. */
  SpeakerPlayState: [address: string];
  EntertainmentSys: [uid: string, sub: '0', idx: '0'];
  Playlist: [uid: string, sub: '0', idx: '0'];
  /** All tracks on this device: of each what stands behind the seventh field of a playlist's row. */
  MusicLibrary: [];
  MusicLights: [uid: string];

  // Recipes
  Recipes: [];
  /** The number of triggers, the number of actions, then these and those. */
  UsableTriggersActions: [];
  RecipeDevices: [siteId: string];

  // Stored keys, diagnosis
  GetMMKV: [key: string];
  AppConfigs: [...keys: string[]];
  /** Field 1 is JSON: {"FW": JSON text {board: "4.28"}}. */
  DevicesFws: [uid: string];
  /** Field 0: "sent,other,failed" since the start. */
  GetHostReqCounter: [ip: string, kind: '0'];
}

/** The texts of a query, for `load`. */
export type Query = {
  [Name in keyof Queries]: readonly [name: Name, ...args: Queries[Name]];
}[keyof Queries];

/** Queries that list the components' own rows: all who show one then know it. */
export const listsOfComponents: ReadonlySet<string> = new Set<Query[0]>([
  'AirconSchedules',
  'AirconZones',
  'Cameras',
  'CategoryDevices',
  'CenturionGarageDoor',
  'DevicesFavs',
  'DevicesSummaries',
  'DoorStrikes',
  'Faces',
  'GarageDoors',
  'GroupDevs',
  'MusicLights',
  'PinnedComps',
  'PinnedScenes',
  'PowerChannels',
  'PowerSolarDiverters',
  'ReticStations',
  'RoomComps',
  'Scenes',
  'SecuritySensors',
  'SonosSpeakers',
  'Speakers',
  'SplitFave',
  'SplitSummary',
]);

const ofOne: readonly Query[0][] = ['GetCompKV', 'GetDevKV', 'GetNestedCompKV', 'GetGrCompKV', 'AirconZone'];
/** Whether it's about a single component, and not a list. */
export const asksForOne = ([name]: Query): boolean => ofOne.includes(name);

/** Whether the answer are rows of components, and not what is said of them, or of something else. */
export const tellsComponents = (query: Query): boolean => listsOfComponents.has(query[0]) || asksForOne(query);

type Open<Words extends readonly string[]> = { [Place in keyof Words]: Words[Place] | undefined };

/** A query that may still lack some of its words. */
export type OpenQuery =
  readonly [] | { [Name in keyof Queries]: readonly [name: Name, ...args: Open<Queries[Name]>] }[keyof Queries];

/** Behind the name stand a hub's id and the indexes or slots to read anew, "0" for a whole system, unless said otherwise. */
export type RefreshName =
  | 'AllLocal' // nothing: everything on the local network, which is searched again
  | 'Hardwares' // hubs
  // Air conditioning
  | 'AirconSys'
  | 'AirconZone'
  | 'AirconZones'
  | 'AirconSchedules'
  | 'SplitSys'
  | 'SplitSummary'
  | 'SplitFave'
  | 'VrfSys'
  | 'VrfFavor'
  // Devices
  | 'DevicesSys'
  | 'DeviceX'
  | 'Device'
  | 'DevicesSummaries'
  | 'DevicesAll'
  | 'GarageDoors'
  | 'DoorStrikes'
  | 'DevicesFavs' // slots, then the highest device index
  | 'SwitchX'
  | 'Switch'
  // Irrigation, power, hot water
  | 'ReticSys'
  | 'StationX'
  | 'ReticStations'
  | 'ReticPrograms'
  | 'PowerSys'
  | 'PowerChannels'
  | 'PowerSolarDiverters'
  | 'HotWaterSys'
  // Scenes, recipes
  | 'SceneLocal'
  | 'GlobauxScenes' // nothing
  | 'Recipes' // nothing
  // Security
  | 'SecuritySys'
  | 'Cameras' // "245" for all
  | 'CamSnapshot' // the snapshot tag behind the index: a new picture comes with the next read
  | 'SecuritySensors'
  | 'SecurityEvents' // the newest event held
  | 'Faces'
  | 'SecurityGarageDoors'
  | 'CenturionGarageDoor' // "2"
  | 'SecurityLocks' // the parent's index
  // Others
  | 'ControllerTablets'
  | 'Speakers'
  | 'Playlist'
  | 'Wxs'; // systems

/** The texts of a refresh request, for `refresh`. What a query lists can be asked for by the query's name, too. */
export type Refresh = readonly [name: RefreshName | Query[0], ...args: string[]];

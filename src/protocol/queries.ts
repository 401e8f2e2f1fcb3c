/** The questions that the native library answers with rows, and its refresh requests, with their arguments. */

interface Queries {
  // Any component
  /** Its row. For sensors the rows of all that share the address. */
  GetCompKV: [uid: string, sub: string, idx: string, proto?: string];
  GetDevKV: [uid: string, sub: '35', idx: '0', proto?: string];
  /** A door or lock of another maker, which stands under a parent. */
  GetNestedCompKV: [uid: string, sub: '31' | '36', parent: string, idx: string];
  GetGrCompKV: [uid: string, sub: '4' | '15', group: string];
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

  // Lists of the modern theme
  /** The main list has no name. */
  '': [];
  AirconSys: [uid: string, idx: string];
  YelmarSys: [uid: string, idx?: string];
  AirconZone: [uid: string, idx: string];
  ZonesSummary: [uid: string, count: string];
  AirconSchedule: [uid: string, slot: string];
  AirconSchedules: [uid: string, ignored?: string];
  SplitSys: [uid: string, idx: string];
  SplitSummary: [uid: string, count: string];
  SplitFave: [uid: string, count?: string];
  DevicesSys: [uid: string, idx: string];
  DevicesSummaries: [uid: string, lastIndex: string];
  DevicesAll: [uid: string, lastIndex: string];
  GarageDoors: [uid: string, lastIndex: string];
  DoorStrikes: [uid: string, lastIndex: string];
  DevicesFavs: [uid: string, lastIndex: string];
  DevicesFav: [uid: string, slot: string];
  Switches: [uid: string, lastIndex: string];
  ReticStations: [uid: string, count: string, ...ignored: string[]];
  ReticStation: [uid: string, idx: string];
  ReticPrograms: [uid: string, stations: string];
  PowerChannels: [uid: string];
  PowerSolarDiverters: [uid: string];
  PowerSolarDiverter: [uid: string, slot: string];
  AirQuality: [uid: string];
  Settings: [];
  ZonesSettings: [uid: string, count: string];
  DevicesSettings: [uid: string];
  PowerSettings: [uid: string];
  TemperzoneSettings: [uid: string];
  VentilationSettings: [uid: string];
  Msgs: [];
  /** What button 1 of a wall switch controls. */
  SwitchTarget: [uid: string, idx: string];
  Wx: [];

  // Security
  SecuritySys: [uid: string, idx: string];
  /** "245" for all cameras. */
  Cameras: [uid: string, count: string];
  SecuritySensors: [uid: string, ignored?: string];
  SecurityEvents: [uid: string, newestId?: string, ignored?: string];
  Faces: [uid: string, sub: string, idx: string, proto: string];
  /** Field 2 is a PNG as Base64 text. */
  FaceImg: [uid: string, name: string];
  CamWithSnapshot: [uid: string, sub: '21', idx: string, camKey: string];
  Camera: [camKey: string];
  CenturionGarageDoor: [uid: string, kind: '2'];

  // Music
  Speakers: [uid: string];
  SonosSpeakers: [];
  /** State (0 stopped, 1 starting, 2 playing), volume, title, artist, album, album art, seconds. */
  SpeakerPlayState: [address: string];
  EntertainmentSys: [uid: string, sub: '0', idx: '0'];
  EntertainmentConns: [uid: string];
  Playlist: [uid: string, sub: '0', idx: '0'];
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

interface Refreshes {
  /** Everything on the local network; searches again. */
  AllLocal: [];
  Hardwares: [...hubs: string[]];
  AirconSys: [uid: string, idx: string];
  AirconZone: [uid: string, idx: string];
  AirconZones: [uid: string, ...indexes: string[]];
  AirconSchedules: [uid: string, ...slots: string[]];
  SplitSys: [uid: string, idx: '0'];
  SplitSummary: [uid: string, ...indexes: string[]];
  SplitFave: [uid: string, ...slots: string[]];
  VrfSys: [uid: string, idx: '0'];
  VrfFavor: [uid: string, ...slots: string[]];
  DevicesSys: [uid: string, idx: '0', kind?: '2'];
  DeviceX: [uid: string, idx: string];
  Device: [uid: string, idx: string];
  DevicesSummaries: [uid: string, ...indexes: string[]];
  DevicesAll: [uid: string, ...indexes: string[]];
  GarageDoors: [uid: string, ...indexes: string[]];
  DoorStrikes: [uid: string, ...indexes: string[]];
  /** Slots, then the highest device index. */
  DevicesFavs: [uid: string, ...slots: string[]];
  SwitchX: [uid: string, idx: string];
  Switch: [uid: string, idx: string];
  ReticSys: [uid: string, idx: '0'];
  StationX: [uid: string, idx: string];
  ReticStations: [uid: string, ...indexes: string[]];
  ReticPrograms: [uid: string, ...slots: string[]];
  PowerSys: [uid: string, idx: '0'];
  PowerChannels: [uid: string, ...indexes: string[]];
  PowerSolarDiverters: [uid: string, ...slots: string[]];
  SceneLocal: [uid: string, ...slots: string[]];
  GlobauxScenes: [];
  Recipes: [];
  HotWaterSys: [uid: string, idx: '0'];
  SecuritySys: [uid: string, idx: '0'];
  Cameras: [uid: string, count: string];
  /** Asks for a new picture; it comes with the next read. */
  CamSnapshot: [uid: string, idx: string, snapshotTag: string];
  SecuritySensors: [uid: string, ignored?: string];
  SecurityEvents: [uid: string, newestId: string];
  Faces: [uid: string, ...indexes: string[]];
  SecurityGarageDoors: [uid: string, idx: string];
  CenturionGarageDoor: [uid: string, kind: '2'];
  SecurityLocks: [uid: string, parent: string];
  ControllerTablets: [uid: string];
  Speakers: [uid: string, ...indexes: string[]];
  Playlist: [uid: string, ...indexes: string[]];
  Wxs: [...uids: string[]];
}

export type QueryName = keyof Queries;
export type RefreshName = keyof Refreshes;

/** The texts of a query, for `loadDevices`. */
export const query = <N extends QueryName>(name: N, ...args: Queries[N]): string[] => [name, ...(args as string[])];

/** The texts of a refresh request, for `refreshDevices`. */
export const refresh = <N extends RefreshName>(name: N, ...args: Refreshes[N]): string[] => [
  name,
  ...(args as string[]),
];

/** What an ordinary component of each kind looks like: a household names only what is particular to its own. */
import type { Row } from '../../protocol';
import { reading } from '../../protocol/codecs';
import * as families from '../../protocol/families';
import type { Times } from '../../protocol/texts/schedule';
import { deviceKind } from '../../protocol/words/deviceKinds';
import { freeSetpoint, measuredBy } from '../generation';
import { extra, usualFor } from './brands';

export { extra } from './brands';

interface Layout<Values> {
  readonly group: string;
  readonly types: readonly string[];
  readonly fields: Readonly<Record<string, readonly [index: number, codec: unknown]>>;
  write(values: Values, row?: Row): string[];
}

/** Makes the rows of one kind; their indexes count up from 0 unless one is given. */
function kind<Values>(family: Layout<Values>, proto: string, usual: NoInfer<Values>) {
  let ordinary: Row | undefined; // most fields of most rows: written once
  const readings = Object.values(family.fields).flatMap(([index, codec]) => (codec === reading ? index : []));
  return (uid: string, ...parts: Values[]): string[][] =>
    parts.map((part, position) => {
      ordinary ??= family.write({ Type: family.types[0], ...usual }, ['', '', '', proto, '12', '0']);
      const row = family.write(part, [uid, family.group, `${position}`, ...ordinary.slice(3)]);
      for (const index of readings) if (Number(row[index])) row[index] = measuredBy(uid, Number(row[index]));
      return row;
    });
}

const NO_TIMES = '31|63|31|63';

/** Kinds with nine slots: the free ones are there too, under their default name. `never`: as if no times were ever set. */
function slots<Values>(
  family: Layout<Values>,
  proto: string,
  word: string,
  usual: NoInfer<Values>,
  never: string = NO_TIMES,
) {
  const make = kind(family, proto, { roomId: '', days: 0, times: {}, ...usual });
  return (uid: string, ...used: Values[]): string[][] =>
    make(
      uid,
      ...Array.from({ length: 9 }, (_, slot) => ({ name: `${word} ${slot + 1}`, ...(used[slot] as Values) })),
    ).map((row) => row.map((text) => (text === NO_TIMES ? never : text)));
}

const readTime = (text: string) => {
  const [hour = 0, minute = 0] = text.split(':').map(Number);
  return { hour, minute };
};
/** A time span, such as "6:45" to "8:15". */
export const span = (start: string, stop?: string): Times => ({
  start: readTime(start),
  ...(stop !== undefined && { stop: readTime(stop) }),
});
export const EVERY_DAY = 127;
export const SCHOOL_DAYS = 62;

export const hub = kind(families.hub, '0', {
  flag: '1',
  City: 'Perth',
  TZ: 'Australia/Perth',
  GPS: '-31.9505,115.8605',
  firmware: 'QMVT 4.28 2f5,Q418 3.70 a1',
  serverLink: 2,
});

export const tablet = kind(families.tablet, '0', { active: true, deviceIdentity: 'halvio_pellarmini_21' });

const anyAcSystem = kind(families.acSystem, '2', {
  power: true,
  mode: 'Cool',
  fanSpeed: 'Auto',
  sleepTimer: 'Sleep',
  wendex: 'WendexDisabled',
  returnAirTemp: 24.2,
  setpoint: 23.5,
  supplyAirTemp: 14.8,
  controlSensor: 'RAS',
  masterZone: 15,
  fanType: '3-speed',
  locked: false,
  controllerState: 320,
  voc: 0,
  eco2: 0,
  humidity: 0,
  showActTemps: false,
  lockZoneNames: false,
  ecoLock: false,
  EcoMax: 28,
  EcoMin: 18,
  hideActTemp: false,
  hideInductTemp: false,
  favKeepsModeFan: '1',
  brandSet: 0,
  cpuType: '1',
  airPurifier: false,
  cnstCtrlAreaEn: false,
  CnstCtrlArea: 30,
  UnitCapacity: 14,
  FanCapacity: 750,
  AutoDeadBand: 1.5,
  DamperTiming: 90,
  useInductEnergy: false,
  scrooge: false,
  filterWarnMonths: 6,
  status: ' OK',
  cpuLinkHub: true,
  cpuLinkCtrl: true,
  controllerId: '418204117',
  linkState: '0',
  permOnOff: [true, true],
  permMode: [true, true],
  permFan: [true, true],
  permSetpoint: [true, true],
  radioSource: '0',
  CpuComm: '1',
  overheatProtect: false,
  airflowLock: false,
  airflowMinLock: false,
  openWhenOff: false,
  reverseDamper: false,
  unitAutoOff: false,
  wiredLed: false,
});

/** The fields that depend on its make hold what is usual for that. */
export const acSystem: typeof anyAcSystem = (uid, ...parts) =>
  anyAcSystem(
    uid,
    ...parts.map((part) => {
      const usual = usualFor(part);
      return { ...usual, ...part, Extra: extra({ ...usual.Extra, ...part.Extra }) };
    }),
  );

export const zone = kind(families.zone, '2', {
  Mode: 'Climate',
  setpoint: 23.5,
  temperature: 23.8,
  temperature2: 0,
  maxAir: 100,
  minAir: 0,
  ZoneType: 'auto',
  actsAsConstant: false,
  damperFault: false,
  Const: 255,
  constantActive: false,
  Bypass: false,
  qelsor: false,
  battery: 0,
  rfSignal: 0,
  SensType: 4,
  limitsOn: false,
  maxSetpoint: 30,
  minSetpoint: 15,
  hideTemp2: false,
  balanceMax: 100,
  balanceMin: 0,
  Area: 18,
  Calib: 0,
  DamperSkip: false,
  sensorFault: false,
  humidity: 0,
  damperPosition: 60,
  ConstClimate: false,
  temperature3: 0,
  resumeMode: 'Climate',
});

type Part<Made extends (uid: string, ...parts: never[]) => unknown> = Parameters<Made>[1];

/** An AC system with its zones. */
export function ducted(uid: string, system: Part<typeof acSystem>, ...zones: Part<typeof zone>[]): string[][] {
  const constants = zones.filter((part) => part.ZoneType === 'const').length;
  return [...acSystem(uid, { NoOfZones: zones.length, NoOfConstants: constants, ...system }), ...zone(uid, ...zones)];
}

export const neverSet = '255|255|255|255';
const anyAcFavourites = slots(
  families.acFavourite,
  '2',
  'Favourite',
  {
    enabled: false,
    zoneSettings: Array.from({ length: 14 }, () => ({ mode: 2, setpoint: 23 })),
    modeCode: 0,
    fanCode: 0,
  },
  neverSet,
);
/** The free places may tell a setpoint that nobody has chosen. */
export const acFavourites: typeof anyAcFavourites = (uid, ...used) =>
  anyAcFavourites(uid, ...used).map((row, slot) =>
    slot < used.length ? row : families.acFavourite.write({ setpoint: freeSetpoint(uid) }, row),
  );

export const deviceSystem = kind(families.deviceSystem, '5', {
  pageNames: Array.from({ length: 10 }, (_, page) => `Page ${page + 1}`),
  RfCh: 3,
  CpuDetected: true,
  cpuLinked: true,
  cpuId: '418204117',
  hotspot: false,
  linkState: '0',
  LiPwrOn: 1,
});

const anyDevice = kind(families.device, '5', {
  On: false,
  Brig: 100,
  colourMode: false,
  colourTemp: 50,
  red: 255,
  green: 160,
  blue: 60,
  link: true,
  Fx: 0,
  qelsor: false,
  Acce: 2,
  Group: 255,
  layoutPage: 255,
  Reed: 'Closed',
  Pos: 0,
  blindReverse: false,
  blindAllOn: 0,
  blindAllOff: 0,
  alarmOn: false,
  alarmHour: 7,
  alarmMinute: 0,
  alarmDays: 0,
  powerOn: 0,
  brigLimit: 0,
  pulse: 2,
  TcSet: 21,
  temperature: 0,
  occDelay1: 10,
  occLevel1: 50,
  occDelay2: 20,
  occLevel2: 0,
  occAutoOn: false,
});
/** Blinds stand still: what other devices keep as their light's colour is where a blind is heading for. */
export const device = (uid: string, ...devices: Parameters<typeof anyDevice>[1][]): string[][] =>
  anyDevice(
    uid,
    ...devices.map((each) => (deviceKind(each.Type ?? '') === 'blind' ? { colourTemp: each.Pos ?? 0, ...each } : each)),
  );

export const wallSwitch = kind(families.wallSwitch, '5', {
  sensors: 3,
  Att: true,
  NoBut: 3,
  But1No: 255,
  But1Sys: 0,
  But2No: 255,
  But2Sys: 0,
  But3No: 255,
  But3Sys: 0,
  LiNo: 255,
  OccNo: 255,
  OccSys: 0,
  Batt: 0,
});

export const deviceFavourites = slots(families.deviceFavourite, '5', 'Favourite', { enabled: false });

export const irrigationSystem = kind(families.irrigationSystem, '25', {
  Enable: true,
  TestMode: 'Test',
  Ratio: 0,
  RainWait: 'Fine',
  CurrentProgram: 9,
  SoakTime: 10,
  SoakPeriods: 2,
  fault: '0',
  TestTime: 2,
  ManualTime: 10,
  IgnoreLowCurrent: false,
});

export const station = kind(families.station, '25', {
  Mode: 0,
  State: 0,
  Error: 0,
  Soak: false,
  daysSinceRun: 1,
  runMinutes: 15,
  sceneMinutes: 0,
  running: 0,
});

export const programs = slots(families.program, '25', 'Program', { enabled: false, running: false }, '255|255|31|63');

export const powerMonitor = kind(families.powerMonitor, '125', {
  Voltage: 240,
  PwrFactor: 95,
  CostOfPower: 3081,
  Emissions: 510,
});

export const powerChannel = kind(families.powerChannel, '125', {
  GrNo: 255,
  Generate: false,
  Pwr: 0,
  Enabled: true,
  AddToTotal: true,
  Calibration: 0,
  battery: 3,
});

export const solarDiverters = slots(families.solarDiverter, '125', 'Diverter', {
  Enabled: false,
  LoadPower: 0,
  AutoOn: false,
  LoadOn: false,
  ManualOn: false,
  Margins: [1, 1],
  Delays: [5, 5],
  loads: Array<number>(8).fill(15),
});

export const localScenes = slots(families.localScene, '0', 'Scene', {
  enabled: false,
  members: Array<number>(8).fill(15),
});

export const securitySystem = kind(families.securitySystem, '0', {
  ArmMode: false,
  eventsSeen: 0,
  accessoryKey: '0',
});

export const camera = kind(families.camera, '0', {
  credential1: 'simulated',
  credential2: 'simulated',
  firmware: '1.2.18',
  WDR: false,
  takesAccessories: true,
  snapshot: '',
  snapshotTag: '0',
});

export const accessory = kind(families.accessory, '0', { model: 'SENWD', securityCode: 'simulated', notify: true });

export const splitSystem = kind(families.splitSystem, '625', { MaxFavs: 9 });

export const splitUnit = kind(families.splitUnit, '625', {
  present: true,
  On: false,
  Mode: 'Cool',
  Fan: 'Auto',
  Setpoint: 23,
  Temp: 24.1,
  Swing: 0,
  SleepTimer: 'Sleep',
  brand: 1,
  AlOn: true,
  AlOf: true,
  tempValid: true,
});

const nothing = { on: false, mode: 0, fan: 0, setpoint: 0, swing: 0 };

export const splitFavourites = slots(families.splitFavourite, '625', 'Favourite', {
  enabled: false,
  unitSettings: [0, 1].map((index) => ({ index, ...nothing })),
});

export const vrfSystem = kind(families.vrfSystem, '3125', {});

export const vrfUnit = kind(families.vrfUnit, '3125', {
  On: false,
  mode: 'Cool',
  fanSpeed: 'Auto',
  FCUSetpoint: 23,
  temperature: 23.9,
  swing: 0,
  swingModes: 3,
  sleepTimer: 'Sleep',
  unitBrand: 'Gree',
  unitModel: 'GMV-ND28',
  fanType: '3-speed',
  controlSensor: 'returnAir',
  sensorState: true,
  status: ' OK',
  linkHost: true,
  linkModule: true,
  linkIndoor: true,
});

export const vrfFavourites = slots(families.vrfFavourite, '3125', 'Favourite', { enabled: false });

export const vendorDoor = kind(families.vendorDoor, '0', {
  hasCamera: true,
  cameraReady: true,
  online: true,
  locked: false,
  lamp: false,
  runCode: '0',
  Reed: 'Closed',
});

export const vendorLock = kind(families.vendorLock, '0', {
  Status: 'LOCKED_PRIVACY',
  hasExtra: false,
});

export const hotWaterSystem = kind(families.hotWaterSystem, '0', {});

export const hotWater = kind(families.hotWater, '0', {
  On: true,
  SetM: true,
  BSet: 40,
  BVol: 150,
  KSet: 50,
  ActV: 0,
  Att: true,
  BthF: false,
  Pht: false,
  CTap: '0',
  Pwr: true,
});

export const face = kind(families.face, '0', {});

const anySpeaker = kind(families.speaker, '1', { maker: 'Sonos', playState: 'STOPPED', volume: 20 });
/** All have the same index: their keys tell them apart. */
export const speaker: typeof anySpeaker = (uid, ...parts) =>
  anySpeaker(uid, ...parts.map((part) => ({ ...part, idx: '1' })));

/** Rows of a hub that is reached through the cloud only. Hubs and wall switches have another field there. */
export function farAway(rows: string[][]): string[][] {
  return rows.map((row) =>
    [families.wallSwitch.group, families.hub.group].includes(row[1] ?? '')
      ? row
      : [...row.slice(0, 4), '1', ...row.slice(5)],
  );
}

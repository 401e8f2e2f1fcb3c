/** The older interface's own layouts of what the components' rows hold, most of them for its settings. */
import {
  acSystem,
  airQuality,
  device,
  deviceSystem,
  irrigationSystem,
  powerMonitor,
  program,
  programList,
  type Row,
  securitySystem,
  settingsAc,
  settingsDevice,
  settingsSystem,
  splitSystem,
  station,
  weather,
} from '../../protocol';
import { indexes } from './components';
import { firmwareOf, hubsOf, isLocal, isOnline, linkOf } from './hubs';
import type { Query, Source } from './query';

/**
 * Reads a field of the component at hand by its name.
 */
type Get = (field: string) => string;
/** Where a field comes from, unless the component's row or its settings have one of the same name. */
type Sources = Readonly<Record<string, string | ((get: Get) => string)>>;
interface Layout {
  readonly at: Readonly<Record<string, number>>;
}

/**
 * Goes by the layout's fields, not by the sources: a source for a field that the layout lacks is
 * ignored. Indexes that the layout doesn't name stay '', so later fields keep their places.
 */
function laidOut({ rows }: Source, layout: Layout, sources: Sources, row: Row): Row {
  const get: Get = (field) => rows.get(row, field);
  const settings = Array<string>(Math.max(...Object.values(layout.at)) + 1).fill('');
  for (const [field, index] of Object.entries(layout.at)) {
    // A text in `sources` is the name of another field to read, a function works the value out.
    // With neither, the field is looked up under its own name.
    const source = sources[field] ?? field;
    settings[index] = typeof source === 'string' ? get(source) : source(get);
  }
  return settings;
}

/**
 * Needed where a field must stay empty: leaving it out of the sources would make `laidOut` look
 * for one of the same name.
 */
const nothing = () => '';
const numberedBrands: Readonly<Record<string, string>> = { Temperzone: '8', 'Gas Heat': '10' };
/**
 * A permission holds one character for each controller: "10" gives "1" for the `own` field and "0"
 * for the `ext` one. A missing character counts as "0".
 */
const may = (permission: string, controller: 0 | 1) => (get: Get) => get(permission)[controller] ?? '0';

const fromAcSystem: Sources = {
  ecoMax: 'EcoMax',
  ecoMin: 'EcoMin',
  // Anything but "disabled" becomes "1", an empty text too.
  fanAuto: (get) => (get('fanType') === 'disabled' ? 'disabled' : '1'),
  wendexEnabled: (get) => (get('wendex') === 'WendexDisabled' ? '0' : '1'),
  // Brands without a number keep their name.
  brand: (get) => numberedBrands[get('unitBrand')] ?? get('unitBrand'),
  zones: 'NoOfZones',
  constants: 'NoOfConstants',
  locked: (get) => (get('locked') === 'true' ? '1' : '0'),
  damperTiming: 'DamperTiming',
  autoDeadBand: 'AutoDeadBand',
  unitCapacity: 'UnitCapacity',
  unitAirflow: 'FanCapacity',
  cnstCtrlArea: 'CnstCtrlArea',
  ownOnOff: may('permOnOff', 0),
  ownMode: may('permMode', 0),
  ownFan: may('permFan', 0),
  ownSetpoint: may('permSetpoint', 0),
  extOnOff: may('permOnOff', 1),
  extMode: may('permMode', 1),
  extFan: may('permFan', 1),
  extSetpoint: may('permSetpoint', 1),
  universalType: 'gasHeatType',
};

/**
 * Spread first in the systems below, so that each can override the fields it does have.
 */
const reserved: Sources = {
  rfChOrBeep: nothing,
  stationsOrVoltage: nothing,
  soakPauseOrFactor: nothing,
  soakRepeatsOrCost: nothing,
  testRunOrEmission: nothing,
  manualRunOrEnabled: nothing,
  ignoreLowCurrent: nothing,
};

/**
 * Sources by the group of the system row. A hub gives one settings row for each of these systems
 * that it has.
 */
const systems: Readonly<Record<string, readonly [layout: Layout, sources: Sources]>> = {
  [acSystem.group]: [settingsAc, fromAcSystem],
  [splitSystem.group]: [settingsSystem, { ...reserved, rfChOrBeep: 'rfChOrBeep' }],
  [deviceSystem.group]: [settingsSystem, { ...reserved, rfChOrBeep: 'RfCh' }],
  [irrigationSystem.group]: [
    settingsSystem,
    {
      name: 'Tag2',
      // Text that is empty, zero or not a number becomes "1".
      rfChOrBeep: (get) => String(Number(get('rfChOrBeep')) || 1),
      stationsOrVoltage: 'NoOfStations',
      soakPauseOrFactor: 'SoakTime',
      soakRepeatsOrCost: 'SoakPeriods',
      testRunOrEmission: 'TestTime',
      manualRunOrEnabled: 'ManualTime',
      ignoreLowCurrent: 'IgnoreLowCurrent',
    },
  ],
  [powerMonitor.group]: [
    settingsSystem,
    {
      ...reserved,
      name: 'Tag2',
      stationsOrVoltage: 'Voltage',
      soakPauseOrFactor: 'PwrFactor',
      soakRepeatsOrCost: 'CostOfPower',
      testRunOrEmission: 'Emissions',
    },
  ],
  [securitySystem.group]: [settingsSystem, { ...reserved, name: 'Tag2', manualRunOrEnabled: 'manualRunOrEnabled' }],
};

/** The hub's version, then "12" for a local link and "01" for one through the cloud. */
const versionLink = (home: Source, uid: string) =>
  `${firmwareOf(home, uid).QMVT ?? ''}|${isLocal(linkOf(home, uid)) ? '12' : '01'}`;

/**
 * Either way will do; only hubs with neither a local link nor one through the cloud are left out.
 */
const isReachable = (home: Source) => (uid: string) => {
  const link = linkOf(home, uid);
  return isLocal(link) || isOnline(link);
};

const systemSettings: Query = (home) =>
  hubsOf(home)
    .filter(isReachable(home))
    .flatMap((uid) =>
      Object.entries(systems).flatMap(([group, [layout, sources]]) => {
        const row = home.rows.find(uid, group);
        // `versionLink` is added here because it depends on the hub, which a source function can't
        // learn from `get`.
        return row ? [laidOut(home, layout, { ...sources, versionLink: () => versionLink(home, uid) }, row)] : [];
      }),
    );

/**
 * Answers every place up to the last device, so that position and index agree: devices 0 and 2
 * give three rows, the middle one with group 255. Without devices "255" makes `indexes` return
 * none.
 */
const deviceSettings: Query = (home, uid = '') =>
  indexes(home.rows.list(device.group, uid).at(-1)?.[2] ?? '255').map((idx) => {
    const row = home.rows.find(uid, device.group, idx);
    return row
      ? laidOut(home, settingsDevice, { group: 'Group' }, row)
      : settingsDevice.write({ uid, sub: device.group, idx, proto: '5', group: 255 });
  });

const fromProgram: Sources = {
  // Only the first two parts of `times` count: "6|30|7|15" gives "6:30".
  start: (get) => get('times').split('|').slice(0, 2).join(':'),
};
const programs: Query = (home, uid) =>
  home.rows.list(program.group, uid).map((row) => {
    const shown = laidOut(home, programList, fromProgram, row);
    // These three texts follow the layout's last field, so their positions move if `programList`
    // gets a higher index.
    return [...shown, '100', '0', '0'];
  });

/** Without what the controller adds to the programs nobody can say when and how long stations run. */
const stations: Query = ({ rows }, uid, count, _ratio, _soakMinutes, soakRepeats) =>
  soakRepeats === undefined ? [] : rows.list(station.group, uid).filter((row) => Number(row[2]) < Number(count));

/**
 * Joins two rows of a hub: indoor values come from the air conditioner, outdoor ones from the
 * weather. Without an air conditioner there is no answer, whereas missing weather is read as an
 * empty row and the indoor values are still told.
 */
const airQualityOf: Query = ({ rows }, uid = '') => {
  const system = rows.find(uid, acSystem.group);
  if (!system) return [];
  const { voc, eco2, humidity } = acSystem.read(system);
  const { AQI: outdoorAqi, RH: outdoorRh } = weather.read(rows.find(uid, weather.group) ?? []);
  const address = { uid, sub: airQuality.group, idx: '0', proto: '0', linkCode: system[4] ?? '', Type: 'AQI' };
  return [airQuality.write({ ...address, voc, eco2, indoorRh: humidity, outdoorAqi, outdoorRh })];
};

export const otherLayouts: Readonly<Record<string, Query>> = {
  Settings: systemSettings,
  DevicesSettings: deviceSettings,
  ReticPrograms: programs,
  ReticStations: stations,
  AirQuality: airQualityOf,
};

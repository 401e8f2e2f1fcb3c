/** What an installer wants an AC system to be, and what it is now. */
import { controlSensors } from '../../climate/choices';
import { isBypass } from '../../climate/zone';
import { loadCompRow, refresh } from '../../data';
import { acSystem, type Row, vrfSystem, vrfUnit, zone } from '../../protocol';

/** Codes of `zoneTypes`. */
const OPEN_CLOSE = 0;
export const SENSOR = 1;
const CONSTANT = 2;
export const BYPASS = 3;
export const CONSTANT_WITH_SENSOR = 4;

export interface ZonePlan {
  name: string;
  type: number;
  /** In square metres; 0: not set. Of the bypass: what the constant zones cover. */
  area: number;
  /** The least air that it gets, in percent. */
  balance?: number;
}

export interface UnitPlan {
  name: string;
  /** 1: it goes by a wireless sensor. */
  sensor?: number;
  /** "": it should be there, and hasn't been found. "0": the one that the system itself stands for. */
  idx: string;
  hostId: string;
  /** A code of `unitSwing`. */
  swing?: number;
  /** Who answers: 4 the host module, 2 the unit's module, 1 the indoor unit. */
  links: number;
}

/** What is set of the system as a whole. Codes are those of the pickers. */
export interface Values {
  name: string;
  brand: number;
  sensor: number;
  zones: number;
  /** 0 constant zones, 1 constant control by areas, 2 none. */
  constants: number;
  /** Kilowatts. */
  capacity: number;
  fanAuto: number;
  /** Square metres that the constant zones cover together. */
  coverArea: number;
  inductEnergy: number;
  /** Degrees. */
  lowest: number;
  highest: number;
  hideInduct: number;
}

export interface System {
  row: Row;
  now: Partial<Values>;
  zones: readonly ZonePlan[];
  units: readonly UnitPlan[];
}

/** What is wanted of the members, by index. */
type Wishes<Member> = Readonly<Record<string, Partial<Member>>>;

/** What somebody has set. All else stays as the system has it, however late its hub tells that. */
export interface Plan {
  wanted: Partial<Values>;
  zones: Wishes<ZonePlan>;
  units: Wishes<UnitPlan>;
  /** The number of the job whose code was scanned; 0: none. */
  job: number;
}

/** What hubs take. */
export const LONGEST_NAME = 15;
export const MOST_ZONES = 14;
const MOST_UNITS = 16;

function typeOf(row: Row): number {
  const { ZoneType, ConstClimate } = zone.read(row);
  if (ZoneType === 'auto') return SENSOR;
  if (ZoneType !== 'const') return OPEN_CLOSE;
  if (isBypass(row)) return BYPASS;
  return ConstClimate ? CONSTANT_WITH_SENSOR : CONSTANT;
}

export const isConstant = ({ type }: ZonePlan): boolean => type >= CONSTANT;

export const unreadZone = (index: number): ZonePlan => ({ name: `Zone ${index + 1}`, type: OPEN_CLOSE, area: 0 });

const unfoundUnit: UnitPlan = { name: '', sensor: 0, idx: '0', hostId: '0', swing: 3, links: 0 };

const number = (value: boolean | undefined) => (value === undefined ? undefined : Number(value));

const NO_CONSTANTS = 2;

const constantControl = (row: Row, count: number | undefined): number =>
  count === 0 ? NO_CONSTANTS : Number(acSystem.read(row).cnstCtrlAreaEn);

function valuesOf(row: Row): Partial<Values> {
  const system = acSystem.read(row);
  const sensor = controlSensors.findIndex(({ value }) => value === system.controlSensor);
  return {
    name: system.name,
    brand: system.brandSet,
    sensor: sensor < 0 ? undefined : sensor,
    zones: system.NoOfZones,
    constants: constantControl(row, system.NoOfConstants),
    capacity: system.UnitCapacity,
    fanAuto: Number(system.fanType !== 'disabled'),
    coverArea: system.CnstCtrlArea,
    inductEnergy: number(system.useInductEnergy),
    lowest: system.EcoMin,
    highest: system.EcoMax,
    hideInduct: Number(system.hideInductTemp),
  };
}

/** `coverArea`: what the constant zones cover. */
export function zoneOf(row: Row, coverArea = 0): ZonePlan {
  const { name, Area = 0, balanceMin } = zone.read(row);
  const type = typeOf(row);
  return { name, type, area: type === BYPASS ? coverArea : Area, balance: balanceMin };
}

async function readZones(uid: string, coverArea?: number): Promise<ZonePlan[]> {
  const zones: ZonePlan[] = [];
  for (let idx = 0; idx < MOST_ZONES; idx++) {
    const row = await loadCompRow([uid, zone.group, idx]);
    zones.push(row?.[zone.at.ZoneType] ? zoneOf(row, coverArea) : unreadZone(idx));
  }
  return zones;
}

function unitOf(row: Row): UnitPlan {
  const unit = vrfUnit.read(row);
  return {
    name: unit.name,
    sensor: unit.controlSensor && Number(unit.controlSensor === 'wireless'),
    idx: unit.idx,
    hostId: unit.hostId,
    swing: unit.swingModes,
    links: 4 * Number(unit.linkHost) + 2 * Number(unit.linkModule) + Number(unit.linkIndoor),
  };
}

async function readUnits(uid: string): Promise<UnitPlan[]> {
  const { FCUIdxs } = vrfSystem.read(await loadCompRow([uid, vrfSystem.group, '0']));
  // A single one is no list: the system has one unit.
  const indexes = FCUIdxs.length > 1 ? [...Array(MOST_UNITS).keys()].map(String) : [];
  const rows: Row[] = [];
  for (const idx of indexes.filter((each) => FCUIdxs.includes(each))) {
    rows.push(...[(await loadCompRow([uid, vrfUnit.group, idx])) ?? []]);
  }
  return rows.filter((row) => row.length > vrfUnit.at.hostId).map(unitOf);
}

/** Has the hub tell anew how the system is. Some take seconds: who shows it reads it again then. */
export const askSystem = (uid: string): Promise<unknown> =>
  Promise.all([
    refresh(['AirconSys', uid, '0']),
    refresh(['AirconZones', uid, ...[...Array(MOST_ZONES).keys()].map(String)]),
    refresh(['VrfSys', uid, '0']),
  ]);

/** The system, as far as its hub has told it. Undefined when the system's own row can't be read. */
export async function readSystem(uid: string): Promise<System | undefined> {
  const row = await loadCompRow([uid, acSystem.group, '0']);
  if (!row?.[acSystem.at.power]) return undefined;
  const zones = await readZones(uid, acSystem.read(row).CnstCtrlArea);
  return { row, now: valuesOf(row), zones, units: await readUnits(uid) };
}

/** The system stays as it is. */
export const noPlan: Plan = { wanted: {}, zones: {}, units: {}, job: 0 };

const tidied = <Member extends { name?: string }>(member: Member): Member =>
  member.name === undefined ? member : { ...member, name: member.name.trimEnd() };

const allTidied = <Member extends { name?: string }>(wishes: Wishes<Member>): Wishes<Member> =>
  Object.fromEntries(Object.entries(wishes).map(([key, member]) => [key, tidied(member)]));

/** As it is written: keyboards leave a blank behind a name, and hubs may not keep it. */
export const finished = (plan: Plan): Plan => ({
  ...plan,
  wanted: tidied(plan.wanted),
  zones: allTidied(plan.zones),
  units: allTidied(plan.units),
});

export const isChanged = ({ wanted, zones, units }: Plan): boolean =>
  [wanted, zones, units].some((wishes) => Object.keys(wishes).length > 0);

/** The value that the system will have. */
export function planned<K extends keyof Values>(key: K, plan: Plan, system: System): Values[K] | undefined {
  // Zones may have been made constant, or the last one no longer is.
  const now =
    key === 'constants'
      ? { ...system.now, constants: constantControl(system.row, constantCount(plan, system)) }
      : system.now;
  return plan.wanted[key] ?? now[key];
}

/** All places for zones, also those that the system won't have. */
export const zonePlaces = ({ zones }: Plan, system: System): readonly ZonePlan[] =>
  Array.from({ length: MOST_ZONES }, (_, index) => ({
    ...(system.zones[index] ?? unreadZone(index)),
    ...zones[index],
  }));

/** The zones that the system will have. */
export const zonesOf = (plan: Plan, system: System): readonly ZonePlan[] =>
  zonePlaces(plan, system).slice(0, planned('zones', plan, system) ?? 0);

/** The first one of a job may not have been found. */
export function unitsOf({ units }: Plan, system: System): readonly UnitPlan[] {
  const found = system.units.map((unit) => ({ ...unit, ...units[unit.idx] }));
  const { 0: first } = units;
  const isMissing = first && !found.some(({ idx }) => idx === '0');
  return isMissing ? [{ ...unfoundUnit, ...first }, ...found] : found;
}

/** How many constant zones the system will count with. What nobody has touched stays, even where it is wrong. */
export function constantCount(plan: Plan, system: System): number {
  const { constants } = plan.wanted;
  if (constants === NO_CONSTANTS) return 0;
  const count = zonesOf(plan, system).filter(isConstant).length;
  const before = system.zones.slice(0, system.now.zones).filter(isConstant).length;
  const isTouched = constants !== undefined || count !== before;
  return isTouched ? count : (acSystem.read(system.row).NoOfConstants ?? 0);
}

export const isVrf = (plan: Plan, system: System): boolean => unitsOf(plan, system).length > 1;

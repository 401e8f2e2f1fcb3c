/** What is sent to bring a system to what its installer wants. Only what differs goes out. */
import { controlSensors } from '../../climate/choices';
import { capacityCommands } from '../../climate/unitCapacity';
import { NO_SLOT, type ZoneKind, zoneCtrlTypeMap } from '../../climate/zoneKinds';
import { constantOptions } from '../../climate/zoneSettings';
import { acSystem, type Call, type Row, vrfUnit, zone } from '../../protocol';
import {
  BYPASS,
  constantCount,
  isConstant,
  type Plan,
  SENSOR,
  type System,
  type UnitPlan,
  type Values,
  zoneOf,
  zonesOf,
} from './plan';
import type { Span, Step } from './runSteps';

interface Sending<Value> {
  label: string | ((value: Value) => string);
  span?: Span;
  failure: string;
  commands(row: Row, value: Value): readonly Call[];
  isDone?(row: Row, value: Value): boolean;
}
type Sendings = { readonly [K in keyof Values]?: Sending<Values[K]> };

/** How each value gets to the system. */
const sendings = {
  name: {
    label: 'Set Aircon Name',
    span: [5, 3],
    failure: 'Set Aircon Name Failed',
    commands: (row, name) => [acSystem.command('renameAirconSys', row, name)],
  },
  sensor: {
    label: 'Set Controlling Sensor Type',
    span: [8, 3],
    failure: 'Set Controlling Sensor Type Failed',
    commands: (row, code) => [acSystem.command('setRASType', row, controlSensors[code]?.value ?? 'RAS')],
  },
  zones: {
    label: 'Set Number of Zones',
    span: [11, 4],
    failure: 'Set Number of Zones Failed',
    commands: (row, count) => [acSystem.command('setNoOfZones', row, count)],
  },
  fanAuto: {
    label: (on) => `${on === 1 ? 'Enable' : 'Disable'} Fan Auto`,
    span: [21, 4],
    failure: 'Set Fan Auto Failed',
    commands: (row, on) => [acSystem.command('setFanAutoEn', row, on === 1)],
    isDone: (row, on) => (acSystem.read(row).fanType !== 'disabled') === (on === 1),
  },
  capacity: {
    label: 'Set Unit Capacity & Airflow',
    span: [27, 3],
    failure: 'Set Unit Capacity Failed',
    commands: capacityCommands,
    isDone: (row, kilowatts) => acSystem.read(row).UnitCapacity === kilowatts,
  },
  coverArea: {
    label: 'Set Constant Cover Area',
    span: [75, 3],
    failure: 'Set Constant Cover Area Failed',
    commands: (row, area) => [acSystem.command('setCnstCtrlArea', row, area)],
  },
  brand: {
    label: 'Set AC Unit Brand',
    span: [81, 4],
    failure: 'Set Aircon Brand Failed',
    commands: (row, brand) => [acSystem.command('setACUnitBrandSet', row, brand)],
  },
  inductEnergy: {
    label: 'Disable Use Induct Energy',
    failure: 'Disable Use Induct Energy',
    commands: (row, on) => [acSystem.command('setUseInductEnergy', row, on === 1)],
  },
  hideInduct: {
    label: 'Hide Induct Temperature',
    failure: 'Hide Induct Temperature',
    commands: (row, on) => [acSystem.command('hideInductTemp', row, on === 1)],
  },
  lowest: {
    label: 'Set Min Setpoint',
    failure: 'Set Min Setpoint',
    commands: (row, degrees) => [acSystem.command('setEcoMin', row, degrees)],
  },
  highest: {
    label: 'Set Max Setpoint',
    failure: 'Set Max Setpoint',
    commands: (row, degrees) => [acSystem.command('setEcoMax', row, degrees)],
  },
} satisfies Sendings;

const systemAt = ([uid = '']: Row) => [uid, acSystem.group, '0'] as const;

/** Nothing where the value is as it should be. */
function stepsFor<K extends keyof typeof sendings>(key: K, { wanted }: Plan, { row, now }: System): Step[] {
  const value = wanted[key];
  if (value === undefined || value === now[key]) return [];
  const { label, span, failure, commands, isDone } = sendings[key] as unknown as Sending<typeof value>;
  return [
    {
      label: typeof label === 'function' ? label(value) : label,
      span,
      failure,
      at: systemAt(row),
      commands: commands(row, value),
      ...(isDone && { isDone: (shown: Row) => isDone(shown, value) }),
    },
  ];
}

const BY_AREA = 1;

/** The system must know how many of its zones never close. */
function constantSteps(plan: Plan, system: System): Step[] {
  const { constants } = plan.wanted;
  const { row } = system;
  const at = systemAt(row);
  const count = constantCount(plan, system);
  const counts: Step = {
    label: 'Set Number of Constants',
    span: [15, 4],
    failure: 'Set Number of Constants Failed',
    at,
    commands: [acSystem.command('setNoOfConstants', row, count)],
  };
  const byArea: Step = {
    failure: 'Set Advanced Constant Control Failed',
    at,
    commands: [acSystem.command('setCnstCtrlAreaEn', row, constants === BY_AREA)],
  };
  return [
    ...(count === acSystem.read(row).NoOfConstants ? [] : [counts]),
    ...(constants === undefined ? [] : [byArea]),
  ];
}

export const systemSteps = (plan: Plan, system: System): readonly Step[] => [
  ...stepsFor('name', plan, system),
  ...stepsFor('sensor', plan, system),
  ...stepsFor('zones', plan, system),
  ...constantSteps(plan, system),
  ...stepsFor('fanAuto', plan, system),
  ...stepsFor('capacity', plan, system),
];

/** Keys of `zoneCtrlTypeMap` by the codes of the pickers. */
const kinds = ['opcl,255', 'auto,3', 'const,0', 'const,1', 'const,10'].map((key) => zoneCtrlTypeMap[key]);

/** `slot`: its place among the constant zones. `row` is the zone as it stands. */
function typeSteps(kind: ZoneKind, slot: number, row: Row): Pick<Step, 'commands' | 'isDone'>[] {
  const { ZoneType, SensType } = kind;
  const isType = (shown: Row) => {
    const now = zone.read(shown);
    // A zone may have another sensor than a wireless one.
    if (now.ZoneType !== ZoneType) return false;
    return ZoneType !== 'const' || now.Const === slot;
  };
  const options = ZoneType === 'const' ? constantOptions(row, kind) : [];
  return [
    ...(isType(row)
      ? []
      : [{ commands: [zone.command('setZoneType', row, SensType, ZoneType, slot)], isDone: isType }]),
    ...options.map((option) => ({ commands: [option] })),
  ];
}

/** Brings one zone to what is wanted of it. */
export function zoneSteps(plan: Plan, system: System, index: number, row: Row): readonly Step[] {
  const zones = zonesOf(plan, system);
  const isNew = index >= (system.now.zones ?? 0);
  const wanted = isNew ? zones[index] : { ...zoneOf(row), ...plan.zones[index] };
  const kind = wanted && kinds[wanted.type];
  if (!wanted || !kind) return [];
  // A constant zone also moves up when one before it no longer is.
  const isTyped = isNew || zones.some((_, place) => place <= index && plan.zones[place]?.type !== undefined);
  const slot = isConstant(wanted) ? zones.slice(0, index).filter(isConstant).length : NO_SLOT;
  const { name, Area } = zone.read(row);
  const about = { label: `Set Zone ${index + 1}: ${wanted.name}`, span: [30 + 2 * index, 0] } as const;
  const at = [row[0] ?? '', zone.group, String(index)] as const;
  const hasArea = wanted.type !== BYPASS && wanted.area > 0 && wanted.area !== Area;
  const sent: readonly (readonly [failure: string, ...steps: Pick<Step, 'commands' | 'isDone'>[]])[] = [
    [
      'Set Zone Name Failed',
      ...(name === wanted.name ? [] : [{ commands: [zone.command('renameAirconZone', row, wanted.name)] }]),
    ],
    ['Set Zone Type Failed', ...(isTyped ? typeSteps(kind, slot, row) : [])],
    ['Set Zone Area Failed', ...(hasArea ? [{ commands: [zone.command('setZoneArea', row, wanted.area)] }] : [])],
  ];
  return sent.flatMap(([failure, ...steps]) => steps.map((step) => ({ ...step, ...about, at, failure })));
}

/** What the bypass takes is known to the system itself. */
export function coverSteps(plan: Plan, system: System): readonly Step[] {
  const area = zonesOf(plan, system).findLast(({ type }) => type === BYPASS)?.area || undefined;
  return stepsFor('coverArea', { ...plan, wanted: { ...plan.wanted, coverArea: area } }, system);
}

/** Without a sensor or a swing that units know there is nothing to send, and that is told as a failure. */
export function unitSteps(unit: UnitPlan, system: System, hasZones: boolean): readonly Step[] {
  const { idx, name, sensor, swing } = unit;
  // The system itself stands for the first unit; with zones it has no swing of its own.
  if (idx === '' || (idx === '0' && hasZones)) return [];
  const at = [system.row[0] ?? '', vrfUnit.group, idx] as const;
  const row = [...at, '3125'];
  const about = { label: `Set FCU ${Number(idx) + 1}: ${name}`, span: [59 + Number(idx), 0] } as const;
  const swings: Step = {
    ...about,
    at,
    failure: 'Set FCU Swing Type Failed',
    commands: swing === undefined ? [] : [vrfUnit.command('confVrfUnitSwingMode', row, swing)],
  };
  if (idx === '0') return [swings];
  return [
    { ...about, at, failure: 'Set FCU Name Failed', commands: [vrfUnit.command('renameVrfUnit', row, name)] },
    {
      ...about,
      at,
      failure: 'Set FCU Type Failed',
      commands:
        sensor === undefined
          ? []
          : [vrfUnit.command('setRemoteSensor', row, sensor === SENSOR ? 'wireless' : 'returnAir')],
    },
    swings,
  ];
}

export function finalSteps(plan: Plan, system: System): readonly Step[] {
  const { row } = system;
  const hasLimits = (plan.wanted.lowest ?? plan.wanted.highest) !== undefined;
  return [
    ...stepsFor('brand', plan, system),
    ...stepsFor('inductEnergy', plan, system),
    ...stepsFor('hideInduct', plan, system),
    ...(hasLimits ? [{ at: systemAt(row), commands: [acSystem.command('setEcoLock', row, true)] }] : []),
    ...stepsFor('lowest', plan, system),
    ...stepsFor('highest', plan, system),
  ];
}

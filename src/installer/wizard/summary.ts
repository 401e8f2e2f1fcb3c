/** The words for what a plan sets. */
import { displayUnitBrandWithOEM } from '../../climate/brandRules';
import { constantControls, controlSensors, unitSensor, zoneTypes } from '../../climate/choices';
import { areaText } from '../../climate/zone';
import { acSystem } from '../../protocol';
import { acBrands } from '../../protocol/words/acBrands';
import {
  isVrf,
  type Plan,
  planned,
  type System,
  type UnitPlan,
  unitsOf,
  type Values,
  type ZonePlan,
  zonesOf,
} from './plan';

/** What the system itself has found, where the make has been left to it before. */
export function brandName({ wanted }: Plan, { row, now }: System): string {
  const { unitBrand, oemCode } = acSystem.read(row);
  const chosen = acBrands[wanted.brand ?? (now.brand || -1)];
  return chosen?.name ?? (unitBrand === 'Gas Heat' ? 'Universal Control' : displayUnitBrandWithOEM(unitBrand, oemCode));
}

const onOff = (value: number) => (value === 1 ? 'Enabled' : 'Disabled');

const words: { readonly [K in keyof Values]: (value: Values[K]) => string } = {
  name: (name) => name,
  brand: (brand) => acBrands[brand]?.name ?? '',
  sensor: (code) => controlSensors[code]?.brief ?? controlSensors[code]?.label ?? '',
  zones: String,
  constants: (code) => constantControls[code]?.label ?? '',
  capacity: (kilowatts) => `${kilowatts} kW`,
  fanAuto: onOff,
  coverArea: areaText,
  inductEnergy: onOff,
  lowest: (degrees) => `${degrees} °C`,
  highest: (degrees) => `${degrees} °C`,
  hideInduct: (value) => (value === 1 ? 'Hidden' : 'Shown'),
};

export function wordsFor<K extends keyof Values>(key: K, plan: Plan, system: System): string {
  const value = planned(key, plan, system);
  return value === undefined ? 'Not Set' : words[key](value as Values[K]);
}

const zoneWords = ({ type, area }: ZonePlan): string =>
  `${zoneTypes[type]?.label} (${area > 0 ? `${area}m²` : 'Not Set'})`;
export const sensorWords = ({ sensor }: UnitPlan): string =>
  sensor === undefined ? 'Unknown' : (unitSensor.options[sensor]?.label ?? 'Unknown');

interface Line {
  /** Zones may share a name. */
  key: string;
  title: string;
  value: string;
}
interface Part {
  title?: string;
  /** Over the values. */
  about?: string;
  lines: readonly Line[];
}
const line = (title: string, value: string, key = title): Line => ({ key, title, value });

const ofClimate = [
  ['Controlling Sensor', 'sensor'],
  ['Number of Zones', 'zones'],
  ['Constant Control', 'constants'],
  ['Unit Capacity', 'capacity'],
  ['Fan Auto', 'fanAuto'],
] as const;

/** Settings that only a job's code brings. */
const ofCode = [
  ['Use Induct Energy', 'inductEnergy'],
  ['Min Setpoint', 'lowest'],
  ['Max Setpoint', 'highest'],
  ['Induct Temperature', 'hideInduct'],
] as const;

/** All that will be, as it is asked for once more before it is written. */
export function summaryOf(plan: Plan, system: System): readonly Part[] {
  const zones = zonesOf(plan, system);
  const vrf = isVrf(plan, system);
  const value = ([title, key]: readonly [string, keyof Values]) => line(title, wordsFor(key, plan, system));
  const name = wordsFor('name', plan, system);
  const units = unitsOf(plan, system)
    .slice(1)
    .filter(({ idx }) => idx !== '');
  const parts: readonly Part[] = [
    {
      lines: [
        ...(vrf ? [] : [line('System Name', name)]),
        line('Aircon Brand', brandName(plan, system)),
        ...(zones.length > 0 ? ofClimate.map(value) : []),
        ...ofCode.filter(([, key]) => plan.wanted[key] !== undefined).map(value),
      ],
    },
    {
      title: 'Zones',
      about: 'Type (Area)',
      lines: zones.map((zone, index) => line(zone.name, zoneWords(zone), String(index))),
    },
    {
      title: 'VRF FCUs',
      about: 'Type',
      lines: vrf
        ? [
            line(name, wordsFor('sensor', plan, system), '0'),
            ...units.map((unit) => line(unit.name, sensorWords(unit), unit.idx)),
          ]
        : [],
    },
  ];
  return parts.filter(({ lines }) => lines.length > 0);
}

/** Which part of a unit is silent; undefined: none. */
export function silentPart({ idx, links }: UnitPlan): string | undefined {
  if (idx === '') return 'Not Detected';
  const missing = 7 - links;
  if (missing >= 4) return `${idx === '0' ? 'CPU(Q418)' : 'Host Module(QDXNP)'}\nNo Comm`;
  if (missing >= 2) return 'Unit Module(Q647)\nNo Comm';
  return missing === 1 ? 'AC No Comm' : undefined;
}

const nineDigits = (id: string) => (id ? id.padStart(9, '0') : 'Unknown');
export const moduleOf = ({ idx, hostId }: UnitPlan, { row }: System): string =>
  idx === '0' ? `Q418: ${nineDigits(acSystem.read(row).controllerId)}` : `QDXNP: ${nineDigits(hostId)}`;

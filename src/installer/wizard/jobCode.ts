/** The code that comes with a job: one scan sets up a whole system. */
import { acBrands } from '../../protocol/words/acBrands';
import { isObject, type JsonObject, numberIn, parseJson } from '../../values/parse';
import { validatorInputName15 } from '../../values/validators';
import {
  isVrf,
  LONGEST_NAME,
  MOST_ZONES,
  type Plan,
  type System,
  type UnitPlan,
  unitsOf,
  type Values,
  type ZonePlan,
} from './plan';

/** What people read about a field that holds something else. */
class Invalid extends Error {}

function nameIn(value: unknown, field: string): string {
  const isName = typeof value === 'string' && value.length >= 1 && value.length <= LONGEST_NAME;
  const name = isName ? validatorInputName15(value, '').trimEnd() : '';
  if (!name) throw new Invalid(field);
  return name;
}

function wholeIn(value: unknown, low: number, high: number, field: string): number {
  const number = numberIn(value);
  if (number === undefined || !Number.isInteger(number) || number < low || number > high) throw new Invalid(field);
  return number;
}

type Numbers = Exclude<keyof Values, 'name'>;

/** The numbers of a code, in the order in which they are checked. */
const numbers: readonly (readonly [key: string, value: Numbers, low: number, high: number, field: string])[] = [
  ['cs', 'sensor', 0, 3, 'Control Sensor Type'],
  ['noz', 'zones', 0, MOST_ZONES, 'Num of Zones'],
  ['ct', 'constants', 0, 2, 'Constant Type'],
  ['uc', 'capacity', 3, 50, 'Unit Capacity'],
  ['fa', 'fanAuto', 0, 1, 'Fan Auto'],
];

function zoneIn(value: unknown): ZonePlan {
  if (!Array.isArray(value) || value.length !== 3) throw new Invalid('Zones data');
  const [name, type, area] = value;
  return {
    name: nameIn(name, 'Zone Name'),
    type: wholeIn(type, 0, 4, 'Zone Type'),
    // Hubs take no larger one.
    area: wholeIn(area, 1, 250, 'Zone Area'),
  };
}

function zonesIn(value: unknown, count: number): readonly ZonePlan[] {
  if (!Array.isArray(value) || value.length !== count) throw new Invalid('Zones data');
  return value.map(zoneIn);
}

type UnitEntry = readonly unknown[];
const hostOf = (entry: UnitEntry) => String(entry[3] ?? '');
const unitIn = ([name, sensor, swing]: UnitEntry) => ({
  name: nameIn(name, 'FCU Name'),
  sensor: wholeIn(sensor, 0, 1, 'FCU Sensor Type'),
  swing: wholeIn(swing, 0, 3, 'FCU Swing Type'),
});

/** Units that nobody can tell from the others take the first that is free. */
function unitsIn(entries: readonly UnitEntry[], detected: readonly UnitPlan[], systemName: string): Plan['units'] {
  const units: Record<string, Partial<UnitPlan>> = {};
  for (const { idx, hostId } of detected) {
    const [entry, ...others] = entries.filter((each) => hostOf(each) === hostId);
    if (others.length > 0) throw new Invalid('FCU Duplicate Host Module ID');
    if (entry) units[idx] = unitIn(entry);
  }
  const places = detected.map(({ idx }) => idx);
  const lacksFirst = places.length > 0 && !places.includes('0');
  const free = [...(lacksFirst ? ['0'] : []), ...places].filter((idx) => !units[idx]);
  if (lacksFirst) units[0] = { name: systemName };
  for (const entry of entries) {
    if (detected.some(({ hostId }) => hostId === hostOf(entry))) continue;
    const [idx] = free;
    if (idx === undefined) break;
    try {
      units[idx] = unitIn(entry);
      free.shift();
    } catch {
      // It belongs to none of the units that are there.
    }
  }
  return units;
}

const isFlag = (value: number) => value === 0 || value === 1;
const isLimit = (value: number) => value >= 15 && value <= 30;
const options: Readonly<Record<string, readonly [value: Numbers, isValid: (value: number) => boolean]>> = {
  A: ['inductEnergy', isFlag],
  B: ['lowest', isLimit],
  C: ['highest', isLimit],
  D: ['hideInduct', isFlag],
};
const LONGEST_OPTIONS = 8;

/** "A1B18C26". Each letter sets one thing; what makes no sense is left out. */
function optionsIn(text: unknown): Partial<Values> {
  if (typeof text !== 'string' || text.length > LONGEST_OPTIONS) return {};
  const set: Partial<Values> = {};
  for (const [, letter = '', digits] of text.matchAll(/([A-Z])(\d{1,3})/g)) {
    const [value, isValid] = options[letter] ?? [];
    if (value && isValid?.(Number(digits))) set[value] = Number(digits);
  }
  const { lowest = 15, highest = 30, ...others } = set;
  return lowest < highest ? set : others;
}

/** The system's name and sensor are those of its first unit when there are no zones. */
function withoutZones([first]: readonly UnitPlan[], name: string): Partial<Values> {
  return { ...(first && first.name !== name && { name: first.name }), sensor: first?.sensor === 1 ? 3 : 0 };
}

/**
 * The plan as the code wants it. `problem` names the first field that holds something else: what stood before it has
 * been taken over by then.
 */
export function readJobCode(text: string, before: Plan, system: System): { plan: Plan; problem?: string } {
  let plan = before;
  const want = (wanted: Partial<Values>) => {
    plan = { ...plan, wanted: { ...plan.wanted, ...wanted } };
  };
  try {
    const code = parseJson(text);
    if (!isObject(code)) throw new Invalid('QR Code');
    readInto(code);
    return { plan };
  } catch (reason) {
    return { plan, problem: reason instanceof Invalid ? reason.message : 'QR Code' };
  }

  function readInto(code: JsonObject) {
    plan = { ...plan, job: wholeIn(code.id, 1, Number.MAX_SAFE_INTEGER, 'Source') };
    const name = nameIn(code.n, 'AC Name');
    want({ name });
    const isOpen = code.b === undefined || Number(code.b) < 0;
    // The question stays open, whatever an earlier code has said.
    want({ brand: isOpen ? undefined : wholeIn(code.b, 0, Object.keys(acBrands).length - 1, 'Aircon Brand') });
    for (const [key, value, low, high, field] of numbers) want({ [value]: wholeIn(code[key], low, high, field) });
    const zones = zonesIn(code.z, plan.wanted.zones ?? 0);
    plan = { ...plan, zones: Object.fromEntries(zones.entries()) };
    if (Array.isArray(code.f)) {
      plan = { ...plan, units: unitsIn(code.f.filter(Array.isArray), system.units, name) };
      if (isVrf(plan, system) && zones.length === 0) want(withoutZones(unitsOf(plan, system), name));
    }
    want(optionsIn(code.o));
  }
}

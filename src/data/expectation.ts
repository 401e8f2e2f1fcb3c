/** Whether a component's row shows what the user asked for. */
import { component, type Expectation, familyOf, type Operator, type Row, zone } from '../protocol';
import { times } from '../protocol/texts/schedule';
import { rgbToSpectrumRGB } from '../values/colour';
import { isObject, parseJson, readNumber, readPercent } from '../values/parse';
import { tempToDisp1F } from '../values/temperature';
import { life } from './constants';

export interface Question extends Expectation {
  /** When the command was sent; undefined while the user may still choose something else. */
  readonly since?: number;
  /** The hub is still busy with what was asked before: a row that looks right may be about to change. */
  readonly awaitsReply?: boolean;
}

const asNumber = (value: unknown): number | undefined => {
  if (value === '') return 0;
  return typeof value === 'number' || typeof value === 'boolean' ? Number(value) : readNumber(value);
};

/** Some hubs write flags as words. */
const flags: ReadonlyMap<string, string> = new Map([
  ['true', '1'],
  ['false', '0'],
]);
const plain = (text: string) => flags.get(text) ?? text;

function equal(found: unknown, value: string | number): boolean {
  if (typeof found === 'string' && typeof value === 'string') return plain(found) === plain(value);
  const number = asNumber(found);
  return number !== undefined && number === asNumber(value);
}

function compare(found: unknown, value: string | number, holds: (difference: number) => boolean): boolean {
  const [left, right] = [asNumber(found), asNumber(value)];
  return left !== undefined && right !== undefined && holds(left - right);
}

/** For orders whose effect no field shows: the hub has taken them, as its reply tells. */
export const TAKEN: Expectation = { field: -1, operator: 'taken', value: '' };

type Test = (row: Row, question: Question) => boolean;

const comparison =
  (holds: (difference: number) => boolean): Test =>
  (row, { field, value }) =>
    compare(row[field], value, holds);

const RED = 12;
/** A global scene's enabled flag, times and day mask, joined by ":". */
const SCHEDULE = 9;
const scheduleOf = (row: Row) => (row[SCHEDULE] ?? '').split(':');

const operators: Readonly<Record<Operator, Test>> = {
  taken: (_, { awaitsReply }) => !awaitsReply,
  '=': (row, { field, value }) => equal(row[field], value),
  '!=': (row, { field, value }) => row[field] !== undefined && !equal(row[field], value),
  '>=': comparison((difference) => difference >= 0),
  '<=': comparison((difference) => difference <= 0),
  '=±1': comparison((difference) => Math.abs(difference) <= 1),
  '=f'(row, { field, value }) {
    const temperature = readNumber(row[field]);
    return temperature !== undefined && equal(tempToDisp1F(temperature), value);
  },
  '=%'(row, { field, value }) {
    const percent = readPercent(row[field]);
    return percent !== undefined && percent === readPercent(value);
  },
  '=k'(row, { field, member = '', value }) {
    const object = parseJson(row[field]);
    return isObject(object) && equal(object[member], value);
  },
  '=rgb'(row, { value }) {
    const [red = '', green = '', blue] = row.slice(RED);
    return blue !== undefined && equal(String(rgbToSpectrumRGB(red, green, blue)), value);
  },
  // Hubs have several texts for a time that isn't set.
  '=hmd': (row, { field, value }) => value === `${times.write(times.read(row[field]))},${row[field + 1]}`,
  /** A zone has taken it also when its AC system was switched off meanwhile. */
  '=mode': (row, { field, value }) => equal(row[row[field] === 'Off' ? zone.at.resumeMode : field], value),
  '=globsched.en': (row, { value }) => equal(scheduleOf(row)[0], value),
  '=globsched.hmd'(row, { value }) {
    const [, times, days] = scheduleOf(row);
    return days === undefined || value === `${times},${days}`;
  },
};

export const isShown = (expected: Question, row: Row): boolean =>
  [expected, ...(expected.or ?? [])].some((each) => operators[each.operator](row, each));

export type Outcome = 'waiting' | 'confirmed' | 'failed';

/** The one comparison of a freshly read row with what was asked for. A late match is still a match. */
export function checkLoading(question: Question, row: Row, now = performance.now()): Outcome {
  const limit = familyOf(row)?.slow?.includes(component.read(row).Type) ? life.timeoutMsecLong : life.timeoutMsecShort;
  if (question.since === undefined) return 'waiting';
  const isLate = now - question.since > limit;
  if (question.awaitsReply && !isLate) return 'waiting';
  if (isShown(question, row)) return 'confirmed';
  return isLate ? 'failed' : 'waiting';
}

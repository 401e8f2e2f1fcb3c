/** Whether what a recipe waits for is so at the moment. */
import { camera, device, keyOf, powerChannel, type Row, securityEvent, weather } from '../../protocol';
import type { Rule } from '../../protocol/texts/rule';
import { placeOfMember } from '../../rules/members';
import { readingOf } from '../../rules/triggers';
import { badness, becomes, type Reading, type Surroundings } from '../../rules/triggers/option';
import { readNumber } from '../../values/parse';
import { powerLog } from '../cloud/powerLog';
import type { Home } from '../home';
import { momentKey } from './moments';
import { isOnDay, minuteOfDay } from './schedules';

const SECOND = 1000;
const MINUTE = 60 * SECOND;
/** What happens at a moment is so for this long. */
const MOMENT = 5 * SECOND;

const isNow = (home: Home, time: number) => home.clock.now() - time < MOMENT;
/**
 * What has never happened reads as time 0, which lies far more than five seconds back, so it is
 * false.
 */
const hasJustHappened = (home: Home, what: string) => isNow(home, Number(home.keys.get(momentKey(what)) ?? 0));

function wattHours(home: Home, row: Row, daysAgo: number): number {
  const { uid, idx } = powerChannel.read(row);
  const { PowerLogData } = powerLog(home, uid, { Type: 1, No: daysAgo, No1: 0 }) as {
    PowerLogData: { Datasets: number[][][] };
  };
  // Flattening one level puts the lists of all groups in a row, and the circuit's idx is the place
  // in it. A circuit without a list adds up to 0.
  const hours = PowerLogData.Datasets.flat()[Number(idx)] ?? [];
  // An entry of 65535 adds nothing: 100, 65535 and 50 make 150.
  return hours.reduce((sum, hour) => sum + (hour === 65535 ? 0 : hour), 0);
}

const HALF_TIDE = 6.2 * 60 * MINUTE;

/** What the triggers ask for besides rows. */
const surroundings = (home: Home): Surroundings => ({
  wattHours: (row, daysAgo) => wattHours(home, row, daysAgo),
  hasHappened: (what) => hasJustHappened(home, what),
  sees: (row, ...kinds) =>
    home.rows.list(securityEvent.group, row[0]).some((event) => {
      // Event times are in seconds and the clock is in milliseconds, hence the factor below. The
      // event must come from this very camera, as a hub may have several.
      const { time = 0, kind = '', sourceKey } = securityEvent.read(event);
      return sourceKey === camera.read(row).camKey && kinds.includes(kind) && isNow(home, SECOND * time);
    }),
  // The lowest battery of the system decides, and a circuit that reports none counts as 3. Without
  // circuits the result is Infinity, which no "less than" can meet.
  battery: ([uid]) =>
    Math.min(...home.rows.list(powerChannel.group, uid).map((row) => powerChannel.read(row).battery ?? 3)),
  // Swings between 40 and 200 around 120, and one full wave takes 12.4 hours.
  tide: () => Math.round(120 + 80 * Math.sin((Math.PI * home.clock.now()) / HALF_TIDE)),
});

/** "+2" is rain and everything worse. */
function isSo(value: Reading, operator: string, wanted: string): boolean {
  const given = typeof value === 'boolean' ? Number(value) : value;
  if (given === undefined) return false;
  // The comparison is made before the equality: with "+2" a reading of 3 is so and 1 is not, and
  // '!' turns both around.
  if (wanted.startsWith('+')) return Number(given) >= Number(wanted) === (operator !== '!');
  // Text is compared as text, also by order. For a number, "50%" becomes 50, and a word that is no
  // number is ranked by badness.
  const [one, other] =
    typeof given === 'string' ? [given, wanted] : [given, readNumber(wanted.replace('%', '')) ?? badness(wanted)];
  switch (operator) {
    case '!':
      return one !== other;
    case '>':
    case '+>':
      return one > other;
    case '<':
      return one < other;
    case '>=':
      return one >= other;
    case '<=':
      return one <= other;
    // An empty or unknown operator asks for equality.
    default:
      return one === other;
  }
}

/**
 * The clock is hour × 100 + minute: 1830 gives 60 × 18 + 30 = 1110 minutes since midnight.
 */
const minuteAt = (clock = 0) => 60 * Math.floor(clock / 100) + (clock % 100);

/** At a time of day, before or after it, or so many minutes from when the sun rises or sets. */
function isTime(home: Home, kind: string, [condition, operator, value, days]: readonly string[]): boolean {
  const time = new Date(home.clock.now());
  if (!isOnDay(Number(days ?? 127), time)) return false;
  const { Sunrise, Sunset } = weather.read(home.rows.list(weather.group)[0]);
  const sun = { sunrise: Sunrise, sunset: Sunset }[kind];
  // Around the sun the value is an offset in minutes and may be negative: a sunrise at 630 with
  // "-15" gives 390 - 15 = 375, which is 6:15.
  const minute = sun === undefined ? minuteAt(Number(value)) : minuteAt(sun) + Number(value);
  const now = minuteOfDay(time);
  // An event is so during that one minute only. Before and after are strict, so the minute itself
  // is neither.
  if (condition === '%2t') return now === minute;
  return operator === '<' ? now < minute : now > minute;
}

/**
 * Air is worse the higher its reading is, and people compare how good it is: worse than "fair" is "poor", and what gets
 * worse to "poor" is there.
 */
const airOperators: Readonly<Record<'event' | 'state', Readonly<Record<string, string>>>> = {
  event: { '<': '>=', '>': '<=' },
  state: { '<': '>', '>': '<' },
};

/** When doors were first seen open. */
const seenOpen = new WeakMap<Home, Map<string, number>>();

/**
 * Time counts from the first call that finds the door open, not from the opening itself, so this
 * relies on being asked regularly. A call that finds it closed forgets the start, and the next
 * opening counts from zero.
 */
function isLeftOpen(home: Home, row: Row, minutes: number): boolean {
  const seen = seenOpen.get(home) ?? new Map<string, number>();
  seenOpen.set(home, seen);
  const now = home.clock.now();
  if (device.read(row).Reed !== 'Open') seen.delete(keyOf(row));
  else if (!seen.has(keyOf(row))) seen.set(keyOf(row), now);
  // A door that isn't open has no entry, so the difference is 0 and the answer false.
  return now - (seen.get(keyOf(row)) ?? now) >= minutes * MINUTE;
}

export function holds(home: Home, rule: Rule): boolean {
  const { key, fields } = rule;
  const [uid = '', system = '', kind = '', idx = ''] = key;
  const [condition = '', operator = '', wanted = ''] = fields;
  if (system === 'clock') return isTime(home, kind, fields);
  const group = placeOfMember(key.slice(0, 4))?.group ?? '';
  // Weather rows are found by the key of their place, which the trigger carries where others have
  // a slot.
  const row =
    group === weather.group
      ? home.rows.list(group).find((place) => weather.read(place).placeKey === idx)
      : home.rows.find(uid, group, idx);
  const reads = readingOf(rule);
  // A trigger whose row is gone, or that has no reader, never holds, so its recipe stays quiet
  // instead of failing.
  if (!row || !reads) return false;
  if (condition.startsWith('%gdi')) return isLeftOpen(home, row, condition === '%gdi5' ? 5 : 15);
  const reading = reads(row, surroundings(home));
  // What a camera notices has nothing to be compared with.
  if (typeof reading === 'boolean' && condition === '%2v') return reading;
  // The sign of the reading is turned before comparing: 30 becomes -30, which is above a wanted
  // -40 but not above -20. Without a reading this is NaN, and no comparison with it is true.
  if (operator === '->') return isSo(-Number(reading), '>', wanted);
  const compares = condition.includes('aq') ? airOperators[becomes(condition) ? 'event' : 'state'] : {};
  // Operators that the air table doesn't list, and all operators of other conditions, pass through
  // unchanged.
  return isSo(reading, compares[operator] ?? operator, wanted);
}

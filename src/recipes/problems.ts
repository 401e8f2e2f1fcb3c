/** What keeps a recipe from working: it would never run, or says the same thing twice. */
import { isEvent, isSameMember, type Rule } from '../protocol/texts/rule';
import { actionOptionOf, delayOf } from '../rules/actions';
import { daysOf, triggerOptionOf } from '../rules/triggers';
import { NO_PLACE, type Recipe, triggerText } from './recipe';

type Span = readonly [low: number, high: number];

/** The whole numbers that a comparison allows. Undefined for words, and for "not". */
function spanIn({ fields: [, operator = '', value = ''] }: Rule, read: (value: string) => number): Span | undefined {
  const number = read(value);
  const spans: Readonly<Record<string, Span>> = {
    '=': [number, number],
    '>': [number + 1, Infinity],
    '>=': [number, Infinity],
    '<': [-Infinity, number - 1],
    '<=': [-Infinity, number],
  };
  return value === '' || Number.isNaN(number) ? undefined : spans[operator];
}

const spanOf = (rule: Rule) => spanIn(rule, Number);

/** Minutes since midnight, of "1430". */
const minutesOf = (clock: string): number => Math.floor(Number(clock) / 100) * 60 + (Number(clock) % 100);
const NOON = 720;
const DAY: Span = [0, 2 * NOON - 1];
/** The sun rises before noon and sets after it, wherever people live. */
const sunSpans: Readonly<Record<string, Span>> = { sunrise: [0, NOON - 1], sunset: [NOON, DAY[1]] };
const clockSpanOf = (rule: Rule): Span | undefined => sunSpans[rule.key[2] ?? ''] ?? spanIn(rule, minutesOf);

/** Whether two spans are the ends of one: a room between 20 and 24 degrees, the time between 18:00 and 23:00. */
const areEnds = (a: Span, b: Span) =>
  (a[1] === Infinity && b[0] === -Infinity) || (a[0] === -Infinity && b[1] === Infinity);
const meet = (a: Span, b: Span) => Math.max(a[0], b[0]) <= Math.min(a[1], b[1]);

const never = (a: Rule, b: Rule) =>
  `"${triggerText(a)}" and "${triggerText(b)}" are never so at the same time. The recipe wouldn't run.`;

/**
 * Nothing is worse than the worst level, nothing gets worse until it is the best, no rain is less than none, and no time is
 * before midnight.
 */
function isImpossible(rule: Rule): boolean {
  if (daysOf(rule) !== undefined) return !meet(clockSpanOf(rule) ?? DAY, DAY);
  const { picker } = triggerOptionOf(rule) ?? {};
  const [, operator = '', value] = rule.fields;
  if (picker && 'range' in picker) return picker.range.min === 0 && operator === '<' && value === '0';
  if (!picker || !('levels' in picker)) return false;
  const [best, worst] = [picker.levels[0]?.[1], picker.levels.at(-1)?.[1]];
  const [ofWorse, ofBetter] = isEvent(rule) ? [best, worst] : [worst, best];
  return value === { '<': ofWorse, '>': ofBetter }[operator];
}

function triggerConflict(a: Rule, b: Rule): string | undefined {
  if (isEvent(a) && isEvent(b))
    return 'An event trigger already exists. Each recipe can have at most one event trigger.';
  const [days, others] = [daysOf(a), daysOf(b)];
  if (days !== undefined && others !== undefined && (days & others) === 0) return never(a, b);
  const isSame = isSameMember(a, b);
  const areTimes = days !== undefined && others !== undefined;
  if (!isSame && !areTimes) return undefined;
  const [span, other] = [a, b].map(areTimes ? clockSpanOf : spanOf);
  if (isSame && !(span && other && areEnds(span, other))) return 'A same trigger already exists';
  return span && other && !meet(span, other) ? never(a, b) : undefined;
}

/** A device may do one thing twice, at different times. */
function actionConflict(a: Rule, b: Rule): string | undefined {
  if (!isSameMember(a, b) || delayOf(a) !== delayOf(b)) return undefined;
  const canWait = !actionOptionOf(b)?.hasNoDelay;
  return `A same action already exists${canWait ? '. Give one of them another delay.' : ''}`;
}

function firstConflict(rules: readonly Rule[], conflict: (a: Rule, b: Rule) => string | undefined) {
  for (const [i, rule] of rules.entries())
    for (const other of rules.slice(i + 1)) {
      const found = conflict(rule, other);
      if (found) return found;
    }
  return undefined;
}

/** What is wrong with what has been chosen so far. */
export function conflictOf({ triggers, actions }: Recipe): string | undefined {
  const impossible = triggers.find(isImpossible);
  if (impossible) return `"${triggerText(impossible)}" is never so. The recipe wouldn't run.`;
  return firstConflict(triggers, triggerConflict) ?? firstConflict(actions, actionConflict);
}

/** What keeps a recipe from being saved. */
export function problemOf(recipe: Recipe): string | undefined {
  const { triggers, actions } = recipe;
  if (triggers.length === 0) return 'Please set a trigger first.';
  if (triggers.some(({ fields }) => fields[2] === NO_PLACE)) return 'Please choose a place.';
  if (triggers.some((rule) => daysOf(rule) === 0)) return 'Please choose a day.';
  return actions.length === 0 ? 'Please add an action.' : conflictOf(recipe);
}

/** What recipes can react to: every option with what it starts from, how it is chosen, how it reads, and what counts. */
import { formatRule, type Rule } from '../../protocol/texts/rule';
import { readableRepeatInt } from '../../values/days';
import { placeOfMember } from '../members';
import type { Told } from '../option';
import { climateTriggers } from './climate';
import { deviceTriggers } from './devices';
import type { Reads, TriggerOption } from './option';
import { powerTriggers } from './power';
import { securityTriggers } from './security';
import { timeTriggers } from './time';
import { wateringTriggers } from './watering';
import { weatherTriggers } from './weather';

export type { TriggerOption };

/** All triggers, in the order in which they are offered. */
const all = [
  ...timeTriggers,
  ...weatherTriggers,
  ...climateTriggers,
  ...deviceTriggers,
  ...wateringTriggers,
  ...securityTriggers,
  ...powerTriggers,
] as const;
export type TriggerKey = (typeof all)[number]['key'];
export const triggerOptions: readonly TriggerOption[] = all;

/** Names that a key's last word had. */
const formerFields: Readonly<Record<string, string>> = { LocX: 'Reed', SetPoint: 'Setpoint' };

/** Times and places have their kind among the words: the end of the key tells something else. */
const isByKind = ({ category }: TriggerOption) => category === 'Time' || category === 'Duror';

/** The option that a trigger has been made from; undefined for one that nobody knows. */
export function triggerOptionOf({ key, fields: [condition = '', operator = ''] }: Rule): TriggerOption | undefined {
  const [, , kind = '', , word = ''] = key;
  const category = placeOfMember(key)?.category;
  return triggerOptions.find((option) => {
    const [field] = option.of[kind] ?? [];
    if (option.category !== category || !field || !(option.owns?.(condition, operator) ?? true)) return false;
    return isByKind(option) || field === (formerFields[word] ?? word);
  });
}

/** What the simulated home compares with the trigger's value. */
export const readingOf = (rule: Rule): Reads | undefined => triggerOptionOf(rule)?.of[rule.key[2] ?? '']?.[1];

/**
 * A new trigger for a member key without a field. While the recipe has its event already it starts as a state, and isn't
 * there if it has none.
 */
export function newTrigger(option: TriggerOption, member: readonly string[], hasEvent: boolean): Rule | undefined {
  const fields = hasEvent ? option.state : (option.event ?? option.state);
  if (!fields) return undefined;
  const [uid = '', system = '', kind = '', idx = '', end = '0'] = member;
  if (isByKind(option)) return withTime({ key: [uid, system, Object.keys(option.of)[0] ?? '', idx, end], fields });
  return { key: [uid, system, kind, idx, option.of[kind]?.[0] ?? ''], fields };
}

const NO_TIME = '2570';

/** The key of a time repeats when it is; a span has no single time. */
function withTime({ key, fields }: Rule): Rule {
  if (key[2] !== 'time') return { key, fields };
  const [condition, , value = ''] = fields;
  return { key: [...key.slice(0, 4), condition === '%2t' ? value : NO_TIME], fields };
}

/** The trigger with other fields: condition, operator, value, days. "" and what is left out stay. */
export function changeTrigger(rule: Rule, ...sets: readonly (string | undefined)[]): Rule {
  const length = Math.max(rule.fields.length, sets.length);
  const fields = Array.from({ length }, (_, i) => sets[i] || (rule.fields[i] ?? ''));
  return withTime({ key: rule.key.map((part) => (part === 'LocX' ? 'Reed' : part)), fields });
}

/** Compared in a way that has no moment: nobody can tell when a room is exactly so warm. */
export function onlyLasts(rule: Rule): boolean {
  const { picker } = triggerOptionOf(rule) ?? {};
  const { comparisons = [] } = picker && 'range' in picker ? picker.range : picker && 'levels' in picker ? picker : {};
  return comparisons.some(([, operator, isLasting]) => operator === rule.fields[1] && isLasting);
}

/** The weekdays on which a time counts, as a mask; undefined for what is no time. */
export const daysOf = ({ key, fields: [, , , days] }: Rule): number | undefined =>
  placeOfMember(key)?.category === 'Time' ? Number(days ?? EVERY_DAY) || 0 : undefined;
export const EVERY_DAY = 127;

/** " on weekdays", " on Mon,Tue": nothing for every day. */
function dayText(days = EVERY_DAY): string {
  if (days === EVERY_DAY) return '';
  return days === 0 ? ' on no day' : ` on ${readableRepeatInt(days).replace('Week', 'week')}`;
}

/** What a trigger says. */
export function triggerTexts(rule: Rule): Told {
  const [condition = '', operator = '', value = ''] = rule.fields;
  const [template, shown] = triggerOptionOf(rule)?.says(value, operator, condition) ?? ['Something happens'];
  return [template + dayText(daysOf(rule)), shown];
}

/** Words for faults, also in triggers that nobody here could make. */
const faultWords = /Error|Warnings|DmpFlt|SensorFault|Batt|CtrlErr/;

/** Reports of a fault: a message about it is repeated once a week, not each minute. */
export const reportsFault = (rule: Rule): boolean =>
  triggerOptionOf(rule)?.isFault || faultWords.test(formatRule(rule));

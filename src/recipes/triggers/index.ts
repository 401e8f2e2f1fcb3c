/** What recipes can react to: every option with what it starts from, how it is chosen and how it reads. */
import type { Rule } from '../../protocol/texts/rule';
import type { Told } from '../options';
import { placeOf } from '../words';
import { climateTriggers } from './climate';
import { deviceTriggers } from './devices';
import type { TriggerOption } from './option';
import { powerTriggers } from './power';
import { securityTriggers } from './security';
import { timeTriggers } from './time';
import { wateringTriggers } from './watering';
import { weatherTriggers } from './weather';

export type { TriggerOption };

/** In the order in which they are offered. */
const all = [
  ...timeTriggers,
  ...weatherTriggers,
  ...climateTriggers,
  ...deviceTriggers,
  ...wateringTriggers,
  ...securityTriggers,
  ...powerTriggers,
] as const;
export type TriggerTitle = (typeof all)[number]['title'];
export const triggerOptions: readonly TriggerOption[] = all;

const fieldFor = ({ field, fieldOf = {} }: TriggerOption, kind: string) => fieldOf[kind] ?? field;

/** The option that a trigger has been made from; undefined for one that nobody knows. */
export function triggerOptionOf({ key, fields: [condition = '', operator = ''] }: Rule): TriggerOption | undefined {
  const [, , kind = '', , field = ''] = key;
  const category = placeOf(key)?.category;
  return triggerOptions.find((option) => {
    if (option.category !== category || !(option.owns?.(condition, operator) ?? true)) return false;
    // A clock's key has the field among its words, a lock's contact has a name of its own.
    if (category === 'Time' || category === 'Duror') return option.field === kind;
    return fieldFor(option, kind) === field || (field === 'LocX' && option.field === 'Reed');
  });
}

/** A new trigger for a member key without a field. While the recipe has its event already, it starts as a state if it can. */
export function newTrigger(option: TriggerOption, member: readonly string[], hasEvent: boolean): Rule {
  const fields = (hasEvent ? option.state : undefined) ?? option.event ?? option.state ?? [];
  const { category, field } = option;
  const [uid = '', system = '', kind = '', idx = ''] = member;
  if (category === 'Time') return withTime({ key: [uid, system, field, idx, '0'], fields });
  if (category === 'Duror') return { key: [uid, system, field, idx, '0'], fields };
  return { key: [uid, system, kind, idx, fieldFor(option, kind)], fields };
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
  const key = rule.key.map((part) => (part === 'LocX' ? 'Reed' : part));
  return withTime({ key, fields });
}

/** What a trigger says, as a sentence with "$" and what stands there. */
export function triggerTexts(rule: Rule): Told {
  const [condition = '', operator = '', value = ''] = rule.fields;
  return triggerOptionOf(rule)?.says(value, operator, condition) ?? ['Something happens'];
}

/** Reports of a fault: a message about it is repeated once a week, not each minute. */
export const reportsFault = ({ key }: Rule): boolean => {
  const field = key[4] ?? '';
  return /ACError|Warnings|DmpFlt|SensorFault|Batt|CtrlErr|Error/.test(field) || field === 'Er';
};

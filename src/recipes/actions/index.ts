/** What recipes can do: every option with what it starts from, how it is chosen and how it reads. */
import { type Rule, valuesOf, withoutSeparators } from '../../protocol/texts/rule';
import { type Told, withinSentence } from '../options';
import { placeOf } from '../words';
import { climateActions } from './climate';
import { deviceActions } from './devices';
import type { ActionOption } from './option';
import { otherActions } from './others';
import { securityActions } from './security';
import { wateringActions } from './watering';

export type { ActionOption };

/** In the order in which they are offered. */
const all = [...climateActions, ...deviceActions, ...wateringActions, ...securityActions, ...otherActions] as const;
export type ActionTitle = (typeof all)[number]['title'];
export const actionOptions: readonly ActionOption[] = all;

/** The option that an action has been made from; undefined for one that nobody knows. */
export function actionOptionOf({ key }: Rule): ActionOption | undefined {
  const [, , kind = '', , field] = key;
  const category = placeOf(key)?.category;
  return actionOptions.find(
    (option) => option.category === category && option.field === field && (option.kinds?.includes(kind) ?? true),
  );
}

const AT_ONCE = '%0';

/** A new action for a member key without a field, and the component's name. */
export const newAction = (option: ActionOption, member: readonly string[], name = ''): Rule => ({
  key: [...member.slice(0, 4), option.field],
  fields: [AT_ONCE, [...option.starts, ...(option.isNamed ? [withoutSeparators(name)] : [])].join('|')],
});

/** The action with other values. What a person has typed can't end it early. */
export const changeAction = ({ key, fields: [delay = AT_ONCE] }: Rule, values: readonly string[]): Rule => ({
  key,
  fields: [delay, values.map(withoutSeparators).join('|')],
});

/** "?" asks first, "0" is at once, else seconds. */
export const delayOf = ({ fields: [delay = AT_ONCE] }: Rule): string => delay.replace('%', '');

/** The key repeats the delay, so that one device may do the same twice, at different times. */
export const withDelay = ({ key, fields: [, ...rest] }: Rule, delay: string): Rule => ({
  key: [...key.slice(0, 5), `%${delay}`],
  fields: [`%${delay}`, ...rest],
});

export const delays = ['30', '60', '120', '180', '300', '600'] as const;

/** What an action says, as a sentence with "$" and what stands there. */
export function actionTexts(rule: Rule): Told {
  const [template, value] = actionOptionOf(rule)?.says(valuesOf(rule)) ?? ['Do something'];
  if (delayOf(rule) !== '?') return [template, value];
  return [`Ask me to ${withinSentence(template)}`, template.startsWith('$') ? value && withinSentence(value) : value];
}

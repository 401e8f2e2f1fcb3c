/** What recipes can do: every option with what it starts from, how it is chosen and how it reads. */
import { type Rule, valuesOf, withoutSeparators } from '../../protocol/texts/rule';
import { placeOfMember } from '../members';
import { type Told, withinSentence } from '../option';
import { climateActions } from './climate';
import { deviceActions } from './devices';
import type { ActionOption, Form } from './option';
import { otherActions } from './others';
import { securityActions } from './security';
import { wateringActions } from './watering';

export type { ActionOption };

/** All actions, in the order in which they are offered. */
const all = [...climateActions, ...deviceActions, ...wateringActions, ...securityActions, ...otherActions] as const;
export type ActionKey = (typeof all)[number]['key'];
export const actionOptions: readonly ActionOption[] = all;

/** Names that a key's last word had. */
const formerFields: Readonly<Record<string, string>> = { push: 'notification' };

/** The option that an action has been made from; undefined for one that nobody knows. */
export function actionOptionOf({ key }: Rule): ActionOption | undefined {
  const [, , kind = '', , word = ''] = key;
  const category = placeOfMember(key)?.category;
  const field = formerFields[word] ?? word;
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

/** Behind a speaker's volume stands its name. */
const plain: Form = { read: ([value = '']) => value, write: (value, [, ...rest]) => [value, ...rest] };
const formOf = (rule: Rule): Form => actionOptionOf(rule)?.form ?? plain;

/** What its picker shows: a message, a volume, degrees. */
export const valueIn = (rule: Rule): string => formOf(rule).read(valuesOf(rule));
export const withValue = (rule: Rule, value: string): Rule =>
  changeAction(rule, formOf(rule).write(value, valuesOf(rule)));

/** "?" asks first, "0" is at once, else seconds. */
export const delayOf = ({ fields: [delay = AT_ONCE] }: Rule): string => delay.replace('%', '');

/** The key repeats the delay, so that one device may do the same twice, at different times. */
export const withDelay = ({ key, fields: [, ...rest] }: Rule, delay: string): Rule => ({
  key: [...key.slice(0, 5), `%${delay}`],
  fields: [`%${delay}`, ...rest],
});

export const delays = ['30', '60', '120', '180', '300', '600'] as const;

/** What an action says. */
export function actionTexts(rule: Rule): Told {
  const told = actionOptionOf(rule)?.says(valuesOf(rule)) ?? (['Do something'] as const);
  if (delayOf(rule) !== '?') return told;
  const [template, value] = withinSentence(told);
  return [`Ask me to ${template}`, value];
}

/** Triggers and actions are made and changed in the same way. What differs stands here, a record for each. */
import type { Row } from '../protocol';
import { isEvent, type Rule, valuesOf } from '../protocol/texts/rule';
import { actionOptionOf, actionOptions, actionTexts, changeAction, newAction } from './actions';
import { firstSetpoints } from './actions/option';
import { getActionSelection, getTriggerSelection, serviceActions, serviceTriggers } from './offers';
import { type Choice, choice, type Picker, type Told } from './options';
import {
  actionText,
  eventOf,
  MaxActionsPerRecipe,
  MaxTriggersPerRecipe,
  putAction,
  putTrigger,
  type Recipe,
  triggerText,
  withoutAction,
  withoutTrigger,
} from './recipe';
import { changeTrigger, newTrigger, triggerOptionOf, triggerOptions, triggerTexts } from './triggers';
import { type Category, placeOf } from './words';

export interface Option {
  category: Category;
  title: string;
  picker: Picker;
}

/** What a picker shows of a rule, and the rule that it leads to. */
export interface Setting {
  value: string;
  /** How a threshold counts. */
  operator: string;
  holds(choice: Choice): boolean;
  choose(choice: Choice): Rule;
  setValue(value: string): Rule;
  setOperator(operator: string): Rule;
}

interface About {
  category: Category | undefined;
  row: Row | undefined;
  /** The recipe's other event. */
  event: Rule | undefined;
  canEmail: boolean;
}

export interface Side {
  name: 'Trigger' | 'Action';
  most: number;
  rulesOf(recipe: Recipe): readonly Rule[];
  /** Undefined: the recipe has it already. */
  put(recipe: Recipe, place: number, rule: Rule): Recipe | undefined;
  without(recipe: Recipe, place: number): Recipe;
  textOf(rule: Rule): string;
  /** The same in two parts: what stands for its value comes apart. */
  told(rule: Rule): Told;
  optionOf(rule: Rule): Option | undefined;
  /** What a component can do, or without a row a service. */
  offers(about: About): readonly Option[];
  /** With the first words of a member key, and the component's name. */
  begin(option: Option, member: readonly string[], event: Rule | undefined, name?: string): Rule;
  settingOf(rule: Rule): Setting;
}

export const triggerSide: Side = {
  name: 'Trigger',
  most: MaxTriggersPerRecipe,
  rulesOf: ({ triggers }) => triggers,
  put: putTrigger,
  without: withoutTrigger,
  textOf: triggerText,
  told: triggerTexts,
  optionOf: triggerOptionOf,
  offers: ({ category, row, event }) =>
    row ? getTriggerSelection(row, event) : category ? serviceTriggers(category, event) : [],
  begin(option, member, event) {
    const found = triggerOptions.find(({ category, title }) => category === option.category && title === option.title);
    return found ? newTrigger(found, member, event !== undefined) : { key: member, fields: [] };
  },
  settingOf: (rule) => ({
    value: rule.fields[2] ?? '',
    operator: rule.fields[1] ?? '',
    holds: ({ sets }) => sets.every((set, i) => set === '' || set === rule.fields[i]),
    choose: ({ sets }) => changeTrigger(rule, ...sets),
    setValue: (value) => changeTrigger(rule, '', '', value),
    setOperator: (operator) => changeTrigger(rule, '', operator),
  }),
};

type Values = readonly string[];
interface Form {
  read(values: Values): string;
  write(value: string, before: Values): Values;
}
/** Behind a speaker's volume stands its name. */
const plain: Form = { read: ([value = '']) => value, write: (value, [, ...rest]) => [value, ...rest] };

const wayOf = ([value = '']: Values) => (value.includes(',') ? value.slice(0, 1) : '=');
/** A setpoint stands behind the way it's set; an e-mail has a second receiver in front of its message. */
const forms: Readonly<Record<string, Form>> = {
  Setpoint: {
    read: ([value = '']) => value.split(',').at(-1) ?? '',
    write: (value, before) => [`${wayOf(before)},${value}`],
  },
  Email: { read: ([, message = '']) => message, write: (message, [receiver = '']) => [receiver, message] },
};

export const actionSide: Side = {
  name: 'Action',
  most: MaxActionsPerRecipe,
  rulesOf: ({ actions }) => actions,
  put: putAction,
  without: withoutAction,
  textOf: actionText,
  told: actionTexts,
  optionOf: actionOptionOf,
  offers: ({ category, row, canEmail }) =>
    row ? getActionSelection(row) : category === 'Farreach' ? serviceActions(canEmail) : [],
  begin(option, member, _event, name) {
    const found = actionOptions.find(({ category, title }) => category === option.category && title === option.title);
    return found ? newAction(found, member, name) : { key: member, fields: [] };
  },
  settingOf(rule) {
    const values = valuesOf(rule);
    const { read, write } = forms[actionOptionOf(rule)?.title ?? ''] ?? plain;
    return {
      value: read(values),
      operator: wayOf(values),
      holds: ({ sets }) => sets.join('|') === values.join('|'),
      choose: ({ sets }) => changeAction(rule, sets),
      setValue: (value) => changeAction(rule, write(value, values)),
      setOperator: (way) => changeAction(rule, [`${way},${firstSetpoints[way] ?? ''}`]),
    };
  },
};

/** The recipe's event, unless this rule is it: then it may become another one. */
export const otherEvent = (recipe: Recipe, side: Side, place: number): Rule | undefined =>
  side === triggerSide ? eventOf(recipe, place) : undefined;

/** The choices that the recipe has room for: of events there is one. */
export const choicesFor = (choices: readonly Choice[], event: Rule | undefined): readonly Choice[] =>
  choices.filter(({ sets }) => !event || !isEvent({ key: [], fields: sets }));

/** Weekdays on which a time counts. It's no use on a recipe that something else starts. */
export const repeats = (rule: Rule, event: Rule | undefined): boolean =>
  placeOf(rule.key)?.category === 'Time' && (!event || placeOf(event.key)?.category === 'Time');

const spans = [choice('At this time', '%2t', '='), choice('Before it', '%t', '<'), choice('After it', '%t', '>')];

/**
 * Whether a trigger counts at the moment when something becomes so, or for as long as it is so. Undefined where the choices
 * of its option tell that already.
 */
export function countsOption(rule: Rule): { option: Option; says: string } | undefined {
  const { category, title, event, state, picker } = triggerOptionOf(rule) ?? {};
  if (!category || !picker || !event?.[0] || !state?.[0] || event[0] === state[0]) return undefined;
  if ('choices' in picker && picker.choices.some(({ sets: [condition] }) => condition)) return undefined;
  const choices = title === 'Time' ? spans : [choice('When it happens', event[0]), choice('While it lasts', state[0])];
  const says = choices.find(triggerSide.settingOf(rule).holds)?.label ?? '';
  return { option: { category, title: 'Counts', picker: { choices } }, says };
}

export const repeatOption: Option = { category: 'Time', title: 'Repeat', picker: { page: 'days' } };
export const delayOption: Option = { category: 'Time', title: 'Delay', picker: { page: 'delay' } };

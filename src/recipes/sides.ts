/** Triggers and actions are made and changed in the same way. What differs stands here, a record for each. */
import type { Row } from '../protocol';
import { isEvent, type Rule, valuesOf } from '../protocol/texts/rule';
import {
  actionOptionOf,
  actionOptions,
  actionTexts,
  changeAction,
  delayOf,
  newAction,
  valueIn,
  withDelay,
  withValue,
} from '../rules/actions';
import { firstSetpoints, wayOf } from '../rules/actions/option';
import { type Category, placeOfMember } from '../rules/members';
import { choice, inWords, type RuleChoice, type RuleOption, standingAlone, type Told } from '../rules/option';
import {
  changeTrigger,
  daysOf,
  EVERY_DAY,
  newTrigger,
  onlyLasts,
  triggerOptionOf,
  triggerOptions,
  triggerTexts,
} from '../rules/triggers';
import { getActionSelection, getTriggerSelection, hasChoice, serviceActions, serviceTriggers } from './offers';
import {
  eventOf,
  MaxActionsPerRecipe,
  MaxTriggersPerRecipe,
  putAction,
  putTrigger,
  type Recipe,
  withoutAction,
  withoutTrigger,
} from './recipe';

/** What a picker shows of a rule, and the rule that it leads to. */
export interface Setting {
  value: string;
  /** How a threshold counts. */
  operator: string;
  holds(choice: RuleChoice): boolean;
  choose(choice: RuleChoice): Rule;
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

interface Start {
  /** The first words of a member key. */
  member: readonly string[];
  /** The component's. */
  name: string;
  event: Rule | undefined;
  /** Gives way to the new one: its days, its delay or its message stays. */
  before?: Rule;
}

export interface Side {
  name: 'Trigger' | 'Action';
  most: number;
  rulesOf(recipe: Recipe): readonly Rule[];
  put(recipe: Recipe, place: number, rule: Rule): Recipe;
  without(recipe: Recipe, place: number): Recipe;
  told(rule: Rule): Told;
  optionOf(rule: Rule): RuleOption | undefined;
  /** What a component can do, or without a row a service. */
  offers(about: About): readonly RuleOption[];
  begin(option: RuleOption, start: Start): Rule;
  settingOf(rule: Rule): Setting;
}

const isThis =
  (option: RuleOption) =>
  ({ category, key }: RuleOption) =>
    category === option.category && key === option.key;

export const triggerSide: Side = {
  name: 'Trigger',
  most: MaxTriggersPerRecipe,
  rulesOf: ({ triggers }) => triggers,
  put: putTrigger,
  without: withoutTrigger,
  told: triggerTexts,
  optionOf: triggerOptionOf,
  offers: ({ category, row, event }) =>
    row ? getTriggerSelection(row, event) : category ? serviceTriggers(category, event) : [],
  begin(option, { member, event, before }) {
    const found = triggerOptions.find(isThis(option));
    const rule = (found && newTrigger(found, member, event !== undefined)) ?? { key: member, fields: [] };
    const days = before && daysOf(before);
    return days === undefined || daysOf(rule) === undefined ? rule : changeTrigger(rule, '', '', '', String(days));
  },
  settingOf: (rule) => ({
    value: rule.fields[2] ?? '',
    operator: rule.fields[1] ?? '',
    holds: ({ sets }) => sets.every((set, i) => set === '' || set === rule.fields[i]),
    choose: ({ sets }) => changeTrigger(rule, ...sets),
    setValue: (value) => changeTrigger(rule, '', '', value),
    setOperator(operator) {
      const next = changeTrigger(rule, '', operator);
      return onlyLasts(next) ? changeTrigger(next, triggerOptionOf(next)?.state?.[0]) : next;
    },
  }),
};

export const actionSide: Side = {
  name: 'Action',
  most: MaxActionsPerRecipe,
  rulesOf: ({ actions }) => actions,
  put: putAction,
  without: withoutAction,
  told: actionTexts,
  optionOf: actionOptionOf,
  offers: ({ category, row, canEmail }) =>
    row ? getActionSelection(row) : category === 'Farreach' ? serviceActions(canEmail) : [],
  begin(option, { member, name, before }) {
    const found = actionOptions.find(isThis(option));
    if (!found) return { key: member, fields: [] };
    const begun = newAction(found, member, name);
    const isMessage = 'page' in found.picker && found.picker.page === 'message';
    const rule = before && isMessage ? withValue(begun, valueIn(before)) : begun;
    const delay = before ? delayOf(before) : '0';
    return found.hasNoDelay || delay === '0' ? rule : withDelay(rule, delay);
  },
  settingOf(rule) {
    const values = valuesOf(rule);
    return {
      value: valueIn(rule),
      operator: wayOf(values),
      holds: ({ sets }) => sets.join('|') === values.join('|'),
      choose: ({ sets }) => changeAction(rule, sets),
      setValue: (value) => withValue(rule, value),
      setOperator: (way) => changeAction(rule, [`${way},${firstSetpoints[way] ?? ''}`]),
    };
  },
};

/** With its name a text stands for itself; without one it stands beside the component. */
export const textOf = (side: Side, rule: Rule, name = ''): string => inWords(standingAlone(side.told(rule)), name);

/** The choice that a rule has. Other apps write some of them in another way: then it says the same. */
export function chosenOf(side: Side, rule: Rule, choices: readonly RuleChoice[]): RuleChoice | undefined {
  const { holds, choose } = side.settingOf(rule);
  return choices.find(holds) ?? choices.find((one) => textOf(side, choose(one)) === textOf(side, rule));
}

/** What one component does another one of its kind may not: a cooler can't heat. */
export function isPossible(action: Rule, row: Row | undefined): boolean {
  const { key = '', picker } = actionOptionOf(action) ?? {};
  const choice = picker && 'choices' in picker && chosenOf(actionSide, action, picker.choices);
  return !choice || hasChoice(row, key, choice);
}

/** The recipe's event, unless this rule is it: then it may become another one. */
export const otherEvent = (recipe: Recipe, side: Side, place: number): Rule | undefined =>
  side === triggerSide ? eventOf(recipe, place) : undefined;

/** The choices that the recipe has room for: of events there is one. */
export const choicesFor = (choices: readonly RuleChoice[], event: Rule | undefined): readonly RuleChoice[] =>
  choices.filter(({ sets }) => !event || !isEvent({ key: [], fields: sets }));

/**
 * Weekdays on which a time counts. On a recipe that something else starts nobody is asked for them, but those that have been
 * chosen before count there, too.
 */
export const repeats = (rule: Rule, event: Rule | undefined): boolean =>
  placeOfMember(rule.key)?.category === 'Time' &&
  (!event || placeOfMember(event.key)?.category === 'Time' || daysOf(rule) !== EVERY_DAY);

const spans = [choice('At this time', '%2t', '='), choice('Before it', '%t', '<'), choice('After it', '%t', '>')];

/**
 * Whether a trigger counts at the moment when something becomes so, or for as long as it is so. Undefined where the choices
 * of its option tell that already.
 */
export function countsOption(rule: Rule): { option: RuleOption; says: string } | undefined {
  const { category, key, event, state, picker } = triggerOptionOf(rule) ?? {};
  if (!category || !picker || !event?.[0] || !state?.[0] || event[0] === state[0] || onlyLasts(rule)) return undefined;
  if ('choices' in picker && picker.choices.some(({ sets: [condition] }) => condition)) return undefined;
  const choices = key === 'Time' ? spans : [choice('When it happens', event[0]), choice('While it lasts', state[0])];
  const says = choices.find(triggerSide.settingOf(rule).holds)?.label ?? '';
  return { option: { category, key: 'Counts', picker: { choices } }, says };
}

export const repeatOption: RuleOption = { category: 'Time', key: 'Repeat', picker: { page: 'days' } };
export const delayOption: RuleOption = { category: 'Time', key: 'Delay', picker: { page: 'delay' } };

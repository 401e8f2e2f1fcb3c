/** A recipe while it is shown and edited: its triggers and actions apart, changed by plain functions. */
import { brand } from '../brand/brand';
import { type Row, recipe } from '../protocol';
import { formatRule, isEvent, parseRule, type Rule } from '../protocol/texts/rule';
import { actionOptionOf, actionTexts, delayOf, valueIn, withValue } from '../rules/actions';
import { type Category, placeOfMember } from '../rules/members';
import { inWords, withinSentence } from '../rules/option';
import { daysOf, reportsFault, triggerOptionOf, triggerTexts } from '../rules/triggers';
import { readableDelayStr } from '../values/dates';
import { readableRepeatInt } from '../values/days';

export const MaxTriggersPerRecipe = 4;
export const MaxActionsPerRecipe = 4;

export interface Recipe {
  /** The fields before the rules, as the cloud gave them. */
  head: Row;
  triggers: readonly Rule[];
  actions: readonly Rule[];
}

const FIRST = recipe.at.rules;
const NEW_NAME = 'New Recipe';
const newHead: Row = ['', '25', '0', '', '0', '0', 'Recipe', NEW_NAME, '', '1', '0', '0'];
export const newRecipe: Recipe = { head: newHead, triggers: [], actions: [] };

/** What a trigger about a place says until one is chosen. */
export const NO_PLACE = '-300,-300';

/** The counts of the row say where the triggers end. */
export function readRecipe(row: Row): Recipe {
  const { triggerCount = 0, actionCount = 0 } = recipe.read(row);
  const rules = row.slice(FIRST, FIRST + triggerCount + actionCount).map(parseRule);
  return { head: row.slice(0, FIRST), triggers: rules.slice(0, triggerCount), actions: rules.slice(triggerCount) };
}

const isPost = ({ key }: Rule): boolean => placeOfMember(key)?.category === 'Farreach';
const ONCE_A_WEEK = '%604800';

/** A fault lasts: a message about it comes once a week, not again and again. */
function withRepeat(rule: Rule, triggers: readonly Rule[]): Rule {
  const [delay = '', ...rest] = rule.fields;
  const isFault = triggers.some(reportsFault);
  // Nobody knows of some triggers whether they tell of a fault: what is stored with them stays.
  const isNone = !isFault && triggers.every(triggerOptionOf);
  const fitting = isFault && delay === '%0' ? ONCE_A_WEEK : isNone && delay === ONCE_A_WEEK ? '%0' : delay;
  return isPost(rule) ? { ...rule, fields: [fitting, ...rest] } : rule;
}

/** The recipe as the cloud keeps it. */
export function writeRecipe({ head, triggers, actions }: Recipe): string[] {
  const counts = { triggerCount: triggers.length, actionCount: actions.length };
  const name = recipe.read(head).name === NEW_NAME ? '' : recipe.read(head).name;
  const rules = [...triggers, ...actions.map((action) => withRepeat(action, triggers))].map(formatRule);
  return [...recipe.write({ ...counts, name }, head).slice(0, FIRST), ...rules];
}

export const recipeName = ({ head }: Recipe): string => {
  const { name } = recipe.read(head);
  return name === NEW_NAME ? '' : name;
};
export const renamed = (given: Recipe, name: string): Recipe => ({
  ...given,
  head: recipe.write({ name: name || NEW_NAME }, given.head).slice(0, FIRST),
});

/** Keyboards leave a blank behind a name, and the cloud may not keep it. */
export const withTidyName = (given: Recipe): Recipe => {
  const name = recipeName(given);
  return name === name.trimEnd() ? given : renamed(given, name.trimEnd());
};

/** Another account's recipes can only be looked at. A blank parts the owner's names. */
export const isShared = ({ head }: Recipe): boolean => recipe.read(head).owner.includes(' ');
export const isEnabled = ({ head }: Recipe): boolean => recipe.read(head).enabled;

/** The recipe's one event, unless it is the trigger at `except`. */
export const eventOf = ({ triggers }: Recipe, except?: number): Rule | undefined =>
  triggers.find((rule, place) => place !== except && isEvent(rule));

const replaced = (rules: readonly Rule[], place: number, rule: Rule): readonly Rule[] =>
  place < rules.length ? rules.map((held, i) => (i === place ? rule : held)) : [...rules, rule];

/** Puts a trigger at its place, behind the others when it is new. The event comes first. */
export function putTrigger(given: Recipe, place: number, rule: Rule): Recipe {
  const triggers = [...replaced(given.triggers, place, rule)];
  const at = triggers.indexOf(rule);
  const [first] = triggers;
  if (isEvent(rule) && first && !isEvent(first)) [triggers[0], triggers[at]] = [rule, first];
  return { ...given, triggers };
}

export const putAction = (given: Recipe, place: number, rule: Rule): Recipe => ({
  ...given,
  actions: replaced(given.actions, place, rule),
});

const without = (rules: readonly Rule[], place: number) => rules.filter((_, i) => i !== place);
export const withoutTrigger = (given: Recipe, place: number): Recipe => ({
  ...given,
  triggers: without(given.triggers, place),
});
export const withoutAction = (given: Recipe, place: number): Recipe => ({
  ...given,
  actions: without(given.actions, place),
});

/** What stands for a rule's component, or for its place; "" while nobody knows. */
export type NameOf = (rule: Rule) => string;
const noName: NameOf = () => '';

/** With a name the text stands for itself; without one it stands beside the component. */
export const triggerText = (rule: Rule, name = ''): string => inWords(triggerTexts(rule), name);
export const actionText = (rule: Rule, name = ''): string => inWords(actionTexts(rule), name);

/** What messages call a recipe, also one without a name. */
export const titleOf = (given: Recipe, nameOfRule: NameOf): string => {
  const [first] = given.triggers;
  return recipeName(given) || (first ? triggerText(first, nameOfRule(first)) : '');
};

/** A message without words says what has started the recipe. */
export const withMessages = (given: Recipe, message: string): Recipe => ({
  ...given,
  actions: given.actions.map((action) =>
    isPost(action) && valueIn(action).trim() === '' ? withValue(action, message) : action,
  ),
});

const checked: Partial<Readonly<Record<Category, string>>> = { Weather: 'Every hour', Aircon: 'Every minute' };

/** How often the cloud looks whether the first trigger is met: its title, and how often. */
export function checkText(rule: Rule): readonly [title: string, text: string] {
  const days = daysOf(rule);
  if (days !== undefined) return ['Repeat', readableRepeatInt(days)];
  if (isEvent(rule)) return ['Activate', 'When event happen'];
  const category = placeOfMember(rule.key)?.category;
  return ['Check', (category && checked[category]) ?? 'Every time'];
}

/** How long after its triggers an action follows. */
export function delayText(rule: Rule): string {
  const delay = delayOf(rule);
  if (delay === '?') return 'Always Ask';
  if (`%${delay}` === ONCE_A_WEEK) return 'Once a week at most';
  return Number(delay) > 0 ? `Delayed by ${readableDelayStr(delay)}` : 'Immediate';
}

/** When an action follows: without that a light that goes off again would only be turned on and off. */
function laterText(rule: Rule): string {
  const delay = delayOf(rule);
  return Number(delay) > 0 && `%${delay}` !== ONCE_A_WEEK ? `after ${readableDelayStr(delay)} ` : '';
}

const startsWithTime = (rule: Rule | undefined) => rule !== undefined && daysOf(rule) !== undefined;

/** "When Study Downlight turned on and after 18:00, turn on Patio Heater." Undefined while a half of it is missing. */
export function sentenceOf({ triggers, actions }: Recipe, nameOfRule: NameOf = noName): string | undefined {
  if (triggers.length === 0 || actions.length === 0) return undefined;
  const opensItself = startsWithTime(triggers[0]);
  const when = triggers.map((rule, i) => {
    const told = triggerTexts(rule);
    return inWords(i === 0 && opensItself ? told : withinSentence(told), nameOfRule(rule));
  });
  const then = actions.map((rule) => laterText(rule) + inWords(withinSentence(actionTexts(rule)), nameOfRule(rule)));
  return `${opensItself ? '' : 'When '}${when.join(' and ')}, ${then.join(', and ')}.`;
}

/** Numbers say when people are at home: nobody else needs them. */
const masked = (text: string) => text.replace(/\d/g, '*').replace(/[.%]/g, '');

/** What a recipe is about, for people who may want one like it. What its owner has typed stays at home, as do names. */
export function summaryOf({ triggers: [trigger], actions: [action] }: Recipe): string {
  if (!trigger) return brand.brandName;
  const when = `When ${masked(triggerText(trigger))}`;
  if (!action) return when;
  const does = isPost(action) ? `send me ${actionOptionOf(action)?.key.toLowerCase()}` : actionText(action);
  return `${when}, ${masked(does)}`;
}

/** The account's recipes: what happens in the house, and the time, set them off. */
import { type Row, recipe } from '../../protocol';
import { formatRule, isEvent, parseRule, type Rule, valuesOf } from '../../protocol/texts/rule';
import type { Home } from '../home';
import { carryOut } from './members';
import { holds } from './recipeTriggers';

const NEXT_LOOK = 'recipes';
const SECOND = 1000;
/** Faults are told of once a week: at once for the first time. */
const ONCE_A_WEEK = 604_800;

/** Shown by the phone, whatever the app does. */
function push(detail: Readonly<Record<string, string>>): void {
  (globalThis as Partial<typeof globalThis>).dispatchEvent?.(new CustomEvent('push', { detail }));
}

function run(home: Home, name: string, action: Rule): void {
  const [uid, system, kind, idx, field] = action.key;
  if (system !== 'farreach') carryOut(home, [uid, system, kind, idx, field].join('_'), valuesOf(action).flatMap(split));
  else if (field === 'notification') push({ title: name, body: valuesOf(action)[0] ?? '' });
}
const split = (value: string) => value.split(',');

function act(home: Home, name: string, action: Rule): void {
  const [delay = '%0', values = ''] = action.fields;
  if (delay === '%?') {
    const actionArgs = formatRule({ key: action.key.slice(0, 5), fields: ['%0', values] });
    push({ title: name, body: 'Would you like to run it?', actionArgs });
    return;
  }
  const seconds = Number(delay.slice(1)) % ONCE_A_WEEK;
  if (seconds > 0) home.clock.after(seconds * SECOND, () => run(home, name, action));
  else run(home, name, action);
}

/** Somebody was asked first, and agrees. */
export const runAsked = (home: Home, action: string): void => run(home, 'Recipe', parseRule(action));

function rulesOf(row: Row): readonly [triggers: readonly Rule[], actions: readonly Rule[]] {
  const { triggerCount = 0, actionCount = 0 } = recipe.read(row);
  const rules = row.slice(recipe.at.rules, recipe.at.rules + triggerCount + actionCount).map(parseRule);
  return [rules.slice(0, triggerCount), rules.slice(triggerCount)];
}

function isMet(home: Home, triggers: readonly Rule[]): boolean {
  const event = triggers.find(isEvent);
  return event ? holds(home, event) : triggers.every((trigger) => holds(home, trigger));
}

/**
 * Looks soon after each change. A recipe runs when its event happens while all else is so; without an event, once
 * everything has become so. The result looks at once: time goes by without a change.
 */
export function followRecipes(home: Home): () => void {
  const before = new Map<string, boolean>();
  const look = () => {
    for (const row of home.rows.list('recipe')) {
      const { id, enabled, owner, name } = recipe.read(row);
      const [triggers, actions] = rulesOf(row);
      const event = triggers.find(isEvent);
      const isSo = isMet(home, triggers);
      const wasSo = before.get(id) ?? true;
      before.set(id, isSo);
      if (!enabled || owner.includes(' ') || !isSo || wasSo || triggers.length === 0) continue;
      if (triggers.every((trigger) => trigger === event || holds(home, trigger)))
        for (const action of actions) act(home, name || 'Recipe', action);
    }
  };
  /** A new recipe counts from now on, and not from the next look. */
  const begin = () => {
    for (const row of home.rows.list('recipe')) {
      const { id } = recipe.read(row);
      if (!before.has(id)) before.set(id, isMet(home, rulesOf(row)[0]));
    }
  };
  home.rows.watch(() => {
    begin();
    if (!home.clock.awaits(NEXT_LOOK)) home.clock.after(SECOND, look, NEXT_LOOK);
  });
  look();
  return look;
}

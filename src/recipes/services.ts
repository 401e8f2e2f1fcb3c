/** What recipes use besides components: the clock, the weather, places and messages, by what the cloud calls usable. */
import { type Row, recipeDevice } from '../protocol';
import type { Category } from './words';

export interface UsableRows {
  triggers: readonly Row[];
  actions: readonly Row[];
}

/** The reply begins with how many of its rows are triggers, and a second count. */
export const readUsable = ([counts, , ...rows]: readonly Row[]): UsableRows => {
  const triggerCount = Number(counts?.[0]) || 0;
  return { triggers: rows.slice(0, triggerCount), actions: rows.slice(triggerCount) };
};

const words: Partial<Readonly<Record<Category, readonly [system: string, kind: string]>>> = {
  Time: ['clock', 'time'],
  Duror: ['duror', 'enter'],
  Weather: ['weather', 'wx'],
  Farreach: ['farreach', 'posts'],
};

/** The member key of a service, without a field; undefined while the account doesn't have it. */
export function keyOfService(category: Category, rows: readonly Row[]): readonly string[] | undefined {
  const [system, kind] = words[category] ?? [];
  const row = rows.find((each) => recipeDevice.read(each).category === category);
  if (!row || !system || !kind) return undefined;
  const { uid, placeKey, key } = recipeDevice.read(row);
  return [uid, system, kind, category === 'Weather' ? placeKey : key || '0'];
}

/** The account's own address for messages. */
export const accountName = (rows: readonly Row[]): string =>
  recipeDevice.read(rows.find((each) => recipeDevice.read(each).category === 'Farreach')).name;

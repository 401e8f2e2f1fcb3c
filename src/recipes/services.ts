/** What the cloud calls usable: components, and services such as the clock, the weather, places and messages. */
import { type Row, recipeDevice } from '../protocol';
import type { Category, Words } from '../rules/members';

export interface UsableRows {
  triggers: readonly Row[];
  actions: readonly Row[];
}

/** What a location is made of. */
export interface Whereabouts {
  hubs: readonly string[];
  /** By which the weather service knows where they stand. */
  places: readonly string[];
}

/** The cloud's own uid begins so. */
export const isCloud = (uid: string): boolean => uid.startsWith('9');

/**
 * What one location can use of an account's rows, the weather at its place first. The reply begins with how many of its
 * rows are triggers, and a second count.
 */
export function readUsable([counts, , ...rows]: readonly Row[], { hubs, places }: Whereabouts): UsableRows {
  const triggerCount = Number(counts?.[0]) || 0;
  const isHere = (row: Row) => places.includes(recipeDevice.read(row).placeKey);
  const isUsable = ([uid = '']: Row) => isCloud(uid) || hubs.includes(uid);
  const triggers = rows.slice(0, triggerCount).filter(isUsable);
  return {
    triggers: [...triggers.filter(isHere), ...triggers.filter((row) => !isHere(row))],
    actions: rows.slice(triggerCount).filter(isUsable),
  };
}

/** The member key of what a row stands for, without a field. That of a time has a fifth word. */
export function keyOfUsable(row: Row, [system, kind]: Words): readonly string[] {
  const { uid, idx, placeKey, key } = recipeDevice.read(row);
  if (system === 'clock') return [uid, system, kind, key || '0', placeKey || '0'];
  if (system === 'weather') return [uid, system, kind, placeKey];
  return [uid, system, kind, system === 'farreach' || system === 'duror' ? key || '0' : idx];
}

const words: Partial<Readonly<Record<Category, Words>>> = {
  Time: ['clock', 'time'],
  Duror: ['duror', 'enter'],
  Weather: ['weather', 'wx'],
  Farreach: ['farreach', 'posts'],
};

/** The member key of a service; undefined while the account doesn't have it. */
export function keyOfService(category: Category, rows: readonly Row[]): readonly string[] | undefined {
  const service = words[category];
  const row = rows.find((each) => recipeDevice.read(each).category === category);
  return row && service && keyOfUsable(row, service);
}

/** The account's own address for messages. */
export const accountName = (rows: readonly Row[]): string =>
  recipeDevice.read(rows.find((each) => recipeDevice.read(each).category === 'Farreach')).name;

/** Where the account knows the weather, by place key. */
export const weatherPlaces = ({ triggers }: UsableRows): ReadonlyMap<string, string> =>
  new Map(
    triggers
      .map(recipeDevice.read)
      .filter(({ category }) => category === 'Weather')
      .map(({ placeKey, name }) => [placeKey, name]),
  );

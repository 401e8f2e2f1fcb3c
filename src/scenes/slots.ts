/** The places that hubs have for favourites, programs and scenes: whose they are, which are free, and how they are given back. */
import {
  acFavourite,
  appCommand,
  type Call,
  component,
  globalScene,
  keyOf,
  localScene,
  manageScene,
  type Row,
  solarDiverter,
} from '../protocol';
import type { SceneSchedule } from '../protocol/texts/sceneSchedule';
import { familyOfScene, freeNameOf, looksFree, runsByItself } from './families';
import { favourites } from './favourites';
import { hasPlace, partsOf } from './parts';
import { NOWHERE } from './pinPlace';
import { type Known, sceneAt } from './readScene';

/** The scene and all that it runs, as it's stored. */
export const storedParts = (scene: Row, known: Known): Row[] => [
  scene,
  ...partsOf(scene).flatMap((part) => {
    const row = sceneAt(known, keyOf(part));
    return row ? storedParts(row, known) : [];
  }),
];

/** The scenes and diverters that run it. */
export const usersOf = (row: Row, { scenes }: Known): Row[] =>
  scenes.filter((user) => partsOf(user).some((part) => keyOf(part) === keyOf(row)));

/**
 * Those of its parts that were made for it: they have its name, and nothing else runs them. A favourite that somebody has
 * given a name of its own is a scene of its own.
 */
export function ownParts(scene: Row, known: Known): Row[] {
  const own = new Set([keyOf(scene)]);
  const { name } = component.read(scene);
  return storedParts(scene, known).filter((row) => {
    const isOwn = component.read(row).name === name && usersOf(row, known).every((user) => own.has(keyOf(user)));
    if (isOwn) own.add(keyOf(row));
    return isOwn || row === scene;
  });
}

/** A local scene gets its name first: one that runs nothing was given up on the way. */
const isNobodys = (row: Row) =>
  partsOf(row).length === 0 && (row[1] === localScene.group || (looksFree(row) && !runsByItself(row)));

/** Nobody has named it, and it does nothing. */
export function isEmptySlot(row: Row, { house }: Pick<Known, 'house'>): boolean {
  if (!isNobodys(row)) return false;
  const favourite = favourites[row[1] ?? ''];
  if (favourite?.isEmpty) return favourite.isEmpty(row);
  return !favourite || Object.keys(favourite.read(row, house)).length === 0;
}

const isPinned = (row: Row) => !['', NOWHERE].includes(component.read(row).roomId);

/**
 * A scene may take it, though it may still do what it did for another: not everybody empties what they give back. No command
 * takes the setpoint out of an AC favourite.
 */
export const isFreeSlot = (row: Row, known: Known): boolean =>
  isNobodys(row) &&
  !isPinned(row) &&
  usersOf(row, known).length === 0 &&
  !(row[1] === acFavourite.group && acFavourite.read(row).setpoint);

/** An empty one, if there is any. */
export function freeSlot(uid: string, group: string, known: Known): Row | undefined {
  const free = known.scenes.filter((row) => row[0] === uid && row[1] === group && isFreeSlot(row, known));
  return free.find((row) => isEmptySlot(row, known)) ?? free[0];
}

export const rename = (row: Row, name: string): Call[] => {
  const command = familyOfScene(row)?.rename(row, name);
  return command && component.read(row).name !== name ? [command] : [];
};

export const setSchedule = (row: Row, wanted: SceneSchedule): Call[] => {
  const family = familyOfScene(row);
  const held = family?.schedule(row);
  if (!family || !held) return [];
  // Hubs have several texts for what isn't set; and what ends by itself takes no stop.
  const [before, after] = [held, wanted].map(({ times, days }) => family.setSchedule(row, times, days).join());
  return [
    ...(before === after ? [] : [family.setSchedule(row, wanted.times, wanted.days)]),
    ...(held.enabled === wanted.enabled ? [] : [family.enableSchedule(row, wanted.enabled)]),
  ];
};
export const NEVER: SceneSchedule = { enabled: false, times: {}, days: 0 };

const keysOf = (rows: readonly Row[]) => rows.map(keyOf).sort().join();

/** Hubs have several words for an empty place in such a list: what it runs is compared. */
export function setParts(row: Row, parts: readonly Row[]): Call[] {
  const command = familyOfScene(row)?.setParts?.(row, parts);
  return command && keysOf(partsOf(row)) !== keysOf(parts.filter(hasPlace)) ? [command] : [];
}

/** Gives a slot back to its hub: no schedule, nothing that it does, no pins, and the name that free slots have. */
function emptied(row: Row, { house }: Known): Call[] {
  const [uid = '', group = '', slot = ''] = row;
  const clean = appCommand('cleanPinned', uid, group, slot);
  if (group === globalScene.group) return [manageScene.remove(slot), clean];
  const calls = [
    ...setSchedule(row, NEVER).toReversed(),
    ...setParts(row, []),
    ...(favourites[group]?.write(row, {}, house) ?? []),
    ...rename(row, freeNameOf(row)),
  ];
  const mayBePinned = group !== solarDiverter.group && (calls.length > 0 || isPinned(row));
  return mayBePinned ? [...calls, clean] : calls;
}

/** What must still be sent until these slots are free, and the account's records gone. */
export const givenBack = (slots: readonly Row[], known: Known): Call[] =>
  slots.flatMap((slot) => {
    const row = sceneAt(known, keyOf(slot));
    return row ? emptied(row, known) : [];
  });

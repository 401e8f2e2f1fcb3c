/** The places that hubs have for favourites, programs and scenes: whose they are, which are free, and how they are given back. */
import {
  appCommand,
  type Call,
  component,
  globalScene,
  keyOf,
  manageScene,
  type Row,
  solarDiverter,
} from '../protocol';
import type { SceneSchedule } from '../protocol/texts/sceneSchedule';
import { familyOfScene, freeNameOf, looksFree, runsByItself } from './families';
import { favourites } from './favourites';
import { needed } from './favourites/favourite';
import { partsOf } from './parts';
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

/** Nobody has named it, and it does nothing. */
export function isFreeSlot(row: Row, { house }: Pick<Known, 'house'>): boolean {
  if (!looksFree(row) || runsByItself(row) || partsOf(row).length > 0) return false;
  const favourite = favourites[row[1] ?? ''];
  if (favourite?.isEmpty) return favourite.isEmpty(row);
  return !favourite || Object.keys(favourite.read(row, house)).length === 0;
}

export const freeSlot = (uid: string, group: string, known: Known): Row | undefined =>
  known.scenes.find((row) => row[0] === uid && row[1] === group && isFreeSlot(row, known));

export const rename = (row: Row, name: string): Call[] => {
  const command = familyOfScene(row)?.rename(row, name);
  return command && component.read(row).name !== name ? [command] : [];
};

export const setSchedule = (row: Row, wanted: SceneSchedule): Call[] => {
  const family = familyOfScene(row);
  const held = family?.schedule(row);
  if (!family || !held) return [];
  const times = family.setSchedule(row, wanted.times, wanted.days);
  const isSameTime =
    row[1] === globalScene.group
      ? JSON.stringify([held.times, held.days]) === JSON.stringify([wanted.times, wanted.days])
      : needed(row, times).length === 0;
  return [
    ...(isSameTime ? [] : [times]),
    ...(held.enabled === wanted.enabled ? [] : [family.enableSchedule(row, wanted.enabled)]),
  ];
};
export const NEVER: SceneSchedule = { enabled: false, times: {}, days: 0 };

/** Gives a slot back to its hub: no schedule, nothing that it does, no pins, and the name that free slots have. */
export function emptied(row: Row, { house }: Known): Call[] {
  const [uid = '', group = '', slot = ''] = row;
  const clean = appCommand('cleanPinned', uid, group, slot);
  if (group === globalScene.group) return [manageScene.remove(slot), clean];
  const family = familyOfScene(row);
  return [
    ...setSchedule(row, NEVER).toReversed(),
    ...(family?.setParts ? needed(row, family.setParts(row, [])) : []),
    ...(favourites[group]?.write(row, {}, house) ?? []),
    ...rename(row, freeNameOf(row)),
    ...(group === solarDiverter.group ? [] : [clean]),
  ];
}

/** What must still be sent until these slots are free, and the account's records gone. */
export const givenBack = (slots: readonly Row[], known: Known): Call[] =>
  slots.flatMap((slot) => {
    const row = sceneAt(known, keyOf(slot));
    return row && !isFreeSlot(row, known) ? emptied(row, known) : [];
  });

/** What a scene does, wherever that is kept: in favourites of its hubs, or in the account's record. */
import { acSystem, globalScene, keyOf, type Row, vrfUnit } from '../protocol';
import { readSceneEntry, type SceneEntry } from '../protocol/texts/sceneRecord';
import { favourites } from './favourites';
import { type House, keyAt, type Settings } from './house';
import { partsOf } from './parts';

/** What is known of a location. */
export interface Known {
  /** Its scenes and favourites, the free slots too. */
  scenes: readonly Row[];
  house: House;
}

export interface SceneContent {
  settings: Settings;
  /** Texts of the account's record that say something no panel sets, or run what is in no reach. They stay. */
  others: readonly string[];
}

export const sceneAt = ({ scenes }: Known, key: string): Row | undefined => scenes.find((row) => keyOf(row) === key);

/** The component that an entry sets. The AC system's row stands for the first fan-coil unit. */
export const keyOfEntry = ({ uid, group, idx }: SceneEntry): string =>
  group === vrfUnit.group && idx === '0' ? keyAt(uid, acSystem.group, 0) : keyAt(uid, group, idx);

export const textsOf = (scene: Row | undefined): Row =>
  scene?.[1] === globalScene.group ? scene.slice(globalScene.at.member1).filter((text) => text !== '') : [];

const nothing: SceneContent = { settings: {}, others: [] };

const joined = (one: Settings, other: Settings): Settings => ({
  ...one,
  ...Object.fromEntries(Object.entries(other).map(([key, settings]) => [key, { ...one[key], ...settings }])),
});

const together = (contents: readonly SceneContent[]): SceneContent => ({
  settings: contents.reduce<Settings>((all, { settings }) => joined(all, settings), {}),
  others: contents.flatMap(({ others }) => others),
});

export function readScene(scene: Row, known: Known): SceneContent {
  const favourite = favourites[scene[1] ?? ''];
  if (favourite) return { settings: favourite.read(scene, known.house), others: [] };
  if (scene[1] !== globalScene.group) {
    const parts = partsOf(scene).map((part) => sceneAt(known, keyOf(part)));
    return together(parts.map((part) => (part ? readScene(part, known) : nothing)));
  }
  const entries = textsOf(scene).map((text) => ({ text, ...readSceneEntry(text) }));
  const runFirst = entries.sort((one, other) => Number(other.isRun) - Number(one.isRun));
  return together(
    runFirst.map(({ text, ...entry }) => {
      const part = entry.isRun ? sceneAt(known, keyOfEntry(entry)) : undefined;
      if (part) return readScene(part, known);
      return entry.settings
        ? { settings: { [keyOfEntry(entry)]: entry.settings }, others: [] }
        : { settings: {}, others: [text] };
    }),
  );
}

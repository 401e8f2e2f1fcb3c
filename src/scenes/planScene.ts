/**
 * Works out what must be sent so that a scene does what its editor shows. Hubs keep their parts of it in favourites and
 * programs; a local scene holds several of them together, and the account's record what is spread over hubs or has no
 * place there. Everything is compared with what is stored: what stays as it is costs no command, and what also belongs
 * to another scene is never touched.
 */
import {
  type Call,
  component,
  globalScene,
  keyOf,
  localScene,
  manageScene,
  pinScene,
  type Row,
  unpinScene,
} from '../protocol';
import { readSceneEntry, type SceneSettings, writeSceneRun, writeSceneSettings } from '../protocol/texts/sceneRecord';
import type { SceneSchedule } from '../protocol/texts/sceneSchedule';
import { familyOfScene } from './families';
import { favourites } from './favourites';
import { differences, needed } from './favourites/favourite';
import { addressIn, type Settings } from './house';
import { memberKind } from './memberKinds';
import { hasPlace, partsOf } from './parts';
import { type Known, keyOfEntry, readScene, type SceneContent, textsOf } from './readScene';
import { emptied, freeSlot, NEVER, ownParts, rename, setSchedule, storedParts, usersOf } from './slots';

export interface SceneDraft extends SceneContent {
  name: string;
  schedule: SceneSchedule;
  /** The site or room to which it's pinned; "" for none. */
  place: string;
}

export interface Plan {
  /** For each hub by itself. */
  hubs: readonly (readonly Call[])[];
  /** For the account, once the hubs have their parts. */
  account: readonly Call[];
  /** Where the scene then is; undefined: the account finds a place for it. */
  scene: Row | undefined;
  /** When and where it's shown there; then the slots that it needs no more. */
  finish(scene: Row): readonly Call[];
  /** Keys of the components for which there is no place. */
  homeless: readonly string[];
  /** Keys of the slots that it has got, also should the rest fail. */
  claimed: readonly string[];
}

interface Options {
  /** There is no account that could hold anything. */
  isLocalOnly?: boolean;
  /** Slots that an attempt before has filled. */
  claimed?: readonly string[];
}

const uidOf = (key: string) => addressIn(key)[0];
const isGlobal = (row: Row | undefined): row is Row => row?.[1] === globalScene.group;
const only = (settings: Settings, isWanted: (key: string) => boolean): Settings =>
  Object.fromEntries(Object.entries(settings).filter(([key]) => isWanted(key)));

/** What of the settings isn't among those kept. */
const without = (settings: Settings, kept: Settings): Settings =>
  Object.fromEntries(
    Object.entries(settings).flatMap(([key, each]) => {
      const rest = Object.entries(each).filter(([name]) => kept[key]?.[name as keyof SceneSettings] === undefined);
      return rest.length > 0 ? [[key, Object.fromEntries(rest)]] : [];
    }),
  );

/** What a hub does for the scene. */
interface Share {
  calls: Call[];
  /** The favourites and scenes that are run there. */
  runs: Row[];
  /** What has no place there. */
  left: Settings;
}

export function planScene(draft: SceneDraft, before: Row | undefined, known: Known, options: Options = {}): Plan {
  const { isLocalOnly = false, claimed = [] } = options;
  const { house } = known;
  const held: SceneContent = before ? readScene(before, known) : { settings: {}, others: [] };
  const stored = before ? storedParts(before, known) : [];
  const own = new Set([...(before ? ownParts(before, known) : []).map(keyOf), ...claimed]);
  const isOwn = (row: Row) => own.has(keyOf(row));
  const partsAt = (uid: string, group: string) => stored.filter((row) => row[0] === uid && row[1] === group);
  const inUse = new Set<string>();
  const use = (row: Row): Row => {
    inUse.add(keyOf(row));
    return row;
  };

  /** One that the scene has already, else a free one. */
  const slotFor = (uid: string, group: string) =>
    known.scenes.find((row) => row[0] === uid && row[1] === group && isOwn(row)) ?? freeSlot(uid, group, known);
  const renamed = (row: Row) => (isOwn(row) ? rename(row, draft.name) : []);

  function stayingAt(uid: string): Share {
    const direct = isGlobal(before) ? partsOf(before).map(keyOf) : [];
    const parts = stored.filter((row) => row[0] === uid).map(use);
    const runs = parts.filter((row) => row === before || direct.includes(keyOf(row)));
    return { calls: parts.flatMap(renamed), runs, left: {} };
  }

  function fillFavourites(uid: string, wanted: Settings): Share {
    const share: Share = { calls: [], runs: [], left: wanted };
    for (const [group, favourite] of Object.entries(favourites)) {
      const taken = only(wanted, (key) => favourite.takes(key, house));
      const kept = favourite.fitting(taken, house);
      const parts = partsAt(uid, group);
      const content: Settings = Object.assign({}, ...parts.map((row) => favourite.read(row, house)));
      if (differences(content, kept).length === 0) {
        share.calls.push(...parts.flatMap(renamed));
        share.runs.push(...parts.map(use));
      } else if (Object.keys(kept).length > 0) {
        const slot = slotFor(uid, group);
        if (!slot) continue;
        share.calls.push(...rename(slot, draft.name), ...favourite.write(slot, kept, house));
        share.runs.push(use(slot));
      }
      share.left = without(share.left, kept);
    }
    return share;
  }

  /** A local scene lets a hub run several favourites as one, or one that is also a scene of its own. */
  function holdTogether(uid: string, { calls, runs, left }: Share): Share {
    const parts = runs.filter(hasPlace);
    const hasLocal = partsAt(uid, localScene.group).some(isOwn);
    const isShared = parts.some((row) => stored.includes(row) && !isOwn(row));
    const isNeeded = parts.length > 1 || (parts.length === 1 && (hasLocal || isShared));
    const local = isNeeded ? slotFor(uid, localScene.group) : undefined;
    const setParts = local && familyOfScene(local)?.setParts?.(local, parts);
    if (!setParts) return { calls, runs, left };
    return {
      calls: [...calls, ...rename(local, draft.name), ...needed(local, setParts)],
      runs: [use(local), ...runs.filter((row) => !hasPlace(row))],
      left,
    };
  }

  const entries = textsOf(before).map((text) => ({ text, entry: readSceneEntry(text) }));
  const textsAt = (uid: string) => entries.filter(({ entry }) => entry.uid === uid && entry.settings);
  /** Nobody knows how the record calls a component that is gone. */
  const isGone = (key: string) => !house.has(key) && entries.some(({ entry }) => keyOfEntry(entry) === key);

  const homeless: string[] = [];
  const record: string[] = [...draft.others];
  const runs: Row[] = [];
  const hubs: Call[][] = [];
  const members = [...new Set(Object.keys(draft.settings).map(uidOf))];
  const isSpread = new Set([...members, ...draft.others.map((text) => readSceneEntry(text).uid)]).size > 1;

  for (const uid of new Set([...stored.flatMap((row) => (isGlobal(row) ? [] : [row[0] ?? ''])), ...members])) {
    const wanted = only(draft.settings, (key) => uidOf(key) === uid);
    const isChanged =
      differences(
        only(held.settings, (key) => uidOf(key) === uid),
        wanted,
      ).length > 0;
    const texts = textsAt(uid);
    const stays = !isChanged && (texts.length === 0 || isSpread);
    const share = stays
      ? stayingAt(uid)
      : holdTogether(
          uid,
          fillFavourites(
            uid,
            only(wanted, (key) => !isGone(key)),
          ),
        );
    hubs.push(share.calls);
    runs.push(...share.runs);
    record.push(
      ...texts.flatMap(({ text, entry }) =>
        stays || (isGone(keyOfEntry(entry)) && wanted[keyOfEntry(entry)]) ? [text] : [],
      ),
    );
    for (const [key, settings] of Object.entries(share.left)) {
      const [, , idx] = addressIn(key);
      const words = memberKind(house.get(key))?.words;
      if (words && !isLocalOnly) record.push(...writeSceneSettings(uid, words, idx, settings));
      else homeless.push(key);
    }
  }

  const [first] = runs;
  const isHeldByHub = runs.length === 1 && record.length === 0;
  const isInRecord = !isHeldByHub && !isLocalOnly && runs.length + record.length > 0;
  const account: Call[] = [];
  if (isInRecord) {
    const texts = [...runs.map(([uid = '', group = '', idx = '']) => writeSceneRun(uid, group, idx)), ...record];
    if (!isGlobal(before)) account.push(manageScene.add(draft.name, texts));
    else {
      const isRenamed = component.read(before).name !== draft.name;
      const slot = before[2] ?? '';
      const isSame = texts.toSorted().join() === textsOf(before).toSorted().join();
      if (isRenamed || !isSame) account.push(manageScene.update(slot, draft.name, texts));
      if (isRenamed) account.push(manageScene.rename(slot, draft.name, texts));
      use(before);
    }
  }

  /** What the scene needs no more, unless something else runs it. */
  const isLeftOver = (row: Row) =>
    isOwn(row) && !inUse.has(keyOf(row)) && usersOf(row, known).every((user) => isOwn(user));
  return {
    hubs,
    account,
    scene: isInRecord ? (isGlobal(before) ? before : undefined) : first,
    homeless,
    claimed: [...inUse],
    finish: (scene) => [
      ...setSchedule(scene, draft.schedule),
      ...moved(scene, before, draft.place),
      ...(before && keyOf(before) !== keyOf(scene) && !isLeftOver(before) ? setSchedule(before, NEVER) : []),
      ...known.scenes.filter(isLeftOver).flatMap((row) => emptied(row, known)),
    ],
  };
}

/** The pins of a scene that goes to another slot go with it. */
function moved(scene: Row, before: Row | undefined, place: string): Call[] {
  const holder = before ?? scene;
  const pinned = component.read(holder).roomId;
  const isMoved = keyOf(holder) !== keyOf(scene);
  if (pinned === place && !isMoved) return [];
  return [...unpinScene(pinned, holder), ...pinScene(place, scene)];
}

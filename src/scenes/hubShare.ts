/** What one hub does for a scene: the favourites and programs that it runs there, and what they must be told. */
import { type Call, keyOf, localScene, type Row } from '../protocol';
import type { SceneSettings } from '../protocol/texts/sceneRecord';
import { favourites } from './favourites';
import { differences, keptBy } from './favourites/favourite';
import type { Settings } from './house';
import { hasPlace } from './parts';
import type { Known } from './readScene';
import { freeSlot, rename, setParts } from './slots';

export interface Share {
  calls: readonly Call[];
  /** The favourites and scenes that are run there. */
  runs: readonly Row[];
  /** All that the scene needs there. */
  used: readonly Row[];
  /** What has no place there. */
  left: Settings;
}

/** What is there already when a scene is saved. */
export interface Ground {
  known: Known;
  /** What the scene will be called. */
  name: string;
  /** The scene as it was, and all that it runs. */
  stored: readonly Row[];
  /** Whether the slot is the scene's and nobody else's. */
  isOwn(row: Row): boolean;
}

export const only = (settings: Settings, isWanted: (key: string) => boolean): Settings =>
  Object.fromEntries(Object.entries(settings).filter(([key]) => isWanted(key)));

/** What of the settings isn't among those kept. */
const without = (settings: Settings, kept: Settings): Settings =>
  Object.fromEntries(
    Object.entries(settings).flatMap(([key, each]) => {
      const rest = Object.entries(each).filter(([name]) => kept[key]?.[name as keyof SceneSettings] === undefined);
      return rest.length > 0 ? [[key, Object.fromEntries(rest)]] : [];
    }),
  );

const isAt = (uid: string, group: string) => (row: Row) => row[0] === uid && row[1] === group;

const ownSlot = (uid: string, group: string, { known, isOwn }: Ground) =>
  known.scenes.find((row) => isAt(uid, group)(row) && isOwn(row));

const renamed = (row: Row, { isOwn, name }: Ground) => (isOwn(row) ? rename(row, name) : []);

/** Nothing changes but the name. `direct` are the keys of those that the account's record runs. */
export function stayingAt(uid: string, direct: readonly string[], ground: Ground): Share {
  const used = ground.stored.filter((row) => row[0] === uid);
  const runs = used.filter((row) => row === ground.stored[0] || direct.includes(keyOf(row)));
  return { calls: used.flatMap((row) => renamed(row, ground)), runs, used, left: {} };
}

function fillFavourites(uid: string, wanted: Settings, ground: Ground): Share {
  const { house } = ground.known;
  const calls: Call[] = [];
  const runs: Row[] = [];
  let left = wanted;
  for (const [group, favourite] of Object.entries(favourites)) {
    const taken = only(wanted, (key) => favourite.takes(key, house));
    const parts = ground.stored.filter(isAt(uid, group));
    const content: Settings = Object.assign({}, ...parts.map((row) => favourite.read(row, house)));
    const stays = keptBy(favourite, taken, house, parts[0]);
    if (parts.length > 0 && differences(content, stays).length === 0) {
      calls.push(...parts.flatMap((row) => renamed(row, ground)));
      runs.push(...parts);
      left = without(left, stays);
      continue;
    }
    const own = ownSlot(uid, group, ground);
    const inOwn = own ? favourite.fitting(taken, house, own) : {};
    const [slot, kept] =
      Object.keys(inOwn).length > 0
        ? [own, inOwn]
        : [freeSlot(uid, group, ground.known), favourite.fitting(taken, house)];
    if (!slot || Object.keys(kept).length === 0) continue;
    // It gets its name last: without one it stands in no list, should the hub refuse the rest.
    calls.push(...favourite.write(slot, kept, house), ...rename(slot, ground.name));
    runs.push(slot);
    left = without(left, kept);
  }
  return { calls, runs, used: runs, left };
}

/** A local scene lets a hub run several favourites as one, or one that is also a scene of its own. */
function holdTogether(uid: string, share: Share, ground: Ground): Share {
  const { calls, runs, left } = share;
  const { stored, isOwn, name } = ground;
  const parts = runs.filter(hasPlace);
  const hasLocal = stored.some((row) => isAt(uid, localScene.group)(row) && isOwn(row));
  const isShared = parts.some((row) => stored.includes(row) && !isOwn(row));
  const isNeeded = parts.length > 1 || (parts.length === 1 && (hasLocal || isShared));
  const { group } = localScene;
  const local = isNeeded ? (ownSlot(uid, group, ground) ?? freeSlot(uid, group, ground.known)) : undefined;
  if (!local) return share;
  return {
    calls: [...calls, ...rename(local, name), ...setParts(local, parts)],
    runs: [local, ...runs.filter((row) => !hasPlace(row))],
    used: [local, ...runs],
    left,
  };
}

/** The hub gets what it lacks until its favourites set this. */
export const filledAt = (uid: string, wanted: Settings, ground: Ground): Share =>
  holdTogether(uid, fillFavourites(uid, wanted, ground), ground);

/**
 * Works out what must be sent so that a scene does what its editor shows. Hubs keep their parts of it in favourites and
 * programs; a local scene holds several of them together, and the account's record what is spread over hubs or has no
 * place there. Everything is compared with what is stored: what stays as it is costs no command, and what also belongs
 * to another scene is never touched.
 */
import type { Message } from '../control/infoMessage';
import { type Call, component, globalScene, keyOf, manageScene, pinScene, type Row, unpinScene } from '../protocol';
import { isReadable, readSceneEntry, saysSame, writeSceneRun, writeSceneSettings } from '../protocol/texts/sceneRecord';
import type { SceneSchedule } from '../protocol/texts/sceneSchedule';
import { familyOfScene } from './families';
import { differences } from './favourites/favourite';
import { addressIn } from './house';
import { filledAt, type Ground, only, type Share, stayingAt } from './hubShare';
import { memberKind } from './memberKinds';
import { partsOf } from './parts';
import { type Known, keyOfEntry, readScene, type SceneContent, sceneAt, textsOf } from './readScene';
import { givenBack, isFreeSlot, NEVER, ownParts, setSchedule, storedParts, usersOf } from './slots';

export interface SceneDraft extends SceneContent {
  name: string;
  schedule: SceneSchedule;
  /** The site or room to which it's pinned; "" for none. */
  place: string;
}

/** The scene as its hubs and the account have it. */
export function storedDraft(scene: Row, known: Known): SceneDraft {
  const { name, roomId } = component.read(scene);
  const schedule = familyOfScene(scene)?.schedule(scene) ?? NEVER;
  return { ...readScene(scene, known), name, schedule, place: roomId };
}

/** What keeps a scene from being saved. */
export function problemOf({ settings, others }: SceneDraft): Message | undefined {
  const all = Object.values(settings);
  if (all.length + others.length === 0) return 'warning|Please choose at least one device';
  if (all.some((each) => Object.keys(each).length === 0)) return 'warning|Please set what each device does';
  return undefined;
}

export interface Plan {
  /** For each hub by itself. */
  hubs: readonly (readonly Call[])[];
  /** For the account, once the hubs have their parts. */
  account: readonly Call[];
  /** The account's record says something that nobody here can write: what the scene does has to stay. */
  isSealed: boolean;
  /** Nothing could run all its parts together: its hub has no place for that, and there is no account. */
  isDivided: boolean;
  /** It goes to other places: until it's there, those of before don't tell what it does. */
  isMoving: boolean;
  /** Where the scene then is; undefined: the account finds a place for it. */
  scene: Row | undefined;
  /** When and where it's shown there; then what it leaves behind. */
  finish(scene: Row): readonly Call[];
  /** Slots that were its own, and may not be any more. */
  former: readonly Row[];
  /** What must still be sent until nothing runs by itself or has a button there, and those that it needs no more are free. */
  leave(scene: Row, now: Known): readonly Call[];
  /** Keys of the components for which there is no place. */
  homeless: readonly string[];
  /** Keys of the slots that are its own from now on, also should the rest fail. */
  claimed: readonly string[];
}

interface Options {
  /** There is no account that could hold anything. */
  isLocalOnly?: boolean;
  /** Slots that an attempt before has filled. */
  claimed?: readonly string[];
}

const uidOf = (key: string) => addressIn(key)[0];
const isAt = (uid: string) => (key: string) => uidOf(key) === uid;
const isGlobal = (row: Row | undefined): row is Row => row?.[1] === globalScene.group;

/** What the record runs stays in the words that it has for it. */
function runText(row: Row, before: Row | undefined): string {
  const isThis = (text: string) => {
    const entry = readSceneEntry(text);
    return entry.isRun && keyOfEntry(entry) === keyOf(row);
  };
  const [uid = '', group = '', idx = ''] = row;
  return textsOf(before).find(isThis) ?? writeSceneRun(uid, group, idx);
}

interface HubPlan extends Share {
  uid: string;
  /** Texts of the account's record about this hub that stay there. */
  texts: readonly string[];
}

/** What each hub does for the scene. */
function hubPlans({ settings, others }: SceneDraft, before: Row | undefined, ground: Ground): readonly HubPlan[] {
  const { known, stored } = ground;
  const held = before ? readScene(before, known).settings : {};
  const direct = isGlobal(before) ? partsOf(before).map(keyOf) : [];
  const entries = textsOf(before).map((text) => ({ text, entry: readSceneEntry(text) }));
  /** Nobody knows how the record calls a component that is gone. */
  const isGone = (key: string) => !known.house.has(key) && entries.some(({ entry }) => keyOfEntry(entry) === key);
  const members = [...new Set(Object.keys(settings).map(uidOf))];
  const isSpread = new Set([...members, ...others.map((text) => readSceneEntry(text).uid)]).size > 1;
  const hubs = new Set([...stored.flatMap((row) => (isGlobal(row) ? [] : [row[0] ?? ''])), ...members]);

  return [...hubs].map((uid) => {
    const wanted = only(settings, isAt(uid));
    const isChanged = differences(only(held, isAt(uid)), wanted).length > 0;
    const own = entries.filter(({ entry }) => entry.uid === uid && entry.settings);
    const stays = !isChanged && (own.length === 0 || isSpread);
    const isKept = (key: string) => stays || (isGone(key) && wanted[key] !== undefined);
    const texts = own.flatMap(({ text, entry }) => (isKept(keyOfEntry(entry)) ? [text] : []));
    const share = stays
      ? stayingAt(uid, direct, ground)
      : filledAt(
          uid,
          only(wanted, (key) => !isGone(key)),
          ground,
        );
    return { ...share, uid, texts };
  });
}

/** The account's record of the scene, as far as it isn't so already. Undefined: it holds what can't be written back. */
function recordCalls(before: Row | undefined, name: string, texts: readonly string[]): Call[] | undefined {
  if (!isGlobal(before)) return texts.every(isReadable) ? [manageScene.add(name, texts)] : undefined;
  const slot = before[2] ?? '';
  const isRenamed = component.read(before).name !== name;
  const held = textsOf(before);
  const isSame = texts.length === held.length && texts.every((text) => held.some((each) => saysSame(text, each)));
  if (!isRenamed && isSame) return [];
  if (texts.every(isReadable)) {
    return [manageScene.update(slot, name, texts), ...(isRenamed ? [manageScene.rename(slot, name, texts)] : [])];
  }
  return isSame ? [manageScene.rename(slot, name)] : undefined;
}

export function planScene(draft: SceneDraft, before: Row | undefined, known: Known, options: Options = {}): Plan {
  const { isLocalOnly = false, claimed = [] } = options;
  const own = new Set([...(before ? ownParts(before, known) : []).map(keyOf), ...claimed]);
  const isOwn = (row: Row) => own.has(keyOf(row));
  const stored = before ? storedParts(before, known) : [];
  const hubs = hubPlans(draft, before, { known, name: draft.name, stored, isOwn });
  const runs = hubs.flatMap((hub) => hub.runs);

  const homeless: string[] = [];
  const record = [...draft.others, ...hubs.flatMap(({ texts }) => texts)];
  for (const { uid, left } of hubs) {
    for (const [key, settings] of Object.entries(left)) {
      const [, , idx] = addressIn(key);
      const words = memberKind(known.house.get(key))?.words;
      if (words && !isLocalOnly) record.push(...writeSceneSettings(uid, words, idx, settings));
      else homeless.push(key);
    }
  }
  const isHeldByHub = runs.length === 1 && record.length === 0;
  const isInRecord = !isHeldByHub && !isLocalOnly && runs.length + record.length > 0;
  const texts = [...runs.map((row) => runText(row, before)), ...record];
  const account = isInRecord ? recordCalls(before, draft.name, texts) : [];
  const used = [...hubs.flatMap((hub) => hub.used), ...(isInRecord && isGlobal(before) ? [before] : [])];
  const inUse = new Set(used.map(keyOf));

  /** What the scene needs no more, unless something else runs it. */
  const isLeftOver = (row: Row) =>
    isOwn(row) && !inUse.has(keyOf(row)) && usersOf(row, known).every((user) => isOwn(user));
  const former = known.scenes.filter((row) => isLeftOver(row) || (before && keyOf(row) === keyOf(before)));
  const leave = (scene: Row, now: Known) =>
    former.flatMap((old) => {
      const row = sceneAt(now, keyOf(old));
      if (!row || keyOf(row) === keyOf(scene)) return [];
      if (isLeftOver(old)) return givenBack([row], now);
      return [...setSchedule(row, NEVER), ...placed(row, '')];
    });
  return {
    hubs: hubs.map(({ calls }) => calls),
    account: account ?? [],
    isSealed: !account,
    isDivided: isLocalOnly && runs.length > 1,
    isMoving: inUse.size !== stored.length || !stored.every((row) => inUse.has(keyOf(row))),
    scene: isInRecord ? (isGlobal(before) ? before : undefined) : runs[0],
    homeless,
    claimed: known.scenes.filter((row) => inUse.has(keyOf(row)) && (isOwn(row) || isFreeSlot(row, known))).map(keyOf),
    finish: (scene) => [...setSchedule(scene, draft.schedule), ...placed(scene, draft.place), ...leave(scene, known)],
    former,
    leave,
  };
}

/** A scene has its button in one place. */
function placed(scene: Row, place: string): Call[] {
  const { roomId } = component.read(scene);
  return roomId === place ? [] : [...unpinScene(roomId, scene), ...pinScene(place, scene)];
}

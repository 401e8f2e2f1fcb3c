/** Saves and deletes scenes, and says in words what didn't work. */

import { failureMessage, type Message, notShownYet } from '../control/infoMessage';
import {
  either,
  findLocalServices,
  isNear,
  load,
  pollUntil,
  refresh,
  type Search,
  saveAll,
  sendInTurn,
  untilMade,
  untilShown,
} from '../data';
import {
  acFavourite,
  acSystem,
  type Call,
  component,
  device,
  deviceSystem,
  globalScene,
  INSTALLER_SITE,
  keyOf,
  type Row,
  recipe,
  splitUnit,
  station,
  zone,
} from '../protocol';
import { parseRule } from '../protocol/texts/rule';
import { isAbout } from '../rules/members';
import { appState } from '../state/app';
import { reloadLists } from '../state/events';
import { validatorUID } from '../values/validators';
import { withChanges } from '../values/withChanges';

import { afterOthers } from './afterOthers';
import { favourites } from './favourites';
import { zonesOf } from './favourites/air';
import { differences, keptBy } from './favourites/favourite';
import { addressIn, type House, isInGroup, keyAt, type Settings } from './house';
import { isSettable } from './memberKinds';
import { type Plan, planScene, type SceneDraft, storedDraft } from './planScene';
import { type Known, readScene, sceneAt } from './readScene';
import { refreshScenes } from './refreshScenes';
import { readScenes } from './sceneStore';
import { givenBack, isEmptySlot, ownParts, rename, setSchedule, storedParts, usersOf } from './slots';

/** What an attempt leaves behind for the next one. */
export interface Attempt {
  /** Slots that it has got, and doesn't fill as it should yet. */
  claimed?: readonly string[];
  /** The account's record, ordered and not shown yet. */
  awaited?: Search<Row>;
  /** It had begun to go to other places: what these hold says nothing of what others want. */
  isMoving?: boolean;
}

interface Edited {
  /** The scene to which the changes were made. */
  before: SceneDraft;
  draft: SceneDraft;
}

interface Outcome extends Attempt {
  /** The scene as it's stored now, if it is. */
  scene?: Row;
  /** The message to show: something is left to do. */
  problem?: Message;
  /** The message holds until it is found. */
  late?: Search<Row>;
  /** What the next attempt has to save. */
  wanted?: SceneDraft;
  /** Hubs that nobody reaches from here. */
  unreachable?: readonly string[];
}

const UNREAD: Outcome = { problem: "warning|The scenes can't be read at the moment. Nothing was changed." };

/** What is told of scenes whose record says what nobody here can write. */
export const SEALED =
  'What this scene does was stored in a form that can’t be changed here. Its name, time and place can.';

const DIVIDED: Message =
  'warning|The hub has no free place for a scene with several kinds of devices. Please make one for each kind.';

const listed = (names: readonly string[]) => [...new Set(names)].join(', ');
const nameAt = (key: string, house: House) => component.read(house.get(key)).name || 'a device that is gone';
const hubName = (uid: string, house: House) => {
  const system = [deviceSystem, acSystem].map(({ group }) => house.get(keyAt(uid, group, 0))).find(Boolean);
  return component.read(system).name || 'The account';
};

/** Hubs that are reached through the cloud, or not at all; none until it's known how they are reached. */
export const farHubs = (house: House): string[] => {
  if (!appState().hubs) return [];
  const uids = [...house.values()].filter(isSettable).map(([uid = '']) => uid);
  return [...new Set(uids)].filter((uid) => !isNear(uid));
};

/** What devices do is set on the local network only: through the cloud it would get lost on the way. */
export const setFromHome = (uids: readonly string[], house: House): string =>
  `Not on your network: ${listed(uids.map((uid) => hubName(uid, house)))}. What a scene does there can only be set on the spot.`;

async function hubsOutOfReach(keys: readonly string[], house: House): Promise<string[]> {
  const uids = new Set(keys.flatMap((key) => (house.has(key) ? [addressIn(key)[0]] : [])));
  await findLocalServices();
  return [...uids].filter((uid) => !isNear(uid));
}

const localGroups: readonly string[] = [zone.group, device.group, station.group, splitUnit.group];

/** Without a location there is no account that could hold a scene of one hub. */
const isLocalOnly = (siteid: string, settings: Settings) => {
  const [first, ...others] = Object.keys(settings).map(addressIn);
  return (
    (siteid === INSTALLER_SITE || validatorUID(siteid)) &&
    !!first &&
    [first, ...others].every(([uid, group]) => uid === first[0] && localGroups.includes(group))
  );
};

/** The account tells the place of a new scene only when its scenes are read anew. */
function newScene(siteid: string, before: Known, name: string): Search<Row> {
  const isNew = (row: Row) =>
    row[1] === globalScene.group && component.read(row).name === name && !sceneAt(before, keyOf(row));
  return async () => {
    await refresh(['GlobauxScenes']);
    return (await readScenes(siteid))?.scenes.find(isNew);
  };
}

const refusal = (refused: readonly Call[], { house }: Known, done = 'saved'): Message => {
  const names = refused.map(([, uid = '', group = '', idx = '']) => {
    const key = keyAt(uid, group, idx);
    return house.has(key) ? nameAt(key, house) : hubName(uid, house);
  });
  const about = refused.map(([, uid = '']) => [uid]);
  return failureMessage(
    about,
    appState(),
    `warning|Not everything was ${done}. These did not take it: ${listed(names)}.`,
  );
};

/** Names, times and pins can be changed from afar. */
async function unreached(
  { settings }: SceneDraft,
  stored: Row | undefined,
  known: Known,
): Promise<Outcome | undefined> {
  const { house } = known;
  const keys = differences(stored ? readScene(stored, known).settings : {}, settings);
  const unreachable = keys.length > 0 ? await hubsOutOfReach(keys, house) : [];
  if (unreachable.length === 0) return undefined;
  return { problem: `warning|${setFromHome(unreachable, house)}`, unreachable };
}

/** The hubs get their parts side by side, then the account its record. The result tells who has refused. */
async function sendPlan({ hubs, account }: Plan): Promise<readonly Call[]> {
  const refused = (await Promise.all(hubs.map((calls) => sendInTurn(calls)))).flat();
  return refused.length > 0 ? refused : sendInTurn(account);
}

interface Sent extends Outcome {
  calls: readonly Call[];
}

async function carryOut(plan: Plan, known: Known, lookForNew: Search<Row>): Promise<Sent> {
  const calls = allCalls(plan);
  const refused = await sendPlan(plan);
  if (refused.length > 0) return { calls, problem: refusal(refused, known) };
  const look = !plan.scene && plan.account.length > 0 ? lookForNew : undefined;
  const scene = look ? await untilMade(look) : plan.scene;
  if (!scene) return { calls, awaited: look, problem: look && notShownYet('scene') };
  const late = await sendInTurn(plan.finish(scene));
  return { calls, scene, problem: late.length > 0 ? refusal(late, known) : undefined };
}

const allCalls = ({ hubs, account, finish }: Plan, scene?: Row): readonly Call[] => [
  ...hubs.flat(),
  ...account,
  ...(scene ? finish(scene) : []),
];

/** Reads how these slots are stored now, and all that is known beside them. */
async function readAnew(siteid: string, slots: readonly Row[]): Promise<Known | undefined> {
  await refreshScenes(slots);
  return readScenes(siteid);
}

/** The scene as it's stored at this moment: others may have changed it since it was opened. */
async function readNow(siteid: string, scene?: Row): Promise<Known | undefined> {
  const known = await readScenes(siteid);
  const stored = known && scene && sceneAt(known, keyOf(scene));
  return stored ? readAnew(siteid, storedParts(stored, known)) : known;
}

/** The account's own recipes that run one of these: whatever came into its slot next, they would run that. */
async function recipesWith(slots: readonly Row[]): Promise<string[]> {
  const rows = (await load(['Recipes'])) ?? [];
  const runs = (row: Row) =>
    row.slice(recipe.at.rules).some((text) => slots.some((slot) => isAbout(parseRule(text).key, slot)));
  const own = rows.filter((row) => !recipe.read(row).owner.includes(' ') && runs(row));
  return own.map((row) => recipe.read(row).name).map((name) => (name ? `the recipe “${name}”` : 'a recipe'));
}

/** Sends what the scene lacks, and ends once it's stored. `scene` is the one that was opened. */
export const saveScene = (siteid: string, { before, draft }: Edited, scene?: Row, earlier: Attempt = {}) =>
  afterOthers(async (): Promise<Outcome> => {
    const { claimed = [], awaited, isMoving } = earlier;
    const opened = scene ?? (awaited && (await untilMade(awaited)));
    const known = await readNow(siteid, opened);
    if (!known) return { ...UNREAD, ...earlier };
    const stored = opened && sceneAt(known, keyOf(opened));
    const present = stored && storedDraft(stored, known);
    const wanted = present && !isMoving ? withChanges(present, before, draft) : draft;
    const problem = await unreached(wanted, stored, known);
    if (problem) return { ...problem, ...earlier };
    const options = { isLocalOnly: isLocalOnly(siteid, wanted.settings) };
    const plan = planScene(wanted, stored, known, { ...options, claimed });
    if (plan.isSealed) return { problem: `warning|${SEALED}`, ...earlier };
    if (plan.isDivided) return { problem: DIVIDED, ...earlier };
    const all = [...new Set([...claimed, ...plan.claimed])];
    const slots = known.scenes.filter((row) => plan.former.includes(row) || all.includes(keyOf(row)));
    const sent = await carryOut(plan, known, either(awaited, newScene(siteid, known, wanted.name)));

    const { calls, scene: made, problem: refused } = sent;
    const isMoved = isMoving || plan.isMoving;
    const left = async () => {
      const now = await readAnew(siteid, made ? [...slots, made] : slots);
      const row = now && made && sceneAt(now, keyOf(made));
      if (!row) return undefined;
      const still = present && !isMoved ? withChanges(storedDraft(row, now), present, wanted) : wanted;
      return [...allCalls(planScene(still, row, now, { ...options, claimed: all }), row), ...plan.leave(row, now)];
    };
    const missing = refused ? [] : await untilShown(calls, left);
    if (refused) await readAnew(siteid, slots);
    reloadLists();
    const unsaved = refused ?? (missing.length > 0 ? refusal(missing, known) : undefined);
    const attempt = { isMoving: isMoved, wanted: isMoved ? wanted : undefined };
    if (unsaved && made) return { ...attempt, scene: made, problem: unsaved, claimed: [...all, keyOf(made)] };
    if (unsaved)
      return { ...attempt, problem: unsaved, claimed: all, awaited: sent.awaited ?? awaited, late: sent.awaited };
    const [homeless] = plan.homeless;
    if (homeless) {
      const names = listed(plan.homeless.map((key) => nameAt(key, known.house)));
      const missing = isInGroup(homeless, zone) && zonesMissing(addressIn(homeless)[0], wanted.settings, known.house);
      return { scene: made, problem: missing || `warning|There was no free place for: ${names}.` };
    }
    const hasMoved = stored && made && keyOf(stored) !== keyOf(made);
    const misled = hasMoved ? await recipesWith([stored]) : [];
    if (misled.length === 0) return { scene: made };
    return { scene: made, problem: `warning|The scene is saved, but not run as it is now by: ${listed(misled)}.` };
  });

const STARTS_AIR = 'warning|This favourite starts the air conditioner. Please let at least one zone get air.';

/** No favourite leaves a zone alone. Undefined when all are set. */
function zonesMissing(uid: string, settings: Settings, house: House): Message | undefined {
  const open = zonesOf(uid, house).filter((key) => !settings[key]);
  const names = listed(open.map((key) => nameAt(key, house)));
  return open.length > 0 ? `warning|Every zone has to be set. Please choose for these as well: ${names}.` : undefined;
}

/** Why a favourite can't be as its editor shows it; undefined when it can. */
function misfit({ settings }: SceneDraft, kept: Settings, [uid = '', group]: Row, house: House): Message | undefined {
  const names = (keys: readonly string[]) => listed(keys.map((key) => nameAt(key, house)));
  const lost = differences(kept, settings);
  if (lost.length === 0) return undefined;
  const isOfAir = group === acFavourite.group && Object.keys(kept).length === 0;
  if (!isOfAir) return `warning|It can't keep what is set for: ${names(lost)}.`;
  const system = keyAt(uid, acSystem.group, 0);
  const otherwise: Message = settings[system]
    ? `warning|It can't keep what is set for: ${names([system])}.`
    : STARTS_AIR;
  return zonesMissing(uid, settings, house) ?? otherwise;
}

/**
 * Changes this favourite or program and nothing beside it: what it can't keep isn't put elsewhere. Its hub alone has to take
 * it, through whatever link there is; the rows then tell whether it has.
 */
export const saveFavourite = (siteid: string, { before, draft }: Edited, scene: Row) =>
  afterOthers(async (): Promise<Outcome> => {
    const known = await readNow(siteid, scene);
    const slot = known && sceneAt(known, keyOf(scene));
    const favourite = favourites[scene[1] ?? ''];
    if (!known || !slot || !favourite) return UNREAD;
    const { house } = known;
    const present = storedDraft(slot, known);
    const wanted = withChanges(present, before, draft);
    // What an empty place says of its zones is nobody's choice.
    const settings = isEmptySlot(slot, known)
      ? favourite.fitting(wanted.settings, house, slot)
      : keptBy(favourite, wanted.settings, house, slot);
    const problem = misfit(wanted, settings, slot, house);
    if (problem) return { problem };
    const changes = (row: Row, now: Known) => {
      const still = withChanges(storedDraft(row, now), present, { ...wanted, settings });
      return [
        ...rename(row, still.name),
        ...favourite.write(row, still.settings, now.house),
        ...setSchedule(row, still.schedule),
      ];
    };
    const missing = await saveAll(changes(slot, known), async () => {
      const now = await readAnew(siteid, [slot]);
      const row = now && sceneAt(now, keyOf(slot));
      return row && changes(row, now);
    });
    reloadLists();
    return { scene: slot, problem: missing.length > 0 ? refusal(missing, known) : undefined };
  });

/** Resolves to the message to show when it isn't gone. */
export const deleteScene = (siteid: string, scene: Row) =>
  afterOthers(async (): Promise<Message | undefined> => {
    const known = await readScenes(siteid);
    if (!known) return UNREAD.problem;
    const stored = sceneAt(known, keyOf(scene));
    if (!stored) return undefined;
    const own = ownParts(stored, known);
    const others = usersOf(stored, known).map((row) => `“${component.read(row).name}”`);
    const users = [...others, ...(await recipesWith(own))];
    if (users.length > 0) return `info|It also belongs to ${listed(users)}. Change or delete that first.`;
    const missing = await saveAll(givenBack(own, known), async () => {
      const now = await readAnew(siteid, own);
      return now && givenBack(own, now);
    });
    reloadLists();
    return missing.length > 0 ? refusal(missing, known, 'deleted') : undefined;
  });

/** Rows follow their hub after some seconds, and are told some seconds after they were asked for. */
const PATIENCE = 12_000;

/** Frees what a save has claimed: nobody is going to complete it. What the scene was before goes on needing its own. */
export const giveUp = (siteid: string, { claimed = [], awaited }: Attempt, before?: Row): Promise<void> =>
  afterOthers(async () => {
    const late = awaited && (await untilMade(awaited));
    const gone = late ? [...claimed, keyOf(late)] : claimed;
    const known = await readScenes(siteid);
    if (!known) return;
    const stored = before && sceneAt(known, keyOf(before));
    const kept = stored ? storedParts(stored, known).map(keyOf) : [];
    const slots = gone.filter((key) => !kept.includes(key));
    const emptied = new Set<string>();
    const empty = async () => {
      const now = await readAnew(siteid, slots.map(addressIn));
      const filled = slots.filter((key) => now && givenBack([addressIn(key)], now).length > 0);
      for (const key of filled) emptied.add(key);
      if (now) await sendInTurn(givenBack(filled.map(addressIn), now), { goesOn: true });
      // Some tell late what they have taken.
      return (now && filled.length === 0 && emptied.size === slots.length) || undefined;
    };
    await pollUntil({ every: 2000, timeout: PATIENCE, probe: empty });
    reloadLists();
  });

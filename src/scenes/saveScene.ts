/** Saves and deletes scenes, and says in words what didn't work. */
import { pollUntil, refresh, send } from '../data';
import {
  acFavourite,
  acSystem,
  appCommand,
  type Call,
  component,
  deviceSystem,
  globalScene,
  INSTALLER_SITE,
  keyOf,
  type Row,
  splitUnit,
  station,
  zone,
} from '../protocol';
import { isFound } from '../protocol/texts/discovery';
import { reloadLists } from '../state/app';
import { favourites } from './favourites';
import { differences } from './favourites/favourite';
import { addressIn, type House, keyAt, type Settings } from './house';
import { type Plan, planScene, type SceneDraft } from './planScene';
import { type Known, sceneAt } from './readScene';
import { refreshScenes } from './refreshScenes';
import { readScenes } from './sceneStore';
import { sendInTurn } from './sendInTurn';
import { removal, rename, setSchedule, usersOf } from './slots';

interface Outcome {
  /** The scene as it's stored now, if it is. */
  scene?: Row;
  /** The message to show: something is left to do. */
  problem?: string;
  /** Hubs that nobody reaches from here. */
  unreachable?: readonly string[];
  /** Slots that are the scene's own from now on, also when it isn't complete. */
  claimed?: readonly string[];
}

const UNREAD: Outcome = { problem: "warning|The scenes can't be read at the moment. Nothing was changed." };

const listed = (names: readonly string[]) => [...new Set(names)].join(', ');
const nameAt = (key: string, house: House) => component.read(house.get(key)).name || 'a device that is gone';
const hubName = (uid: string, house: House) => {
  const system = [deviceSystem, acSystem].map(({ group }) => house.get(keyAt(uid, group, 0))).find(Boolean);
  return component.read(system).name || 'The account';
};

/** Settings go to hubs of the local network only: through the cloud they would get lost on the way. */
async function hubsOutOfReach(settings: Settings, house: House): Promise<string[]> {
  const uids = new Set(Object.keys(settings).flatMap((key) => (house.has(key) ? [addressIn(key)[0]] : [])));
  const found = await send(appCommand('localServices'));
  return [...uids].filter((uid) => !isFound(found, uid));
}

const localGroups: readonly string[] = [zone.group, deviceSystem.group, station.group, splitUnit.group];

/** Without a location there is no account that could hold a scene of one hub. */
const isLocalOnly = (siteid: string, settings: Settings) => {
  const [first, ...others] = Object.keys(settings).map(addressIn);
  return (
    siteid === INSTALLER_SITE &&
    !!first &&
    [first, ...others].every(([uid, group]) => uid === first[0] && localGroups.includes(group))
  );
};

/** The account tells the place of a new scene only when its scenes are read anew. */
function findNew(siteid: string, before: Known, name: string): Promise<Row | undefined> {
  const isNew = (row: Row) =>
    row[1] === globalScene.group && component.read(row).name === name && !sceneAt(before, keyOf(row));
  return pollUntil({
    every: 1000,
    times: 10,
    async probe() {
      await refresh(['GlobauxScenes']);
      return (await readScenes(siteid))?.scenes.find(isNew);
    },
  });
}

const refusal = (refused: readonly Call[], { house }: Known): string => {
  const names = refused.map(([, uid = '', group = '', idx = '']) => {
    const key = keyAt(uid, group, idx);
    return house.has(key) ? nameAt(key, house) : hubName(uid, house);
  });
  return `warning|Not everything was saved. These did not agree: ${listed(names)}.`;
};

/** Settings would get lost on the way to them. */
async function unreached(settings: Settings, { house }: Known): Promise<Outcome | undefined> {
  const unreachable = await hubsOutOfReach(settings, house);
  if (unreachable.length === 0) return undefined;
  const names = listed(unreachable.map((uid) => hubName(uid, house)));
  return { problem: `warning|Not on your network: ${names}. Scenes are saved from home.`, unreachable };
}

let others: Promise<unknown> = Promise.resolve();

/** Each works out what is free: two at a time would take the same slots. */
function afterOthers<Result>(job: () => Promise<Result>): Promise<Result> {
  const mine = others.then(job);
  others = mine.catch(() => {});
  return mine;
}

/** The hubs get their parts side by side, then the account its record. The result tells who has refused. */
async function sendPlan({ hubs, account }: Plan): Promise<readonly Call[]> {
  const refused = (await Promise.all(hubs.map(sendInTurn))).filter((call) => call !== undefined);
  const last = refused.length > 0 ? undefined : await sendInTurn(account);
  return last ? [last] : refused;
}

async function carryOut(siteid: string, plan: Plan, { name }: SceneDraft, known: Known): Promise<Outcome> {
  const refused = await sendPlan(plan);
  if (refused.length > 0) return { problem: refusal(refused, known) };
  const isNew = !plan.scene && plan.account.length > 0;
  const scene = isNew ? await findNew(siteid, known, name) : plan.scene;
  if (isNew && !scene) return { problem: 'warning|The account has not shown the scene yet.' };
  const late = scene && (await sendInTurn(plan.finish(scene)));
  if (late) return { scene, problem: refusal([late], known) };
  const names = plan.homeless.map((key) => nameAt(key, known.house));
  return names.length > 0 ? { scene, problem: `warning|There was no free place for: ${listed(names)}.` } : { scene };
}

/** Sends what the scene lacks. `before` is the scene as it was opened, `claimed` what an attempt before has got. */
export const saveScene = (siteid: string, draft: SceneDraft, before?: Row, claimed: readonly string[] = []) =>
  afterOthers(async (): Promise<Outcome> => {
    const known = await readScenes(siteid);
    if (!known) return { ...UNREAD, claimed };
    const problem = await unreached(draft.settings, known);
    if (problem) return { ...problem, claimed };
    const plan = planScene(draft, before && sceneAt(known, keyOf(before)), known, {
      isLocalOnly: isLocalOnly(siteid, draft.settings),
      claimed,
    });
    const outcome = await carryOut(siteid, plan, draft, known);
    await refreshScenes(known.scenes.filter((row) => plan.claimed.includes(keyOf(row))));
    const now = await readScenes(siteid);
    reloadLists();
    const all = [...claimed, ...plan.claimed];
    const stored = now && outcome.scene && sceneAt(now, keyOf(outcome.scene));
    const left = now && stored && !outcome.problem ? planScene(draft, stored, now, { claimed: all }).hubs.flat() : [];
    const [first] = left;
    return { ...outcome, ...(first && known && { problem: refusal([first], known) }), claimed: all };
  });

const STARTS_AIR = 'warning|This favourite starts the air conditioner. Please let at least one zone get air.';

/** Changes this favourite or program and nothing beside it: what it can't keep isn't put elsewhere. */
export const saveFavourite = (siteid: string, draft: SceneDraft, before: Row) =>
  afterOthers(async (): Promise<Outcome> => {
    const known = await readScenes(siteid);
    const slot = known && sceneAt(known, keyOf(before));
    const favourite = favourites[before[1] ?? ''];
    if (!known || !slot || !favourite) return UNREAD;
    const problem = await unreached(draft.settings, known);
    if (problem) return problem;
    const kept = favourite.fitting(draft.settings, known.house);
    const lost = differences(kept, draft.settings).map((key) => nameAt(key, known.house));
    if (lost.length > 0) {
      const isIdle = before[1] === acFavourite.group && Object.keys(kept).length === 0;
      return { problem: isIdle ? STARTS_AIR : `warning|It can't keep what is set for: ${listed(lost)}.` };
    }
    const refused = await sendInTurn([
      ...rename(slot, draft.name),
      ...favourite.write(slot, kept, known.house),
      ...setSchedule(slot, draft.schedule),
    ]);
    await refreshScenes([slot]);
    await readScenes(siteid);
    reloadLists();
    return { scene: slot, problem: refused && refusal([refused], known) };
  });

/** Resolves to the message to show when it isn't gone. */
export const deleteScene = (siteid: string, scene: Row) =>
  afterOthers(async (): Promise<string | undefined> => {
    const known = await readScenes(siteid);
    if (!known) return UNREAD.problem;
    const stored = sceneAt(known, keyOf(scene));
    if (!stored) return undefined;
    const users = usersOf(stored, known).map((row) => `“${component.read(row).name}”`);
    if (users.length > 0) return `info|It also belongs to ${listed(users)}. Change or delete that first.`;
    const refused = await sendInTurn(removal(stored, known));
    await readScenes(siteid);
    reloadLists();
    return refused && refusal([refused], known);
  });

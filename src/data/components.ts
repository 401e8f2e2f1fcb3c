/**
 * The components on the screens: one row each, read once for all who show it, and what the user has asked of
 * it. A component is polled while somebody watches it, and faster while it has something to confirm, wherever the
 * user has gone meanwhile.
 */
import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

import {
  familyOf,
  holderGroup,
  hub,
  keyOf,
  parentIndex,
  type Query,
  type Refresh,
  type Row,
  SENSORS,
  sensorIn,
  speaker,
  vendorDoor,
  vendorLock,
} from '../protocol';
import { sameTexts } from '../values/lists';
import { askTogether, PATIENCE, sinceAsked } from './askTogether';
import { refresh, TOLD_AFTER } from './calls';
import { life } from './constants';
import { checkLoading, type Outcome, type Question } from './expectation';
import { forgetAnswers, load } from './load';
import { ownRequests, refreshCompGroup, requestsFor, systemRequests } from './refreshCompGroup';
import { every, isPutAway, onPutAway, sleep, sleepInFront } from './timers';

/** Something the user has asked for and that no row has shown yet. An order of several commands waits for several. */
export interface Pending extends Question {
  /** Names the order, however far each of its commands has come. */
  readonly order: symbol;
  /** What it is about: a newer one about the same takes its place. */
  readonly subject: string;
  /** Puts into a row what it will show then. */
  readonly shows: (row: Row) => Row;
  /** Doesn't wait any longer for another choice. */
  readonly send: () => void;
  readonly end: (ending: Ending) => void;
}

/** All that waits of an order. */
type Ordered = Pick<Pending, 'order'>;

/** Dropped: another order has taken its place, or made it pointless. */
export type Ending = Outcome | 'dropped';

/** Whether an order isn't sent yet: the user may still choose something else. */
export const isKeptBack = ({ since }: Pending) => since === undefined;

interface Held {
  /** The row as last read; undefined until then. */
  readonly row?: Row;
  /** Asked for, and no such component is known. A row may come yet. */
  readonly isMissing?: boolean;
  /** Which way something travels: the sign of its last step, and 0 when it stands. Undefined until it's known, and when it has just been sent off. */
  readonly moving?: number;
  readonly pending: readonly Pending[];
}

interface Watcher {
  fast?: boolean;
}

interface Component {
  readonly key: string;
  held: Held;
  /** When the question was asked whose answer is held. */
  askedAt: number;
  /** What stood there before, and until when. */
  replaced?: { readonly row: Row; readonly at: number };
  readonly listeners: Set<() => void>;
  readonly subscribe: (listener: () => void) => () => void;
  readonly watchers: Set<Watcher>;
  /** Told of every read, also when the row is the same. They have nobody read. */
  readonly readers: Set<() => void>;
  /** How often it is polled, in milliseconds; undefined while that rests. */
  period?: number;
  endPolling?: () => void;
  /** When the polling began, and when it ended last; by the time of day, which also goes on while a phone sleeps. */
  polledSince: number;
  restsSince: number;
  /** When it was last seen somewhere else, or sent somewhere. */
  movedAt: number;
}

const NORMAL = Math.floor(life.updtMilliSecs / 3);
const FAST = Math.floor(life.updtMilliSecs / 7);
/** Garage doors and locks are always polled fast. */
export const isFast = (row: Row = []): boolean => familyOf(row)?.watched?.includes(row[6] ?? '') ?? false;

const unknown: Held = { pending: [] };
const components = new Map<string, Component>();
/** What was asked before was asked for somebody who has signed out since. */
let forgottenAt = 0;

function componentOf(key: string): Component {
  const known = components.get(key);
  if (known) return known;
  const listeners = new Set<() => void>();
  const component: Component = {
    key,
    held: unknown,
    askedAt: 0,
    listeners,
    subscribe(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    watchers: new Set(),
    readers: new Set(),
    polledSince: 0,
    restsSince: 0,
    movedAt: performance.now(),
  };
  components.set(key, component);
  return component;
}

export const heldAt = (key: string): Held => components.get(key)?.held ?? unknown;

export const useHeld = (key: string): Held => useSyncExternalStore(componentOf(key).subscribe, () => heldAt(key));

/**
 * Names a component here and in lists. Sensors may share a component key and are told apart by their type, speakers by a key of
 * their own; a hub's row has its address on the network where others have their index.
 */
export function componentKey(row: Row): string {
  if (row[1] === SENSORS) return `${keyOf(row)}_${row[6]}`;
  if (row[1] === speaker.group) return `${keyOf(row)}_${row[speaker.at.speakerKey]}`;
  return row[1] === hub.group ? `${row[0]}_${hub.group}_0` : keyOf(row);
}

/** What the key names: its address, and what tells it from others that share this. */
function placeIn(key: string) {
  const [uid = '', sub = '', idx = '', ...further] = key.split('_');
  return { uid, sub, idx, mark: further.join('_') };
}

/** The query for one component's row. */
export function componentQuery([uid = '', sub = '', idx = '', ...further]: readonly string[]): Query {
  if (sub === vendorDoor.group || sub === vendorLock.group) return ['GetNestedCompKV', uid, sub, parentIndex(idx), idx];
  // The hub is always asked with a fourth text.
  return sub === hub.group ? ['GetDevKV', uid, sub, idx, further[0] ?? '0'] : ['GetCompKV', uid, sub, idx, ...further];
}

/** A row of fewer fields is incomplete: its hub hasn't been read yet. */
export const isComplete = (row: Row): boolean => row.length >= 6;

function update(component: Component, held: Held) {
  component.held = held;
  for (const listener of component.listeners) listener();
  setPace(component);
}

/** Takes a row, and ends waits as `endingOf` tells of each. */
function settle(
  component: Component,
  endingOf: (pending: Pending) => Ending,
  { row, moving }: Pick<Held, 'row' | 'moving'> = component.held,
) {
  const { held } = component;
  const before = held.pending.map((pending) => ({ pending, ending: endingOf(pending) }));
  const ended = before.filter(({ ending }) => ending !== 'waiting');
  if (row !== held.row || moving !== held.moving || ended.length > 0) {
    const pending = before.flatMap((each) => (each.ending === 'waiting' ? each.pending : []));
    update(component, { row, moving, isMissing: held.isMissing && !row, pending });
  }
  for (const { pending, ending } of ended) pending.end(ending);
}

/** Somebody else is about to sign in: only what the library is asked from now on comes back. */
export function forgetComponents(): void {
  forgetAnswers();
  forgottenAt = performance.now();
  for (const component of components.values()) {
    settle(component, () => 'dropped');
    update(component, unknown);
  }
}

const STANDSTILL = 10_000;

/** The field that tells where a component is while it moves. */
function placeField(row: Row | undefined): number | undefined {
  const { travels, at } = familyOf(row ?? []) ?? {};
  return travels?.types.includes(row?.[6] ?? '') ? at?.[travels.field] : undefined;
}

/** What has just come into view may be hours old: a hub that is slow then has the time that rows have elsewhere. */
const SLOW_START = 8000;

/** For how long the component has been polled, in milliseconds. The clock may also have been put back. */
const seenFor = ({ polledSince }: Component) => Math.abs(Date.now() - polledSince);

/** Whether the component has just come into view again: what is held may be from the last time that somebody looked. */
const mayBeOld = (component: Component) => seenFor(component) < TOLD_AFTER;

/** Ends the waits that the row confirms, and those that have taken too long. */
function check(component: Component, row: Row | undefined, isFirstNews = false) {
  const { held } = component;
  const field = placeField(row);
  // What it did while nobody looked is over, unless it was sent off from here.
  const isOver = isFirstNews && held.pending.length === 0;
  const step = field === undefined || isOver ? 0 : Number(row?.[field]) - Number(held.row?.[field]);
  if (step !== 0) component.movedAt = performance.now();
  const isStill = field !== undefined && performance.now() - component.movedAt > STANDSTILL;
  const moving = isStill ? 0 : Math.sign(step) || held.moving;
  // Somebody has stopped it on its way. One that has never moved has not taken its order.
  const isStopped = (pending: Pending) =>
    isStill && pending.field === field && component.movedAt > (pending.since ?? component.movedAt);
  const endingOf = (pending: Pending) => {
    const outcome = isStopped(pending) ? 'confirmed' : checkLoading(pending, row ?? []);
    // Its time may have run out while the app was put away: nobody has heard yet what has come of it.
    return outcome === 'failed' && seenFor(component) < SLOW_START ? 'waiting' : outcome;
  };
  settle(component, endingOf, { row, moving });
}

/**
 * Takes a row that was just read. An unchanged row stays the same object, so that nothing is drawn again. The answer to an
 * older question may come last, as that of a list does: it tells what was.
 */
function take(component: Component, fresh: Row, askedAt: number) {
  if (askedAt < component.askedAt || askedAt < forgottenAt) return;
  component.askedAt = askedAt;
  const { held, replaced } = component;
  const isFirstNews =
    seenFor(component) < SLOW_START && !(replaced && performance.now() - replaced.at < seenFor(component));
  const whole = held.row ? (familyOf(fresh)?.completed(fresh, held.row) ?? fresh) : fresh;
  const row = held.row && sameTexts(held.row, whole) ? held.row : whole;
  if (held.row && row !== held.row) component.replaced = { row: held.row, at: performance.now() };
  check(component, row, isFirstNews);
  for (const reader of component.readers) reader();
}

/** Runs `onRead` after each read of a component, whoever asked for it, until the result is called. */
export function onEachRead(key: string, onRead: () => void): () => void {
  const { readers } = componentOf(key);
  readers.add(onRead);
  return () => readers.delete(onRead);
}

/** The row that the key names, among those that its address has. Sensors are read in what they are built into. */
async function loadRows(key: string): Promise<readonly Row[] | undefined> {
  const { uid, sub, idx, mark } = placeIn(key);
  if (sub === speaker.group) return (await load(['Speakers', uid]))?.filter((row) => componentKey(row) === key);
  if (sub !== SENSORS) return load(componentQuery([uid, sub, idx]));
  const rows = await load(componentQuery(holderOf(key)));
  return rows?.map((row) => sensorIn(row, mark));
}

/** The address at which a component is read. */
function holderOf(key: string): readonly string[] {
  const { uid, sub, idx, mark } = placeIn(key);
  return [uid, sub === SENSORS ? holderGroup(mark) : sub, idx];
}

/** Reads a component's row now, for all who show it. */
export async function readComponent(key: string): Promise<Row | undefined> {
  if (key.startsWith('_')) return undefined;
  const askedAt = performance.now();
  const rows = await loadRows(key);
  const row = rows?.[0];
  const component = componentOf(key);
  const { held } = component;
  if (row && isComplete(row)) take(component, row, askedAt);
  else check(component, held.row);
  if (rows?.length === 0 && !held.row && !held.isMissing && askedAt >= forgottenAt)
    update(component, { ...component.held, isMissing: true });
  return row;
}

/** Has its hub asked for it, and reads what that has brought. */
export async function renewComponent(key: string, patience: number = PATIENCE): Promise<void> {
  const look = () => readComponent(key);
  const told = refreshCompGroup(holderOf(key), undefined, (request) => refresh(request, look));
  await Promise.race([told, sleepInFront(patience)]);
  await look();
}

/** Nobody stands before a door longer than that because its hub doesn't reply. */
const SLOW_REPLY = 2500;

/** Whoever presses sooner after a change has pressed what stood there before. */
const REACTION = 300;

/** What it takes a door to open or to shut, in milliseconds. */
const DOOR_RUNS = 15_000;

/** Whether what an order has set off must have come to its end since, unseen. */
export function hasArrivedUnseen(key: string): boolean {
  const component = componentOf(key);
  return mayBeOld(component) && component.polledSince - component.restsSince > DOOR_RUNS;
}

/** Whether there is nothing to do: the hub's own row says that it is so, once that has had time to be told. */
export async function isSoByNow(key: string, isSo: (row: Row) => boolean): Promise<boolean> {
  const component = componentOf(key);
  const { replaced } = component;
  if (replaced && performance.now() - replaced.at < REACTION && isSo(replaced.row)) return true;
  await renewComponent(key, mayBeOld(component) ? SLOW_START : SLOW_REPLY);
  while (!isSo(component.held.row ?? []) && mayBeOld(component) && !isPutAway()) {
    await sleepInFront(500);
    await readComponent(key);
  }
  return isSo(component.held.row ?? []);
}

/** Keeps the component rows that a list has loaded, which was asked for then. The result holds them as they are known by now. */
export function keepRows(rows: readonly Row[], askedAt: number): readonly Row[] {
  return rows.map((row) => {
    if (!isComplete(row)) return row;
    const component = componentOf(componentKey(row));
    take(component, row, askedAt);
    return component.held.row ?? row;
  });
}

/** Members that are polled fast don't need their system as often. */
const isDue = (request: Refresh) => sinceAsked(request) > NORMAL - 2 * TOGETHER;

interface Round {
  readonly rows: Row[];
  readonly told: Promise<unknown>;
}
const rounds = new Map<string, Round>();
/** Milliseconds between polls that fall together. */
const TOGETHER = 50;

function beginRound(uid: string): Round {
  const rows: Row[] = [];
  const told = sleep(TOGETHER).then(() => {
    rounds.delete(uid);
    const own = rows.length > 1 ? requestsFor(rows) : rows.flatMap(ownRequests);
    return askTogether([...own, ...systemRequests(rows).filter(isDue)]);
  });
  const round = { rows, told };
  rounds.set(uid, round);
  return round;
}

/** A hub is asked once for all that is polled at the same moment. */
async function poll(component: Component) {
  const address = holderOf(component.key);
  const [uid = ''] = address;
  const { rows, told } = rounds.get(uid) ?? beginRound(uid);
  rows.push(address);
  await told;
  if (component.endPolling) await readComponent(component.key);
}

/** Nobody watches it for a moment when people go from one page to another. */
const PASSING = 1000;

/** What is polled rests while the app is put away. */
let leftAt = 0;
onPutAway(
  () => {
    leftAt = Date.now();
  },
  () => {
    const now = Date.now();
    if (Math.abs(now - leftAt) < PASSING) return;
    for (const component of components.values())
      if (component.period) Object.assign(component, { restsSince: leftAt, polledSince: now });
  },
);

/** A change of speed begins with what is known. */
function setPace(component: Component) {
  const { watchers, held } = component;
  const fast = held.pending.length > 0 || isFast(held.row) || [...watchers].some((watcher) => watcher.fast);
  const isIdle = watchers.size === 0 && held.pending.length === 0;
  const period = isIdle ? undefined : fast ? FAST : NORMAL;
  if (period === component.period) return;
  const now = Date.now();
  if (period === undefined) component.restsSince = now;
  else if (!component.period && Math.abs(now - component.restsSince) > PASSING) component.polledSince = now;
  component.period = period;
  component.endPolling?.();
  component.endPolling = undefined;
  if (period === undefined) return;
  void readComponent(component.key);
  component.endPolling = every(period, () => poll(component));
}

/** Keeps a component's row fresh until the result is called. */
export function watch(key: string, watcher: Watcher = {}): () => void {
  const component = componentOf(key);
  component.watchers.add(watcher);
  setPace(component);
  return () => {
    component.watchers.delete(watcher);
    setPace(component);
  };
}

/** Waits for rows that show all that an order asks for. Orders to the component that were kept back go out before. */
export function addPending(key: string, added: readonly Pending[]) {
  const component = componentOf(key);
  const { held } = component;
  const replaced = held.pending.filter(({ subject }) => added.some((each) => each.subject === subject));
  const begun = added.map((each) => ({ ...each, awaitsReply: each.awaitsReply || replaced.length > 0 }));
  // The new ones go in first: without any the polling would rest, and begin anew.
  update(component, { ...held, pending: [...held.pending, ...begun] });
  settle(component, (each) => (replaced.includes(each) ? 'dropped' : 'waiting'));
  sendKeptBack([key], added[0]);
}

/** Sends what was kept back until the user's finger rests. */
function sendKeptBack(keys: Iterable<string>, except?: Pending) {
  for (const key of keys) {
    for (const pending of heldAt(key).pending)
      if (isKeptBack(pending) && pending.order !== except?.order) pending.send();
  }
}

/** Before a scene, and before the app is left: nobody can tell how long it will still run in the background. */
export const sendAllKeptBack = () => sendKeptBack(components.keys());
AppState.addEventListener('change', (state) => {
  if (state !== 'active') sendAllKeptBack();
});

/**
 * Notes how far an order has come; false: nobody waits for it any more. What waits is replaced, never changed: who shows it
 * compares by identity.
 */
function follow(component: Component, { order }: Ordered, progress: Partial<Question>, isSentOff = false): boolean {
  const { held } = component;
  if (!held.pending.some((each) => each.order === order)) return false;
  const pending = held.pending.map((each) => (each.order === order ? { ...each, ...progress } : each));
  update(component, { ...held, moving: isSentOff ? undefined : held.moving, pending });
  return true;
}

/** False: the user has chosen something else before it was sent. */
export function beginPending(key: string, pending: Ordered): boolean {
  const component = componentOf(key);
  const since = performance.now();
  const isWanted = follow(component, pending, { since }, true);
  if (isWanted) component.movedAt = since;
  return isWanted;
}

/** Notes that a hub has replied to an order: from now on a row can confirm it. */
export const heardOf = (key: string, pending: Ordered) => follow(componentOf(key), pending, { awaitsReply: false });

export const endPending = (key: string, { order }: Ordered, ending: Ending) =>
  settle(componentOf(key), (each) => (each.order === order ? ending : 'waiting'));

/** All that a hub has of one group. */
const groupOf = ([uid, group]: Row) => [...components.values()].filter(({ key }) => key.startsWith(`${uid}_${group}_`));

/** For what only one of a hub's components can do at a time: the others weren't refused it, a newer order has ended it. */
export function dropOthers(row: Row, field: number, value: string): void {
  const own = componentKey(row);
  for (const component of groupOf(row)) {
    if (component.key === own) continue;
    settle(component, (each) => (each.field === field && each.value === value ? 'dropped' : 'waiting'));
  }
}

/** After how long a hub's other rows also tell what one of them has shown; in milliseconds. */
const SPREAD = 10_000;

/** Whether any of a hub's group has been asked for it, or has just begun to show it: other rows may not tell of it yet. */
export const isBegun = (group: Row, field: number, value: string): boolean =>
  groupOf(group).some(({ held, replaced }) => {
    const isNew = !!replaced && performance.now() - replaced.at < SPREAD;
    const isAsked = held.pending.some((each) => each.field === field && each.value === value);
    return isAsked || (isNew && held.row?.[field] === value);
  });

/** The row with everything in place that the user has asked for. */
export const withPending = (row: Row, pending: readonly Pending[]): Row =>
  pending.reduce((shown, each) => each.shows(shown), row);

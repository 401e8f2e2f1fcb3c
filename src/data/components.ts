/**
 * The components on the screens: one row each, read once for all who show it, and what the user has asked of
 * it. A component is polled while somebody watches it, and faster while it has something to confirm, wherever the
 * user has gone meanwhile.
 */
import { useSyncExternalStore } from 'react';

import { familyOf, keyOf, parentIndex, type Query, type Refresh, type Row } from '../protocol';
import { life } from './constants';
import { checkLoading, type Question } from './expectation';
import { load, refresh } from './library';
import { refreshCompGroup } from './refreshCompGroup';
import { createLater, every, type Later } from './timers';

/** Something the user has asked for and that no row has shown yet. */
export interface Pending extends Question {
  /** Who asked. Only there is a failure worth a word. */
  asker: object;
  /** Puts into a row what it will show then. */
  shows(row: Row): Row;
}

export interface Held {
  /** As last read; undefined until then. */
  readonly row?: Row;
  /** Asked for, and no such component is known. A row may come yet. */
  readonly isMissing?: boolean;
  readonly pending: readonly Pending[];
  /** Who asked for the last change, when that was refused or not shown by any row in time. */
  readonly failed?: object;
}

export interface Watcher {
  fast?: boolean;
  /** Called after every read, also when the row is the same. */
  onRead?(row: Row): void;
}

interface Component {
  readonly key: string;
  held: Held;
  readonly listeners: Set<() => void>;
  readonly subscribe: (listener: () => void) => () => void;
  readonly watchers: Set<Watcher>;
  /** Told of every read, also when the row is the same. They have nobody read. */
  readonly readers: Set<() => void>;
  /** Of the polling; undefined while it rests. */
  period?: number;
  endPolling?: () => void;
  readonly later: Later;
}

const NORMAL = Math.floor(life.updtMilliSecs / 3);
const FAST = Math.floor(life.updtMilliSecs / 7);
/** Garage doors and locks are always polled fast. */
export const isFast = (row: Row = []): boolean => familyOf(row)?.watched?.includes(row[6] ?? '') ?? false;

const unknown: Held = { pending: [] };
const components = new Map<string, Component>();

function componentOf(key: string): Component {
  const known = components.get(key);
  if (known) return known;
  const listeners = new Set<() => void>();
  const component: Component = {
    key,
    held: unknown,
    listeners,
    subscribe(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    watchers: new Set(),
    readers: new Set(),
    later: createLater(),
  };
  components.set(key, component);
  return component;
}

export const heldAt = (key: string): Held => components.get(key)?.held ?? unknown;

export const useHeld = (key: string): Held => useSyncExternalStore(componentOf(key).subscribe, () => heldAt(key));

/**
 * Names a component here and in lists. Sensors may share a component key and are told apart by their type;
 * a hub's row has its address on the network where others have their index.
 */
export function rowKey(row: Row): string {
  if (row[1] === '34') return `${keyOf(row)}_${row[6]}`;
  return row[1] === '35' ? `${row[0]}_35_0` : keyOf(row);
}

/** The query for one component's row. */
export function componentQuery([uid = '', sub = '', idx = '', ...further]: readonly string[]): Query {
  if (sub === '31' || sub === '36') return ['GetNestedCompKV', uid, sub, parentIndex(idx), idx];
  return sub === '35' ? ['GetDevKV', uid, sub, idx, ...further] : ['GetCompKV', uid, sub, idx, ...further];
}

export const sameTexts = (a: Row, b: Row) => a.length === b.length && a.every((text, i) => text === b[i]);

/** A row of fewer fields is incomplete: its hub hasn't been read yet. */
export const isComplete = (row: Row): boolean => row.length >= 6;

function update(component: Component, held: Held) {
  component.held = held;
  for (const listener of component.listeners) listener();
  setPace(component);
}

/** Somebody else is about to sign in: only what the library still tells comes back. */
export function forgetComponents(): void {
  for (const component of components.values()) update(component, unknown);
}

/** Ends the waits that the row confirms, and those that have taken too long. */
function settle(component: Component, row: Row | undefined) {
  const { held } = component;
  const outcomes = held.pending.map((pending) => checkLoading(pending, row ?? []));
  const settled = outcomes.some((outcome) => outcome !== 'waiting');
  if (row !== held.row || settled) {
    update(component, {
      row,
      pending: settled ? held.pending.filter((_, i) => outcomes[i] === 'waiting') : held.pending,
      failed: held.pending.find((_, i) => outcomes[i] === 'timedOut')?.asker ?? held.failed,
    });
  }
}

/** Takes a row that was just read. An unchanged row stays the same object, so that nothing is drawn again. */
function take(component: Component, fresh: Row) {
  const { held } = component;
  const whole = held.row ? (familyOf(fresh)?.completed(fresh, held.row) ?? fresh) : fresh;
  const row = held.row && sameTexts(held.row, whole) ? held.row : whole;
  settle(component, row);
  for (const watcher of component.watchers) watcher.onRead?.(row);
  for (const reader of component.readers) reader();
}

/** Runs `onRead` after each read of a component, whoever asked for it, until the result is called. */
export function onEachRead(key: string, onRead: () => void): () => void {
  const { readers } = componentOf(key);
  readers.add(onRead);
  return () => readers.delete(onRead);
}

/** Reads a component's row now, for all who show it. */
export async function readComponent(key: string): Promise<Row | undefined> {
  const [uid = '', sub = '', idx = '', type] = key.split('_');
  if (uid === '') return undefined;
  const rows = await load(componentQuery([uid, sub, idx]));
  const row = rows?.find((each) => each[6] === type) ?? rows?.[0];
  const component = componentOf(key);
  const { held } = component;
  if (row && isComplete(row)) take(component, row);
  else settle(component, held.row);
  if (rows?.length === 0 && !held.row && !held.isMissing) update(component, { ...component.held, isMissing: true });
  return row;
}

/** Keeps the component rows that a list has loaded. The result holds the same rows, unchanged ones as they were. */
export function keepRows(rows: readonly Row[]): readonly Row[] {
  return rows.map((row) => {
    if (!isComplete(row)) return row;
    const component = componentOf(rowKey(row));
    take(component, row);
    return component.held.row ?? row;
  });
}

const justAsked = new Set<string>();

/** The members of a system are polled side by side, and each asks for its system: one request is enough for all. */
export async function refreshTogether(request: Refresh): Promise<void> {
  const name = request.join();
  if (justAsked.has(name)) return;
  justAsked.add(name);
  setTimeout(() => justAsked.delete(name), 700);
  await refresh(request);
}

async function poll({ key, later }: Component) {
  await readComponent(key);
  await refreshCompGroup(key.split('_'), later, refreshTogether);
}

/** A change of speed begins with a read. */
function setPace(component: Component) {
  const { watchers, held } = component;
  const fast = held.pending.length > 0 || isFast(held.row) || [...watchers].some((watcher) => watcher.fast);
  const isIdle = watchers.size === 0 && held.pending.length === 0;
  const period = isIdle ? undefined : fast ? FAST : NORMAL;
  if (period === component.period) return;
  component.period = period;
  component.endPolling?.();
  component.endPolling = period === undefined ? undefined : every(period, () => poll(component));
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

/** What a wait is about: a newer one about the same thing takes its place. */
const subjectOf = ({ field, member, operator }: Pending) =>
  `${field} ${member ?? (operator.startsWith('=globsched') ? operator : '')}`;

/** Waits for a row that shows what was asked for. */
export function addPending(key: string, pending: Pending) {
  const component = componentOf(key);
  const { held } = component;
  const others = held.pending.filter((other) => subjectOf(other) !== subjectOf(pending));
  pending.awaitsReply = others.length < held.pending.length;
  update(component, { ...held, pending: [...others, pending], failed: undefined });
}

/** Ends all waits without a result, and takes back a failure; the hub's row is shown again. */
export function dropPending(key: string) {
  const component = componentOf(key);
  const { held } = component;
  if (held.pending.length > 0 || held.failed) update(component, { ...held, pending: [], failed: undefined });
}

/** The hub has refused a change; `refused` is the wait that belongs to it, if there is one. */
export function failChange(key: string, asker: object, refused?: Pending) {
  const component = componentOf(key);
  const { held } = component;
  // What the user has chosen since is still under way.
  if (refused && !held.pending.includes(refused)) return;
  update(component, { ...held, pending: held.pending.filter((other) => other !== refused), failed: asker });
}

/** The row with everything in place that the user has asked for. */
export const withPending = (row: Row, pending: readonly Pending[]): Row =>
  pending.reduce((shown, each) => each.shows(shown), row);

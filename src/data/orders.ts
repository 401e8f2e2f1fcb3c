/**
 * The way of every order from the finger to the hub and back: the asked value is shown at once, the command goes out, and
 * a row of the hub confirms it. A refused command, or too long a wait, brings the old value back.
 */
import type { Call, Row } from '../protocol';
import { restAfter, wakesHub } from '../protocol/outcome';
import { send } from './calls';
import {
  addPending,
  beginPending,
  componentKey,
  type Ending,
  endPending,
  hasArrivedUnseen,
  heardOf,
  heldAt,
  isKeptBack,
  isSoByNow,
  onEachRead,
  type Pending,
  readComponent,
  renewComponent,
  watch,
  withPending,
} from './components';
import { life } from './constants';
import { isShown, TAKEN } from './expectation';
import { forgetFailure, isTold, reportFailure, useFailures } from './failures';
import { pollUntil } from './pollUntil';
import { untilReady } from './readiness';
import { sleep } from './timers';
import { type Asked, commandKey, type Wait, waitsFor } from './waits';

/** An order is done when all of it is done. */
const endingOf = (endings: readonly Ending[]): Ending =>
  (['failed', 'dropped'] as const).find((each) => endings.includes(each)) ?? 'confirmed';

/**
 * Gives an order and resolves to what has come of it. `deliver` has it sent and resolves to the reply: "ERR" when it was
 * refused, undefined when nobody wants it any more. With a pause a later order about the same takes its place until then.
 * It is dropped when `isDone` says that there is nothing to do.
 */
export function giveOrder(
  key: string,
  waits: readonly Wait[],
  deliver: () => Promise<string | undefined>,
  pause = 0,
  isDone?: () => Promise<boolean>,
): Promise<Ending> {
  return new Promise((resolve) => {
    const order = Symbol(waits[0]?.subject);
    let isSent = false;
    const send = async () => {
      clearTimeout(timer);
      if (isSent) return;
      isSent = true;
      if (isDone && (await isDone())) return endPending(key, { order }, 'dropped');
      if (!beginPending(key, { order })) return;
      const reply = await deliver();
      if (reply === undefined) return endPending(key, { order }, 'dropped');
      if (reply === 'ERR') return endPending(key, { order }, 'failed');
      heardOf(key, { order });
      await readComponent(key); // the reply itself may be all that is awaited
      await renewComponent(key);
    };
    const endings: Ending[] = [];
    const end = (ending: Ending) => {
      endings.push(ending);
      if (endings.length === waits.length) resolve(endingOf(endings));
    };
    const timer = pause > 0 ? setTimeout(send, pause) : undefined;
    const common = { order, send: () => void send(), end };
    addPending(
      key,
      waits.map((wait) => ({ ...wait, ...common, awaitsReply: wait.operator === TAKEN.operator })),
    );
    if (!timer) void send();
  });
}

/** People are told that nothing has come of it. It may only be late: once its row shows it after all, that isn't so any more. */
export function tellFailed(about: Row, key: string, waits: readonly Wait[]): void {
  reportFailure(about);
  const isDone = () => waits.every((wait) => isShown({ ...wait, awaitsReply: false }, heldAt(key).row ?? []));
  if (isDone()) return; // nothing tells whether it was
  const ends = [
    watch(key),
    onEachRead(key, () => isDone() && forgetFailure(about)),
    useFailures.subscribe(() => {
      if (!isTold(about)) for (const end of ends) end();
    }),
  ];
}

export interface ChangeOptions extends Asked {
  /**
   * For what is chosen in steps: the milliseconds without another one after which it is sent. It shows at once. Any other
   * order to the component sends it first.
   */
  pause?: number;
  /** Once its hub has taken it, nothing is awaited any more that was asked for before. What was kept back isn't even sent. */
  stops?: true;
  /**
   * Sent a second time it would undo itself: it isn't sent where the hub, asked once more, shows already what it is to
   * bring, nor to stop what hasn't gone out.
   */
  toggles?: boolean;
  /** For what no field tells: whether it's done. The hub's reply alone then doesn't say so. */
  until?: () => Promise<boolean>;
  /** Called once the hub has done it. */
  onDone?(): void;
  /** What it does for a while, in milliseconds, though no row may tell in time. */
  effect?: { lasts: number; shown: Readonly<Record<number, string>> };
}

/** The last order about each subject. What an earlier one hasn't sent of it yet isn't sent any more. */
const newest = new Map<string, readonly Call[]>();

/** Sends one after the other, up to the first that is refused. Undefined when newer orders took the place of all. */
async function deliver(row: Row, commands: readonly Call[]): Promise<string | undefined> {
  let reply: string | undefined;
  let rest = 0;
  for (const command of commands) newest.set(commandKey(command), commands);
  for (const command of commands) {
    if (rest > 0) await sleep(rest);
    if (wakesHub(command)) await untilReady(row);
    if (newest.get(commandKey(command)) !== commands) continue;
    reply = await send(command);
    if (reply === 'ERR') break;
    rest = restAfter(command);
  }
  return reply;
}

const cameTrue = (until: () => Promise<boolean>, signal: AbortSignal) =>
  pollUntil({ every: 1000, timeout: life.timeoutMsecShort, signal, probe: async () => (await until()) || undefined });

function showFor(key: string, { lasts, shown }: NonNullable<ChangeOptions['effect']>) {
  const nothing = () => {};
  const shows = (row: Row) => row.map((text, index) => shown[index] ?? text);
  const pending: Pending = { ...TAKEN, order: Symbol(), subject: 'effect', shows, send: nothing, end: nothing };
  addPending(key, [pending]);
  // Its row may still tell of it.
  setTimeout(() => void renewComponent(key).finally(() => endPending(key, pending, 'dropped')), lasts);
}

async function order(given: Row, command: Call, options: ChangeOptions): Promise<Ending> {
  const { after = [], pause, stops, toggles, effect, until, onDone } = options;
  const key = componentKey(given);
  const held = heldAt(key);
  const row = withPending(held.row ?? given, held.pending);
  const before = stops ? held.pending : [];
  for (const each of before) if (isKeptBack(each)) endPending(key, each, 'dropped');
  if (toggles && before.length > 0 && before.every(isKeptBack)) return 'dropped';
  forgetFailure(row);
  const waits = waitsFor(row, command, options);
  const over = new AbortController();
  const awaited = stops ? before : waits;
  const isSo = (shown: Row) => awaited.every((wait) => isShown({ ...wait, awaitsReply: false }, shown));
  // What may still move is stopped at once.
  const asksFirst = toggles && (!stops || hasArrivedUnseen(key));
  const send = async () => {
    const reply = await deliver(row, [...after, command]);
    const isOpen = until && reply !== undefined && reply !== 'ERR';
    return isOpen && !(await cameTrue(until, over.signal)) ? 'ERR' : reply;
  };
  const ending = await giveOrder(key, waits, send, pause, asksFirst ? () => isSoByNow(key, isSo) : undefined);
  over.abort();
  if (ending === 'failed') tellFailed(row, key, waits);
  if (ending !== 'confirmed') return ending;
  for (const each of before) endPending(key, each, 'dropped');
  if (effect) showFor(key, effect);
  onDone?.();
  return ending;
}

type Follower = (about: Row, ending: Promise<Ending>) => unknown;
const followers = new Set<Follower>();

/** Tells of each order that people give here, as soon as it shows, until the result is called. */
export function onOrder(follower: Follower): () => void {
  followers.add(follower);
  return () => void followers.delete(follower);
}

export function changeComponent(row: Row, command: Call, options: ChangeOptions = {}): Promise<Ending> {
  const ending = order(row, command, options);
  for (const follow of followers) void follow(row, ending);
  return ending;
}

/**
 * The way of every order from the finger to the hub and back: the asked value is shown at once, the command goes out, and
 * a row of the hub confirms it. A refused command, or too long a wait, brings the old value back.
 */
import { type Call, familyOf, type Row } from '../protocol';
import { expectationOf, restAfter, rowAfter, takerOf, wakesHub } from '../protocol/outcome';
import {
  addPending,
  beginPending,
  type Ending,
  endPending,
  heardOf,
  heldAt,
  isKeptBack,
  onEachRead,
  type Pending,
  renewComponent,
  rowKey,
  watch,
  withPending,
} from './components';
import { checkLoading, type Expected, TAKEN } from './expectation';
import { forgetFailure, reportFailure, useFailures } from './failures';
import { send } from './library';
import { untilReady } from './readiness';
import { sleep } from './timers';

/** What confirms an order, and what is shown until then. */
export type Wait = Omit<Pending, 'order' | 'since' | 'send' | 'end'>;

/** Schedules of global scenes keep several things in one field. */
export const subjectOf = ({ field, member, operator }: Expected): string =>
  `${field} ${member ?? (operator.startsWith('=globsched') ? operator : '')}`;

/**
 * Gives an order and resolves to what has come of it. `deliver` has it sent and resolves to the reply: "ERR" when it was
 * refused, undefined when nobody wants it any more. With a pause a later order about the same takes its place until then.
 */
export function giveOrder(
  key: string,
  wait: Wait,
  deliver: () => Promise<string | undefined>,
  pause = 0,
): Promise<Ending> {
  return new Promise((resolve) => {
    const send = async () => {
      clearTimeout(timer);
      if (!beginPending(key, pending)) return;
      const reply = await deliver();
      if (reply === undefined) return endPending(key, pending, 'dropped');
      if (reply === 'ERR') return endPending(key, pending, 'failed');
      heardOf(key, pending);
      await renewComponent(key);
    };
    const awaitsReply = wait.operator === TAKEN.operator;
    const pending: Pending = {
      ...wait,
      order: Symbol(wait.subject),
      awaitsReply,
      send: () => void send(),
      end: resolve,
    };
    const timer = pause > 0 ? setTimeout(pending.send, pause) : undefined;
    addPending(key, pending);
    if (!timer) pending.send();
  });
}

/** People are told that nothing has come of it. It may only be late: once its row shows it after all, that isn't so any more. */
export function tellFailed(about: Row, key: string, wait: Wait): void {
  reportFailure(about);
  const question = { ...wait, since: Number.POSITIVE_INFINITY, awaitsReply: false };
  const isDone = () => checkLoading(question, heldAt(key).row ?? []) === 'confirmed';
  if (isDone()) return; // nothing tells whether it was
  const isTold = () => useFailures.getState().some((each) => rowKey(each) === rowKey(about));
  const ends = [
    watch(key),
    onEachRead(key, () => isDone() && forgetFailure(about)),
    useFailures.subscribe(() => {
      if (!isTold()) for (const end of ends) end();
    }),
  ];
}

export interface ChangeOptions extends Partial<Expected> {
  /** Texts to show meanwhile, by field; by default what the command sets. */
  shown?: Readonly<Record<number, string>>;
  /** Commands that the hub must have taken before, in this order. They are part of the change. */
  after?: readonly Call[];
  /**
   * For what is chosen in steps: the milliseconds without another one after which it is sent. It shows at once. Any other
   * order to the component sends it first.
   */
  pause?: number;
  /** Once its hub has taken it, nothing is awaited any more that was asked for before. What was kept back isn't even sent. */
  stops?: true;
  /** Called once the hub has done it. */
  onDone?(): void;
  /** What it does for a while, in milliseconds, though no row may tell in time. */
  effect?: { lasts: number; shown: Readonly<Record<number, string>> };
}

const showsItsValue = ['=', '=f', '=±1', '>=', '<='];

/** The first field that a command to the component itself changes. */
function changedField(row: Row, after: Row): Expected | undefined {
  const field = after.findIndex((text, index) => text !== (row[index] ?? ''));
  return field < 0 ? undefined : { field, operator: '=', value: after[field] ?? '' };
}

/** Sensors stand under a group of their own, and take the commands of the component that they belong to. */
const isAbout = (row: Row, command: Call) =>
  command[1] === row[0] && command[3] === row[2] && takerOf(command) === familyOf(row);

/** What the row will show, and what confirms it. Where nothing tells, the hub's reply does. */
function waitFor(row: Row, command: Call, options: ChangeOptions): Wait {
  const { field, operator = '=', value, member, shown, after = [] } = options;
  const given = field === undefined || value === undefined ? undefined : { field, operator, value, member };
  const isOwn = isAbout(row, command);
  const known = given || !isOwn ? undefined : expectationOf(command);
  const expected = given ?? known ?? (isOwn ? changedField(row, rowAfter(row, command)) : undefined) ?? TAKEN;

  const showsValue = expected !== known && showsItsValue.includes(expected.operator);
  const patch = { ...(showsValue && { [expected.field]: String(expected.value) }), ...shown };
  const commands = [...after, command].filter((each) => isAbout(row, each));
  const shows = (before: Row) => commands.reduce(rowAfter, before).map((text, index) => patch[index] ?? text);
  return { ...expected, subject: expected.operator === TAKEN.operator ? nameOf(command) : subjectOf(expected), shows };
}

/** Each command as it was given last. An earlier one that still waits for its hub isn't sent any more. */
const newest = new Map<string, Call>();
/** Its name and address: of two values for the same only the later one counts. */
const nameOf = (command: Call) => command.slice(0, 5).join();

/** Sends one after the other, up to the first that is refused. Undefined when another command took the place of the last. */
async function deliver(row: Row, commands: readonly Call[]): Promise<string | undefined> {
  let reply: string | undefined;
  let rest = 0;
  for (const command of commands) newest.set(nameOf(command), command);
  for (const command of commands) {
    if (rest > 0) await sleep(rest);
    if (wakesHub(command)) await untilReady(row);
    reply = newest.get(nameOf(command)) === command ? await send(command) : undefined;
    if (reply === 'ERR') break;
    rest = restAfter(command);
  }
  return reply;
}

function showFor(key: string, { lasts, shown }: NonNullable<ChangeOptions['effect']>) {
  const nothing = () => {};
  const shows = (row: Row) => row.map((text, index) => shown[index] ?? text);
  const pending: Pending = { ...TAKEN, order: Symbol(), subject: 'effect', shows, send: nothing, end: nothing };
  addPending(key, pending);
  setTimeout(() => endPending(key, pending, 'dropped'), lasts);
}

async function order(given: Row, command: Call, options: ChangeOptions): Promise<Ending> {
  const { after = [], pause, stops, effect, onDone } = options;
  const key = rowKey(given);
  const held = heldAt(key);
  const row = withPending(held.row ?? given, held.pending);
  const before = stops ? held.pending : [];
  for (const each of before) if (isKeptBack(each)) endPending(key, each, 'dropped');
  forgetFailure(row);
  const wait = waitFor(row, command, options);
  const ending = await giveOrder(key, wait, () => deliver(row, [...after, command]), pause);
  if (ending === 'failed') tellFailed(row, key, wait);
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

/**
 * Several commands, one after the other: each goes out once its hub is awake and has rested from the one before. What they
 * save counts as saved once the rows show it.
 */
import type { Call } from '../protocol';
import { restAfter, sleeperOf } from '../protocol/outcome';
import { succeeds } from './calls';
import { life } from './constants';
import { pollUntil } from './pollUntil';
import { untilReady } from './readiness';
import { sleep } from './timers';

interface InTurn {
  /** A refused one doesn't keep the others back. */
  goesOn?: boolean;
  /** For what runs things and saves nothing: the milliseconds from one to the next. Nobody needs to be woken. */
  pace?: number;
  /** Asked before each of them. */
  isWanted?: () => boolean;
}

const restedAt = new Map<string, number>();

/** Resolves to whether the hub has taken it. */
type Send = (command: Call) => Promise<boolean>;

/** `patience`: how long each hub may take to wake, in milliseconds. Then it gets its commands all the same. */
export function createSender(patience: number = life.timeoutMsecShort): Send {
  /** Hubs that were waited for in vain. Nobody waits so long again. */
  const late = new Set<string>();
  return async (command) => {
    const [, uid = ''] = command;
    const rest = (restedAt.get(uid) ?? 0) - performance.now();
    if (rest > 0) await sleep(rest);
    const system = sleeperOf(command);
    if (system && (await untilReady(system, late.has(uid) ? 0 : patience))) late.delete(uid);
    else if (system) late.add(uid);
    const isTaken = await succeeds(command);
    restedAt.set(uid, performance.now() + restAfter(command));
    return isTaken;
  };
}

const sendAtPace =
  (pace: number): Send =>
  async (command) => {
    const isTaken = await succeeds(command);
    await sleep(pace);
    return isTaken;
  };

/** Neither the probes nor the command have been answered. */
const OUT_OF_REACH = 2 * life.timeoutMsecShort;

/** Resolves to those that were refused. By default nothing is sent after one of them. */
export async function sendInTurn(
  commands: readonly Call[],
  { goesOn, pace, isWanted = () => true }: InTurn = {},
): Promise<readonly Call[]> {
  const refused: Call[] = [];
  const send = pace === undefined ? createSender() : sendAtPace(pace);
  const lost = new Set<string | undefined>();
  for (const command of commands) {
    if (!isWanted() || (refused.length > 0 && !goesOn)) break;
    const [, uid] = command;
    const since = performance.now();
    if (!lost.has(uid) && (await send(command))) continue;
    refused.push(command);
    if (performance.now() - since > OUT_OF_REACH) lost.add(uid);
  }
  return refused;
}

/** Has rows read anew, and tells what would still have to be sent; undefined: nobody answers. */
export type Left = () => Promise<readonly Call[] | undefined>;

/** Rows follow their hub after some seconds. */
const PATIENCE = 8000;

/**
 * Resolves once nothing is left to send. What a hub has taken and forgotten it gets once more; the result is what no row
 * shows even then, or what was refused. `sent` went out before.
 */
export async function untilShown(sent: readonly Call[], left: Left): Promise<readonly Call[]> {
  let open = sent;
  const look = () =>
    pollUntil({
      every: 1000,
      timeout: PATIENCE,
      async probe() {
        open = (await left()) ?? open;
        return open.length === 0 || undefined;
      },
    });
  if (await look()) return [];
  const refused = await sendInTurn(open);
  if (refused.length > 0) return refused;
  await look();
  return open;
}

/** Sends what has to be saved, and ends when the rows show it. The result is what is missing, or was refused. */
export async function saveAll(commands: readonly Call[], left: Left): Promise<readonly Call[]> {
  const refused = await sendInTurn(commands);
  if (refused.length === 0) return untilShown(commands, left);
  await left(); // what is shown from now on is what the others have changed
  return refused;
}

/**
 * Several commands, one after the other: each goes out once its hub is awake and has rested from the one before. What they
 * save counts as saved once the rows show it.
 */
import type { Call } from '../protocol';
import { restAfter, sleeperOf } from '../protocol/outcome';
import { life } from './constants';
import { succeeds } from './library';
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

async function deliver(command: Call): Promise<boolean> {
  const [, uid = ''] = command;
  const rest = (restedAt.get(uid) ?? 0) - performance.now();
  if (rest > 0) await sleep(rest);
  const system = sleeperOf(command);
  const since = performance.now();
  if (system) await untilReady(system);
  // Who has waited so long needs an answer, and not the same wait once more.
  const isTaken = performance.now() - since < life.timeoutMsecShort && (await succeeds(command));
  restedAt.set(uid, performance.now() + restAfter(command));
  return isTaken;
}

async function deliverAt(pace: number, command: Call): Promise<boolean> {
  const isTaken = await succeeds(command);
  await sleep(pace);
  return isTaken;
}

/** Resolves to those that were refused. By default nothing is sent after one of them. */
export async function sendInTurn(
  commands: readonly Call[],
  { goesOn, pace, isWanted = () => true }: InTurn = {},
): Promise<readonly Call[]> {
  const refused: Call[] = [];
  for (const command of commands) {
    if (!isWanted() || (refused.length > 0 && !goesOn)) break;
    const isTaken = await (pace === undefined ? deliver(command) : deliverAt(pace, command));
    if (!isTaken) refused.push(command);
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

/** Calls take their time, are written down, and go wrong when a test wants them to. */
import type { Call } from '../protocol';
import { withoutSecrets } from '../protocol/withoutSecrets';
import { type Behaviour, CLOUD, type Source } from './home';
import { isLocal, linkOf } from './queries/hubs';

interface Way {
  sent: number;
  failed: number;
  /** When the last call arrives. */
  busyUntil: number;
}

const READ = 3;
const THROUGH_CLOUD = 250;
const UNREACHABLE = 1500;
const MOST_CALLS = 5000;
/** Pictures are cut off in the list of calls: people read it. */
const LONGEST_TEXT = 2000;

/** The time a hub takes for its nth call: 30 to 150 ms, the same in each run. */
const latency = (n: number) => 30 + ((n * 47) % 121);

declare global {
  /** Where this is set before the app starts, each call is answered late by chance: a number chooses the times. */
  var lateBy: number | undefined;
}
const MOST_LATE = 600;

let drawn = 0;

function lateness(): number {
  const { lateBy } = globalThis;
  if (lateBy === undefined) return 0;
  const wave = Math.sin(lateBy * 1000 + ++drawn) * 10_000;
  return (wave - Math.floor(wave)) * MOST_LATE;
}

/** What the library knows, or the app's own device. */
export const readingTime = (): number => READ + lateness();

let calls: string[][] = [];
let behaviours: Readonly<Record<string, Behaviour>> = {};
const ways = new Map<string, Way>();

export const callsSoFar = (): string[][] => calls;

export function clearCalls(): void {
  calls = [];
}

export function note(call: Call): void {
  calls.push(withoutSecrets(call).map((text) => (text.length > LONGEST_TEXT ? `${text.slice(0, 80)}…` : text)));
  if (calls.length > MOST_CALLS) calls = calls.slice(-MOST_CALLS / 2);
}

/** What holds for all hubs doesn't hold for the cloud account. */
export const behaviourOf = (uid: string): Behaviour => ({
  ...(uid === CLOUD ? {} : behaviours['*']),
  ...behaviours[uid],
});

/** Commands go to the account as "X". */
const receiver = (target: string): string => (target === 'X' ? CLOUD : target);

export function setBehaviour(target: string, behaviour: Behaviour): void {
  behaviours = { ...behaviours, [receiver(target)]: behaviour };
}

/** Whether a hub or the account loses this command. It does so once. */
export function isLost(target: string, name: string): boolean {
  const who = [receiver(target), '*'].find((one) => behaviours[one]?.loses?.includes(name));
  if (who === undefined) return false;
  const { loses = [], ...others } = behaviours[who] ?? {};
  setBehaviour(who, { ...others, loses: loses.filter((_, index) => index !== loses.indexOf(name)) });
  return true;
}

export const requestsTo = (uid: string): readonly [sent: number, other: number, failed: number] => {
  const { sent = 0, failed = 0 } = ways.get(uid) ?? {};
  return [sent, 0, failed];
};

export function forgetTraffic(): void {
  calls = [];
  behaviours = {};
  ways.clear();
}

/**
 * Takes a call to its hub; calls arrive in the order in which they were sent. What the app's own device does for the
 * cloud account comes at once. The result tells how the hub answers: a silent one never does.
 */
export async function arrival(home: Source, target: string): Promise<'ok' | 'ERR' | 'unreachable'> {
  const uid = receiver(target);
  const { answer = 'ok', delay } = behaviourOf(uid);
  const way = ways.get(uid) ?? { sent: 0, failed: 0, busyUntil: 0 };
  ways.set(uid, way);

  const link = linkOf(home, uid);
  const usual = uid === CLOUD ? READ : latency(way.sent) + (isLocal(link) ? 0 : THROUGH_CLOUD);
  const now = home.clock.now();
  way.sent++;
  way.busyUntil = Math.max(way.busyUntil, now + (delay ?? (link === '0' ? UNREACHABLE : usual)) + lateness());
  await home.clock.until(way.busyUntil);

  if (answer === 'silent') return new Promise(() => {});
  const outcome = linkOf(home, uid) === '0' ? 'unreachable' : answer;
  if (outcome !== 'ok') way.failed++;
  if (outcome === 'reject') throw new Error('The hub rejected the call');
  return outcome;
}

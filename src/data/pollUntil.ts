import { sleep } from './timers';

/** Tells the time and lets it pass. A test's own one needs no time for it. */
export interface Clock {
  now(): number;
  sleep(ms: number): Promise<void>;
}
export const realClock: Clock = { now: () => performance.now(), sleep };

export interface Poll<Answer> {
  /** Milliseconds between two looks. */
  every: number;
  /** Milliseconds after which nobody looks again. */
  timeout?: number;
  /** How often to look at the most. */
  times?: number;
  /** Looks whether it's there; undefined: not yet. Gets how often that has been done before. */
  probe: (before: number) => Promise<Answer | undefined>;
  /** Whoever waits has gone. */
  signal?: AbortSignal;
  clock?: Clock;
}

/** What `probe` finds in the end; undefined when the time is up or nobody waits for it any more. */
export async function pollUntil<Answer>({ every, timeout, times, probe, signal, clock = realClock }: Poll<Answer>) {
  const end = new Promise<undefined>((resolve) => signal?.addEventListener('abort', () => resolve(undefined)));
  const since = clock.now();
  for (let looks = 1; ; looks++) {
    const answer = await Promise.race([probe(looks - 1), end]);
    if (answer !== undefined || looks === times) return answer;
    await Promise.race([clock.sleep(every), end]);
    if (signal?.aborted || clock.now() - since > (timeout ?? Number.POSITIVE_INFINITY)) return undefined;
  }
}

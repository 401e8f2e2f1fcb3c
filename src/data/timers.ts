import { useState } from 'react';
import { AppState } from 'react-native';

import { cloudFetch } from '../native/http';
import { life } from './constants';

export interface Later {
  (key: string, ms: number, action: () => void): void;
  /** Doesn't let the key's pending action wait any longer. */
  now(key: string): void;
  /** The key's pending action never runs. */
  drop(key: string): void;
}

/** Runs an action once, later; the result ends the wait without it. */
type Wait = (action: () => void, ms: number) => () => void;

const wait: Wait = (action, ms) => {
  const timer = setTimeout(action, ms);
  return () => clearTimeout(timer);
};

/**
 * For what must reach a hub: runs at once when the app leaves the front. Phones then stop its timers, and it would go out
 * hours later, over whatever was set since.
 */
const waitInFront: Wait = (action, ms) => {
  const end = () => {
    clearTimeout(timer);
    leaving.remove();
  };
  const run = () => {
    end();
    action();
  };
  const timer = setTimeout(run, ms);
  const leaving = AppState.addEventListener('change', (state) => state === 'background' && run());
  return end;
};

/** Timers may stop there. */
export const isPutAway = () => AppState.currentState === 'background';

/** Tells when the app is put away, and when it's back, until the result is called. */
export function onPutAway(leave: () => void, comeBack: () => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'background') leave();
    else if (state === 'active') comeBack();
  });
  return () => subscription.remove();
}

/** One pending action per key: a newer one takes the place of an older one that hasn't run yet. */
export function createLater(waits = wait): Later {
  const pending = new Map<string, { end: () => void; action: () => void }>();
  const drop = (key: string) => {
    pending.get(key)?.end();
    pending.delete(key);
  };
  const now = (key: string) => {
    const action = pending.get(key)?.action;
    drop(key);
    action?.();
  };
  const later = (key: string, ms: number, action: () => void) => {
    drop(key);
    pending.set(key, { action, end: waits(() => now(key), ms) });
  };
  return Object.assign(later, { now, drop });
}

/**
 * `later(key, ms, action)` for delayed sends, keyed by what they change. A pending action runs even when
 * the screen has gone meanwhile, and at once when the app is left: the user's last choice must reach the hub.
 */
export function useTimeout(): Later {
  const [later] = useState(() => createLater(waitInFront));
  return later;
}

export type Period = number | null | undefined;
export const isPeriod = (period: Period): period is number => typeof period === 'number' && !Number.isNaN(period);

/**
 * Runs `action` at once and then every `period` ms (700 at least), until the result is called. It rests while
 * the app is in the background.
 */
export function every(period: number, action: () => unknown): () => void {
  const ms = Math.max(700, Math.floor(period));
  let timer: ReturnType<typeof setTimeout>;
  let lastRun = Number.NEGATIVE_INFINITY;

  const run = async () => {
    try {
      await action();
    } catch {
      // A failed read doesn't end the polling: the next one makes up for it.
    }
  };
  const tick = () => {
    const now = Date.now();
    // Counted from the last tick: the ticks of a fixed beat come a moment early now and then, and would be skipped.
    timer = setTimeout(tick, ms);
    if (Math.abs(now - lastRun) < ms) return; // the clock may also have been put back
    if (isPutAway()) return;
    lastRun = now;
    void run();
  };
  tick();
  return () => clearTimeout(timer);
}

export const sleep = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));

/** No longer than the app is in front. */
export const sleepInFront = async (ms: number): Promise<void> => {
  if (!isPutAway()) await new Promise<void>((resolve) => void waitInFront(resolve, ms));
};

/** Rejects with "timeout" when the server takes longer; the late response is dropped. */
export async function fetchWithTimeout(address: string, options?: RequestInit, ms = 7000): Promise<Response> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('timeout')), ms);
  });
  try {
    return await Promise.race([cloudFetch(address, options), timeout]);
  } finally {
    clearTimeout(timer);
  }
}

/** For what comes from afar: on a slow network a file or a quarter's figures take their time. */
export const fetchFromWeb = (address: string, options?: RequestInit): Promise<Response> =>
  fetchWithTimeout(address, options, life.timeoutMsecShort);

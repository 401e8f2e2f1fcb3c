import { useEffect, useEffectEvent, useState } from 'react';
import { AppState } from 'react-native';

import { cloudFetch } from '../native/http';

export interface Later {
  (key: string, ms: number, action: () => void): void;
  /** Doesn't let the key's pending action wait any longer. */
  now(key: string): void;
}

/** One pending action per key: a newer one takes the place of an older one that hasn't run yet. */
export function createLater(): Later {
  const pending = new Map<string, { timer: ReturnType<typeof setTimeout>; action: () => void }>();
  const now = (key: string) => {
    const { timer, action } = pending.get(key) ?? {};
    clearTimeout(timer);
    pending.delete(key);
    action?.();
  };
  const later = (key: string, ms: number, action: () => void) => {
    clearTimeout(pending.get(key)?.timer);
    pending.set(key, { action, timer: setTimeout(() => now(key), ms) });
  };
  return Object.assign(later, { now });
}

/**
 * `later(key, ms, action)` for delayed sends, keyed by what they change. A pending action runs even when
 * the screen has gone meanwhile: the user's last choice must reach the hub.
 */
export function useTimeout(): Later {
  const [later] = useState(createLater);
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
    if (AppState.currentState === 'background') return;
    lastRun = now;
    void run();
  };
  tick();
  return () => clearTimeout(timer);
}

/** `every` for as long as the component lives, always with the newest `callback`; without a period it rests. */
export function useInterval(callback: () => unknown, period: Period) {
  const run = useEffectEvent(callback);
  useEffect(() => (isPeriod(period) ? every(period, () => run()) : undefined), [period]);
}

export const sleep = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));

export const useSleep = () => sleep;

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

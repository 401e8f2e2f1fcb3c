import { renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { fetchWithTimeout, useTimeout } from '../../../src/data/timers';
import { useIntervalFaster, useIntervalWhileShown } from '../../../src/data/useWhileShown';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.unstubAllGlobals();
});

test.each([
  { hook: useIntervalWhileShown, period: 8192 / 3, beat: 2730 },
  { hook: useIntervalWhileShown, period: 300, beat: 700 },
  { hook: useIntervalFaster, period: 10, beat: 50 },
])('$hook.name with $period ms runs at once and then every $beat ms', ({ hook, period, beat }) => {
  const callback = vi.fn();
  const { unmount } = renderHook(() => hook(callback, period));
  expect(callback).toHaveBeenCalledTimes(1);
  vi.advanceTimersByTime(beat - 1);
  expect(callback).toHaveBeenCalledTimes(1);
  vi.advanceTimersByTime(1 + 3 * beat);
  expect(callback).toHaveBeenCalledTimes(5);

  unmount();
  vi.advanceTimersByTime(10 * beat);
  expect(callback).toHaveBeenCalledTimes(5);
});

test('an animation rests without a period', () => {
  const callback = vi.fn();
  const { rerender } = renderHook(({ ms }) => useIntervalFaster(callback, ms), {
    initialProps: { ms: null as number | null },
  });
  vi.advanceTimersByTime(1000);
  expect(callback).not.toHaveBeenCalled();
  rerender({ ms: 100 });
  expect(callback).toHaveBeenCalledTimes(1);
});

test('an interval calls the newest callback, and goes on after one has failed', async () => {
  const seen: string[] = [];
  const { rerender } = renderHook(
    ({ name }) =>
      useIntervalWhileShown(async () => {
        seen.push(name);
        throw new Error('hub away');
      }, 1000),
    { initialProps: { name: 'first' } },
  );
  rerender({ name: 'second' });
  await vi.advanceTimersByTimeAsync(1000);
  expect(seen).toEqual(['first', 'second']);
});

test('a tick that comes early is skipped', () => {
  const callback = vi.fn();
  renderHook(() => useIntervalWhileShown(callback, 1000));
  vi.setSystemTime(Date.now() - 5);
  vi.advanceTimersByTime(1000);
  expect(callback).toHaveBeenCalledTimes(1);
  vi.advanceTimersByTime(1000);
  expect(callback).toHaveBeenCalledTimes(2);
});

test('a delayed send gives way to a newer one of the same key only, and outlives its screen', () => {
  const sent: string[] = [];
  const { result, unmount } = renderHook(useTimeout);
  const later = result.current;
  later('setpoint', 500, () => sent.push('22.0'));
  vi.advanceTimersByTime(400);
  later('setpoint', 500, () => sent.push('22.5'));
  later('fan', 500, () => sent.push('Low'));
  later('swing', 500, () => sent.push('Off'));
  later.now('swing');
  unmount();
  vi.advanceTimersByTime(2000);
  expect(sent).toEqual(['Off', '22.5', 'Low']);
});

test('a request times out after 7 seconds, and fails with its own error before that', async () => {
  const request = vi.fn(() => new Promise<Response>(() => {}));
  vi.stubGlobal('fetch', request);
  const outcome = expect(fetchWithTimeout('http://hub')).rejects.toThrow('timeout');
  await vi.advanceTimersByTimeAsync(7000);
  await outcome;

  vi.stubGlobal('fetch', () => Promise.reject(new Error('no route')));
  await expect(fetchWithTimeout('http://hub')).rejects.toThrow('no route');
  expect(vi.getTimerCount()).toBe(0);
});

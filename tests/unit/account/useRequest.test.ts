/*
 * Checks that a request is reported at most once, however its refusal and its end fall together.
 * Fake timers replace half a minute and more of waiting.
 */
import { act, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { useRequest } from '../../../src/account/useRequest';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test.each([
  ['is refused just as people give up', 1, 30_000],
  ['is refused long after that', 1, 45_000],
  ['was answered by its event, and refused later', 0, 45_000],
])('a request that %s is told of %i times', async (_, times, refusedAfter) => {
  const tell = vi.fn();
  const { result } = renderHook(() => useRequest(tell));
  // Made after the fake clock is set, so the refusal arrives when the test moves time past
  // refusedAfter.
  const refusal = new Promise<boolean>((resolve) => setTimeout(() => resolve(false), refusedAfter));
  act(() => void result.current.ask(refusal));
  if (times === 0) act(() => result.current.end());
  // The async variant lets promise callbacks run between timers; 60 seconds pass even the latest
  // refusal at 45.
  await act(() => vi.advanceTimersByTimeAsync(60_000));
  expect([tell.mock.calls.length, result.current.isWaiting]).toEqual([times, false]);
});

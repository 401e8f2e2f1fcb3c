import { vi } from 'vitest';

import '../../../src/simulator/cloud/requests'; // fetched only when asked, it would be awaited while these clocks run on

/** Lets the clocks run until the promise has come to an end. */
export async function later<T>(promise: Promise<T>): Promise<T> {
  let isDone = false;
  const end = () => {
    isDone = true;
  };
  promise.then(end, end);
  while (!isDone) await vi.advanceTimersByTimeAsync(500);
  return promise;
}

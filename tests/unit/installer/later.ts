import { vi } from 'vitest';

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

import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { forgetFailures, leaveFailures, reportFailure, showFailures, useFailures } from '../../../src/data/failures';
import { rowOf } from './fakeHome';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  forgetFailures();
  vi.useRealTimers();
});

const lamp = rowOf('a1b2c3d4e', '4', '0', 'CL5');
const door = rowOf('a1b2c3d4e', '4', '21', 'CGDO');

test.each<[what: string, age: number, leftAtOnce: readonly string[]]>([
  ['it came as people went, and stays until they have read it', 30, ['0', '21']],
  ['they have seen it on the page that they leave', 2000, ['21']],
])('%s', (_, age, leftAtOnce) => {
  const told = () => useFailures.getState().map(([, , index]) => index);
  reportFailure(lamp);
  reportFailure(door);
  showFailures(useFailures.getState());
  vi.advanceTimersByTime(age);
  leaveFailures();
  expect(told()).toEqual(leftAtOnce);
  vi.advanceTimersByTime(5000);
  expect(told()).toEqual(['21']); // what is about the house they put away themselves
});

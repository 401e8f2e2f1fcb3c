/*
 * Checks when the simulated home says each watering station runs next, with the clock frozen on a
 * Wednesday at six. Each expectation reads the station's row anew, and the patches build on one
 * another, so their order matters.
 */
import { afterEach, expect, test, vi } from 'vitest';

import { station } from '../../../src/protocol';
import '../../../src/simulator';

const HUB = 'a1b2c3d4e';
const VEGGIES = 3;
const nextRun = (index: number) => {
  const { nextRun: seconds = 0 } = station.read(simulatedHome.row(HUB, '8', String(index)) ?? []);
  return new Date(seconds * 1000);
};

afterEach(() => simulatedHome.reset('family'));

test('stations run in turn when their program is next due, and not at all without one', () => {
  // Today's lawn run at 5:30 is already past at 6:00, so Friday the 8th is next.
  vi.useFakeTimers({ now: new Date(2027, 0, 6, 6, 0) }); // Wednesday; lawns run on Monday, Wednesday and Friday
  simulatedHome.reset('family');
  expect(nextRun(0)).toEqual(new Date(2027, 0, 8, 5, 30));
  expect(nextRun(1)).toEqual(new Date(2027, 0, 8, 5, 48));
  expect(nextRun(VEGGIES)).toEqual(new Date(2027, 0, 6, 6, 45));
  // Three days from Wednesday cover Friday's run, which leaves Monday the 11th.
  simulatedHome.patch(HUB, '7', '0', { RainWait: 'Wait 3 Days' });
  expect(nextRun(0)).toEqual(new Date(2027, 0, 11, 5, 30));
  simulatedHome.patch(HUB, '9', '1', { enabled: '0' });
  expect(nextRun(VEGGIES).getFullYear()).toBe(2038);
});

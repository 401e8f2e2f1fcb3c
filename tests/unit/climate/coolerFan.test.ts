/*
 * Checks which command and percentage one tap on a cooler's fan sends in its mode: 60 goes on to
 * 75, but 75 under a FanMax of 80 goes round to 25, not up to 100.
 */
import { expect, test } from 'vitest';

import { coolerFan } from '../../../src/climate/coolerFan';
import * as part from '../../../src/simulator/households/parts';

test.each([
  [{ FanSpeed: 60, FanMax: 100 }, 'Cool', 'setYlmrFanspeed', 75],
  [{ FanSpeed: 75, FanMax: 80 }, 'Cool', 'setYlmrFanspeed', 25],
  [{ FanSpeed: 60, ExhSpeed: 25, ExhMax: 90 }, 'Exhaust', 'setYlmrExhuastSpeed', 50],
] as const)('a cooler with %j, mode %s: one tap sends %s %i', (fans, mode, command, percent) => {
  const [row = []] = part.acSystem('coolertst', { cpuType: '2', mode, Extra: part.extra(fans) });
  const { next, set } = coolerFan(row);
  expect(set(next)).toEqual(expect.arrayContaining([command, String(percent)]));
});

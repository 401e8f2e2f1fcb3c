/*
 * Checks how single keys build up the text of a number field, and which number that text stands
 * for within its limits.
 */
import { expect, test } from 'vitest';

import { typedNumber, typeKey } from '../../../src/values/typedNumber';

const area = { min: 1, max: 250 };

// A key that would pass the maximum is dropped. '7' stays although it is below 10, as '75' may
// follow, but gives no number yet.
test.each([
  ['250', area, '250', 250],
  ['2500', area, '250', 250],
  ['0', area, '', undefined],
  ['25--', area, '', undefined],
  ['7', { min: 10, max: 99 }, '7', undefined],
  ['75', { min: 10, max: 99 }, '75', 75],
  ['1.5', area, '15', 15],
  ['1.2.5', { ...area, decimal: true }, '1.25', 1.25],
  ['.5', { min: 0, max: 1, decimal: true }, '0.5', 0.5],
  ['05', { min: 0, max: 9 }, '5', 5],
])('keys %s within %o leave "%s"', (keys, limits, text, number) => {
  const typed = [...keys].reduce((held, key) => typeKey(held, key, limits), '');
  expect([typed, typedNumber(typed, limits)]).toEqual([text, number]);
});

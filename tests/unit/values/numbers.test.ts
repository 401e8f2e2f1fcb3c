/*
 * Checks the number helpers: temperatures as text, addresses as integers, moving an entry in a
 * list, summing samples and Base64.
 */
import { expect, test } from 'vitest';

import { btoa } from '../../../src/values/base64';
import * as numbers from '../../../src/values/numbers';
import { tempToDisp1F } from '../../../src/values/temperature';

test.each([
  ['22.5', '22.5'],
  ['2250', '22.5'],
  [2245, '22.5'],
  ['100', '100.0'],
  ['-2.55', '-2.5'],
  ['', '0.0'],
  ['none', '0.0'],
  [undefined, '0.0'],
])('the temperature %j is %s degrees', (given, degrees) => {
  expect(tempToDisp1F(given)).toBe(degrees);
});

test('a phone and a hub are on one network when their masked addresses are equal', () => {
  const masked = (address: string) => numbers.ipToInt(address) & numbers.ipToInt('255.255.255.0');
  expect(masked('192.168.1.40')).toBe(masked('192.168.1.7'));
  expect(masked('192.168.2.40')).not.toBe(masked('192.168.1.7'));
  // One part above 255 turns the whole address into 0.
  expect(numbers.ipToInt('192.168.1.400')).toBe(0);
});

// An entry that stays where it is, or a target past the end, gives false and the old order.
test.each([
  [0, 2, [true, ['b', 'c', 'a']]],
  [2, 0, [true, ['c', 'a', 'b']]],
  [1, 1, [false, ['a', 'b', 'c']]],
  [1, 3, [false, ['a', 'b', 'c']]],
])('moved from %d to %d', (from, to, result) => {
  expect(numbers.reorderArr(['a', 'b', 'c'], from, to)).toEqual(result);
});

// The last sum takes the remainder: 1 + 2 = 3, then 3 + 4 + 5 = 12. A sample of 65535 adds
// nothing, and missing samples leave zeros in front.
test.each([
  [[1, 2, 65535, 4], 2, [3, 4]],
  [[1, 2, 3, 4, 5], 2, [3, 12]],
  [[7], 3, [0, 0, 7]],
  [[], 2, [0, 0]],
])('samples %j in %d sums', (samples, count, sums) => {
  expect(numbers.shrinkArray(samples, count)).toEqual(sums);
});

test('Base64 of bytes', () => {
  expect(['', 'f', 'fo', 'foo', 'ÿ'].map(btoa)).toEqual(['', 'Zg==', 'Zm8=', 'Zm9v', '/w==']);
  expect(() => btoa('€')).toThrow(
    "'btoa' failed: The string to be encoded contains characters outside of the Latin1 range.",
  );
});

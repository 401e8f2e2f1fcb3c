/*
 * Tries `isEmail` at its edges: a last part of 32 letters passes, while 33, a single one or a
 * trailing newline fail.
 */
import { expect, test } from 'vitest';

import { isEmail } from '../../../src/account/checks';

test.each([
  ['kim.lee-9_x@mail-host.example.au', true],
  [`a@b.${'c'.repeat(32)}`, true],
  [`a@b.${'c'.repeat(33)}`, false],
  ['a@b.c', false],
  ['kim@example', false],
  ['kim lee@example.org', false],
  ['kim@example.org\n', false],
  ['', false],
])('%j is an e-mail address: %s', (text, isOne) => {
  expect(isEmail(text)).toBe(isOne);
});

/*
 * Checks the rules for when an AC unit wants a look, and the picture and words for a connection.
 */
import { expect, test } from 'vitest';

import { connectionLook, connectionWords, needsLook } from '../../../src/widgets/headerButtons';

// The lock arrives as text, and "true" is enough, whatever the error says.
test.each([
  [undefined, undefined, false],
  ['', 'false', false],
  ['No Comms', 'false', false],
  ['Status OK', 'false', false],
  ['E5', 'false', true],
  ['OK', 'true', true],
])('an AC unit with the error %j, locked %j, wants a look: %s', (acerr, aclocked, wanted) => {
  expect(needsLook(acerr, aclocked)).toBe(wanted);
});

// The status "lochiccup" changes the picture at 11 but not at 1.
test.each([
  [0, 'comok', 'globe', true, 'no contact'],
  [1, 'comok', 'globe', false, 'through the cloud'],
  [1, 'lochiccup', 'globe', false, 'through the cloud'],
  [10, 'comok', 'link', false, 'local network'],
  [11, 'cpucomerr', 'link', true, 'local network, fault'],
  [11, 'lochiccup', 'waiting', false, 'waiting for an answer'],
] as const)('reached by %i with %s: %s, fault %s, "%s"', (online, status, picture, fault, words) => {
  expect(connectionLook(online, status)).toEqual({ picture, fault });
  expect(connectionWords(online, status)).toBe(words);
});

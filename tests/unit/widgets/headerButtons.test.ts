import { expect, test } from 'vitest';

import { connectionLook, needsLook } from '../../../src/widgets/headerButtons';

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

test.each([
  [0, 'comok', 'globe', true],
  [1, 'comok', 'globe', false],
  [1, 'lochiccup', 'globe', false],
  [10, 'comok', 'link', false],
  [11, 'cpucomerr', 'link', true],
  [11, 'lochiccup', 'waiting', false],
] as const)('reached by %i with %s: %s, fault %s', (online, status, picture, fault) => {
  expect(connectionLook(online, status)).toEqual({ picture, fault });
});

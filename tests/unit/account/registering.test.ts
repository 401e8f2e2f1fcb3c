/*
 * Feeds the rules for a registration form, and for hubs found on the network, with small fixtures.
 * The form rules take a whole store state and answer with one problem or nothing. The hub rules
 * read the raw list twice: hubsToLink makes rows with a state and a text, saysOf sums the list up
 * in words.
 */
import { expect, test } from 'vitest';

import { hubsToLink, saysOf } from '../../../src/account/foundHubs';
import { problemIn, useRegistration } from '../../../src/account/registration';

const good = { ...useRegistration.getState(), firstName: 'Zoë', lastName: 'O’Hara', email: 'z@example.org' };

// 'Gard-7' has six characters, one below the minimum of seven. 'Gardening' is long enough, has
// neither digit nor sign, and gets a different message.
test.each([
  [{ firstName: ' ', password: 'Garden-77' }, 'Invalid First Name Input'],
  [{ lastName: 'a|b', password: 'Garden-77' }, 'Invalid Last Name Input'],
  [{ email: 'z@example', password: 'Garden-77' }, 'Invalid Email Input'],
  [{ password: 'Gard-7' }, 'For greater protection, password require at least 7 characters'],
  [{ password: 'Gardening' }, 'Please check again.'],
  [{ password: 'Garden-77' }, undefined],
])('registering with %j: %s', (typed, problem) => {
  const found = problemIn({ ...good, ...typed });
  if (problem) expect(found?.message[1]).toContain(problem);
  else expect(found).toBeUndefined();
});

const free = { uid: 'e5a7702bc', status: 'OK', name: '' };
const mine = { uid: 'a1b2c3d4e', status: 'Me', name: 'Home' };
const sams = { uid: 'd94b6e2a7', status: 'sam.okafor@beach.example.org', name: 'Sam Okafor' };
const unknown = { uid: 'c30fa58b1', status: '404', name: '' };

// The state decides the order, not the scan: offline, owned, free, own goes in and Ready,
// Preowned, Offline comes out. The account's own hub and a malformed id get no row.
test.each([
  [[unknown, sams, free, mine], ['Ready', 'Preowned', 'Offline'], 'Some of them is available'],
  [[free], ['Ready'], 'on your network. '],
  [[sams], ['Preowned'], "But it isn't available"],
  [[sams, unknown], ['Preowned', 'Offline'], 'But none of them is available'],
  [[{ uid: '../evil', status: 'OK', name: '' }], [], "We couldn't found any Hubs"],
  [[mine], [], 'linked to your account already'],
])('hubs in the network %#', (found, states, says) => {
  const hubs = hubsToLink(found);
  expect(hubs.map(({ state }) => state)).toEqual(states);
  expect(saysOf(found)).toContain(says);
  // Case matters: the owner's name may show with its capital, the small letters of the mail
  // address may not.
  expect(hubs.map((hub) => hub.says).join()).not.toContain('okafor');
});

test('the owner of a hub is only hinted at', () => {
  expect(hubsToLink([sams])[0]?.says).toBe('Reg. by: Sam Okafor(s*@b*)');
});

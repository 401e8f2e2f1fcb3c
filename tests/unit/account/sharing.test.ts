/*
 * Checks how one list of people sharing a hub looks to different accounts. Each row flattens the
 * result to words, so roles, the pending mark and the offered action are compared in one go.
 */
import { expect, test } from 'vitest';

import { sharersFor } from '../../../src/account/sharing';

const person = (name: string, status: '1' | '2') => ({
  firstName: name,
  lastName: 'Lee',
  id: name,
  status,
  email: `${name.toLowerCase()}@example.org`,
});
const entries = [person('Kim', '2'), person('Alex', '2'), person('Sam', '1')];

// The account matches whatever its capitals, as the entries hold addresses in small letters. A
// pending entry shows to the owner, but not to another user or to the invited person; a wall
// controller gets all three with 'buzz'.
test.each([
  ['the owner', 'Kim@example.org', true, ['Kim me owner', 'Alex revoke', 'Sam pending resendOrRevoke']],
  ['a user', 'alex@example.org', false, ['Kim owner', 'Alex me revoke']],
  ['who is only invited', 'sam@example.org', false, ['Kim owner']],
  ['a wall controller', 'halvio_1@HWC', false, ['Kim buzz', 'Alex buzz', 'Sam buzz']],
])('what %s sees of the people who share a hub', (_who, account, isOwner, seen) => {
  const says = sharersFor(account, isOwner, entries).map(({ firstName, isMe, isPending, action, ...is }) =>
    [firstName, isMe && 'me', is.isOwner && 'owner', isPending && 'pending', action].filter(Boolean).join(' '),
  );
  expect(says).toEqual(seen);
});

/*
 * Makes sure that the sections of a group's list leave out no device type that mayJoin lets in.
 */
import { expect, test } from 'vitest';
import { mayJoin, sortGroupDevs } from '../../../src/devices/groups';
import { device } from '../../../src/protocol';
import { deviceTypes } from '../../../src/protocol/words/deviceKinds';

test('every device that may join a group is listed in it', () => {
  // The index keeps rows of different types apart in the sets compared below.
  const rows = deviceTypes
    .map((Type, idx) => device.write({ Type }, ['A1', device.group, String(idx)]))
    .filter(mayJoin);
  const listed = sortGroupDevs(rows).flatMap((section) => section.rows);
  expect(new Set(listed)).toEqual(new Set(rows));
  expect(rows).toHaveLength(deviceTypes.length - 1); // a fireplace stays out
});

/*
 * Covers the progress of a firmware transfer, the check for outdated versions and the search for
 * the system that tells a hub's firmware.
 */
import { expect, test } from 'vitest';

import { loadFirmware } from '../../../src/devices/firmware';
import { follow, isOutdated, isThere, notBegun } from '../../../src/devices/firmwareUpdates';
import { fakeHome, rowOf } from '../data/fakeHome';

// The 20 after 30 is dropped, but after the failure, -1, the next report counts again.
test('late and repeated reports don’t count, a failure can be made up for', () => {
  const reports = [10, 30, 20, 30, -1, 40, 100, 101];
  let transfer = notBegun;
  const seen = reports.map((percent) => {
    transfer = follow(transfer, { ignored: '', percent, report: '' });
    return transfer.percent;
  });
  expect(seen).toEqual([10, 30, 30, 30, -1, 40, 100, 101]);
  // 100 percent isn't the end yet; 101 is.
  expect([isThere({ ...transfer, percent: 100 }), isThere(transfer)]).toEqual([false, true]);
});

// 5.2 counts as newer than 4.28 because the major number decides first.
test.each([
  ['QMVT 4.27 2f5,Q418 3.70 a1', true],
  ['QMVT 4.28 2f5', false],
  ['QMVT 5.2 2f5', false],
  ['Q418 3.70 a1', false],
  ['', false],
])('a hub with "%s" is outdated: %s', (firmware, isOld) => {
  expect(isOutdated(firmware)).toBe(isOld);
});

test.each(['0', '3', '7'])('a hub that has only a system of group %s tells its firmware there', async (group) => {
  // Every other group answers ERR, so the search has to go on past failures.
  fakeHome().reply = ([, , sub]) => (sub === group ? '{"Fmw":"QMVT 4.28 2f5"}' : 'ERR');
  expect(await loadFirmware(rowOf('a1b2c3d4e', '35', '0', 'Bridge'))).toBe('QMVT 4.28 2f5');
});

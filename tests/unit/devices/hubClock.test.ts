/*
 * Tests when the clock of a hub is set. mustBeSet decides from the hub's time and from where the
 * app is, and checkHubClock reads the hub's system row, asks that question and sends
 * setSystemTime. Time is faked, so that days can pass at once.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { checkHubClock, mustBeSet } from '../../../src/devices/hubClock';
import { deviceSystem } from '../../../src/protocol';
import { fakeHome, rowOf } from '../data/fakeHome';

/**
 * vi.mock is moved above the imports, so its factory can use just what vi.hoisted has created by
 * then.
 */
const device = vi.hoisted(() => ({ isOnWall: false }));
vi.mock('../../../src/platform/device', async (original) => ({
  ...(await original<object>()),
  // A getter, so that each test can change the flag after the module has been loaded.
  get IsWallController() {
    return device.isOnWall;
  },
}));

const NOW = new Date(2025, 2, 9, 8, 0, 45).getTime();

beforeEach(() => void vi.useFakeTimers({ now: NOW }));
afterEach(() => void vi.useRealTimers());

// A positive lag means that the hub is behind. Away from the local network whole hours don't
// count, as the phone may be in another time zone: 2 h 20 s leaves 20 s, which is tolerated, but 2
// h 300 s leaves 300 s.
test.each([
  { lag: 45, isLocal: true, set: true },
  { lag: 30, isLocal: true, set: false },
  { lag: -45, isLocal: true, set: false },
  { lag: -3600, isLocal: true, set: true }, // summer time is over
  { lag: -3600, isLocal: false, set: false },
  { lag: 45, isLocal: false, set: true },
  { lag: 2 * 3600 + 20, isLocal: false, set: false }, // the phone is two hours east
  { lag: 2 * 3600 + 20, isLocal: true, set: true },
  { lag: 2 * 3600 + 300, isLocal: false, set: true },
])('a hub clock $lag s behind, on the local network $isLocal: set $set', ({ lag, isLocal, set }) => {
  expect(mustBeSet(new Date(NOW - lag * 1000), isLocal, NOW)).toBe(set);
});

test('each hub of a location is looked at once a day', async () => {
  const hubs = ['clockhub1', 'clockhub2'];
  const slow = new Date(NOW - 300_000);
  const home = fakeHome(...hubs.map((uid) => deviceSystem.write({ clock: slow }, rowOf(uid, '3', '0', 'Devices'))));
  // The waits add up: the looks are at about 0, 5 and 25 hours, and the second comes too early to
  // send anything.
  for (const hours of [0, 5, 20]) {
    await vi.advanceTimersByTimeAsync(hours * 3_600_000);
    for (const uid of hubs) void checkHubClock(uid, true);
    await vi.advanceTimersByTimeAsync(5000);
  }
  expect(home.commands.map(([name, uid]) => `${name} ${uid}`)).toEqual([
    'setSystemTime clockhub1',
    'setSystemTime clockhub2',
    'setSystemTime clockhub1',
    'setSystemTime clockhub2',
  ]);
});

test.each([
  { isOnWall: false, minutes: 10, sent: 1 },
  { isOnWall: true, minutes: 10, sent: 0 },
  { isOnWall: true, minutes: -10, sent: 1 },
])('a hub $minutes minutes ahead, on the wall $isOnWall: set $sent times', async ({ isOnWall, minutes, sent }) => {
  device.isOnWall = isOnWall;
  // Each case needs a hub of its own, since one that has been looked at is left alone for a day.
  const uid = `wall${isOnWall}${minutes}`;
  const clock = new Date(NOW + minutes * 60_000);
  const home = fakeHome(deviceSystem.write({ clock }, rowOf(uid, '3', '0', 'Devices')));
  void checkHubClock(uid, true);
  await vi.advanceTimersByTimeAsync(5000);
  expect(home.commands).toHaveLength(sent);
});

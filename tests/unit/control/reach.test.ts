/*
 * Checks when a hub, or the whole home, counts as lost. Each test changes the list of systems that
 * the fake home returns, has it looked up, and moves fake time on. A hub has to stay out of reach
 * for a while before it is listed as lost, but a single good answer brings it back at once.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { followReach, lookForHubs } from '../../../src/control/reach';
import { appState, initialAppState, isHomeLost, useApp } from '../../../src/state/app';
import { setSelectedSiteId } from '../../../src/state/events';
import { fakeHome } from '../data/fakeHome';

/**
 * The fifth item carries, as JSON, whether the hub is reached locally and through the cloud.
 */
const system = (uid: string, local: number, online: number) => [
  uid,
  '3',
  '0',
  '5',
  JSON.stringify({ local, online }),
  '{}',
  'Devices',
  uid,
];

let native: ReturnType<typeof fakeHome>;
let end = () => {};
/**
 * Sets what both hubs report, each as local and online, and looks them up right away, so no test
 * has to wait for a regular lookup.
 */
const reach = (house: [number, number], garden: [number, number]) => {
  native.lists = { HeaderSystems: [system('house', ...house), system('garden', ...garden)] };
  return lookForHubs();
};
const wait = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);

// The state is reset before following starts, and each test begins with both hubs in reach, so
// that a later loss is a change.
beforeEach(async () => {
  vi.useFakeTimers();
  useApp.setState(initialAppState, true);
  native = fakeHome();
  end = followReach();
  setSelectedSiteId('91');
  await reach([1, 1], [1, 1]);
});
afterEach(() => {
  // Following stops before the state is reset, so the reset can't set it off.
  end();
  useApp.setState(initialAppState, true);
  vi.restoreAllMocks();
});

// After five seconds nothing is lost yet, after ten the hubs out of reach are. The cloud alone is
// enough to reach a hub, and one hub still in reach keeps the home from being lost.
test.each<[what: string, house: [number, number], garden: [number, number], lost: string[], isHomeLost: boolean]>([
  ['through the cloud only', [0, 1], [0, 1], [], false],
  ['but for one of its hubs', [1, 0], [0, 0], ['garden'], false],
  ['no longer', [0, 0], [0, 0], ['house', 'garden'], true],
])('a home that is reached %s', async (_, house, garden, lost, isAway) => {
  await reach(house, garden);
  await wait(5);
  expect(appState().lostHubs).toEqual([]);
  await wait(5);
  expect(appState().lostHubs).toEqual(lost);
  expect(isHomeLost(appState())).toBe(isAway);
  await reach([0, 1], [0, 1]);
  expect(isHomeLost(appState())).toBe(false);
});

test('a hub with two systems counts once, and is reached if one of them says so', async () => {
  const air = (uid: string, local: number) => [uid, '0', '0', '5', JSON.stringify({ local, online: 0 })];
  // The house is reached by its first row but not by its second, and neither row of the garden is
  // reached.
  native.lists = {
    HeaderSystems: [air('house', 1), system('house', 0, 0), air('garden', 0), system('garden', 0, 0)],
  };
  await lookForHubs();
  await wait(10);
  expect(appState()).toMatchObject({ lostHubs: ['garden'], nearHubs: ['house'] });
  expect(isHomeLost(appState())).toBe(false);
  // With the house out of the list, the hub that is left is one already lost, so the home is lost
  // without a further wait.
  native.lists = { HeaderSystems: [air('garden', 0), system('garden', 0, 0)] };
  await lookForHubs();
  expect(isHomeLost(appState())).toBe(true);
});

// The hubs are gone for 25 seconds in all, but never for more than five in a row, because each
// good answer starts the count again.
test('a hub that is gone for a moment again and again isn’t lost', async () => {
  for (let round = 0; round < 4; round++) {
    await reach([0, 0], [0, 0]);
    await wait(5);
    await reach([0, 1], [0, 1]);
    await wait(1);
  }
  await reach([0, 0], [0, 0]);
  await wait(5);
  expect(appState().lostHubs).toEqual([]);
});

// A missing network counts at once, with no wait. Selecting another site empties the list of lost
// hubs, so the hub of the new site gets its own waiting time.
test('without a network nothing of the home is reached, and another location begins anew', async () => {
  useApp.setState({ sitelist: [['9', '1']], networkUsable: false });
  expect(isHomeLost(appState())).toBe(true);
  useApp.setState({ networkUsable: true });
  await reach([0, 0], [0, 0]);
  await wait(10);
  expect(isHomeLost(appState())).toBe(true);
  native.lists = { HeaderSystems: [system('flat', 0, 0)] };
  setSelectedSiteId('92');
  await wait(1);
  expect(appState().lostHubs).toEqual([]);
});

test('who isn’t signed in misses the hubs that were in the house', async () => {
  native.lists = { '': [['house', '3', '0', '5', '1', '0', 'Devices', 'House']] };
  useApp.setState({ signedIn: false, theme: 'older' });
  // Gives the first list time to be taken in; a hub that was never seen couldn't be missed when
  // the list turns empty.
  await wait(1);
  native.lists = { '': [] };
  await wait(20);
  expect(isHomeLost(appState())).toBe(true);
});

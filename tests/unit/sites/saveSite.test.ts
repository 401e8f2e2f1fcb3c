/*
 * Checks that renaming a location writes the list of systems and pins as they are at that moment,
 * not as the caller last saw them. A fake home answers the queries and records the commands, and
 * save() returns the result together with what was sent.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { saveSite } from '../../../src/sites/saveSite';
import { initialAppState, useApp } from '../../../src/state/app';
import { fakeHome, rowOf } from '../data/fakeHome';

const HUB = 'a1b2c3d4e';
const GUEST = 'b7c9d0e1f';
const before = { name: 'Home', systems: [HUB] };
const renamed = { ...before, name: 'Cottage' };

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  useApp.setState(initialAppState, true);
  vi.restoreAllMocks();
});

async function save(native: ReturnType<typeof fakeHome>) {
  const done = saveSite('91', before, renamed);
  // The save is started first and awaited later, because timers it may wait for move only when
  // they are run here.
  await vi.runAllTimersAsync();
  return [await done, native.commands.map((command) => command.slice(3))];
}

test('a location is written with what is pinned there now, and not at all while nobody tells', async () => {
  const native = fakeHome();
  const site = (name: string, ...systems: string[]) => [['9', '1', '0', '0', name, '', systems.join()]];
  native.lists = {
    Sites: site('Home', HUB, GUEST), // another phone has added one
    PinnedComps: [rowOf(HUB, '4', '3', 'CL5')],
    PinnedScenes: [rowOf(HUB, '6', '0', 'FAV')],
  };
  // The reply also changes the list, so a later read finds the new name.
  native.reply = () => {
    native.lists.Sites = site('Cottage', HUB, GUEST);
    return 'OK';
  };
  const written = ['Site', '91', 'Cottage', `${HUB},${GUEST}`, `${HUB}_4_3`, `${HUB}_6_0`];
  expect(await save(native)).toEqual([true, [written]]);

  // Emptied so that the second expectation sees nothing of the first save.
  native.commands = [];
  native.answers.PinnedScenes = () => {
    throw new Error('no answer');
  };
  expect(await save(native)).toEqual([false, []]);
});

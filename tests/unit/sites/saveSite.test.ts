import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { saveSite } from '../../../src/sites/saveSite';
import { initialAppState, useApp } from '../../../src/state/app';
import { fakeHome, rowOf } from '../data/fakeHome';

const HUB = 'a1b2c3d4e';
const home = ['9', '1', '0', '0', 'Home', '', HUB];
const renamed = { name: 'Cottage', systems: [HUB] };

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  useApp.setState(initialAppState, true);
  vi.restoreAllMocks();
});

async function save(native: ReturnType<typeof fakeHome>) {
  const done = saveSite('91', home, renamed, []);
  await vi.runAllTimersAsync();
  return [await done, native.commands.map((command) => command.slice(3))];
}

test('a location is written with what is pinned there now, and not at all while nobody tells', async () => {
  const native = fakeHome();
  const sites = [['9', '1', '0', '0', 'Cottage', '', HUB]];
  native.lists = {
    Sites: sites,
    PinnedComps: [rowOf(HUB, '4', '3', 'CL5')],
    PinnedScenes: [rowOf(HUB, '6', '0', 'FAV')],
  };
  expect(await save(native)).toEqual([true, [['Site', '91', 'Cottage', HUB, `${HUB}_4_3`, `${HUB}_6_0`]]]);

  native.commands = [];
  native.answers.PinnedScenes = () => {
    throw new Error('no answer');
  };
  expect(await save(native)).toEqual([false, []]);
});

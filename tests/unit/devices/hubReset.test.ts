import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { resetHub } from '../../../src/devices/hubReset';
import { acSystem, hub, site } from '../../../src/protocol';
import { initialAppState, useApp } from '../../../src/state/app';
import { fakeHome, rowOf } from '../data/fakeHome';

const uid = 'resethub1';
const row = hub.write({ Type: 'Bridge' }, [uid, '35', '', '0']);
const system = acSystem.write({ NoOfZones: 8 }, [uid, '0', '0', '2']);
const home = site.write({ name: 'Home', systems: ['otherhub1', uid] }, ['9', '2', '0', '0']);
const pins = {
  PinnedComps: [rowOf(uid, '1', '0', 'AIRCONCONS'), rowOf('otherhub1', '4', '0', 'CGPO'), rowOf(uid, '4', '3', 'CGPO')],
  PinnedScenes: [rowOf(uid, '2', '0', '')],
};

beforeEach(() => {
  vi.useFakeTimers();
  useApp.setState({ sitelist: [site.write({ name: 'Beach' }, ['9', '1', '0', '0']), home] });
});
afterEach(() => {
  vi.restoreAllMocks();
  useApp.setState({ sitelist: initialAppState.sitelist });
});

test('a hub like new keeps its location, whose other devices and scenes stay pinned', async () => {
  const fake = fakeHome(row, system);
  fake.lists = pins;
  fake.reply = ([, , , idx]) => (Number(idx) >= 8 ? 'ERR' : 'OK'); // it has no more zones
  const done = resetHub(row);
  await vi.runAllTimersAsync();
  expect(await done).toBe(true);
  const named = (name: string) => fake.commands.filter(([called]) => called === name);
  expect(named('setZoneType')).toHaveLength(14);
  expect(named('renameAirconZone').at(-1)).toEqual(['renameAirconZone', uid, '1', '13', '2', 'Zone 14']);
  expect(fake.commands.at(-1)?.slice(3)).toEqual([
    'Site',
    '92',
    'Home',
    `otherhub1,${uid}`,
    'otherhub1_4_0',
    `${uid}_2_0`,
  ]);
});

test('it stops with the first order that the hub refuses', async () => {
  const fake = fakeHome(row, system);
  fake.reply = ([name]) => (name === 'setLockZoneNames' ? 'ERR' : 'OK');
  const done = resetHub(row);
  await vi.runAllTimersAsync();
  expect(await done).toBe(false);
  expect(fake.commands.at(-1)?.[0]).toBe('setLockZoneNames');
});

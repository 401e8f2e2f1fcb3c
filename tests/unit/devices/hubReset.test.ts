/*
 * Tests resetHub, which brings a hub back to its first state by a series of commands and finally
 * writes its location anew. A fake hub applies each command to its own rows, so the reset can see
 * whether an order took effect. It may also refuse an order or silently forget it, which decides
 * whether the reset goes on, repeats itself or gives up.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { resetHub } from '../../../src/devices/hubReset';
import { acSystem, type Call, hub, site, zone } from '../../../src/protocol';
import { rowAfter } from '../../../src/protocol/outcome';
import { initialAppState, useApp } from '../../../src/state/app';
import { fakeHome, rowOf } from '../data/fakeHome';

const uid = 'resethub1';
const row = hub.write({ Type: 'Bridge' }, [uid, '35', '', '0']);
const system = acSystem.write({ NoOfZones: 8 }, [uid, '0', '0', '2']);
const zones = Array.from({ length: 8 }, (_, idx) =>
  zone.write({ Type: 'ZONE', name: 'Study', ZoneType: 'auto', SensType: 4 }, [uid, '1', String(idx), '2']),
);
const home = site.write({ name: 'Home', systems: ['otherhub1', uid] }, ['9', '2', '0', '0']);
/**
 * Pins of both hubs, to tell what the reset removes from what it must leave.
 */
const pins = {
  PinnedComps: [rowOf(uid, '1', '0', 'AIRCONCONS'), rowOf('otherhub1', '4', '0', 'CGPO'), rowOf(uid, '4', '3', 'CGPO')],
  PinnedScenes: [rowOf(uid, '2', '0', '')],
};

beforeEach(() => {
  vi.useFakeTimers();
  // Beach has no systems and comes first, so the hub's location has to be found by its systems.
  useApp.setState({ sitelist: [site.write({ name: 'Beach' }, ['9', '1', '0', '0']), home] });
});
afterEach(() => {
  vi.restoreAllMocks();
  useApp.setState({ sitelist: initialAppState.sitelist });
});

/** Does as it is told, and refuses zones that it doesn't have. */
function hubThat(forgets: (command: Call, before: number) => boolean = () => false) {
  const fake = fakeHome(row, system, ...zones);
  fake.lists = pins;
  fake.reply = (command) => {
    // The first three columns, hub, group and index, tell which row a command is meant for.
    const held = fake.rows.find((each) => each.slice(0, 3).join() === command.slice(1, 4).join());
    // Commands with X in place of a hub, such as manageSite, have no row and succeed.
    if (!held) return command[1] === 'X' ? 'OK' : 'ERR';
    // Counts earlier sendings of the same command; the one being answered is in the list already,
    // hence the minus one.
    const before = fake.commands.filter((each) => each.join() === command.join()).length - 1;
    // A forgotten command is answered with OK all the same, so the reset can notice it just by the
    // row.
    if (!forgets(command, before)) fake.set(rowAfter(held, command));
    return 'OK';
  };
  return fake;
}
async function reset() {
  // Not awaited until the timers have run, as the reset waits on them and would never end.
  const done = resetHub(row);
  await vi.runAllTimersAsync();
  return done;
}

test('a hub like new keeps its location, whose other devices and scenes stay pinned', async () => {
  const fake = hubThat();
  expect(await reset()).toBe(true);
  const named = (name: string) => fake.commands.filter(([called]) => called === name);
  expect(named('setZoneType')).toHaveLength(14);
  expect(named('renameAirconZone').at(-1)).toEqual(['renameAirconZone', uid, '1', '13', '2', 'Zone 14']);
  // The hub's own pinned devices are gone, while its pinned scene and the other hub's device stay.
  expect(fake.commands.at(-1)?.slice(3)).toEqual([
    'Site',
    '92',
    'Home',
    `otherhub1,${uid}`,
    'otherhub1_4_0',
    `${uid}_2_0`,
  ]);
});

test.each([
  { times: 1, isDone: true },
  { times: 2, isDone: false },
])('a hub that forgets a zone’s type $times times is like new: $isDone', async ({ times, isDone }) => {
  // Zone 3 ignores its type the first one or two times: one repetition is made, a second isn't.
  const fake = hubThat(([name, , , idx], before) => name === 'setZoneType' && idx === '3' && before < times);
  expect(await reset()).toBe(isDone);
  expect(fake.commands.at(-1)?.[0]).toBe(isDone ? 'manageSite' : 'setZoneType');
});

test('it stops with the first order that the hub refuses', async () => {
  const fake = fakeHome(row, system);
  fake.reply = ([name]) => (name === 'setLockZoneNames' ? 'ERR' : 'OK');
  expect(await reset()).toBe(false);
  expect(fake.commands.at(-1)?.[0]).toBe('setLockZoneNames');
});

/*
 * Checks the pure rules behind the scene and room editors: which names are accepted, how times and
 * days switch a schedule, and which commands a changed room needs. Plain values go in and results
 * come out, with no timers or simulated home between them.
 */
import { expect, test } from 'vitest';

import { component, room } from '../../../src/protocol';
import type { SceneSchedule } from '../../../src/protocol/texts/sceneSchedule';
import { nameProblem, savedName } from '../../../src/scenes/nameProblem';
import { withDays, withTimes } from '../../../src/scenes/scheduleWords';
import { emptyRoom, roomChanges } from '../../../src/sites/saveRoom';

// A slot word followed by a number counts as no name, in lower case too; `Scene One` and `Pool 2`
// are names.
test.each([
  ['Favourite 3', false],
  ['scene 12', false],
  ['Program 1', false],
  ['', false],
  ['Scene One', true],
  ['Pool 2', true],
])('a scene called "%s": %s', (name, isFine) => {
  expect(nameProblem(name) === undefined).toBe(isFine);
});

// The 3 in `Fav 3` comes from slot 2 plus one, not from the typed `Favourite 8`. The name already
// stored is kept even though it is a numbered one.
test.each([
  ['', 'Fav 3'],
  ['Favourite 8', 'Fav 3'],
  ['Favourite 3', 'Favourite 3'],
  [' Naps ', 'Naps'],
])('a stored favourite renamed "%s" is called "%s"', (typed, name) => {
  const stored = component.write({ name: 'Favourite 3' }, ['hub', '2', '2', '2']);
  expect(savedName(typed, stored)).toEqual({ name });
});

const seven = { hour: 7, minute: 0 };
const nine = { hour: 9, minute: 30 };
/**
 * `never` has neither times nor days, while `off` has both and was switched off. That difference
 * decides whether new times or days switch a schedule on.
 */
const never: SceneSchedule = { enabled: false, times: {}, days: 0 };
const off: SceneSchedule = { enabled: false, times: { start: seven }, days: 62 };

test.each([
  ['the first time starts it, every day', never, { start: seven }, { enabled: true, days: 127 }],
  ['on the days chosen before', { ...never, days: 65 }, { stop: nine }, { enabled: true, days: 65 }],
  ['a schedule switched off stays so', off, { start: seven, stop: nine }, { enabled: false, days: 62 }],
  ['without any time nothing runs', { ...off, enabled: true }, {}, { enabled: false, days: 62 }],
])('%s', (_, schedule, times, expected) => {
  expect(withTimes(schedule, times)).toEqual({ ...expected, times });
});

// Taking away all days keeps the times, so the next day chosen can switch the schedule on again.
// `off` still has its days and therefore stays off.
test('a schedule without days is off, and with its first days on', () => {
  const weekdays = { ...off, enabled: true };
  expect(withDays(weekdays, 0)).toEqual({ ...weekdays, enabled: false, days: 0 });
  expect(withDays(withDays(weekdays, 0), 2)).toEqual({ ...weekdays, days: 2 });
  expect(withDays(off, 2).enabled).toBe(false);
});

// The kitchen's id is 9102, the site id followed by the room number in two digits. Scene 0 leaves
// the site and scene 1 another room, scene 2 had no place to leave, and scene 3 wasn't chosen.
test('a scene that moves into a room leaves its old place; nothing else is sent', () => {
  const kitchen = room.write({ siteId: '91', roomNo: '2', name: 'Kitchen' });
  const scene = (slot: string, roomId: string) =>
    component.write({ name: `Scene ${slot}`, roomId }, ['hub', '6', slot, '3']);
  const scenes = [scene('0', '91'), scene('1', '9103'), scene('2', ''), scene('3', '9104')];
  const before = { ...emptyRoom, name: 'Kitchen' };
  expect(roomChanges(kitchen, before, before, scenes)).toEqual([]);
  const changes = roomChanges(kitchen, before, { ...before, scenes: ['hub_6_0', 'hub_6_1', 'hub_6_2'] }, scenes);
  expect(changes.map((call) => call.join(' '))).toMatchInlineSnapshot(`
    [
      "manageSite X Modify RemovePinScene 91 hub 6 0",
      "manageRoom X Modify RemovePinScene 9103 hub 6 1",
      "manageRoom X Modify DevsAndScenes 9102  hub_6_0,hub_6_1,hub_6_2",
    ]
  `);
});

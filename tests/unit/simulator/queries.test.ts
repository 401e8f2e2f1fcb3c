/*
 * Asks the simulated home for lists that it works out from its rows, and changes rows in between
 * to see the lists follow. The simulator is imported for its side effect alone, which provides the
 * global simulatedHome that the tests share and reset.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';

import { sortGroupDevs } from '../../../src/devices/groups';
import '../../../src/simulator';
import { prepare } from '../../../src/simulator/queries';

const HUB = 'a1b2c3d4e';
beforeEach(() => simulatedHome.reset('family'));
afterEach(() => simulatedHome.reset('family'));

test('messages name what needs attention, until it is mended', () => {
  // Queries anew at each call, so every check sees the rows as last patched.
  const subjects = () => simulatedHome.query(['Msgs']).map((row) => `${row[6]} ${row[7]}`);
  expect(subjects()).not.toContain('ZONE Main Bedroom');
  simulatedHome.patch(HUB, '1', '2', { battery: '3' });
  expect(subjects()).toContain('ZONE Main Bedroom');
  // Battery '3' warns and '0' does not, so the number is no charge level.
  simulatedHome.patch(HUB, '1', '2', { battery: '0', rfSignal: '0' });
  expect(subjects()).not.toContain('ZONE Main Bedroom');
});

test('a neglected home has something to say of everything that can warn', () => {
  simulatedHome.reset('neglected');
  const kinds = new Set(simulatedHome.query(['Msgs']).map((row) => row[6]));
  // A Set keeps the order of first appearance, so this fixes the order of the kinds as well.
  expect([...kinds]).toEqual(['Aircon', 'ZONE', 'SWITCH', 'Irrigation', 'STATION', 'Monitor', 'WhatsNew']);
});

test('recipes start with what can happen and act on what can be set, but on no free slots', async () => {
  // The query is asked only after this has been awaited.
  await prepare('UsableTriggersActions');
  // The first row carries the number of triggers and the second is skipped. With a count of 3,
  // names 0 to 2 are triggers and the rest actions.
  const [[count = ''] = [], , ...usable] = simulatedHome.query(['UsableTriggersActions']);
  const names = usable.map((row) => row[6] ?? '');
  const [triggers, actions] = [names.slice(0, Number(count)), names.slice(Number(count))];
  const uses = (name: string) => [triggers.includes(name), actions.includes(name)];

  expect(uses('Living Lamp')).toEqual([true, true]);
  expect(uses('Switch 1')).toEqual([true, false]);
  expect(uses('All Off')).toEqual([false, true]);
  expect(uses('Fireplace')).toEqual([false, false]);
  expect(names.filter((name) => /^(Favourite|Program|Scene) \d$/.test(name))).toEqual([]);
});

test('a device group lists its members, then the wall switches that work on it', () => {
  const listing = simulatedHome.query(['GroupDevs', HUB, '4', '1']);
  expect(listing.map((row) => row[6])).toEqual(['CL5', 'CL5', 'CACD', 'SWITCH']);
  // The counts add up to five for four listed rows, so the titles are no plain division of the
  // listing.
  expect(sortGroupDevs(listing).map(({ title, rows }) => `${title} ${rows.length}`)).toEqual([
    'Light 3',
    'Wall Switch 1',
    'Sensor 1',
  ]);
});

test('what a camera saw is drawn once', () => {
  const seen = () => simulatedHome.query(['SecurityEvents', HUB, '0']).find((row) => row[8] === 'human');
  const first = seen();
  expect(first?.[12]).toMatch(/^data:image/);
  simulatedHome.patch(HUB, '4', '0', { name: 'Lamp' });
  // Compares identity: after an unrelated change the same row object must come back, not an equal
  // one with a new picture.
  expect(seen()).toBe(first);
});

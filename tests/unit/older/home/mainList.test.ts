/*
 * Checks what the older main list asks of a hub, and which hubs it takes to stand at another
 * location than the chosen one.
 */
import { expect, test } from 'vitest';

import { isElsewhere, requestFor } from '../../../../src/older/home/mainList';

const HUB = 'a1b2c3d4e';
const row = (sub: string, garageDoors = '', strikes = '') =>
  [HUB, sub, '0', '5', '1', '0', '', '', garageDoors, '', '', '', strikes] as const;

// The part after the x names the door: 'Closed0x12' gives 12, and of 'Open1x4|Closed0x9' only the
// first counts, giving 4. Without a door or strike the hub's id stands alone.
test.each([
  ['the door on its card', [row('0'), row('3', 'Closed0x12')], `${HUB}|12`],
  ['the first of several', [row('3', 'Open1x4|Closed0x9'), row('7')], `${HUB}|4`],
  ['a door strike', [row('3', 'None', '0x10@7')], `${HUB}|10@7`],
  ['no door', [row('3', 'None'), row('7')], HUB],
])('a hub is asked once, for %s', (_, rows, entry) => {
  expect(requestFor(rows)).toEqual(['Hardwares', entry]);
});

const location = (id: string, hubs: string) => [id[0] ?? '', id[1] ?? '', '0', '0', 'Somewhere', '', hubs] as const;
const sitelist = [location('91', HUB), location('92', 'd94b6e2a7')];

// A hub counts as elsewhere only if another location lists it; one that no location lists doesn't.
test.each([
  ['of the chosen location', '91', HUB, false],
  ['of another one', '92', HUB, true],
  ['of none', '92', 'c30fa58b1', false],
  ['while none is chosen', '', HUB, false],
])('which hubs stand elsewhere: one %s', (_, selectedsiteid, uid, expected) => {
  expect(isElsewhere({ sitelist, selectedsiteid }, uid)).toBe(expected);
});

test('no hub shows in the demo home, whoever has it', () => {
  const demo = { sitelist: [...sitelist, location('89', '000000001')], selectedsiteid: '89' };
  // With 89 chosen this is reversed for c30fa58b1: it is listed nowhere and still counts as
  // elsewhere.
  expect([HUB, 'c30fa58b1', '000000001'].map((uid) => isElsewhere(demo, uid))).toEqual([true, true, false]);
});

/*
 * Checks the colours that lights take from the loudness of music, which depend on the present
 * level and the one before.
 */
import { expect, test } from 'vitest';

import { musicColour, trackColour } from '../../../src/devices/musicLights';

// The same two levels give red when rising and blue when falling. 900 is cut to 255, and a
// negative earlier level gives no colour.
test.each([
  { before: 150, level: 200, colour: [200, 66, 75] },
  { before: 200, level: 150, colour: [151, 150, 255] },
  { before: 150, level: 201, colour: [65, 75, 201] },
  { before: 200, level: 200, colour: [200, 100, 66] },
  { before: 0, level: 900, colour: [255, 0, 22] },
  { before: -9, level: 150, colour: undefined },
])('from level $before to $level: $colour', ({ before, level, colour }) => {
  expect(musicColour(level, before)).toEqual(colour);
});

test.each([
  { before: 120, level: 90, colour: [90, 28, 169] },
  { before: 0, level: 0, colour: [0, 0, 255] },
  { before: 40, level: 255, colour: [255, 183, 45] },
])('within a track from $before to $level: $colour', ({ before, level, colour }) => {
  expect(trackColour(level, before)).toEqual(colour);
});

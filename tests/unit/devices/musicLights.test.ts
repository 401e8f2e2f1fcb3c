import { expect, test } from 'vitest';

import { musicColour } from '../../../src/devices/musicLights';

test.each([
  { before: 150, level: 200, colour: [200, 66, 75] },
  { before: 200, level: 150, colour: [151, 150, 255] },
  { before: 150, level: 201, colour: [65, 75, 201] },
  { before: 200, level: 200, colour: [200, 100, 66] },
  { before: 0, level: 900, colour: [255, 0, 22] },
  { before: 150, level: 100, colour: undefined },
  { before: -9, level: 150, colour: undefined },
])('from level $before to $level: $colour', ({ before, level, colour }) => {
  expect(musicColour(level, before)).toEqual(colour);
});

/*
 * Checks how meterBands lays coloured bands along an arc from 18° to 342°. The first pair holds
 * the total and the colour of what is left over, the others one band each. With a total of 100, a
 * band of 30 covers 97.2° of the 324°, hence 18 to 115.
 */
import { expect, test } from 'vitest';

import { type MeterScale, meterBands } from '../../../../src/widgets/dials/meterBands';

test.each<[string, MeterScale | undefined, string[]]>([
  [
    'two bands and the rest',
    [
      [100, 'grey'],
      [30, 'green'],
      [40, 'red'],
    ],
    ['green 18-115', 'red 115-245', 'grey 245-342'],
  ],
  [
    'a full scale has no rest',
    [
      [50, 'grey'],
      [50, 'green'],
    ],
    ['green 18-342'],
  ],
  [
    'bands beyond the total stop at the end',
    [
      [100, 'grey'],
      [80, 'green'],
      [80, 'red'],
      [9, 'blue'],
    ],
    ['green 18-277', 'red 277-342'],
  ],
  [
    'empty bands are left out',
    [
      [100, 'grey'],
      [0, 'green'],
      [-5, 'red'],
      [50, 'blue'],
    ],
    ['blue 18-180', 'grey 180-342'],
  ],
  [
    'no total',
    [
      [0, 'grey'],
      [5, 'red'],
    ],
    [],
  ],
  ['no scale', undefined, []],
])('%s', (_, scale, arcs) => {
  expect(meterBands(scale).map(({ color, from, to }) => `${color} ${Math.round(from)}-${Math.round(to)}`)).toEqual(
    arcs,
  );
});

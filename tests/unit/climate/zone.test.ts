import { expect, test } from 'vitest';

import { zoneSetpointRange } from '../../../src/climate/zone';
import { rowOf } from '../data/fakeHome';

test.each([
  { limitsOn: '0', max: '2600', min: '2000', range: [15, 30] },
  { limitsOn: '1', max: '2850', min: '1850', range: [18, 28] },
  { limitsOn: '1', max: '28.5', min: '5', range: [15, 28] },
  { limitsOn: '1', max: '', min: 'undefined', range: [15, 30] },
])('limits $limitsOn, $min to $max: setpoints from $range.0 to $range.1', ({ limitsOn, max, min, range }) => {
  const row = rowOf('zonetest2', '1', '0', 'ZONE', { 24: limitsOn, 25: max, 26: min });
  expect(Object.values(zoneSetpointRange(row))).toEqual(range);
});

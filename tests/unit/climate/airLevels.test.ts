/*
 * Checks how air readings become words. Borders are tested from both sides, because a reading on
 * the border belongs to the level below it; then a whole record is read to see which groups and
 * texts appear.
 */
import { expect, test } from 'vitest';

import { airLevel } from '../../../src/climate/airLevels';
import { airReadings } from '../../../src/climate/airReadings';
import { airQuality } from '../../../src/protocol';

// A VOC of 60 is still Great and 61 is Good; for humidity both 35 and 65 are Comfortable. Object
// keys are strings, hence Number before the call.
test.each([
  ['VOCs', { 60: 'Great', 61: 'Good', 200: 'Good', 2030: 'Fair', 2031: 'Poor' }],
  ['CO2', { 350: 'Great', 600: 'Great', 601: 'Good', 1400: 'Fair', 1401: 'Poor' }],
  ['InRH', { 34: 'Dry', 35: 'Comfortable', 65: 'Comfortable', 66: 'Humid' }],
  ['AQI', { 0: 'Great', 50: 'Great', 150: 'Fair', 300: 'Unhealthy', 301: 'Hazadous' }],
] as const)('%s: on which side of each border a reading is', (measure, levels) => {
  const found = Object.keys(levels).map((reading) => [reading, airLevel(measure, Number(reading))]);
  expect(Object.fromEntries(found)).toEqual(levels);
});

// An eco2 of 399 drops the indoor group even though voc is given; 450 brings it in. Outdoor
// humidity isn't set, so it shows a dash and no level.
test('without a sensor inside only the air outside is told; what nobody knows has no level', () => {
  const told = (eco2: number) => airReadings(airQuality.write({ eco2, voc: 10, outdoorAqi: 22 }));
  expect(told(399).map(({ title }) => title)).toEqual(['Outdoor Air']);
  expect(told(450).map(({ title }) => title)).toEqual(['Indoor Air', 'Outdoor Air']);
  expect(told(450)[1]?.readings).toEqual([
    { measure: 'AQI', name: 'AQI', text: '22', level: 'Great' },
    { measure: 'OutRH', name: 'RH', text: '–' },
  ]);
});

/*
 * Pins down what a split unit offers for its brand, when its temperature counts as a reading, and
 * that scenes and recipes cope with an unlisted brand. The brand selects the lists of fan speeds
 * and swings, and brand and mode together decide whether a setpoint or fan speed can be set.
 */
import { expect, test } from 'vitest';

import {
  getSplitUnitFanArrayWithUnitBrand,
  getSplitUnitSwingArrayWithUnitBrand,
  hasSplitFanSpeeds,
  hasSplitSetpoint,
  splitTemperature,
} from '../../../src/climate/splitUnit';
import { splitUnit } from '../../../src/protocol';
import { getActionSelection } from '../../../src/recipes/offers';
import { memberKind } from '../../../src/scenes/memberKinds';

const modes = ['Cool', 'Heat', 'Vent', 'Dry', 'Auto'];
const levels = ['Quiet', 'Level 1', 'Level 2', 'Level 3', 'Level 4', 'Level 5'];

test.each([
  { brand: 1, fans: ['Low', 'Medium', 'High'], swings: [0, 2], noSetpoint: [], noFan: ['Dry', 'Auto'] },
  { brand: 2, fans: levels, swings: [0, 1, 2, 3], noSetpoint: [], noFan: ['Dry'] },
  { brand: 3, fans: levels, swings: [0, 1, 2, 3], noSetpoint: ['Vent'], noFan: ['Dry', 'Auto'] },
  { brand: undefined, fans: ['Low', 'Medium', 'High'], swings: [0, 2], noSetpoint: [], noFan: ['Dry'] },
])('what split units of brand $brand offer', ({ brand, fans, swings, noSetpoint, noFan }) => {
  expect(getSplitUnitFanArrayWithUnitBrand(brand)).toEqual(fans);
  expect(getSplitUnitSwingArrayWithUnitBrand(brand)).toEqual(swings);
  expect(modes.filter((mode) => !hasSplitSetpoint(brand, mode))).toEqual(noSetpoint);
  expect(modes.filter((mode) => !hasSplitFanSpeeds(brand, mode))).toEqual(noFan);
});

// The text is in tenths of a degree, so 234 gives 23.4. A valid flag of 0, a zero and an empty
// text each give undefined.
test.each([
  ['234', '1', 23.4],
  ['234', '0', undefined],
  ['0', '1', undefined],
  ['', '1', undefined],
])('a reading of "%s", valid %s, is %s°', (Temp, valid, degrees) => {
  const { at } = splitUnit;
  // Overwrites two fields of an otherwise default row by index. It needs ?? here, since || would
  // drop the empty reading and test the default text instead.
  const row = splitUnit.write({}).map((text, i) => ({ [at.Temp]: Temp, [at.tempValid]: valid })[i] ?? text);
  expect(splitTemperature(row)).toBe(degrees);
});

test('a unit of a brand that nobody knows has the usual fan speeds, in scenes and recipes as well', () => {
  // Brand 9 isn't in the table above, so speed 3 has to be named from the Low, Medium, High list.
  const row = splitUnit.write({ Type: 'SPLITUNIT', brand: 9 }, ['a1b2c3d4e', '30', '1', '625']);
  expect(memberKind(row)?.says({ on: true, fan: 3 }, row)).toBe('high fan');
  expect(getActionSelection(row).map(({ key }) => key)).toContain('Fan Speed');
});

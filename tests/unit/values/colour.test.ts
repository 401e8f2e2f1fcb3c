/*
 * Checks the conversions between hue, RGB, packed integers and colour names, and the scale of
 * whites. The wheel has red at 90°, so its hues lie a quarter turn ahead of the usual HSL ones.
 */
import { expect, test } from 'vitest';

import {
  getColorNameByRGB,
  getColorTempNameByKelvin,
  hslToRGBA,
  hslToRGBAVarL,
  percentage2Kelvin,
  rgbIntToSpectrumRGB,
  rgbToSpectrumRGB,
  spectrumRGBToHSL,
  whiteTone,
} from '../../../src/values/colour';

// Green, usually at 120°, stands at 210° here; magenta at 300° passes the full circle and lands on
// 30°.
test.each([
  { hue: 90, colour: [255, 0, 0] },
  { hue: 150, colour: [255, 255, 0] },
  { hue: 210, colour: [0, 255, 0] },
  { hue: 270, colour: [0, 255, 255] }, // between two sectors of the wheel
  { hue: 330, colour: [0, 0, 255] },
  { hue: 30, colour: [255, 0, 255] },
])('the wheel shows $colour at $hue° and finds it there again', ({ hue, colour: [r = 0, g = 0, b = 0] }) => {
  expect(hslToRGBA(hue)).toEqual({ r, g, b });
  expect(spectrumRGBToHSL(rgbIntToSpectrumRGB(r, g, b))).toBe(hue);
});

// At a quarter of the lightness red is 127.5, which is rounded to 128. Above one half the other
// two channels rise instead, until all is white.
test.each([
  [0, { r: 0, g: 0, b: 0 }],
  [0.25, { r: 128, g: 0, b: 0 }],
  [0.75, { r: 255, g: 128, b: 128 }],
  [1, { r: 255, g: 255, b: 255 }],
])('red at lightness %d', (lightness, colour) => expect(hslToRGBAVarL(90, lightness)).toEqual(colour));

test('a row and a picker write the same packed colour', () => {
  // Red is the highest of the three bytes, and the row's channels come as strings.
  expect(rgbToSpectrumRGB('1', '2', '3')).toBe(0x010203);
  expect(spectrumRGBToHSL(0x808080)).toBe(90); // grey has no hue and stands with red
});

// A colour that has no name gives an empty string, as the last row shows.
test.each([
  [[255, 0, 0], 'red'],
  [[0, 255, 0], 'green'],
  [[0, 0, 255], 'blue'],
  [[255, 192, 203], 'pink'],
  [[178, 34, 34], 'firebrick'],
  [[220, 20, 60], 'crimson'],
  [[250, 128, 114], 'salmon'],
  [[255, 99, 71], 'tomato'],
  [[255, 127, 80], 'coral'],
  [[255, 165, 0], 'orange'],
  [[255, 215, 0], 'gold'],
  [[255, 230, 140], 'khaki'],
  [[255, 255, 0], 'yellow'],
  [[255, 228, 181], 'moccasin'],
  [[255, 250, 205], 'lemonchiffon'],
  [[10, 20, 30], ''],
])('%j is called "%s"', ([r = 0, g = 0, b = 0], name) => expect(getColorNameByRGB(r, g, b)).toBe(name));

test('whites run from cool to warm', () => {
  const name = (percentage: number) => getColorTempNameByKelvin(percentage2Kelvin(percentage));
  expect([0, 50, 100].map(name)).toEqual(['Daylight', 'Neutral White', 'Warm White']);
  // The percentage counts warmth, so 0 is the coolest white. Object.values compares the channels
  // in the order in which whiteTone creates its keys.
  expect([0, 50, 100].map((percentage) => Object.values(whiteTone(percentage)))).toEqual([
    [181, 253, 245],
    [255, 255, 255],
    [251, 224, 184],
  ]);
});

/*
 * Checks that sixteen series colours can be told apart, in dark and light mode, with full colour
 * vision and without red or green. Each colour goes from hex digits to linear light, through the
 * matrix of the eye and into Oklab, where plain distance stands for the difference seen. Every
 * pair must keep a minimum distance, and some pairs a larger one.
 */
import { expect, test } from 'vitest';

import { seriesColor } from '../../../src/theme/colors';

type Three = readonly [number, number, number];
/**
 * Multiplies a matrix, given by its rows, with a vector.
 */
const times = (rows: readonly Three[], [a, b, c]: Three) => rows.map((row) => row[0] * a + row[1] * b + row[2] * c);

/** What is left of red, green and blue, after Machado, Oliveira and Fernandes (2009). */
const eyes: Readonly<Record<string, readonly Three[]>> = {
  'all colours': [
    [1, 0, 0],
    [0, 1, 0],
    [0, 0, 1],
  ],
  'no red': [
    [0.152, 1.053, -0.205],
    [0.115, 0.786, 0.099],
    [-0.004, -0.048, 1.052],
  ],
  'no green': [
    [0.367, 0.861, -0.228],
    [0.28, 0.673, 0.047],
    [-0.012, 0.043, 0.969],
  ],
};

/** In a space (Oklab) in which 0.02 is a difference that people just see. */
function seen(colour: string, eye: readonly Three[]): readonly number[] {
  // The offsets step over the '#': '#ff8000' is read as ff, 80 and 00.
  const light = [1, 3, 5].map((at) => {
    const part = Number.parseInt(colour.slice(at, at + 2), 16) / 255;
    return part <= 0.04 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4;
  });
  // The matrices can lead out of the range: pure green gives 1.053 in the first row of 'no red'
  // and is cut to 1.
  const left = times(eye, light as unknown as Three).map((part) => Math.min(1, Math.max(0, part)));
  const cones = times(
    [
      [0.4122, 0.5363, 0.0514],
      [0.2119, 0.6807, 0.1074],
      [0.0883, 0.2817, 0.63],
    ],
    left as unknown as Three,
  ).map(Math.cbrt);
  return times(
    [
      [0.2105, 0.7936, -0.0041],
      [1.978, -2.4286, 0.4506],
      [0.0259, 0.7828, -0.8087],
    ],
    cones as unknown as Three,
  );
}

test.each(
  Object.keys(eyes).flatMap((eye) => [true, false].map((isDark) => [eye, isDark ? 'dark' : 'light', isDark] as const)),
)('who sees %s tells sixteen circuits apart when it is %s', (eye, _, isDark) => {
  const colours = Array.from({ length: 16 }, (_, i) => seen(seriesColor({ isDark }, i) ?? '', eyes[eye] ?? []));
  const apart = (a: number, b: number) =>
    Math.hypot(...(colours[a] ?? []).map((part, i) => part - (colours[b]?.[i] ?? 0)));
  // Each pair occurs once, the smaller index first, which makes 120 pairs of sixteen colours.
  const pairs = colours.flatMap((_, a) => colours.slice(0, a).map((_, b) => [b, a] as const));
  expect(pairs.filter(([a, b]) => apart(a, b) < 0.07)).toEqual([]);
  // As a is below b, this holds neighbours and all pairs among the first six to the larger
  // distance.
  expect(pairs.filter(([a, b]) => (b === a + 1 || b < 6) && apart(a, b) < 0.13)).toEqual([]);
});

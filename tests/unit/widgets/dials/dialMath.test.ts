/*
 * Checks the geometry and the rounding behind the dials without drawing anything. Points become
 * angles and back, angles become values on a stepped scale and back, and the last two tables cover
 * the hit area of the ring and the levels of a straight track. One ring, made for a box of 240 by
 * 300, serves all tests that need one.
 */
import { describe, expect, test } from 'vitest';

import {
  cartesianToPolar,
  dialScale,
  isOnRing,
  levelTrack,
  polarToCartesian,
  ringIn,
  toStep,
} from '../../../../src/widgets/dials/dialMath';

const ring = ringIn({ width: 240, height: 300 });
const { centre, radius } = ring;

// Angles start straight below the centre and grow clockwise as seen on the screen, where y grows
// downwards.
test.each([
  ['straight below', 0, 1, 0],
  ['left', -1, 0, 90],
  ['above', 0, -1, 180],
  ['right', 1, 0, 270],
  ['just right of straight below', 0.01, 1, 359.4],
])('a point %s lies at its dial angle', (_, x, y, angle) => {
  const point = { x: centre.x + x * radius, y: centre.y + y * radius };
  expect(cartesianToPolar(point, centre)).toBeCloseTo(angle, 1);
  expect(polarToCartesian(angle, ring).x).toBeCloseTo(point.x, 0);
  expect(polarToCartesian(angle, ring).y).toBeCloseTo(point.y, 0);
});

describe('a scale', () => {
  // Without low and high a scale runs from 20° to 340°. Steps are rounded to whole degrees: 15
  // steps over 320° are 21.33° each, which gives 20, 41, 63 and 84.
  test.each([
    ['the setpoint dial', { min: 15, max: 30, step: 1 }, [20, 41, 63, 84]],
    ['half degrees', { min: 15, max: 30, step: 0.5 }, [20, 31, 41, 52]],
    ['percentages', { min: -50, max: 50, step: 5 }, [20, 36, 52, 68]],
    ['a dial along one side', { min: 0, max: 100, step: 25, low: 20, high: 160 }, [20, 55, 90, 125]],
  ])('has a grid of whole degrees: %s', (_, scale, grid) => {
    const { stepize, angleOf, valueAt } = dialScale(scale);
    expect(grid.map((angle) => stepize(angle + 4))).toEqual(grid);
    // Rounded angles give values slightly off the step: 41° is about 15.98, which toStep turns
    // into 16.
    const values = grid.map((angle) => toStep(valueAt(angle), scale));
    expect(values).toEqual(grid.map((_angle, index) => scale.min + index * scale.step));
    expect(values.map(angleOf)).toEqual(grid);
  });

  test.each([
    [5, 20],
    [355, 340],
  ])('a touch in the gap at %d° goes to the nearer end', (angle, end) => {
    expect(dialScale({ min: 15, max: 30, step: 1 }).stepize(angle)).toBe(end);
    expect(dialScale({ min: 0, max: 100 }).stepize(angle)).toBe(end);
  });

  test('without any travel it stays at its low end', () => {
    const { stepize, angleOf, valueAt } = dialScale({ min: 30, max: 30, step: 1 });
    expect([angleOf(30), valueAt(stepize(200))]).toEqual([20, 30]);
  });
});

// The reach is measured along x and y apart, and the limit itself is outside. On a diagonal, 28
// off the ring is 19.8 each way and hits; 29 is 20.5 and misses.
test.each([
  ['above the centre, just within reach', 180, 19, true],
  ['above the centre, at its limit', 180, 20, false],
  ['above the centre, within reach on the inside', 180, -19, true],
  ['on a diagonal, where it reaches farther', 135, 28, true],
  ['on a diagonal, beyond it', 135, 29, false],
])('the ring is hit %s', (_, angle, off, isHit) => {
  const point = polarToCartesian(angle, { centre, radius: radius + off });
  expect(isOnRing(point, ring, 20)).toBe(isHit);
});

// Places beyond the track are held at its ends. Halfway from 1 to 100 is 50.5, rounded to 51; from
// 30 it is 65. A locked track is laid out from 1.
test.each([
  ['a light without a limit', 0, { isLocked: false, at: [1, 51, 100] }],
  ['a dimmer from 30 up', 30, { isLocked: false, at: [30, 65, 100] }],
  ['a limit of 100', 100, { isLocked: true, at: [1, 51, 100] }],
  ['no limit to be had', Number.NaN, { isLocked: true, at: [1, 51, 100] }],
])('levels along a straight track: %s', (_, brigLimit, { isLocked, at }) => {
  const track = levelTrack(brigLimit, 200);
  expect(track.isLocked).toBe(isLocked);
  expect([-40, 100, 240].map(track.levelAt)).toEqual(at);
  expect(at.map(track.placeOf)).toEqual([0, expect.closeTo(100, -1), 200]);
  expect(track.placeOf(0)).toBe(0);
});

/*
 * Tests the rules of a colour puzzle: how tiles are shuffled, which swaps are accepted and how a
 * tile gets its colour.
 */
import { expect, test } from 'vitest';

import { colourOf, gridOf, isSolved, levelOf, placeAt, shuffled, swapped } from '../../../src/devices/colourGame';

const grid = gridOf(0, false);
/**
 * In the solved order each tile's number is its place; the corners are 0, 4, 40 and 44.
 */
const sorted = Array.from({ length: 45 }, (_, place) => place);

test('a shuffle mixes all tiles but the corners', () => {
  const tiles = shuffled(grid, () => 0.4);
  expect([...tiles].sort((a, b) => a - b)).toEqual(sorted);
  expect([0, 4, 40, 44].map((corner) => tiles[corner])).toEqual([0, 4, 40, 44]);
  expect(isSolved(tiles)).toBe(false);
});

// A refused swap returns the very array it was given, so comparing identity is enough.
test.each([
  ['a tile', 6, 7, true],
  ['a corner', 0, 7, false],
  ['onto a corner', 6, 44, false],
  ['onto itself', 6, 6, false],
  ['beside the grid', 6, placeAt(grid, 1.01, 0.5), false],
  ['above the grid', 6, placeAt(grid, 0.5, -0.01), false],
])('%s that is drawn from %s to %s changes places: %s', (_, from, to, isTaken) =>
  expect(swapped(grid, sorted, from, to) !== sorted).toBe(isTaken),
);

// Tile 2 lies halfway between corners 0 and 4: green is (239 + 203) / 2 = 221.
test('corners have their own colours, and what lies between them is mixed', () => {
  const colours = [0, 4, 40, 44, 2].map((tile) => Object.values(colourOf(grid, levelOf(0), tile)).join());
  expect(colours).toEqual(['255,239,213', '255,203,0', '255,0,0', '240,255,255', '255,221,107']);
});

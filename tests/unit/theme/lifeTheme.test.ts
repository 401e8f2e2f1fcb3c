/*
 * Checks the measures that buildLifeTheme derives from a screen: the zoom, the room left beside
 * the navigation bar and the blocks in a row. The last test compares the dimmed text colours of
 * both modes.
 */
import { expect, test } from 'vitest';

import { lifeColors } from '../../../src/theme/colors';
import { buildLifeTheme } from '../../../src/theme/LifeTheme';

/**
 * The builder takes the height before the width, the table below lists the width first.
 */
const themeOf = (width: number, height: number) => buildLifeTheme(false, height, width);

test.each([
  { screen: [392, 800], zoom: 1.0144, usable: [392, 729], blocks: 3 },
  { screen: [260, 563], zoom: 1, usable: [260, 493], blocks: 2 }, // a phone's browser at 150 %
  { screen: [320, 200], zoom: 1, usable: [250, 200], blocks: 2 }, // a computer's at 400 %
  { screen: [360, 640], zoom: 1, usable: [360, 570], blocks: 3 },
  { screen: [600, 1024], zoom: 1.1756, usable: [600, 941.7], blocks: 4 },
  { screen: [800, 1280], zoom: 1.0184, usable: [800, 1208.7], blocks: 4 },
  { screen: [1280, 800], zoom: 1.0184, usable: [1208.7, 800], blocks: 7 },
] as const)('a screen of $screen has $blocks blocks in a row', ({ screen: [width, height], zoom, usable, blocks }) => {
  const { constants } = themeOf(width, height);
  expect(constants.zoomfactor).toBeCloseTo(zoom, 3);
  expect(constants.devWidth).toBeCloseTo(usable[0], 0);
  expect(constants.devHeight).toBeCloseTo(usable[1], 0);
  expect(constants.noOfBlocksPerRow).toBe(blocks);
  // On a screen wider than high the bar takes its room from the width, as 1280 becomes 1208.7, and
  // nothing at the bottom.
  expect(constants.naviBottomHeight).toBeCloseTo(width > height ? 0 : 70 * zoom, 1);
});

test('dark mode has one dimmed colour for texts, light mode two', () => {
  expect(lifeColors(true).secondaryTextColorDim15).toBe('rgba(221,221,221,0.5)');
  expect(lifeColors(false).secondaryTextColorDim15).toBe('rgba(141,141,141,0.15)');
});

/*
 * Checks that the theme's texts stand out from their grounds by the WCAG contrast ratio. Colour
 * strings become channels with an alpha, each ground is laid over the page and the ink over that,
 * and the two luminances give the ratio. Pairs that fall short come back by name, so a failing
 * test says which they are.
 */
import { expect, test } from 'vitest';

import { colorsOf, type LifeColors } from '../../../src/theme/colors';

type Light = readonly [red: number, green: number, blue: number, alpha: number];

const named: Readonly<Record<string, string>> = { white: '255,255,255', black: '0,0,0', orange: '255,165,0' };

function lightOf(color: string): Light {
  // Colours must be in the table or in rgb notation: 'rgba(221,221,221,0.5)' is stripped to
  // 221,221,221,0.5, and a missing fourth part means opaque.
  const [red = 0, green = 0, blue = 0, alpha = 1] = (named[color] ?? color.replace(/[^\d.,]/g, ''))
    .split(',')
    .map(Number);
  return [red, green, blue, alpha];
}

/** What is seen of a colour on another one. */
const over = ([r, g, b, a]: Light, [red, green, blue]: Light): Light => [
  r * a + red * (1 - a),
  g * a + green * (1 - a),
  b * a + blue * (1 - a),
  1,
];

/**
 * Runs from 0 for black to 1 for white; the channels are made linear before they are weighted.
 */
function luminance([red, green, blue]: Light): number {
  const [r = 0, g = 0, b = 0] = [red, green, blue].map((part) => {
    const share = part / 255;
    return share <= 0.04 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * r + 0.7152 * g + 0.0722 * b;
}

const inks = ['primaryTextColor', 'secondaryTextColor', 'activeInkColor', 'dangerColor', 'warnColor'] as const;
const grounds = ['appBgColor', 'cardBgColor', 'btnBgColor', 'btnDisableBgColor'] as const;

/** Texts that are paler than small ones may be, as "text on ground". */
function pale(colors: LifeColors): string[] {
  const page = lightOf(colors.appBgColor);
  const isPale = (ink: keyof LifeColors, ground: keyof LifeColors) => {
    // The ground may be translucent itself, so it is blended with the page before the ink is laid
    // on it.
    const below = over(lightOf(colors[ground]), page);
    // Sorted because the lighter one belongs above the fraction line, be it ink or ground. White
    // on black gives 1.05 / 0.05 = 21.
    const [dark = 0, light = 0] = [luminance(below), luminance(over(lightOf(colors[ink]), below))].sort(
      (a, b) => a - b,
    );
    return (light + 0.05) / (dark + 0.05) < 4.5;
  };
  const pairs = [
    ['onActiveColor', 'btnActiveBgColor'] as const,
    ...inks.flatMap((ink) => grounds.map((ground) => [ink, ground] as const)),
  ];
  return pairs.filter(([ink, ground]) => isPale(ink, ground)).map((pair) => pair.join(' on '));
}

test.each([
  ['the usual interface', 'life', false],
  ['its dark side', 'life', true],
  ['the older interface', 'older', true],
] as const)('who needs more contrast reads all texts of %s', (_, look, isDark) => {
  expect(pale(colorsOf(look, isDark, true))).toEqual([]);
});

test('on the blue of the older interface everybody reads small texts', () => {
  expect(pale(colorsOf('older', true))).toEqual([]);
});

/**
 * Colours of lights. A packed colour is red × 65536 + green × 256 + blue. A spectrum hue is an angle of
 * the app's colour wheels: the usual hue turned by 90°, so that red stands at 90.
 */
import { clamp } from './numbers';

export interface RGB {
  r: number;
  g: number;
  b: number;
}

export const rgbIntToSpectrumRGB = (r: number, g: number, b: number): number => r * 65536 + g * 256 + b;

/** As `rgbIntToSpectrumRGB`, from the texts of a light's row. */
export const rgbToSpectrumRGB = (r: string, g: string, b: string): number =>
  rgbIntToSpectrumRGB(Number(r), Number(g), Number(b));

export const spectrumRGBToRgb = (packed: number): [r: number, g: number, b: number] => [
  (packed >> 16) & 255,
  (packed >> 8) & 255,
  packed & 255,
];

/** The spectrum hue of a packed colour, in whole degrees. */
export function spectrumRGBToHSL(packed: number): number {
  const [r, g, b] = spectrumRGBToRgb(packed);
  const max = Math.max(r, g, b);
  const range = max - Math.min(r, g, b);
  let sector = 0;
  if (range === 0) sector = 0;
  else if (r === max) sector = (g - b) / range + (g < b ? 6 : 0);
  else if (g === max) sector = (b - r) / range + 2;
  else sector = (r - g) / range + 4;
  const hue = sector * 60;
  return Math.round(hue > 270 ? hue - 270 : hue + 90);
}

/** From 0.5 (full) to 1 (white): how pale a packed colour is. Darker colours count as full. */
export function paleness(packed: number): number {
  const channels = spectrumRGBToRgb(packed);
  return Math.max(0.5, (Math.max(...channels) + Math.min(...channels)) / 510);
}

/** The colour of a spectrum hue at a lightness from 0 (black) to 1 (white), fully saturated. */
export function hslToRGBAVarL(spectrumHue: number, lightness: number): RGB {
  const hue = spectrumHue < 90 ? spectrumHue + 270 : spectrumHue - 90;
  const strong = 1 - Math.abs(2 * lightness - 1);
  const middle = strong * (1 - Math.abs(((hue / 60) % 2) - 1));
  const sectors = [
    [strong, middle, 0],
    [middle, strong, 0],
    [0, strong, middle],
    [0, middle, strong],
    [middle, 0, strong],
    [strong, 0, middle],
  ] as const;
  const [r, g, b] = sectors[Math.floor(hue / 60)] ?? [0, 0, 0];
  const channel = (part: number) => Math.round((part + lightness - strong / 2) * 255);
  return { r: channel(r), g: channel(g), b: channel(b) };
}

export const hslToRGBA = (spectrumHue: number): RGB => hslToRGBAVarL(spectrumHue, 0.5);

/**
 * Names by the shape of a colour: for red, green and blue "3" full, "2" between, "1" lowest. Within a shape
 * one channel decides, and the last name whose threshold it reaches holds.
 */
const namesByShape: Record<string, readonly (readonly [threshold: number, name: string])[]> = {
  311: [[255, 'red']],
  131: [[255, 'green']],
  113: [[255, 'blue']],
  331: [[0, 'yellow']],
  133: [[255, 'cyan']],
  313: [[255, 'magenta']],
  333: [[255, 'white']],
  321: [
    [0, 'red'],
    [99, 'tomato'],
    [127, 'coral'],
    [165, 'orange'],
    [215, 'gold'],
    [228, 'moccasin'],
    [230, 'khaki'],
    [250, 'lemonchiffon'],
  ],
  231: [
    [0, 'green'],
    [160, 'yellow'],
  ],
  132: [
    [0, 'green'],
    [128, 'cyan'],
  ],
  123: [
    [0, 'blue'],
    [128, 'cyan'],
  ],
  213: [
    [0, 'blue'],
    [100, 'purple'],
    [200, 'magenta'],
  ],
  312: [
    [0, 'red'],
    [60, 'crimson'],
    [128, 'pink'],
  ],
  211: [[0, 'firebrick']],
  212: [[0, 'crimson']],
  221: [[114, 'salmon']],
};
const decidedByRed = ['213', '231', '311'];
const decidedByGreen = ['123', '321', '131'];

/** A name for a colour, or "" when none comes near. */
export function getColorNameByRGB(r: number, g: number, b: number): string {
  const level = (value: number, other: number, third: number) =>
    value === 255 ? '3' : value <= Math.min(other, third) ? '1' : '2';
  const shape = level(r, g, b) + level(g, r, b) + level(b, r, g);
  const decisive = decidedByRed.includes(shape) ? r : decidedByGreen.includes(shape) ? g : b;
  return namesByShape[shape]?.findLast(([threshold]) => decisive >= threshold)?.[1] ?? '';
}

const COOLEST = 6500;
const WARMEST = 2700;

/** Colour temperatures travel as percentages from 0 (cool) to 100 (warm). */
export const percentage2Kelvin = (percentage: number): number =>
  COOLEST - ((COOLEST - WARMEST) * clamp(percentage, 0, 100)) / 100;

export function getColorTempNameByKelvin(kelvin: number): string {
  if (kelvin >= 5750) return 'Daylight';
  if (kelvin >= 4850) return 'Cool White';
  if (kelvin >= 4000) return 'Neutral White';
  if (kelvin >= 3200) return 'Soft White';
  return 'Warm White';
}

const coolTint = [181, 253, 245] as const;
const warmTint = [251, 224, 184] as const;

/** What a white looks like, from 0 (cool) to 100 (warm). */
export function whiteTone(percentage: number): RGB {
  const warmth = clamp(percentage, 0, 100) / 50 - 1;
  const tint = warmth < 0 ? coolTint : warmTint;
  const channel = (index: 0 | 1 | 2) => Math.round(255 - (255 - tint[index]) * Math.abs(warmth));
  return { r: channel(0), g: channel(1), b: channel(2) };
}

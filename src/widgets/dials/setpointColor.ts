/*
 * Blends linearly between neighbouring colours of a table to turn a dial angle into an rgb string;
 * below 20 and above 340 the end colours stay.
 */
import { clamp } from '../../values/numbers';

const stops = [
  [70, 140, 232],
  [64, 184, 216],
  [104, 203, 160],
  [196, 211, 104],
  [250, 190, 72],
  [247, 134, 62],
  [232, 74, 78],
] as const;

/** Cool at a dial's low end, warm at its high end. */
export function setpointColor(angle: number): string {
  // Angle 100 gives 0.25 * 6 = 1.5, halfway between the second and third stops.
  const place = clamp((angle - 20) / 320, 0, 1) * (stops.length - 1);
  const from = stops[Math.floor(place)] ?? stops[0];
  const to = stops[Math.ceil(place)] ?? from;
  const channel = (index: 0 | 1 | 2) => Math.round(from[index] + (to[index] - from[index]) * (place % 1));
  return `rgb(${channel(0)},${channel(1)},${channel(2)})`;
}

import { clamp } from '../../values/numbers';
import type { Point } from './dialMath';

/** Where the bars of `count` fan speeds stand in a drawing, and which of them a touch means. */
export function speedBars(count: number, { width, height }: { width: number; height: number }, zoom: number) {
  const unit = (0.8 * width) / (2 * count + 3);
  const left = 0.15 * width;
  return {
    barWidth: Math.min(25 * zoom, 1.5 * unit),
    bars: Array.from({ length: count }, (_, speed) => ({
      x: left + (2 * speed + 2) * unit,
      bottom: 0.7 * height,
      top: 0.1 * height + ((count - speed) * 0.5 * height) / count,
    })),
    isTap: ({ x }: Point) => x > left + 2 * unit - 50 && x < left + (2 * count + 2) * unit + 10,
    /** The nearest; of two at the same distance the higher one, whatever floating point makes of it. */
    speedAt: ({ x }: Point) => clamp(Math.round(((x - left) / unit - 2) / 2 + 1e-6), 0, count - 1),
  };
}

/** What stands behind the pictures of a tile. Lengths are points. */
import { Circle, Rect } from '../drawing/svg';
import type { Back } from './kinds';

/**
 * The radius follows the width alone, so the disc touches all four edges only in a square tile.
 */
export const disc =
  (color: string): Back =>
  (width, height) => <Circle cx={width / 2} cy={height / 2} r={width / 2} fill={color} />;

export const sheet =
  (color: string, radius = 1): Back =>
  (width, height) => <Rect width={width} height={height} rx={radius} fill={color} />;

/**
 * Leaves 2 points free at the left, top and bottom, and 1 at the right.
 */
export const plate =
  (color: string): Back =>
  (width, height) => <Rect x={2} y={2} width={width - 3} height={height - 4} rx={3} fill={color} />;

/**
 * A stroke lies half on each side of its line. Starting 2.5 in with a stroke of 5 puts its outer
 * edge exactly on the tile's edge.
 */
export const border =
  (color: string): Back =>
  (width, height) => (
    <Rect x={2.5} y={2.5} width={width - 5} height={height - 5} fill="none" stroke={color} strokeWidth={5} />
  );

/** The coloured frame around a zone's mode. */
export const zoneFrame =
  (color: string): Back =>
  (width, height) => (
    <>
      <Rect y={1} width={width - 2} height={height - 2} rx={5} fill={color} />
      <Rect x={2.5} y={3.5} width={width - 7} height={height - 7} rx={3} fill="white" />
    </>
  );

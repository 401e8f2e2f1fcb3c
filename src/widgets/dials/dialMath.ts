/**
 * Where things lie on dials and sliders, in layout points of their own drawing. Dial angles are degrees clockwise
 * from straight below the centre: 90 is on the left, 180 at the top, 270 on the right.
 */
import { clamp } from '../../values/numbers';

export interface Point {
  x: number;
  y: number;
}

/** The circle that a dial's knob moves on. */
export interface Ring {
  centre: Point;
  radius: number;
}

/** The ring of a dial that fills a drawing of this size. */
export const ringIn = ({ width, height }: { width: number; height: number }): Ring => ({
  centre: { x: width / 2, y: height / 2 },
  radius: (0.835 * Math.min(width, height)) / 2,
});

export function polarToCartesian(angle: number, { centre, radius }: Ring): Point {
  const turn = ((angle - 270) * Math.PI) / 180;
  return { x: centre.x + radius * Math.cos(turn), y: centre.y + radius * Math.sin(turn) };
}

/** The dial angle in which a point lies from the centre, from 0 to below 360. */
export function cartesianToPolar(point: Point, centre: Point): number {
  const angle = (Math.atan2(centre.x - point.x, point.y - centre.y) * 180) / Math.PI;
  return angle < 0 ? angle + 360 : angle;
}

export const distance = (a: Point, b: Point): number => Math.hypot(a.x - b.x, a.y - b.y);

/** Whether a point is less than `reach` off the ring, across and down each. */
export function isOnRing(point: Point, ring: Ring, reach: number): boolean {
  const nearest = polarToCartesian(cartesianToPolar(point, ring.centre), ring);
  return Math.abs(nearest.x - point.x) < reach && Math.abs(nearest.y - point.y) < reach;
}

/** The path of an arc, drawn clockwise. */
export function arc(from: number, to: number, ring: Ring): string {
  const start = polarToCartesian(from, ring);
  const end = polarToCartesian(to, ring);
  const isLong = to - from > 180 ? 1 : 0;
  return `M${start.x} ${start.y}A${ring.radius} ${ring.radius} 0 ${isLong} 1 ${end.x} ${end.y}`;
}

/** The values of a dial and the angles between which they lie. */
export interface Scale {
  min: number;
  max: number;
  /** Without one the knob runs smoothly. */
  step?: number;
  /** The ends of the travel: 20° and 340° unless told otherwise. */
  low?: number;
  high?: number;
}

/** Values, angles and snapping of one scale. A scale without any travel stays at its low end. */
export function dialScale({ min, max, step = 0, low = 20, high = 340 }: Scale) {
  const span = max - min;
  const travel = high - low;
  const isUsable = span > 0;
  const steps = step > 0 ? span / step : 0;
  const hold = (angle: number) => clamp(angle, low, high);
  return {
    hold,
    /** Its ends are one. */
    isRound: travel === 360,
    /** In whole degrees; a value beyond an end lies beyond the travel. */
    angleOf: (value: number) => (isUsable ? low + Math.round(((value - min) * travel) / span) : low),
    valueAt: (angle: number) => (isUsable ? ((angle - low) * span) / travel + min : min),
    /** The nearest angle of the scale's grid, in whole degrees, held to the travel. */
    stepize: (angle: number) =>
      hold(
        isUsable && steps ? Math.round((Math.round(((angle - low) * steps) / travel) * travel) / steps + low) : angle,
      ),
  };
}

/**
 * The values to which a finger turns a dial's knob, from where it has got hold of it. The knob keeps its distance to the
 * finger, and stays at an end of its travel until the finger has come back there: the other end lies just across the gap.
 */
export function turnKnob(scale: Scale, centre: Point, start: Point, value: number): (point: Point) => number {
  const { min, max } = scale;
  const { angleOf, valueAt, stepize, hold, isRound } = dialScale(scale);
  let finger = cartesianToPolar(start, centre);
  let knob = hold(angleOf(value));
  return (point) => {
    const now = cartesianToPolar(point, centre);
    const turn = now - finger;
    knob += turn - 360 * Math.round(turn / 360); // the shorter way round
    finger = now;
    if (isRound) knob = ((knob % 360) + 360) % 360;
    return clamp(toStep(valueAt(stepize(knob)), scale), min, max);
  };
}

/** The value of a scale's grid that is nearest; removes what the whole degrees of a snapped angle leave. */
export function toStep(value: number, { min, step = 0 }: Pick<Scale, 'min' | 'step'>): number {
  if (!(step > 0)) return value;
  return Number((min + Math.round((value - min) / step) * step).toFixed(6));
}

/** A straight track for a brightness from `brigLimit`, the lowest that its light allows, to 100. */
export function levelTrack(brigLimit: number, length: number, least = 1) {
  const isLocked = !(brigLimit < 100); // no travel is left, or nobody knows how much
  const lowest = isLocked ? least : Math.max(least, brigLimit);
  return {
    isLocked,
    lowest,
    levelAt: (along: number) => Math.round(clamp(along / length, 0, 1) * (100 - lowest) + lowest),
    placeOf: (level: number) => Math.round(clamp((level - lowest) / (100 - lowest), 0, 1) * length),
  };
}

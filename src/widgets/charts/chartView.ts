/** What of a chart's samples is in view, and how fingers change it: plain functions, for every kind of chart. */
import { clamp } from '../../values/numbers';

export interface View {
  /** 1 shows all samples. */
  zoom: number;
  /** The first sample in view. */
  start: number;
}

/** How far a kind of chart can be drawn apart, and how much slower than the finger it moves. */
export interface Pace {
  maxZoom: number;
  panDivisor: number;
}
export const barPace: Pace = { maxZoom: 8, panDivisor: 3 };
export const linePace: Pace = { maxZoom: 10, panDivisor: 2.2 };

export const wholeView: View = { zoom: 1, start: 0 };

const visible = (count: number, zoom: number) => Math.round(count / zoom);

/** The samples in view: from the first to before the last number. */
export function windowOf({ zoom, start }: View, count: number): readonly [from: number, to: number] {
  return [start, Math.min(start + visible(count, zoom), count)];
}

const startingAt = (start: number, zoom: number, count: number): number =>
  clamp(start, 0, Math.max(0, count - visible(count, zoom)));

/** Fingers that are so far apart, in points, show the chart as it was when they came down. */
const PINCH = 150;

/** Draws the samples apart around the one that lies between the fingers. */
export function pinched(base: View, distance: number, centre: number, count: number, { maxZoom }: Pace): View {
  const zoom = clamp((distance / PINCH) * base.zoom, 1, maxZoom);
  return { zoom, start: startingAt(Math.round(centre - count / zoom / 2), zoom, count) };
}

/** A finger that moves to the left brings later samples. */
export function panned(base: View, way: number, width: number, count: number, { panDivisor }: Pace): View {
  const [, end] = windowOf(base, count);
  return { ...base, start: startingAt(Math.round(base.start - (way * end) / width / panDivisor), base.zoom, count) };
}

/** A finger must go so far, and take so long, before it moves the chart; all else is a tap. */
export const isPan = (way: number, ms: number): boolean => Math.abs(way) > 20 && ms > 50;

/** The round numbers that a scale is marked with. */
export interface Scale {
  low: number;
  high: number;
  marks: readonly number[];
}

const STEPS = [1, 2, 2.5, 5, 10];

/** A scale over these values with some three marks. One that has nothing to show still has a height. */
export function scaleOf(values: readonly (number | undefined)[], fromZero: boolean): Scale {
  const known = values.filter((value) => value !== undefined);
  const lowest = Math.min(fromZero || known.length === 0 ? 0 : Number.POSITIVE_INFINITY, ...known);
  const highest = Math.max(lowest, ...known);
  const isFlat = highest === lowest;
  const bottom = isFlat && lowest !== 0 ? lowest - 0.5 : lowest;
  const top = isFlat ? bottom + 1 : highest;
  const span = top - bottom;
  const power = 10 ** Math.floor(Math.log10(span / 3));
  const step = (STEPS.find((each) => each * power >= span / 3) ?? 10) * power;
  const low = Math.floor(bottom / step) * step;
  const count = Math.max(1, Math.ceil((top - low) / step - 1e-9));
  const marks = Array.from({ length: count + 1 }, (_, i) => Number((low + i * step).toPrecision(12)));
  return { low, high: marks.at(-1) ?? 1, marks };
}

/** The places of the labels that have room below the samples in view. */
export function labelled([from, to]: readonly [number, number], most: number): readonly number[] {
  const count = to - from;
  const every = Math.max(1, Math.ceil(count / most));
  return Array.from({ length: count }, (_, i) => from + i).filter((place) => place % every === 0);
}

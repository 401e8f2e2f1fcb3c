/** What of a chart's samples is in view, and how fingers change it: plain functions, for every kind of chart. */
import { clamp } from '../../values/numbers';

export interface View {
  /** 1 shows all samples. */
  zoom: number;
  /** The first sample in view. */
  start: number;
}

/** How a kind of chart is drawn apart. */
export interface Stretch {
  maxZoom: number;
  /** Fingers that are so far apart, in points, show it as it was; by default those that are as far apart as at first. */
  usual?: number;
}
export const barStretch: Stretch = { maxZoom: 8, usual: 150 };
export const lineStretch: Stretch = { maxZoom: 10 };

export const wholeView: View = { zoom: 1, start: 0 };

const visible = (count: number, zoom: number) => Math.max(1, Math.round(count / zoom));

const startingAt = (start: number, zoom: number, count: number): number =>
  clamp(Math.round(start), 0, Math.max(0, count - visible(count, zoom)));

/** The samples in view: from the first to before the last number. Another month may have fewer than when it was set. */
export function windowOf({ zoom, start }: View, count: number): readonly [from: number, to: number] {
  const from = startingAt(start, zoom, count);
  return [from, from + visible(count, zoom)];
}

/** Draws the samples apart. What lies at this part of the width, from 0 to 1, stays there. */
export function zoomed(view: View, factor: number, at: number, count: number, { maxZoom }: Stretch): View {
  const zoom = clamp(view.zoom * factor, 1, maxZoom);
  return { zoom, start: startingAt(view.start + at * (visible(count, view.zoom) - visible(count, zoom)), zoom, count) };
}

/** Moves the samples by a part of the width: to the left brings later ones. */
export function panned(view: View, way: number, count: number): View {
  return { ...view, start: startingAt(view.start - way * visible(count, view.zoom), view.zoom, count) };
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

/** How many samples lie between two labels: round hours and days, and in a day's log of two minutes each round times. */
const usualSteps = [1, 2, 3, 4, 6, 12];
const minuteSteps = [1, 5, 15, 30, 60, 90, 120, 180, 360];

/** The places of the labels that have room below the samples in view. */
export function labelled([from, to]: readonly [number, number], most: number, isDense: boolean): readonly number[] {
  const count = to - from;
  const every = (isDense ? minuteSteps : usualSteps).find((step) => step * most >= count) ?? count;
  return Array.from({ length: count }, (_, i) => from + i).filter((place) => place % every === 0);
}

/** More samples than can be told apart on a small screen. */
export const isDense = (count: number): boolean => count > 100;

/** Keeps a value within its range. What is no number stays none. */
export const clamp = (value: number, low: number, high: number): number => Math.min(high, Math.max(low, value));

/** A step on, as far as the range goes. From beyond it a step leads back in, and never the other way. */
export function stepWithin(value: number, change: number, low: number, high: number): number {
  const next = clamp(value + change, low, high);
  return (next - value) * change > 0 ? next : value;
}

/** An IPv4 address as a number of 32 bits; 0 for any other text. */
export function ipToInt(address: string): number {
  const bytes = /^\d{1,3}(\.\d{1,3}){3}$/.test(address) ? address.split('.').map(Number) : [];
  return bytes.every((byte) => byte < 256) ? bytes.reduce((sum, byte) => sum * 256 + byte, 0) : 0;
}

/** Moves one entry; the first result tells whether the order has changed. */
export function reorderArr<T>(list: readonly T[], from: number, to: number): [changed: boolean, list: T[]] {
  const moved = [...list];
  if (from === to || !(from in moved) || !(to in moved)) return [false, moved];
  moved.splice(to, 0, ...moved.splice(from, 1));
  return [true, moved];
}

const NO_SAMPLE = 65535;

/** Sums of `count` neighbouring runs of the samples; missing ones count as 0. */
export function shrinkArray(samples: readonly number[], count: number): number[] {
  const step = samples.length / count;
  return Array.from({ length: count }, (_, i) =>
    samples
      .slice(Math.floor(i * step), Math.floor((i + 1) * step))
      .reduce((sum, sample) => sum + (sample === NO_SAMPLE ? 0 : sample), 0),
  );
}

/** The entries of the area wheel; an entry's position is its area in square metres. */
export const zoneAreaList = Array.from({ length: 251 }, (_, area) => String(area));

/** How a day's use of power compares with others. */
import { channelSamples } from './powerLog';

export interface DaySummary {
  /** Sums of the two-minute samples, in watts. */
  generated: number;
  consumed: number;
  peak: number;
  /** What the same moments of the other days took, a day. */
  usual: number;
  /** 0 good, 1 worth a look, 2 far more than usual. */
  score: 0 | 1 | 2;
}

const HIGH_PEAK = 10_000;
const MUCH = 100_000;

/** A channel that both consumes and generates counts as consuming. */
export function summarizeDayPowerLog(
  day: unknown,
  others: readonly unknown[],
  consuming: readonly number[],
  generating: readonly number[],
): DaySummary {
  const known = others.filter((datasets) => Array.isArray(datasets) && datasets.length > 0);
  const sum = { generated: 0, consumed: 0, peak: 0, others: 0 };
  for (const channel of generating) {
    if (consuming.includes(channel)) continue;
    for (const watts of channelSamples(day, channel, 'minutes')) sum.generated += watts ?? 0;
  }
  for (const channel of consuming) {
    const compared = known.map((datasets) => channelSamples(datasets, channel, 'minutes'));
    for (const [place, watts] of channelSamples(day, channel, 'minutes').entries()) {
      if (watts === undefined) continue;
      sum.consumed += watts;
      sum.peak = Math.max(sum.peak, watts);
      for (const samples of compared) sum.others += samples[place] ?? 0;
    }
  }
  const isFarMore = sum.others > 0 && sum.consumed / sum.others > 3 && sum.consumed > MUCH;
  return {
    generated: sum.generated,
    consumed: sum.consumed,
    peak: sum.peak,
    usual: known.length > 0 ? sum.others / known.length : 0,
    score: ((sum.peak > HIGH_PEAK ? 1 : 0) + (isFarMore ? 1 : 0)) as DaySummary['score'],
  };
}

/** Two-minute samples of watts, summed, as kilowatt-hours. */
export const asEnergy = (watts: number): number => watts / 30 / 1000;

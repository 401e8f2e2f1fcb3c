/** How long an AC system, or one of its zones, will need until the room is as warm as it should be. */
import type { SystemLog } from '../data';
import type { AcFanSpeed } from '../protocol/words/acNames';
import { isObject } from '../values/parse';

interface Run {
  /** Measured by the maker's log; the middle of the range, its half width, and the likely one. */
  tempef: readonly number[];
  mode?: string;
  fanSpeed?: AcFanSpeed;
  /** Degrees. */
  actual: number;
  target: number;
  /** How warm the air is that comes out, in degrees. */
  supply: number;
  /** How far the air gets through, in percent; by default what the fan speed moves. */
  airflow?: number;
  /** The size of what is heated or cooled; below 4 it isn't known. */
  size?: number;
  scale: number;
}

/** What the log knows of a system or a zone; nothing for one that it has never watched. */
export function readTempef(log: SystemLog | undefined, key: string): readonly number[] {
  const entry = isObject(log?.datasets) && log.datasets[key];
  return isObject(entry) && Array.isArray(entry.tempef) ? entry.tempef.map(Number) : [];
}

/** How much air each fan speed moves, in percent. */
const airflowOf: Readonly<Record<AcFanSpeed, number>> = {
  NotSet: 0,
  Quiet: 25,
  Low: 50,
  Medium: 75,
  High: 100,
  Boost: 100,
  Turbo: 100,
  Auto: 50,
  NonGasHeat: 0,
};

const fanFactors: Readonly<Partial<Record<AcFanSpeed, number>>> = { Low: 0.6, Medium: 0.8 };

export interface TimeToSetpoint {
  /** Minutes, whole. */
  likely: number;
  min: number;
  max: number;
}

/** Undefined when there is nothing to reach, or no telling. */
export function timeToSetpoint(run: Run): TimeToSetpoint | undefined {
  const { tempef, mode, fanSpeed = 'Auto', actual, target, supply, size = 30, scale } = run;
  const { airflow = airflowOf[fanSpeed] || 50 } = run;
  const [middle = 0, spread = 0, likely = 0] = tempef;
  // A room that is cool enough gets no cooler.
  const difference = (mode === 'Cool' ? actual - target : target - actual) * 10;
  const isKnown = middle !== 0 && likely !== 0 && supply > 0 && difference > 0;
  if (!isKnown || (mode !== 'Cool' && mode !== 'Heat')) return undefined;

  const air = mode === 'Cool' ? 1 / (supply * 10) : supply * 10;
  const work = difference * (mode === 'Cool' ? 1e6 : 1e11);
  const minutes = (coefficient: number) => {
    const rate = coefficient * Math.sqrt(airflow) * air * scale * (fanFactors[fanSpeed] ?? 1) * size;
    return Math.round(Math.abs(work / rate / 60));
  };
  const ends = [minutes(middle + spread), minutes(middle - spread)];
  const [min, max] = [Math.min(...ends), Math.max(...ends)];
  return Number.isFinite(max) ? { likely: minutes(likely), min, max } : undefined;
}

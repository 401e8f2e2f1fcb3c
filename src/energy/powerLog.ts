/** What the channels of a power monitor have measured, by periods, and what that costs. */
import { askCloudLog, type CloudLog } from '../data';
import { buildSettings } from '../platform/settings';
import { powerChannel, powerMonitor, type Row } from '../protocol';
import { CIRCUITS, meterOf } from '../protocol/words/meters';
import { appState, isDemo } from '../state/app';
import { shrinkArray } from '../values/numbers';
import { numberIn } from '../values/parse';
import { backTo, type ShownDay } from './periods';

/** The periods of the log, and how many samples each has. */
const periods = {
  minutes: { type: 0, count: 720, span: 'day' },
  day: { type: 1, count: 24, span: 'day' },
  week: { type: 2, count: 7, span: 'week' },
  month: { type: 3, count: 31, span: 'month' },
  year: { type: 4, count: 12, span: 'year' },
} as const;
export type PowerPeriod = keyof typeof periods;

interface PowerRequest {
  uid: string;
  period: PowerPeriod;
  day: ShownDay;
}

/** The names of question and answer. */
export const POWER_LOG = ['PowerLogRequest', 'PowerLogData'] as const;

/** The demo home has its log on this device. */
export function loadPowerLog({ uid, period, day }: PowerRequest): Promise<CloudLog | undefined> {
  const { demoPowerLogQueryURL, powerLogAPIURL } = buildSettings;
  return askCloudLog(isDemo(appState()) ? demoPowerLogQueryURL : powerLogAPIURL, uid, POWER_LOG, {
    Type: periods[period].type,
    No: backTo(periods[period].span, day),
    No1: 0,
  });
}

const MISSING = 65535;

const listAt = (value: unknown, place: number): unknown => (Array.isArray(value) ? value[place] : undefined);

/** Watt-hours of one channel, of the two-minute log watts. Channels count through all devices of a monitor. */
export function channelSamples(
  datasets: unknown,
  channel: number,
  period: PowerPeriod,
): readonly (number | undefined)[] {
  const { count } = periods[period];
  const found = listAt(listAt(datasets, meterOf(channel)), channel % CIRCUITS);
  const samples = Array.isArray(found) ? found.map((sample) => numberIn(sample) ?? MISSING) : [];
  const whole = period === 'day' && samples.length > count ? shrinkArray(samples, count) : samples;
  return Array.from({ length: count }, (_, i) => {
    const sample = whole[i] ?? MISSING;
    return sample === MISSING ? undefined : sample;
  });
}

export const totalOf = (samples: readonly (number | undefined)[]): number =>
  samples.reduce<number>((sum, sample) => sum + (sample ?? 0), 0);

/** Watt-hours. Of the two-minute log, whose samples are watts, thirty make an hour. */
const energyOf = (samples: readonly (number | undefined)[], period: PowerPeriod): number =>
  totalOf(samples) / (period === 'minutes' ? 30 : 1);

/** The channels that make up what a home uses. Others measure a part of that: counted too, it would be there twice. */
export function wholeUse(channels: readonly Row[]): readonly Row[] {
  const consuming = channels.filter((row) => !powerChannel.read(row).Generate);
  const counted = consuming.filter((row) => powerChannel.read(row).AddToTotal);
  return counted.length > 0 ? counted : consuming;
}

/** How an amount of energy can be told. */
export function measuresOf(monitor: Row) {
  const { CostOfPower = 2500, Emissions = 870 } = powerMonitor.read(monitor);
  return {
    energy: { name: 'Energy', factor: 0.001, unit: 'kWh', say: (value: number) => `${value.toFixed(2)} kWh` },
    cost: { name: 'Cost', factor: CostOfPower / 10_000_000, unit: '$', say: (value: number) => `$${value.toFixed(2)}` },
    emissions: {
      name: 'Emissions',
      factor: Emissions / 1_000_000,
      unit: 'kg CO₂',
      say: (value: number) => `${value.toFixed(2)} kg CO₂`,
    },
  };
}
export type Measure = keyof ReturnType<typeof measuresOf>;

/** Four watts: what a bulb of the monitor's own takes. A channel that has never shown more hasn't been used. */
export const isUsed = (samples: readonly (number | undefined)[]): boolean => totalOf(samples) > 0;

/** What a channel has measured in a period. */
export interface Circuit {
  row: Row;
  name: string;
  generates: boolean;
  samples: readonly (number | undefined)[];
  /** Watt-hours. */
  total: number;
}

/** What consumes most stands first, what generates behind it. */
export function circuitsOf(datasets: unknown, channels: readonly Row[], period: PowerPeriod): readonly Circuit[] {
  const circuits = channels.map((row) => {
    const { Name, Generate } = powerChannel.read(row);
    const samples = channelSamples(datasets, Number(row[2]), period);
    return { row, name: Name, generates: Generate, samples, total: energyOf(samples, period) };
  });
  return circuits.sort((a, b) => Number(a.generates) - Number(b.generates) || b.total - a.total);
}

/** What the home has used, moment by moment; undefined where no circuit tells. */
export function wholeUseOf(circuits: readonly Circuit[], period: PowerPeriod): readonly (number | undefined)[] {
  const whole = wholeUse(circuits.map(({ row }) => row));
  const counted = circuits.filter(({ row }) => whole.includes(row));
  return Array.from({ length: periods[period].count }, (_, place) => {
    const known = counted.flatMap(({ samples }) => samples[place] ?? []);
    return known.length > 0 ? totalOf(known) : undefined;
  });
}

/** The watt-hours of a home. */
export const wholeTotal = (circuits: readonly Circuit[]): number => {
  const whole = wholeUse(circuits.map(({ row }) => row));
  return circuits.reduce((sum, { row, total }) => sum + (whole.includes(row) ? total : 0), 0);
};

/** Whether circuits are parts of one sum: none generates, and none measures another one, too. */
export function addUp(some: readonly Circuit[], all: readonly Circuit[]): boolean {
  const whole = wholeUse(all.map(({ row }) => row));
  const counted = some.filter(({ row }) => whole.includes(row)).length;
  return some.every(({ generates }) => !generates) && (counted === 0 || counted === some.length);
}

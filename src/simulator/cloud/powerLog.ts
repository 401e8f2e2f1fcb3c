/** What the power monitor of a home has measured: made up from the channels, the hour and the weather of the day. */
import { powerChannel, type Row } from '../../protocol';
import { CIRCUITS } from '../../protocol/words/meters';
import type { Home } from '../home';
import { chance, hill, isUnknown, seedOf } from './chance';

const HOUR = 3_600_000;
const MISSING = 65535;

interface Channel {
  row: Row;
  seed: number;
  generates: boolean;
  /** Watts that it takes or gives when it is at work. */
  size: number;
  /** Circuits behind it, which it measures too. */
  others: readonly Channel[];
}

/** How much is used at most, by name. Others take what chance gives them. */
const sizes: Readonly<Record<string, number>> = {
  Grid: 900,
  'Air Conditioner': 2300,
  Oven: 2400,
  'Pool Pump': 780,
  'Hot Water': 1800,
};
const SUN = 4200;

const readChannel = (row: Row): Channel => {
  const { Name, Generate } = powerChannel.read(row);
  const seed = seedOf(Name);
  const size = Generate ? SUN : (sizes[Name] ?? 400 + 2000 * chance(seed));
  return { row, seed, generates: Generate, size, others: [] };
};

/** What counts for the total measures the whole house, the other circuits included. */
function readChannels(rows: readonly Row[]): Channel[] {
  const channels = rows.map(readChannel);
  const isWhole = ({ row, generates }: Channel) => !generates && (powerChannel.read(row).AddToTotal ?? true);
  const others = channels.filter((channel) => !channel.generates && !isWhole(channel));
  return channels.map((channel) => (isWhole(channel) ? { ...channel, others } : channel));
}

/** The average power around `time`. */
const watts = (channel: Channel, time: number): number =>
  [channel, ...channel.others].reduce((sum, part) => sum + ownWatts(part, time), 0);

function ownWatts({ seed, generates, size }: Channel, time: number): number {
  const date = new Date(time);
  const hour = date.getHours() + date.getMinutes() / 60;
  const day = Math.floor(time / (24 * HOUR));
  const luck = chance(seed, Math.floor(time / HOUR));
  if (generates) {
    const clouds = 0.35 + 0.65 * chance(day);
    return Math.round(size * 1.15 * hill(hour, 5.5, 19.5) * clouds * (0.9 + 0.1 * luck));
  }
  const habits = 0.12 + 0.5 * hill(hour, 6, 9.5) + 0.9 * hill(hour, 16, 23);
  return Math.round(size * habits * (0.6 + 0.8 * luck));
}

type Step = 'minutes' | 'hours' | 'days' | 'months';
interface Period {
  step: Step;
  /** Samples in an answer. */
  count: number;
  /** Start of the period that lies `back` periods before the one of `time`. */
  start(time: Date, back: number): Date;
}

const dayStart = (time: Date, back: number) => new Date(time.getFullYear(), time.getMonth(), time.getDate() - back);

/** The periods by the type of the request. */
const periods: Readonly<Record<number, Period>> = {
  0: { step: 'minutes', count: 720, start: dayStart },
  1: { step: 'hours', count: 24, start: dayStart },
  2: { step: 'days', count: 7, start: (time, back) => dayStart(time, time.getDay() + 7 * back) },
  3: { step: 'days', count: 31, start: (time, back) => new Date(time.getFullYear(), time.getMonth() - back) },
  4: { step: 'months', count: 12, start: (time, back) => new Date(time.getFullYear() - back, 0) },
};

/** Where sample `index` begins. */
const sampleStart = (start: Date, step: Step, index: number): Date => {
  const [year, month, day] = [start.getFullYear(), start.getMonth(), start.getDate()];
  if (step === 'minutes') return new Date(year, month, day, 0, 2 * index);
  if (step === 'hours') return new Date(year, month, day, index);
  return step === 'days' ? new Date(year, month, day + index) : new Date(year, month + index);
};

function wattHours(channel: Channel, from: number, to: number): number {
  let sum = 0;
  for (let time = from; time < to; time += HOUR) {
    const span = Math.min(HOUR, to - time); // the present hour isn't over yet
    if (!isUnknown(new Date(time))) sum += (span / HOUR) * watts(channel, time + span / 2);
  }
  return Math.round(sum);
}

function samples(channel: Channel, { step, count }: Period, start: Date, now: number): number[] {
  return Array.from({ length: count }, (_, index) => {
    const from = sampleStart(start, step, index);
    const to = sampleStart(start, step, index + 1);
    const isOver = step === 'days' && count === 31 && from.getMonth() !== start.getMonth();
    const isGap = (step === 'minutes' || step === 'hours') && isUnknown(from);
    if (from.getTime() >= now || isOver || isGap) return MISSING;
    if (step !== 'minutes') return wattHours(channel, from.getTime(), Math.min(to.getTime(), now));
    return sampleAt(channel, from.getTime());
  });
}

const TWO_MINUTES = HOUR / 30;

/** Whether the circuit is known to be at work. What isn't follows the habits of the house. */
type Knows = (row: Row) => boolean | undefined;

function sampleAt(channel: Channel, time: number, isOn: Knows = () => undefined): number {
  const luck = 0.85 + 0.3 * chance(channel.seed, Math.floor(time / TWO_MINUTES));
  const known = isOn(channel.row);
  const steady = known ? channel.size : 0;
  const own = Math.round(luck * (known === undefined ? ownWatts(channel, time) : steady));
  return channel.others.reduce((sum, part) => sum + sampleAt(part, time, isOn), own);
}

/** What each circuit of a system measures at a time, as its log will tell. */
export const wattsOf = (rows: readonly Row[], time: number, isOn: Knows) =>
  readChannels(rows).map((channel) => [channel.row, sampleAt(channel, time, isOn)] as const);

export interface PowerLogRequest {
  Type: number;
  No: number;
  No1: number;
  No2?: number;
  No3?: number;
}

/** Numbers below this count periods back; others are a time in the period, in Unix seconds. */
const TIMES = 65536;

export function powerLog(home: Home, uid: string, { Type, No, No1, No2 = 0, No3 = 0 }: PowerLogRequest) {
  const now = home.clock.now();
  const channels = readChannels(home.rows.list(powerChannel.group, uid));
  const total = (from: number, to: number) => channels.map((channel) => wattHours(channel, from, Math.min(to, now)));
  const answer = (start: Date, datasets: unknown) => ({
    PowerLogData: { Date: [start.getFullYear(), start.getMonth() + 1, start.getDate()], Datasets: datasets },
  });

  if (Type === 7) {
    const month = new Date(No * 1000);
    const start = new Date(month.getFullYear(), month.getMonth(), No1 + 1);
    const end = new Date(month.getFullYear(), month.getMonth() + No2, No3 + 2);
    return answer(start, total(start.getTime(), end.getTime()));
  }

  const period = periods[Type];
  if (!period) return {};
  const start = No < TIMES ? period.start(new Date(now), Math.max(0, No)) : period.start(new Date(No * 1000), 0);
  const series = channels.map((channel) => samples(channel, period, start, now).map(String));
  const devices = Array.from({ length: Math.ceil(series.length / CIRCUITS) }, (_, device) =>
    series.slice(device * CIRCUITS, (device + 1) * CIRCUITS),
  );
  return answer(start, devices);
}

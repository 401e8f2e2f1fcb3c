/** How well an AC system has done on a day, from its own log. Temperatures are tenths of a degree. */
import { AC_SYSTEM, loadSystemLog, readSeries, type SystemLog } from '../data';
import { isObject } from '../values/parse';

export interface Performance {
  temperature?: number;
  /** How far the room was from its setpoint when a run ended, on average. */
  deviation?: number;
  /** Percent of the way to the setpoint that a run has made after half an hour. */
  approach: number;
  runs: number;
  /** Minutes that the system was on. */
  span: number;
  /** Minutes of them that it had to work for, cooling and heating. */
  cooling: number;
  heating: number;
  /** Of the load, where the log covers only a part of the span; 0: all of it. */
  weight: number;
}

const temperatureVerdict = ({ temperature = 0 }: Performance) => {
  if (temperature <= 150) return undefined;
  return temperature < 280 ? 'Temperature is maintained within the comfort zone.' : 'Temperature is still high.';
};

function setpointVerdict({ deviation, approach, runs }: Performance) {
  if (deviation === undefined || !(runs > 0)) return undefined;
  if (Math.abs(deviation) > 20) {
    return 'The setpoint appears difficult to reach. It could be that the zone is oversized, or setpoint is too low, not enough airflow or the sensor is placed in a hotter location.';
  }
  const isSwift = Math.abs(deviation) < 10 && Math.abs(approach) > 50;
  return isSwift ? 'The setpoint reaches swiftly and accurately.' : 'The setpoint reaches at a decent pace.';
}

function loadVerdict({ span, cooling, heating, weight }: Performance) {
  const work = cooling + heating;
  if (!(work > 0) || weight < 0) return undefined;
  const load = (weight > 0 ? weight / span : 1) * (work / span);
  if (load > 0.8) return 'The system is undersized and operates continuously.';
  return load > 0.5 ? 'The system operates decently.' : 'The system operates at high efficiency.';
}

export const performanceVerdicts = (performance: Performance): string[] =>
  [temperatureVerdict, setpointVerdict, loadVerdict].flatMap((verdict) => verdict(performance) ?? []);

const SAMPLE = 5; // minutes
const HALF_AN_HOUR = 30 / SAMPLE;
/** From here on the system has something to do. */
const AWAY = 5;

const systemIn = ({ datasets }: SystemLog) => {
  const entry = isObject(datasets) && datasets[AC_SYSTEM];
  return isObject(entry) ? entry : {};
};

const ON: readonly string[] = ['1', 'On'];

/** Sample numbers at which the system was switched on, and off again. */
function runsIn(events: SystemLog): (readonly [from: number, to: number])[] {
  const { SysOn } = systemIn(events);
  const samplesWhere = (isOn: boolean) =>
    Object.entries(isObject(SysOn) ? SysOn : {})
      .filter(([value]) => ON.includes(value) === isOn)
      .flatMap(([, times]) => (Array.isArray(times) ? times : []))
      .map((seconds) => Math.round(Number(seconds) / 60 / SAMPLE));
  const ends = samplesWhere(false);
  return samplesWhere(true).map((from) => [from, Math.min(...ends.filter((end) => end > from))] as const);
}

const average = (values: readonly number[]) => values.reduce((sum, value) => sum + value, 0) / values.length;

/** Undefined for a day without a run. */
export function performanceOf(readings: SystemLog, events: SystemLog, setpoint: number): Performance | undefined {
  const samples = readSeries(systemIn(readings).Temp);
  const runs = runsIn(events)
    .map(([from, to]) => samples.slice(from, to).flatMap((sample) => (sample === undefined ? [] : sample - setpoint)))
    .filter((run) => run.length > 0);
  if (runs.length === 0) return undefined;

  const minutes = (isSo: (distance: number) => boolean) => runs.flat().filter(isSo).length * SAMPLE;
  const approaches = runs.map((run) => {
    const [start = 0] = run;
    const then = run[HALF_AN_HOUR] ?? run.at(-1) ?? 0;
    return Math.abs(start) > AWAY ? 100 - (Math.abs(then) / Math.abs(start)) * 100 : 100;
  });
  return {
    temperature: samples.findLast((sample) => sample !== undefined),
    deviation: average(runs.map((run) => run.at(-1) ?? 0)),
    approach: average(approaches),
    runs: runs.length,
    span: minutes(() => true),
    cooling: minutes((distance) => distance > AWAY),
    heating: minutes((distance) => distance < -AWAY),
    weight: 0,
  };
}

const COOLS: readonly string[] = ['1', 'Cool'];

/** Whether the system cooled at a sample, by what was chosen that day; before that as it does now. */
function coolingIn(events: SystemLog, coolsNow: boolean): (sample: number) => boolean {
  const { SysMode } = systemIn(events);
  const chosen = Object.entries(isObject(SysMode) ? SysMode : {})
    .flatMap(([mode, times]) => (Array.isArray(times) ? times : []).map((time) => ({ mode, time: Number(time) })))
    .sort((one, other) => one.time - other.time);
  return (sample) => {
    const last = chosen.findLast(({ time }) => time <= sample * SAMPLE * 60);
    return last ? COOLS.includes(last.mode) : coolsNow;
  };
}

/** Percent of a day's run in which the system cooled, though it was cooler outside. Undefined: nobody knows. */
export function freeCooling(events: SystemLog, weather: SystemLog, setpoint: number, coolsNow = false) {
  const outside = readSeries(isObject(weather.datasets) ? weather.datasets.Temp : undefined);
  const cools = coolingIn(events, coolsNow);
  const known = runsIn(events).flatMap(([from, to]) =>
    outside
      .map((temperature, sample) => ({ temperature, sample }))
      .slice(from, to)
      .flatMap(({ temperature, sample }) => (temperature === undefined ? [] : temperature < setpoint && cools(sample))),
  );
  return known.length > 0 ? Math.round((100 * known.filter(Boolean).length) / known.length) : undefined;
}

/** Of today, or of yesterday when the system hasn't run yet. */
export async function loadPerformance(uid: string, setpoint: number): Promise<Performance | undefined> {
  for (const back of [0, 1]) {
    const [readings, events] = await Promise.all([
      loadSystemLog({ uid, type: 'readings', back }),
      loadSystemLog({ uid, type: 'events', back }),
    ]);
    const performance = readings && events && performanceOf(readings, events, setpoint);
    if (performance) return performance;
  }
  return undefined;
}

/** How well an AC system has done on a day, from its own log. Temperatures are tenths of a degree. */
import { AC_SYSTEM, loadSystemLog, readSeries, type SystemLog } from '../data';
import { acSystem, type Row } from '../protocol';
import { isCooler } from '../protocol/words/acNames';
import { isObject, type JsonObject } from '../values/parse';
import { wantedOf } from './acUnit';
import { controlZone } from './controlZone';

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
  /** How much the load counts where the log covers only a part of the span; 0: as all of it. */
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
/** How many degrees away the system has something to do. */
const AWAY = 5;

const entryIn = ({ datasets }: SystemLog, key: string): JsonObject => {
  const entry = isObject(datasets) && datasets[key];
  return isObject(entry) ? entry : {};
};

/** What was set on a day, each with the number of the sample from which it held. */
function eventsIn(log: SystemLog, key: string, kind: string): (readonly [from: number, value: string])[] {
  const values = entryIn(log, key)[kind];
  return Object.entries(isObject(values) ? values : {})
    .flatMap(([value, times]) =>
      (Array.isArray(times) ? times : []).map((seconds) => [Math.round(Number(seconds) / 60 / SAMPLE), value] as const),
    )
    .sort(([one], [other]) => one - other);
}

const ON: readonly string[] = ['1', 'On'];

/** Sample numbers at which the system was switched on, and off again. */
function runsIn(events: SystemLog): (readonly [from: number, to: number])[] {
  const switched = eventsIn(events, AC_SYSTEM, 'SysOn').map(([at, value]) => [at, ON.includes(value)] as const);
  const ends = switched.flatMap(([at, isOn]) => (isOn ? [] : at));
  return switched.flatMap(([from, isOn]) =>
    isOn ? [[from, Math.min(...ends.filter((end) => end > from))] as const] : [],
  );
}

/** What a system goes by. */
export interface Goal {
  mode?: string;
  /** Undefined: it follows none, as ventilation. */
  setpoint?: number;
  /** Whose setpoint it is, as the log names it. */
  setBy: string;
}

/** `row` is the system's, with the setpoint that it follows. */
export function goalOf(row: Row): Goal {
  const unit = acSystem.read(row);
  const setpoint = isCooler(unit) ? undefined : wantedOf(row);
  const zone = controlZone(row);
  return {
    mode: unit.mode,
    setpoint: setpoint && setpoint * 10,
    setBy: zone === undefined ? AC_SYSTEM : `halvio_zones_${zone}`,
  };
}

/**
 * What held at a sample of the first of these days; the others came after it. What was set before the first change that is
 * known nobody can tell: without a change it's what holds now.
 */
function heldAt<Now>(days: readonly SystemLog[], key: string, kind: string, now: Now) {
  const [own = [], ...later] = days.map((day) => eventsIn(day, key, kind));
  const isUnchanged = own.length === 0 && later.every((changes) => changes.length === 0);
  return (sample: number): string | Now | undefined =>
    own.findLast(([from]) => from <= sample)?.[1] ?? (isUnchanged ? now : undefined);
}

/** Which way a mode can move the temperature, by the log's codes and by name. */
const ways: Readonly<Record<string, { cools?: true; heats?: true } | undefined>> = {
  ...{ 1: { cools: true }, 2: { heats: true }, 5: { cools: true, heats: true } },
  ...{ Cool: { cools: true }, Heat: { heats: true }, Auto: { cools: true, heats: true } },
};

const average = (values: readonly number[]) =>
  values.reduce((sum, value) => sum + value, 0) / Math.max(1, values.length);

/** What the system worked for at a sample of the first of the days. */
function goalsIn(days: readonly SystemLog[], goal: Goal) {
  const modeAt = heldAt(days, AC_SYSTEM, 'SysMode', goal.mode);
  const setpointAt = heldAt(days, goal.setBy, 'Setpoint', goal.setpoint);
  return (sample: number) => ({
    ...ways[modeAt(sample) ?? ''],
    setpoint: goal.setpoint && Number(setpointAt(sample)),
  });
}

/** How the system did on the first of the days, whose events are given up to today. Undefined for a day without a run. */
export function performanceOf(readings: SystemLog, days: readonly SystemLog[], goal: Goal): Performance | undefined {
  const [events] = days;
  const samples = readSeries(entryIn(readings, AC_SYSTEM).Temp);
  const goalAt = goalsIn(days, goal);
  /** How far the room is from what its system works for; undefined where there is nothing to do. */
  const distanceAt = (sample: number): number | undefined => {
    const { cools, heats, setpoint } = goalAt(sample);
    const distance = setpoint ? (samples[sample] ?? Number.NaN) - setpoint : Number.NaN;
    return (cools && distance >= -AWAY) || (heats && distance <= AWAY) ? distance : undefined;
  };
  const runs = (events ? runsIn(events) : [])
    .map(([from, to]) => samples.slice(from, to).flatMap((read, place) => (read === undefined ? [] : from + place)))
    .filter((run) => run.length > 0);
  if (runs.length === 0) return undefined;

  const worked = runs
    .map((run) => run.flatMap((sample) => distanceAt(sample) ?? []))
    .filter((distances) => distances.length > 0);
  const minutes = (isSo: (distance: number) => boolean) => worked.flat().filter(isSo).length * SAMPLE;
  const approaches = worked.map((run) => {
    const [start = 0] = run;
    const then = run[HALF_AN_HOUR] ?? run.at(-1) ?? 0;
    return Math.abs(start) > AWAY ? 100 - (Math.abs(then) / Math.abs(start)) * 100 : 100;
  });
  return {
    temperature: samples.findLast((sample) => sample !== undefined),
    deviation: average(worked.map((run) => run.at(-1) ?? 0)),
    approach: average(approaches),
    runs: worked.length,
    span: runs.flat().length * SAMPLE,
    cooling: minutes((distance) => distance > AWAY),
    heating: minutes((distance) => distance < -AWAY),
    weight: 0,
  };
}

/** Percent of a day's run in which the system cooled, though it was cooler outside. Undefined: nobody knows. */
export function freeCooling(weather: SystemLog, days: readonly SystemLog[], goal: Goal): number | undefined {
  const [events] = days;
  const outside = readSeries(isObject(weather.datasets) ? weather.datasets.Temp : undefined);
  const goalAt = goalsIn(days, goal);
  const known = (events ? runsIn(events) : []).flatMap(([from, to]) =>
    outside.slice(from, to).flatMap((temperature, place) => {
      const { cools, heats, setpoint } = goalAt(from + place);
      return temperature === undefined || !setpoint ? [] : cools && !heats && temperature < setpoint;
    }),
  );
  return known.length > 0 ? Math.round((100 * known.filter(Boolean).length) / known.length) : undefined;
}

/** How it does today, or did yesterday when the system hasn't run yet. */
export async function loadPerformance(uid: string, goal: Goal): Promise<Performance | undefined> {
  let days: readonly SystemLog[] = [];
  for (const back of [0, 1]) {
    const [readings, events] = await Promise.all([
      loadSystemLog({ uid, type: 'readings', back }),
      loadSystemLog({ uid, type: 'events', back }),
    ]);
    if (events) days = [events, ...days];
    const performance = readings && events && performanceOf(readings, days, goal);
    if (performance) return performance;
  }
  return undefined;
}

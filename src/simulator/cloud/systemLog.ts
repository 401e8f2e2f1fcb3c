/** The history of a home's systems: readings, events, run times. Made up to fit the rows as they are now. */
import { acSystem, device, keyOf, program, type Row, splitUnit, vrfUnit, weather, zone } from '../../protocol';
import { deviceKind } from '../../protocol/words/deviceKinds';
import { generationOf, loggedBy } from '../generation';
import type { Home } from '../home';
import { chance, hill, isUnknown, seedOf } from './chance';
import { entriesOf } from './journal';

/**
 * Stands in a series for a reading that does not exist. It is not a change, so whoever adds up the
 * changes has to leave it out of the sum.
 */
const MISSING = 65535;
/** Readings a day, one every five minutes. */
const READINGS = 288;
/**
 * In seconds, because logged times count in seconds. Anything that meets the clock's milliseconds
 * needs a further factor of 1000.
 */
const HOUR = 3600;

/**
 * Local midnight, counted back in calendar days rather than in steps of 24 hours, so it stays
 * midnight when the clocks change in between. Date carries a day below 1 into the month before: 3
 * March less 5 days is day -2, which is 26 February in a common year.
 */
const startOfDay = (now: number, back: number): Date => {
  const date = new Date(now);
  return new Date(date.getFullYear(), date.getMonth(), date.getDate() - back);
};

interface Day {
  start: Date;
  /** Counts days, so that each has its own weather and habits. */
  number: number;
  /** Hours that have gone by so far. */
  hours: number;
  /** Readings taken so far. */
  taken: number;
}

/**
 * A negative `back` counts as today. Today at 10:07 gives 10.12 hours and 121 readings. Yesterday
 * at that time gives 34.12 hours and would give 409 readings, hence the cap at 288. The hours
 * themselves are not capped, so eventsOf has to limit them to 24.
 */
function dayOf(home: Home, back: number): Day {
  const now = home.clock.now();
  const start = startOfDay(now, Math.max(0, back));
  const hours = (now - start.getTime()) / (HOUR * 1000);
  const taken = Math.min(READINGS, Math.floor(hours * 12));
  return { start, number: Math.round(start.getTime() / (24 * HOUR * 1000)), hours, taken };
}

/** The first reading as it is, the others as the change from the one before. */
function series({ start, taken }: Day, reading: (hour: number, index: number) => number): number[] {
  // Starting from 0 makes the first change equal the whole reading: 215, 217, 216 come out as 215,
  // 2, -1. The differences are taken between rounded values, so adding them up gives each rounded
  // reading exactly, with no drift over the day.
  let last = 0;
  return Array.from({ length: READINGS }, (_, index) => {
    // Date carries the minutes over into hours: index 13 is minute 65, so 01:05 local time.
    const time = new Date(start.getFullYear(), start.getMonth(), start.getDate(), 0, 5 * index);
    // A gap leaves `last` alone, so the next reading is the change from the last one that was
    // really taken.
    if (index >= taken || isUnknown(time)) return MISSING;
    const value = Math.round(reading(index / 12, index));
    const change = value - last;
    last = value;
    return change;
  });
}

/**
 * In tenths of a degree, so 170 is 17.0. The chance term takes only the day's number and moves the
 * whole curve, while the sine adds a ripple of 0.6 degrees at most. Weather, rooms and advice all
 * take their outdoor temperature from here, which keeps them consistent with each other.
 */
const outdoorTenths = (day: Day, hour: number): number =>
  170 + 60 * chance(day.number) + 110 * hill(hour, 5, 22) + 6 * Math.sin(hour * 3);

function weatherOf(home: Home, uid: string, day: Day) {
  const row = home.rows.find(uid, weather.group);
  // The defaults serve both when there is no weather row and when the row lacks one of these
  // fields.
  const { Sunrise = 614, Sunset = 1832, AQI = 20 } = row ? weather.read(row) : {};
  return {
    RH: series(day, (hour) => 72 - 34 * hill(hour, 5, 22) + 8 * chance(day.number, 1)),
    AQI: series(day, (hour) => AQI + 12 * hill(hour, 6, 10) + 6 * chance(day.number, Math.floor(hour))),
    Temp: series(day, (hour) => outdoorTenths(day, hour)),
    Sunrise: [Sunrise],
    Sunset: [Sunset],
  };
}

/** A room follows the weather, and stays near its setpoint while the air conditioner runs. */
function roomTenths(day: Day, seed: number, setpoint: number) {
  return (hour: number) => {
    // The room feels a weakened form of the weather of two hours before: 32.0 degrees outside
    // gives 215 + 100 * 0.35 = 250. The first two hours of a day use the value of midnight, as a
    // Day does not reach back further.
    const free = 215 + (outdoorTenths(day, Math.max(0, hour - 2)) - 220) * 0.35;
    const runs = hour > 6.5 && hour < 22;
    const held = setpoint * 10 + 5 * Math.sin(hour * 4 + seed);
    // Four fifths setpoint, one fifth weather: at a setpoint of 24 and a free temperature of 250
    // this is 192 + 50 = 242, leaving the ripple aside. Outside the running hours the weather has
    // it alone.
    return runs ? held * 0.8 + free * 0.2 : free;
  };
}

type Datasets = Record<string, unknown>;

/**
 * Names each entry by the row's index, such as `halvio_zones_3`. Rows must therefore differ in
 * index within one call, as a later one would replace an earlier one.
 */
const byIndex = (rows: readonly Row[], key: string, entry: (row: Row) => unknown): Datasets =>
  Object.fromEntries(rows.map((row) => [`${key}_${row[2]}`, entry(row)]));

function readings(home: Home, uid: string, day: Day): Datasets {
  // The seed from the row's key shifts the ripple, so rooms with the same setpoint do not draw the
  // same line.
  const room = (row: Row, setpoint = 23) => series(day, roomTenths(day, seedOf(keyOf(row)), setpoint));
  const [system] = home.rows.list(acSystem.group, uid);
  const { setpoint, humidity, eco2 = 0, supplyAirTemp } = acSystem.read(system ?? []);
  const atHome = (hour: number) => hill(hour, 5, 9) + hill(hour, 15, 24);
  // False when there is no such sensor reading, and spreading false below adds no fields. The same
  // trick leaves out `supply`, and a missing system leaves out its whole entry.
  const air = eco2 > 399 && {
    InRh: series(day, (hour) => (humidity ?? 45) + 6 * Math.sin(hour / 3)),
    IneCO2: series(day, (hour) => 430 + 420 * atHome(hour)),
    InTVOC: series(day, (hour) => 40 + 220 * atHome(hour)),
  };
  // The row's value only decides whether there is a supply series; the numbers follow the same
  // running hours as roomTenths.
  const supply = supplyAirTemp !== undefined && {
    Supply: series(day, (hour) => (hour > 6.5 && hour < 22 ? 145 + 12 * Math.sin(hour * 5) : 220)),
  };
  return {
    ...(system && { halvio_systemsettings_0: { Temp: room(system, setpoint), ...supply, ...air } }),
    ...byIndex(home.rows.list(zone.group, uid), 'halvio_zones', (row) => {
      const { SensType, setpoint: wanted, humidity: hasHumidity } = zone.read(row);
      // The zone keeps an entry, but an empty one.
      if (SensType === 255) return {};
      const damp = hasHumidity && { Rh: series(day, (hour) => hasHumidity + 5 * Math.sin(hour / 4)) };
      return { Temp: room(row, wanted), ...damp };
    }),
    ...byIndex(home.rows.list(splitUnit.group, uid), 'split_units', (row) => ({
      Temp: room(row, splitUnit.read(row).Setpoint),
    })),
    ...byIndex(home.rows.list(vrfUnit.group, uid), 'vrf_fcus', (row) => ({
      Temp: room(row, vrfUnit.read(row).FCUSetpoint),
    })),
  };
}

/**
 * The position is the number that an event carries: events() turns 'Cool' into 1 with indexOf, and
 * `words` turns 1 back into 'Cool'. Changing the order changes what is logged.
 */
const modeNames = ['NotSet', 'Cool', 'Heat', 'Vent', 'Dry', 'Auto'];

/**
 * The hour counts from the start of the day asked for, with fractions. It is negative for what was
 * noted on an earlier day.
 */
type Event = readonly [kind: string, value: number, hour: number];

const switched = ['Off', 'On'];
/** Some hubs write the values of these as words. */
const words: Readonly<Record<string, readonly string[]>> = {
  SysOn: switched,
  On: switched,
  WendexOn: switched,
  SysMode: modeNames,
  SysFan: ['NotSet', 'Low', 'Medium', 'High', 'Auto'],
  Mode: ['NotSet', 'Open', 'Closed', 'Climate'],
};

/** What happened when, by kind and value; without what is still to come. Before anything was noted there are habits. */
function eventsOf(home: Home, row: Row, { start, hours }: Day, habits: readonly Event[]) {
  const noted = entriesOf(home, row).map(
    ({ at, kind, value }): Event => [kind, value, (at - start.getTime()) / 1000 / HOUR],
  );
  // Habits fill only the time before the first noted entry. If that is at 14.0, habits at 6.5 and
  // 9 stay and one at 17 goes. If it lies on an earlier day its hour is negative and no habit is
  // left. This relies on the journal giving its oldest entry first.
  const first = noted[0]?.[2] ?? hours;
  const log: Record<string, Record<string, number[]>> = {};
  for (const [kind, value, hour] of [...habits.filter((habit) => habit[2] < first), ...noted]) {
    // The cap of 24 matters for past days, whose `hours` run on until now; without it, entries of
    // the following days would be counted in.
    if (hour < 0 || hour > Math.min(hours, 24)) continue;
    const told = (generationOf(row[0] ?? '') === 2 && words[kind]?.[value]) || value;
    const before = log[kind]?.[told] ?? [];
    // Seconds since the day began, gathered per kind and value: a start at 6.5 becomes 23400 under
    // SysOn and 1.
    log[kind] = { ...log[kind], [told]: [...before, Math.round(hour * HOUR)] };
  }
  return log;
}

const isSwitched = (row: Row) =>
  ['colourLight', 'dimmer', 'switched'].includes(deviceKind(device.read(row).Type) ?? '');

function events(home: Home, uid: string, day: Day): Datasets {
  // Events that belong together share a seed, so they move together and keep their order: mode and
  // fan follow the morning start by 6 and 12 minutes.
  const late = (seed: number) => chance(day.number, seed);
  const [system] = home.rows.list(acSystem.group, uid);
  const { mode = 'Cool', setpoint = 23 } = acSystem.read(system ?? []);
  const evening = 17 + late(2);
  const evenings = (row: Row, setpoint = 23) => {
    const start = 16 + 2 * late(20 + Number(row[2]));
    return eventsOf(home, row, day, [
      ['SysOn', 1, start],
      ['Setpoint', setpoint * 10, start + 0.1],
      ['SysOn', 0, 21.5 + late(30 + Number(row[2]))],
    ]);
  };
  return {
    ...(system && {
      halvio_systemsettings_0: eventsOf(home, system, day, [
        ['SysOn', 1, 6.5 + late(1)],
        ['SysMode', modeNames.indexOf(mode), 6.6 + late(1)],
        ['SysFan', 4, 6.7 + late(1)],
        ['SysOn', 0, 9 + late(3)],
        ['SysOn', 1, evening],
        ['Setpoint', setpoint * 10, evening + 0.2],
        ['SysOn', 0, 22 + late(4)],
      ]),
    }),
    ...byIndex(home.rows.list(zone.group, uid), 'halvio_zones', (row) =>
      eventsOf(home, row, day, [
        ['Mode', 3, 7 + late(Number(row[2]))],
        ['Mode', 2, 21 + late(Number(row[2]))],
      ]),
    ),
    ...byIndex(home.rows.list(splitUnit.group, uid), 'split_units', (row) =>
      evenings(row, splitUnit.read(row).Setpoint),
    ),
    ...byIndex(home.rows.list(vrfUnit.group, uid), 'vrf_fcus', (row) => evenings(row, vrfUnit.read(row).FCUSetpoint)),
    ...byIndex(home.rows.list(device.group, uid).filter(isSwitched), 'lumbrel_lamps', (row) =>
      eventsOf(home, row, day, [
        ['On', 1, 18 + 2 * late(50 + Number(row[2]))],
        ['On', 0, 21 + 2 * late(90 + Number(row[2]))],
      ]),
    ),
  };
}

/** What neighbours with the same weather do; shares in tenths of a percent. */
function advice(home: Home, uid: string, day: Day): Datasets {
  // The numbers in each `sp` add up to 1000, here 90 + 210 + 380 + 230 + 90; keep that when
  // changing one.
  const cool = { on: 640, sp: { 220: 90, 230: 210, 240: 380, 250: 230, 260: 90 } };
  const heat = { on: 120, sp: { 190: 120, 200: 310, 210: 360, 220: 210 } };
  return {
    at: Math.round(outdoorTenths(day, new Date(home.clock.now()).getHours())),
    md: generationOf(uid) === 1 ? { 1: cool, 2: heat } : [null, cool, heat],
  };
}

/** How quickly the system and its zones follow. */
function runCoefficients(home: Home, uid: string): Datasets {
  // The system's entry is there even when the hub has no system row.
  const run = { tempef: [42, 9, 40] };
  return { halvio_systemsettings_0: run, ...byIndex(home.rows.list(zone.group, uid), 'halvio_zones', () => run) };
}

/** The runs of a week that begins on Sunday, as the programs of the system ask for them. */
function stationRuns(home: Home, uid: string, sunday: Date): Datasets {
  const now = home.clock.now() / 1000;
  const programs = home.rows
    .list(program.group, uid)
    .map(program.read)
    .filter(({ enabled }) => enabled);
  const days = Array.from({ length: 7 }, (_, weekday) => {
    const midnight = new Date(sunday.getFullYear(), sunday.getMonth(), sunday.getDate() + weekday).getTime() / 1000;
    const runs: Record<string, { State: { 2: number[]; 0: number[] } }> = {};
    for (const { times, days: mask = 0, runtimes } of programs) {
      // Bit 0 is Sunday: a mask of 42 = 2 + 8 + 32 means Monday, Wednesday and Friday. A program
      // without a mask or a start time has no runs.
      if (!(mask & (2 ** weekday)) || !times.start) continue;
      let start = midnight + times.start.hour * HOUR + times.start.minute * 60;
      for (const [index, minutes = 0] of runtimes.entries()) {
        const stop = start + minutes * 60;
        // Only finished runs are told. A station with 0 minutes has none, but keeps its index.
        if (minutes && stop < now) {
          const key = `sprell_stations_${index}`;
          const { State } = runs[key] ?? { State: { 2: [], 0: [] } };
          // Start and stop at the same position form one run, so both lists must grow together,
          // also when a second program uses the station that day.
          runs[key] = { State: { 2: [...State[2], start], 0: [...State[0], stop] } };
        }
        // Stations run one after another. From 06:00 with runtimes 10, 0, 5, station 0 stops at
        // 06:10 and station 2 runs until 06:15. This stays outside the condition, so the next
        // start is right after an unfinished run too.
        start = stop;
      }
    }
    return [String(midnight), runs];
  });
  return Object.fromEntries(days);
}

/** Minutes that the system ran in each hour of a month; nothing for a month to come. */
function usage(home: Home, uid: string, month: Date): Datasets | null {
  const now = home.clock.now();
  if (month.getTime() > now) return null;
  // Day 0 of the next month is the last day of this one.
  const days = new Date(month.getFullYear(), month.getMonth() + 1, 0).getDate();
  const run = (seed: number, share = 1) =>
    Array.from({ length: days * 24 }, (_, hour) => {
      const time = month.getTime() + hour * HOUR * 1000;
      if (time > now) return 0;
      const busy = hill(hour % 24, 6, 9) + hill(hour % 24, 15, 23);
      // Capped at the full share of an hour: 60 minutes, or 12 for a bypass with its share of 0.2.
      return Math.round(60 * share * Math.min(1, busy * (0.3 + chance(seed, Math.floor(time / 1000 / HOUR)))));
    });
  const systems = home.rows.list(acSystem.group, uid);
  const measures = (row: Row) => ({ rt: run(seedOf(keyOf(row))) });
  // Zones are limited by the first system, hour by hour; without a system they all come out as 0.
  const whole = systems[0] && measures(systems[0]).rt;
  /** No zone runs longer than its system, and a bypass opens only now and then. */
  const zoneMeasures = (row: Row) => ({
    rt: run(seedOf(keyOf(row)), zone.read(row).Bypass ? 0.2 : 1).map((minutes, hour) =>
      Math.min(minutes, whole?.[hour] ?? 0),
    ),
  });
  return {
    ...byIndex(systems, 'halvio_systemsettings', measures),
    ...byIndex(home.rows.list(zone.group, uid), 'halvio_zones', zoneMeasures),
  };
}

type Log = (home: Home, uid: string, back: number) => readonly [start: Date, datasets: unknown];

/**
 * Fits a maker of datasets for one day to the form that `logs` needs, and passes on the day's
 * start for the date in the answer.
 */
const ofDay =
  (datasets: (home: Home, uid: string, day: Day) => unknown): Log =>
  (home, uid, back) => {
    const day = dayOf(home, back);
    return [day.start, datasets(home, uid, day)];
  };

/** Numbers as their hub writes them into a log. */
const written = (uid: string, log: Datasets): Datasets =>
  JSON.parse(JSON.stringify(log), (_, value) => (typeof value === 'number' ? loggedBy(uid, value) : value));

/** The logs by the type of the request. */
const logs: Readonly<Record<number, Log>> = {
  0: ofDay(weatherOf),
  1: ofDay((home, uid, day) => written(uid, readings(home, uid, day))),
  2: ofDay(events),
  3: ofDay(advice),
  4: ofDay(runCoefficients),
  27: (home, uid, back) => {
    const now = home.clock.now();
    // On a Wednesday, day 3, one week back is 3 + 7 = 10 days ago, the Sunday that began last
    // week.
    const sunday = startOfDay(now, new Date(now).getDay() + 7 * back);
    return [sunday, stationRuns(home, uid, sunday)];
  },
  43: (home, uid, back) => {
    const now = new Date(home.clock.now());
    // The month asked for stands between its neighbours, and its first day dates the answer. Date
    // carries months over the turn of the year. With 0 back, the third is still to come and
    // usage() gives null for it.
    const [before, asked, after] = [-1, 0, 1].map(
      (offset) => new Date(now.getFullYear(), now.getMonth() - back + offset),
    ) as [Date, Date, Date];
    return [asked, [before, asked, after].map((month) => usage(home, uid, month))];
  },
};

export interface SystemLogRequest {
  /**
   * Picks the entry in `logs`, and with it the unit in which the request looks back.
   */
  Type: number;
  /** Days, weeks or months back. */
  No: number;
}

export function systemLog(home: Home, uid: string, { Type, No }: SystemLogRequest) {
  const log = logs[Type];
  // An unknown type gets an empty object, without a date.
  if (!log) return {};
  const [start, datasets] = log(home, uid, Math.max(0, No));
  return {
    VennicData: { Date: [start.getFullYear(), start.getMonth() + 1, start.getDate()], Datasets: datasets },
  };
}

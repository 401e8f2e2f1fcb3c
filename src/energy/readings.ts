/** What sensors have measured through a day, by the type code of the sensor. */
import { AC_SYSTEM, readSeries } from '../data';
import { component, type Row } from '../protocol';
import { isObject } from '../values/parse';

type Hourly = readonly (number | undefined)[];

/** The index of air quality that an amount of a gas stands for. */
const airIndex = {
  IneCO2: (ppm: number) => (ppm < 600 ? (ppm - 399) / 4 : ppm < 1400 ? 50 + (ppm - 600) / 8 : 150 + (ppm - 1400) / 9),
  InTVOC: (ppb: number) => (ppb < 60 ? ppb / 1.2 : ppb < 2030 ? 50 + (ppb - 60) / 19.7 : 150 + (ppb - 2030) / 99),
} as const;

/** The last reading of each hour; none where nothing was measured. */
function hourly(series: unknown): Hourly {
  const samples = readSeries(series);
  const perHour = samples.length / 24;
  return Array.from({ length: 24 }, (_, hour) =>
    samples
      .slice(Math.floor(hour * perHour), Math.floor((hour + 1) * perHour))
      .findLast((sample) => sample !== undefined),
  );
}

const seriesOf = (datasets: unknown, key: string, name: string): unknown => {
  const entry = isObject(datasets) ? datasets[key] : undefined;
  return isObject(entry) ? entry[name] : undefined;
};

interface ChartedSensor {
  title: string;
  /** Names the log entry that has its readings. */
  key(idx: string): string;
  series: readonly (readonly [name: string, legend?: string])[];
  /** The weather log's series of the same, for comparison. */
  outdoors?: string;
  /** What a reading is multiplied by. */
  factor: number;
  say(value: number): string;
  /** Stands behind the values. */
  unit: string;
  /** In between people feel well. */
  band?: readonly [low: number, high: number];
  /** What explains the curve: kinds of events, of one log entry or several. */
  events(idx: string): readonly (readonly [key: string, kinds: readonly string[]])[];
}

const TemperatureColdBorder = 18;
const TemperatureHotBorder = 26;
const AQIGreatBorder = 50;

const system = () => AC_SYSTEM;
const zone = (idx: string) => `halvio_zones_${idx}`;
const splitUnit = (idx: string) => `split_units_${idx}`;
const vrfUnit = (idx: string) => `vrf_fcus_${idx}`;

const power = ['SysOn', 'SysMode', 'SysFan'];
const ofSystem =
  (...more: string[]): ChartedSensor['events'] =>
  () => [[AC_SYSTEM, [...power, ...more]]];
const ofUnit =
  (key: ChartedSensor['key']): ChartedSensor['events'] =>
  (idx) => [[key(idx), [...power, 'Setpoint']]];
const ofZone: ChartedSensor['events'] = (idx) => [
  [zone(idx), ['Mode', 'MaxAir', 'MinAir']],
  [AC_SYSTEM, [...power, 'Setpoint']],
];

const temperature = {
  title: 'Room Temperature',
  series: [['Temp']],
  outdoors: 'Temp',
  factor: 0.1,
  unit: '°C',
  say: (value: number) => `${value.toFixed(1)} °C`,
  band: [TemperatureColdBorder, TemperatureHotBorder],
  events: ofZone,
} as const;

const humidity = {
  title: 'Indoor Relative Humidity',
  outdoors: 'RH',
  factor: 1,
  unit: '%',
  say: (value: number) => `${Math.round(value)} %`,
  band: [35, 65],
} as const;

export const chartedSensors: Readonly<Record<string, ChartedSensor>> = {
  RetAirTemp: { ...temperature, title: 'Return Air Temperature', key: system, events: ofSystem('Setpoint') },
  ZoneTempTS: { ...temperature, key: zone },
  ZoneTempQelsor: { ...temperature, key: zone },
  ZoneTempCRFS: { ...temperature, key: zone },
  ZoneTempCS: { ...temperature, key: zone },
  SPLITUnitTemp: { ...temperature, key: splitUnit, events: ofUnit(splitUnit) },
  VRFFCUTemp: { ...temperature, key: vrfUnit, events: ofUnit(vrfUnit) },
  SupplyTemp: {
    ...temperature,
    title: 'Supply Air Temperature',
    key: system,
    series: [['Supply']],
    outdoors: undefined,
    band: undefined, // it is far from what people feel
    events: ofSystem('Setpoint'),
  },
  RHTS: { ...humidity, key: system, series: [['InRh']], events: ofSystem() },
  ZoneRHCRFS: { ...humidity, key: zone, series: [['Rh']], events: ofZone },
  AQTS: {
    title: 'Indoor Air Quality',
    key: system,
    series: [
      ['IneCO2', 'CO₂'],
      ['InTVOC', 'VOCs'],
    ],
    outdoors: 'AQI',
    factor: 1,
    unit: 'index',
    say: (value) => `index ${Math.round(value)}`,
    band: [0, AQIGreatBorder],
    events: ofSystem('WendexOn'),
  },
};

export const chartedSensor = (row: Row): ChartedSensor | undefined => chartedSensors[component.read(row).Type];

const isGas = (name: string): name is keyof typeof airIndex => name in airIndex;

/** The sensor's own curves. */
export function ownReadings(
  sensor: ChartedSensor,
  datasets: unknown,
  idx: string,
): readonly { legend?: string; samples: Hourly }[] {
  return sensor.series.map(([name, legend]) => {
    const index = isGas(name) ? airIndex[name] : (value: number) => value;
    const samples = hourly(seriesOf(datasets, sensor.key(idx), name));
    return {
      legend,
      samples: samples.map((value) => (value === undefined ? undefined : index(value) * sensor.factor)),
    };
  });
}

/** What the weather service has measured outside; undefined while it isn't known. */
export function outdoorReadings({ outdoors, factor }: ChartedSensor, weather: unknown): Hourly | undefined {
  const series = outdoors && isObject(weather) ? weather[outdoors] : undefined;
  return series === undefined
    ? undefined
    : hourly(series).map((value) => (value === undefined ? undefined : value * factor));
}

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
  /** Of the log entry that has its readings. */
  key(idx: string): string;
  series: readonly (readonly [name: string, legend?: string])[];
  /** The weather log's series of the same, for comparison. */
  outdoors?: string;
  /** What a reading is multiplied by. */
  factor: number;
  say(value: number): string;
  /** In between people feel well. */
  band: readonly [low: number, high: number];
  /** Events of the AC system that explain the curve. */
  events: readonly string[];
}

const TemperatureColdBorder = 18;
const TemperatureHotBorder = 26;
const AQIGreatBorder = 50;

const system = () => AC_SYSTEM;
const zone = (idx: string) => `halvio_zones_${idx}`;
const power = ['SysOn', 'SysMode', 'SysFan'];

const temperature = {
  title: 'Room Temperature',
  series: [['Temp']],
  outdoors: 'Temp',
  factor: 0.1,
  say: (value: number) => `${value.toFixed(1)} °C`,
  band: [TemperatureColdBorder, TemperatureHotBorder],
  events: [...power, 'Setpoint'],
} as const;

const humidity = {
  title: 'Indoor Relative Humidity',
  outdoors: 'RH',
  factor: 1,
  say: (value: number) => `${Math.round(value)} %`,
  band: [35, 65],
  events: power,
} as const;

export const chartedSensors: Readonly<Record<string, ChartedSensor>> = {
  RetAirTemp: { ...temperature, title: 'Return Air Temperature', key: system },
  ZoneTempTS: { ...temperature, key: zone },
  ZoneTempQelsor: { ...temperature, key: zone },
  ZoneTempCRFS: { ...temperature, key: zone },
  ZoneTempCS: { ...temperature, key: zone },
  SPLITUnitTemp: { ...temperature, key: (idx) => `split_units_${idx}` },
  VRFFCUTemp: { ...temperature, key: (idx) => `vrf_fcus_${idx}` },
  SupplyTemp: {
    ...temperature,
    title: 'Supply Air Temperature',
    key: system,
    series: [['Supply']],
    outdoors: undefined,
  },
  RHTS: { ...humidity, key: system, series: [['InRh']] },
  ZoneRHCRFS: { ...humidity, key: zone, series: [['Rh']] },
  AQTS: {
    title: 'Indoor Air Quality',
    key: system,
    series: [
      ['IneCO2', 'CO₂'],
      ['InTVOC', 'VOCs'],
    ],
    outdoors: 'AQI',
    factor: 1,
    say: (value) => `index ${Math.round(value)}`,
    band: [0, AQIGreatBorder],
    events: [...power, 'WendexOn'],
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

/** The same outside; undefined while the weather isn't known. */
export function outdoorReadings({ outdoors, factor }: ChartedSensor, weather: unknown): Hourly | undefined {
  const series = outdoors && isObject(weather) ? weather[outdoors] : undefined;
  return series === undefined
    ? undefined
    : hourly(series).map((value) => (value === undefined ? undefined : value * factor));
}

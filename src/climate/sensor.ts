/** What the sensors of AC systems, zones and units measure, and what that means. */

import { kind } from '../control/kind';
import { acSystem, component, type Row, vrfUnit, zone } from '../protocol';
import { zoneSensorSettings } from './sensorSettings';
import { splitTemperature } from './splitUnit';
import { isZoneSensorSilent } from './zone';

const levels = ['Great', 'Good', 'Fair', 'Poor'] as const;
type AirQualityLevel = (typeof levels)[number];

/** Above which amounts the air is good, fair and poor; in ppb and ppm. */
const gases = { VOCs: [60, 200, 2030], CO2: [600, 900, 1400] } as const;

interface GasReading {
  name: keyof typeof gases;
  amount: number;
  unit: string;
  /** From here on the air is poor. */
  limit: number;
  level: AirQualityLevel;
}

function gasReading(name: GasReading['name'], amount: number, unit: string): GasReading {
  const limits = gases[name];
  return {
    name,
    amount,
    unit,
    limit: limits[2],
    level: levels[limits.filter((each) => amount > each).length] ?? 'Poor',
  };
}

/** The worse one first. */
export function airQuality(row: Row): readonly [GasReading, GasReading] {
  const { voc = 0, eco2 = 0 } = acSystem.read(row);
  const [vocs, co2] = [gasReading('VOCs', voc, 'ppb'), gasReading('CO2', eco2, 'ppm')];
  return levels.indexOf(vocs.level) > levels.indexOf(co2.level) ? [vocs, co2] : [co2, vocs];
}

/** Below this the AC system's controller has no air-quality sensor, or it has nothing to say. */
const LEAST_ECO2 = 400;

export const hasAirQuality = (system: Row): boolean => (acSystem.read(system).eco2 ?? 0) >= LEAST_ECO2;

export const airQualityLevel = (row: Row): string => (hasAirQuality(row) ? airQuality(row)[0].level : '--');

const SENSORS = '34';

/** Names the sensor of this type that belongs to a component. */
export const sensorOf = ([uid = '', , ...rest]: Row, type: string): Row => [
  uid,
  SENSORS,
  ...rest.slice(0, 4),
  type,
  rest[5] ?? '',
];

interface SensorReading {
  /** What is measured. */
  caption: string;
  text: string;
  unit: string;
  /** How it is, in a word. */
  word: string;
  hasLowBattery?: boolean;
  isFaulty?: boolean;
}

const NONE = { text: '--', unit: '' };

const degrees = (caption: string, value = 0): SensorReading => ({
  caption,
  word: 'Current Read',
  ...(value ? { text: value.toFixed(1), unit: '°C' } : NONE),
});

/** Percent. */
export const HumidityWetBorder = 65;
export const HumidityDryBorder = 35;

function humidity(caption: string, value = 0): SensorReading {
  if (value <= 0) return { caption, ...NONE, word: '' };
  const word = value > HumidityWetBorder ? 'Humid' : value < HumidityDryBorder ? 'Dry' : 'Comfortable';
  return { caption, text: String(value), unit: '%', word };
}

/** Up to which temperature a room is so. */
const warmth = [
  [15, 'Cold'],
  [20, 'Cool'],
  [24, 'Comfortable'],
  [30, 'Warm'],
] as const;

function zoneReading(row: Row): SensorReading {
  const { Type, temperature, humidity: percent, battery = 0 } = zone.read(row);
  const caption = 'ZONE TEMPERATURE';
  const reading = Type === 'ZoneRHCRFS' ? humidity(caption, percent) : degrees(caption, temperature);
  const isWarm = reading.unit === '°C' && { word: warmth.find(([end]) => Number(reading.text) < end)?.[1] ?? 'Hot' };
  return { ...reading, ...isWarm, hasLowBattery: battery > 1, isFaulty: isZoneSensorSilent(row) };
}

/** By type code. */
export const sensorReadings: Readonly<Record<string, (row: Row) => SensorReading>> = {
  SupplyTemp: (row) => degrees('INDUCT TEMPERATURE', acSystem.read(row).supplyAirTemp),
  RetAirTemp: (row) => degrees('RETURN AIR TEMPERATURE', acSystem.read(row).returnAirTemp),
  RHTS: (row) => humidity('INDOOR RELATIVE HUMIDITY', acSystem.read(row).humidity),
  ZoneTempTS: zoneReading,
  ZoneTempQelsor: zoneReading,
  ZoneTempCRFS: zoneReading,
  ZoneTempCS: zoneReading,
  ZoneRHCRFS: zoneReading,
  VRFFCUTemp(row) {
    const { temperature, controlSensor, sensorState } = vrfUnit.read(row);
    const isFaulty = controlSensor === 'wireless' && !sensorState;
    return { ...degrees('ACTUAL TEMPERATURE', temperature), isFaulty };
  },
  SPLITUnitTemp: (row) => degrees('ACTUAL TEMPERATURE', splitTemperature(row)),
};

export const unitSensorKind = kind({
  types: ['SupplyTemp', 'RetAirTemp'],
  category: 'Sensor',
  title: 'AC Unit Sensor',
  subtitle: '',
});

export const airQualityKind = kind({
  types: ['AQTS'],
  category: 'Sensor',
  title: 'Air Quality',
  subtitle: '',
  name: () => 'Air Quality',
});

export const humidityKind = kind({
  types: ['RHTS'],
  category: 'Sensor',
  title: 'Relative Humidity',
  subtitle: '',
  name: () => 'Humidity',
});

/** What the app calls the sensors of zones, by type code. */
const zoneSensors: Readonly<Record<string, string>> = {
  ZoneTempTS: 'Touch Screen',
  ZoneTempQelsor: 'Qelsor Wall Switch',
  ZoneTempCRFS: 'Wireless Wall Switch',
  ZoneTempCS: 'Wired',
  ZoneRHCRFS: 'Wireless Sensor',
};

export const zoneSensorKind = kind({
  types: ['ZoneTempTS', 'ZoneTempQelsor', 'ZoneTempCRFS', 'ZoneTempCS', 'ZoneRHCRFS'],
  category: 'Sensor',
  title: (row) => (component.read(row).Type === 'ZoneRHCRFS' ? 'Relative Humidity' : 'Temperature Sensor'),
  subtitle: (row) => zoneSensors[component.read(row).Type] ?? '',
  settings: zoneSensorSettings,
});

export const fcuSensorKind = kind({
  types: ['VRFFCUTemp'],
  category: 'Sensor',
  title: 'Temperature Sensor',
  subtitle: (row) => (Number(row[vrfUnit.at.controlSensor]) === 0 ? 'Return Air Temperature' : 'Wireless Sensor'),
});

export const splitSensorKind = kind({
  types: ['SPLITUnitTemp'],
  category: 'Sensor',
  title: 'Temperature Sensor',
  subtitle: 'Return Air Temperature',
});

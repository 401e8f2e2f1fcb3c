/** What the sensors of AC systems, zones and units measure, and what that means. */

import { kind } from '../control/kind';
import { acSystem, component, type Row, vrfUnit, zone } from '../protocol';
import { CRITICAL } from '../protocol/words/batteries';
import { type AirLevel, airLevel, airMeasures } from './airLevels';
import { zoneSensorSettings } from './sensorSettings';
import { splitTemperature } from './splitUnit';
import { lockedWithUnit } from './systemLock';
import { isZoneSensorSilent } from './zone';

type Gas = 'VOCs' | 'CO2';

interface GasReading {
  name: Gas;
  amount: number;
  unit: string;
  /** From here on the air is poor. */
  limit: number;
  level: AirLevel<Gas>;
}

function gasReading(name: Gas, amount: number): GasReading {
  const { unit, levels } = airMeasures[name];
  return { name, amount, unit, limit: levels[3][1], level: airLevel(name, amount) };
}

const rankOf = ({ name, level }: GasReading) => airMeasures[name].levels.findIndex(([word]) => word === level);

/** The worse one first. */
export function airQuality(row: Row): readonly [GasReading, GasReading] {
  const { voc = 0, eco2 = 0 } = acSystem.read(row);
  const [vocs, co2] = [gasReading('VOCs', voc), gasReading('CO2', eco2)];
  return rankOf(vocs) > rankOf(co2) ? [vocs, co2] : [co2, vocs];
}

/** Below this the AC system's controller has no air-quality sensor, or it has nothing to say. */
const LEAST_ECO2 = 400;

export const hasAirQuality = (system: Row): boolean => (acSystem.read(system).eco2 ?? 0) >= LEAST_ECO2;

export const airQualityLevel = (row: Row): string => (hasAirQuality(row) ? airQuality(row)[0].level : '--');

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

function humidity(caption: string, value = 0): SensorReading {
  if (value <= 0) return { caption, ...NONE, word: '' };
  return { caption, text: String(value), unit: '%', word: airLevel('InRH', value) };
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
  const reading = Type === 'ZoneRHCRFS' ? humidity('ZONE HUMIDITY', percent) : degrees('ZONE TEMPERATURE', temperature);
  const isWarm = reading.unit === '°C' && { word: warmth.find(([end]) => Number(reading.text) < end)?.[1] ?? 'Hot' };
  return { ...reading, ...isWarm, hasLowBattery: battery >= CRITICAL, isFaulty: isZoneSensorSilent(row) };
}

/** What sensors tell, by type code. */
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
  ...lockedWithUnit,
  settings: () => zoneSensorSettings,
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

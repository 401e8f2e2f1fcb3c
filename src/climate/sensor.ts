/** Readings of the sensors that belong to AC systems, zones and units. */
import type { Row } from '../native';
import { acSystem } from '../protocol';

type AirQualityLevel = 'Poor' | 'Fair' | 'Good' | 'Great';

const levels: readonly (readonly [level: AirQualityLevel, voc: number, eco2: number])[] = [
  ['Poor', 2030, 1400],
  ['Fair', 200, 900],
  ['Good', 60, 600],
];

/** By the worse of the two gases. */
export function airQualityLevel(row: Row): AirQualityLevel {
  const { voc = 0, eco2 = 0 } = acSystem.read(row);
  return levels.find(([, vocLimit, eco2Limit]) => voc > vocLimit || eco2 > eco2Limit)?.[0] ?? 'Great';
}

/** Below this the AC system's controller has no air-quality sensor. */
const LEAST_ECO2 = 400;

export const hasAirQuality = (system: Row): boolean => (acSystem.read(system).eco2 ?? 0) >= LEAST_ECO2;

const SENSORS = '34';

/** Names the sensor of this type that belongs to a component. */
export const sensorOf = ([uid = '', , ...rest]: Row, type: string): Row => [
  uid,
  SENSORS,
  ...rest.slice(0, 4),
  type,
  rest[5] ?? '',
];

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

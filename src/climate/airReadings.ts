/** The air inside and outside, as the sensors of a home and the weather service tell it. */
import { airQuality, type Row } from '../protocol';
import { type AirLevel, type AirMeasure, airLevel, airMeasures } from './airLevels';

export interface AirReading {
  measure: AirMeasure;
  name: string;
  /** "450 ppm"; "–" while nobody knows it. */
  text: string;
  level?: AirLevel;
}

const places = [
  {
    title: 'Indoor Air',
    measures: [
      ['VOCs', 'VOCs', 'voc'],
      ['CO2', 'CO2', 'eco2'],
      ['InRH', 'RH', 'indoorRh'],
    ],
  },
  {
    title: 'Outdoor Air',
    measures: [
      ['AQI', 'AQI', 'outdoorAqi'],
      ['OutRH', 'RH', 'outdoorRh'],
    ],
  },
] as const;

/** Below this no sensor is fitted inside. */
const LEAST_CO2 = 400;

/** The level by the worse of both gases. Undefined where nothing is measured inside. */
export function indoorLevel(row: Row | undefined): AirLevel<'CO2'> | undefined {
  const { voc = 0, eco2 = 0 } = airQuality.read(row);
  if (eco2 < LEAST_CO2) return undefined;
  const own = [airLevel('CO2', eco2), airLevel('VOCs', voc)];
  return airMeasures.CO2.levels.findLast(([word]) => own.includes(word))?.[0];
}

/** The readings of each place; only what is measured there. */
export function airReadings(row: Row): readonly { title: string; readings: readonly AirReading[] }[] {
  const air = airQuality.read(row);
  const isMeasuredInside = (air.eco2 ?? 0) >= LEAST_CO2;
  return places
    .filter(({ title }) => isMeasuredInside || title !== 'Indoor Air')
    .map(({ title, measures }) => ({
      title,
      readings: measures.map(([measure, name, field]) => {
        const reading = air[field];
        if (reading === undefined) return { measure, name, text: '–' };
        const text = `${reading} ${airMeasures[measure].unit}`.trim();
        return { measure, name, text, level: airLevel(measure, reading) };
      }),
    }));
}

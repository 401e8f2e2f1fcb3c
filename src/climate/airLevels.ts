/** What is measured of the air, and how good it is. */

/** A level, the reading above which it begins, and whether it has that reading itself. */
type Level = readonly [word: string, border: number, hasBorder?: true];

const gas = <Unit extends string>(unit: Unit, ...borders: readonly [number, number, number, number]) => ({
  unit,
  levels: [
    ['Great', borders[0]],
    ['Good', borders[1]],
    ['Fair', borders[2]],
    ['Poor', borders[3]],
  ] as const,
});
const humidity = {
  unit: '%',
  levels: [
    ['Dry', 0],
    ['Comfortable', 35, true],
    ['Humid', 65],
  ],
} as const;

/** Levels go from best to worst, or from dry to humid. */
export const airMeasures = {
  VOCs: gas('ppb', 0, 60, 200, 2030),
  CO2: gas('ppm', 400, 600, 900, 1400),
  InRH: humidity,
  AQI: {
    unit: '',
    levels: [
      ['Great', 0],
      ['Good', 50],
      ['Fair', 100],
      ['Unhealthy', 150],
      ['Hazadous', 300],
    ],
  },
  OutRH: humidity,
} as const satisfies Record<string, { unit: string; levels: readonly Level[] }>;

export type AirMeasure = keyof typeof airMeasures;
export type AirLevel<M extends AirMeasure = AirMeasure> = (typeof airMeasures)[M]['levels'][number][0];

export function airLevel<M extends AirMeasure>(measure: M, reading: number): AirLevel<M> {
  const levels: readonly Level[] = airMeasures[measure].levels;
  const [word] =
    levels.findLast(([, border, hasBorder]) => reading > border || (hasBorder && reading === border)) ??
    levels[0] ??
    [];
  return word as AirLevel<M>;
}

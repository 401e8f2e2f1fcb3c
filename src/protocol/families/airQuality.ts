import { int } from '../codecs';
import { family } from '../family';

/** Indoor and outdoor air in one row, for the older interface's list. */
export const airQuality = family({
  group: '16',
  types: ['AQI'],
  refresh: false,
  fields: {
    voc: [7, int()], // ppb
    eco2: [8, int()], // ppm; above 399 an indoor sensor is fitted
    indoorRh: [9, int()],
    outdoorAqi: [10, int()],
    outdoorRh: [11, int()],
  },
});

import { int } from '../codecs';
import { family } from '../family';

/** Air-quality sensor, list layout. */
export const airQuality = family({
  group: '16',
  types: ['AQI'],
  fields: {
    voc: [7, int()], // ppb
    eco2: [8, int()], // ppm; above 399 = indoor sensor fitted
    indoorRh: [9, int()], // percent
    outdoorAqi: [10, int()], // index
    outdoorRh: [11, int()], // percent
  },
});

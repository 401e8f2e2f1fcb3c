import { texts } from '../codecs';
import { family } from '../family';

/** Music on speakers and on this device; one for the whole account. */
export const entertainmentSystem = family({
  group: '18',
  types: ['Entertainment'],
  refresh: false,
  fields: {
    lastSpkPl: [5, texts], // what played last, newest at the end: "uid||speakerKey||favourite", or a place in the playlist
  },
});

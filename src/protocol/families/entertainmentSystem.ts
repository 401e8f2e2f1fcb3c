import { text } from '../codecs';
import { family } from '../family';

/** Entertainment system and playlist. */
export const entertainmentSystem = family({
  group: '18',
  types: ['Entertainment'],
  fields: {
    lastSpkPl: [5, text], // JSON array of texts, newest last: speaker entries "uid||speakerKey||favourite index", at most one local entry (playlist index)
  },
});

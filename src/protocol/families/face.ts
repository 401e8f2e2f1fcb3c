import { text } from '../codecs';
import { family } from '../family';

/** A person whose face the cameras know. */
export const face = family({
  group: '23',
  types: ['FACES'],
  refresh: { own: 'Faces' },
  fields: {
    searchName: [9, text],
  },
});

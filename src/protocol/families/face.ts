import { flag } from '../codecs';
import { family } from '../family';

/** Face profile. */
export const face = family({
  group: '23',
  types: ['FACES'],
  fields: {
    searchName: [9, flag], // copy of 7
  },
});

import { type Codec, int, list } from '../codecs';

/**
 * What a local scene runs and a solar diverter feeds: the AC favourite of slot 0, the device favourite of slot 5,
 * the program of slot 6, the split favourite of slot 7. 9 and 15 stand for none.
 */
export const memberSlots: Codec<readonly (number | undefined)[]> = {
  ...list('|', int()),
  // Commands may carry ten slots; the hub keeps eight.
  spread: { size: 8, split: (text) => text.split('|'), join: (slots) => slots.join('|') },
  samples: [[1, 15, 15, 15, 15, 2, 15, 0]],
};

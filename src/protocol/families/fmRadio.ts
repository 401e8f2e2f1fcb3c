import { int, text } from '../codecs';
import { record } from '../family';

/** FM radio of the wall tablet. */
export const fmRadio = record({
  Name: [9, text],
  FavFreq: [11, int()], // favourite, tenths of MHz 760..1080, or ""
});

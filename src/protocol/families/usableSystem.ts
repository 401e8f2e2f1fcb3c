import { text } from '../codecs';
import { record } from '../family';

/** A system that a location can hold. */
export const usableSystem = record({
  uid: [0, text],
  name: [1, text],
  siteId: [2, text], // the location that holds it; "90" none
});

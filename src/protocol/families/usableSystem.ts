import { text } from '../codecs';
import { record } from '../family';

/** Systems for locations. */
export const usableSystem = record({
  uid: [0, text], // system id
  name: [1, text], // may be ""
  siteId: [2, text], // site that holds it, "90" = none
});

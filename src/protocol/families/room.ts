import { text } from '../codecs';
import { record } from '../family';
import { ids } from '../texts/ids';

/** A room of a site. Room "0" holds what is in no room. */
export const room = record({
  siteId: [0, text],
  roomNo: [1, text], // "0" to "30"; room id = site id × 100 + room number
  name: [4, text],
  photo: [5, text], // "1" when there is one
  devices: [6, ids], // component keys
  scenes: [7, ids], // keys of the scenes pinned here
});

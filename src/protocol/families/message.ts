import { text } from '../codecs';
import { record } from '../family';

/** Something that needs attention. The first four fields are the address of the component. */
export const message = record({
  uid: [0, text],
  sub: [1, text],
  idx: [2, text],
  proto: [3, text],
  version: [5, text], // of a "WhatsNew" message: the app's
  Type: [6, text], // "Aircon", "ZONE", "SWITCH", "Irrigation", "STATION", "Monitor" or "WhatsNew"
  subject: [7, text], // name; of a switch its index
  problem: [8, text], // fault code, or the state of the battery
  service: [9, text], // AC system: "filter" when it is due; zone: "3" weak signal
});

import { flag, text } from '../codecs';
import { record } from '../family';

/** A measured circuit as the older interface's settings read it. */
export const settingsCircuit = record({
  uid: [0, text],
  sub: [1, text],
  idx: [2, text], // device number × 3 + circuit
  proto: [3, text],
  name: [7, text],
  exists: [8, flag],
  enabled: [11, flag],
});

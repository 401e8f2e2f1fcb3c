import { flag, text } from '../codecs';
import { record } from '../family';

/** Power circuit, settings layout. */
export const settingsCircuit = record({
  idx: [2, text], // device number × 3 + circuit
  name: [7, text],
  exists: [8, flag], // "1" the device exists, "0"
  enabled: [11, flag],
});

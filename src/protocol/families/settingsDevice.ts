import { flag, int, text } from '../codecs';
import { record } from '../family';

/** A device as the older interface's settings read it. */
export const settingsDevice = record({
  uid: [0, text],
  sub: [1, text],
  idx: [2, text],
  proto: [3, text],
  Type: [6, text], // "" free index
  name: [7, text],
  group: [8, int(0, 255)], // 255: none
  pulse: [12, int(1, 20)], // half seconds
  appleSync: [13, flag],
  googleSync: [14, flag],
});

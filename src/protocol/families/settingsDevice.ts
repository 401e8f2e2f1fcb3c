import { flag, int, text } from '../codecs';
import { record } from '../family';

/** Device, settings layout. */
export const settingsDevice = record({
  Type: [6, text],
  name: [7, text],
  group: [8, int()], // group number, "255" = none
  pulse: [12, text], // as device 37
  appleSync: [13, flag],
  googleSync: [14, flag],
});

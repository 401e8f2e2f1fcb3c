import { flag, int, tenths, text } from '../codecs';
import { record } from '../family';

/** Zone, settings layout. */
export const settingsZone = record({
  name: [7, text],
  kind: [8, int()], // 1 open/closed, 2 constant, 3 climate
  constantSlot: [9, int()], // slot of a constant zone, else "0"
  damper: [12, text], // "0" detected, "1" not
  sensor: [13, int()], // 0 touch screen, 1 wired or wireless, 2 Qelsor, 3 wireless, 4 wired, 255 none
  bypass: [14, flag],
  balanceMax: [15, int()], // percent
  balanceMin: [16, int()], // percent
  area: [17, int()], // m²
  calib: [18, tenths()], // tenths
  damperSkip: [19, flag],
});

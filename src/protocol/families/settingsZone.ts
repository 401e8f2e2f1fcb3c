import { flag, int, tenths, text } from '../codecs';
import { record } from '../family';

/** A zone as the older interface's settings read it. */
export const settingsZone = record({
  uid: [0, text],
  sub: [1, text],
  idx: [2, text],
  proto: [3, text],
  name: [7, text],
  kind: [8, int(1, 3)], // 1 open/closed, 2 constant, 3 climate
  constantSlot: [9, int()],
  damper: [12, flag], // not detected
  sensor: [13, int()], // 0 touch screen, 1 wired or wireless, 2 Qelsor, 3 wireless, 4 wired, 255 none
  bypass: [14, flag],
  balanceMax: [15, int(0, 100)],
  balanceMin: [16, int(0, 100)],
  area: [17, int(1, 250)], // m²
  calib: [18, tenths(-5, 5)],
  damperSkip: [19, flag],
});

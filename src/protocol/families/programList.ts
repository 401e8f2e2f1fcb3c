import { flag, int, list, text } from '../codecs';
import { record } from '../family';

/** An irrigation program as the older interface's list reads it. */
export const programList = record(
  {
    uid: [0, text],
    sub: [1, text],
    idx: [2, text],
    proto: [3, text],
    name: [7, text],
    enabled: [8, flag],
    running: [9, flag],
    runtimes: [10, list('|', int(0, 240))], // minutes, an entry for each station
    start: [11, text], // hour:minute; "255:255" not set
    days: [12, int()], // mask
  },
  16,
);

import { flag, int, list, text } from '../codecs';
import { record } from '../family';

/** Irrigation program, list layout. */
export const programList = record({
  name: [7, text], // as irrigation-program
  enabled: [8, flag],
  running: [9, flag],
  runtimes: [10, list('|')], // minutes per station joined by "|"
  start: [11, text], // hour:minute; "255:255" = not set
  days: [12, int()], // day mask
});

import { flag, int } from './codecs';

/** Start hour and minute, stop hour and minute, then a flag for each day of the week. */
export const scheduleArgs = [
  int(0, 31),
  int(0, 63),
  int(0, 31),
  int(0, 63),
  flag,
  flag,
  flag,
  flag,
  flag,
  flag,
  flag,
] as const;

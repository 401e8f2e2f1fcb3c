/** What favourites keep of each of their members. */
import { flag, int, joined, setpoint } from '../codecs';

/** Mode: 1 Open, 2 Closed, 3 Climate, 4 and 5 constant. */
export const keptZone = joined(':', { mode: int(1, 5), setpoint });

/** A blind keeps its position in `colourTemp`, and the position + 1 in `red`. */
export const keptDevice = joined(',', {
  on: flag,
  brightness: int(0, 100),
  colourTemp: int(0, 100),
  red: int(0, 255),
  green: int(0, 255),
  blue: int(0, 255),
  effect: int(0, 8),
  colourMode: flag,
  effectSpeed: int(0, 3),
  member: flag,
});

export const keptSplitUnit = joined(':', {
  index: int(), // -1: not a member
  on: flag,
  mode: int(0, 7), // see `acunitModeMap`
  fan: int(0, 7), // see `splitFanSpeeds`
  setpoint,
  swing: int(0, 3),
});

export const keptVrfUnit = joined(':', {
  index: int(0, 15),
  member: flag,
  on: flag,
  mode: int(0, 7), // see `acunitModeMap`
  fan: int(0, 99), // see `acunitFanMap`
  setpoint,
  swing: int(0, 3),
});

/** What favourites keep of each of their members. */
import { type Codec, flag, int, joined, list, setpoint, text } from '../codecs';

/** Mode: 1 Open, 2 Closed, 3 Climate, 4 and 5 constant; 0 leaves the zone alone. */
export const keptZone = joined(':', { mode: int(0, 5), setpoint });

/** Of an evaporative cooler: the setpoint for Auto, the fan for all modes that blow, and something that stays. */
export const keptCooler = joined(':', { setpoint, fanPercent: int(0, 100), rest: text });

/** The fields of a device's row that a favourite is sent, in this order. */
export const favouriteFields = [
  'On',
  'Brig',
  'colourMode',
  'colourTemp',
  'red',
  'green',
  'blue',
  'Fx',
  'qelsor',
  'Acce',
  'Pos',
  'TcSet',
] as const;

/** Their texts. A device that leaves the favourite sends "0" for each. */
export const fieldTexts: Codec<readonly string[]> = {
  ...list('|'),
  spread: { size: favouriteFields.length, split: (text) => text.split('|'), join: (texts) => texts.join('|') },
  samples: [favouriteFields.map(() => '0')],
};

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

/** What favourites keep of each of their members. */
import { type Codec, flag, int, joined, list, setpoint, text, type ValueOf } from '../codecs';

/** A setpoint as hubs keep it. Some say "0" where none was ever set: so it goes back to them. */
const stored: typeof setpoint = { ...setpoint, read: (text) => (text === '0' ? 0 : setpoint.read(text)) };

/** Mode: 1 Open, 2 Closed, 3 Climate, 4 and 5 constant. There is none for a zone that is left alone. */
export const keptZone = joined(':', { mode: int(1, 5), setpoint: stored });

/** What a favourite keeps of an evaporative cooler: the setpoint for Auto, the fan for all modes that blow, and something that stays. */
export const keptCooler = joined(':', { setpoint: stored, fanPercent: int(0, 100), rest: text });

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

/** For blinds see `keptPosition`. */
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

/** A blind's position stands in `colourTemp`; some hubs have nothing there, and one more than the position in `red`. */
export const keptPosition = ({ colourTemp = 0, red = 0 }: { colourTemp?: number; red?: number }): number =>
  colourTemp === 0 && red >= 1 && red <= 101 ? red - 1 : colourTemp;

/** Whether a split unit is a member: `isMember`. */
export const keptSplitUnit = joined(':', {
  index: int(),
  on: flag,
  mode: int(0, 7), // see `acunitModeMap`
  fan: int(0, 7), // see `splitFanSpeeds`
  setpoint,
  swing: int(0, 3),
});

/** What isn't a member has the index -1, or nothing but zeros behind its index. */
export const isMember = ({ index = -1, on, mode, fan, setpoint, swing }: ValueOf<typeof keptSplitUnit>): boolean =>
  index >= 0 && !!(on || mode || fan || setpoint || swing);

export const keptVrfUnit = joined(':', {
  index: int(0, 15),
  member: flag,
  on: flag,
  mode: int(0, 7), // see `acunitModeMap`
  fan: int(0, 99), // see `acunitFanMap`
  setpoint,
  swing: int(0, 3),
});

/** Icons on a tile: devices, actions, and what follows the state of something. */
import { SvgText } from '../drawing/svg';
import { plate } from './backs';
import { tile } from './kinds';
import { zoneModes } from './looks';
import { vectorImages as images } from './vectorImages';

/**
 * The paint is a plain colour here, not a map of layers. Black applies only when no iconColor is
 * given.
 */
export const IconPencil = tile(
  ({ iconColor = 'black' }) => ({ pictures: [{ image: images.pencil, paint: iconColor }] }),
  30,
);

export const IconZoneClimate = tile(zoneModes.Climate);
export const IconZoneClosed = tile(zoneModes.Closed);
export const IconZoneConstant = tile(zoneModes.constant);
export const IconZoneOpen = tile(zoneModes.Open);
export const IconZoneQelsor = tile(zoneModes.qelsor);

/**
 * Only a strict true makes it green, so an alarm whose state isn't known yet is red, like one that
 * is off.
 */
export const IconScheduleAlarm = tile<{ enabled?: boolean }>(({ enabled }) => ({
  pictures: [
    { image: images.alarmClock, paint: { 'd+d1+d2+d3': enabled === true ? 'mediumseagreen' : 'red' }, size: 70 },
  ],
}));

/**
 * Keyed by the exact dispicon text. An entry without sprays counts as dry, so its drops turn
 * silver while the head keeps the state's colour.
 */
const stations: Record<string, { color: string; letter: string; sprays?: boolean }> = {
  autoidle: { color: 'dimgrey', letter: 'A' },
  autorun: { color: 'mediumseagreen', letter: 'A', sprays: true },
  autosoak: { color: 'dodgerblue', letter: 'A' },
  manualrun: { color: 'mediumseagreen', letter: 'M', sprays: true },
  manualsoak: { color: 'dodgerblue', letter: 'M' },
  pause: { color: 'crimson', letter: 'P' },
  fault: { color: 'crimson', letter: '?' },
};

/** An irrigation station, with a letter for who runs it. Its drops are pale while none fall. */
export const IconSprinkler = tile<{ dispicon?: string }>(({ dispicon = '' }) => {
  // The record's type promises an entry for every string, but an unknown or missing dispicon finds
  // none. It then becomes a grey sprinkler with pale drops and no letter.
  const { color, letter, sprays } = stations[dispicon] ?? { color: 'dimgrey', letter: '' };
  return {
    back: plate('gainsboro'),
    pictures: [
      { image: images.sprinkler, paint: { d0: color, d: sprays ? color : 'silver' }, size: 76, x: 0.03, y: 0.12 },
    ],
    // Scales with the tile: at 60 by 60 the letter is 20 high, its baseline lies at y = 50 and it
    // ends at x = 54. Anchoring at the end keeps the right margin the same for a narrow and a wide
    // letter.
    front: (width, height) => (
      <SvgText
        x={0.9 * width}
        y={(25 / 30) * height}
        fontSize={height / 3}
        fontWeight="bold"
        textAnchor="end"
        fill={color}
      >
        {letter}
      </SvgText>
    ),
  };
});

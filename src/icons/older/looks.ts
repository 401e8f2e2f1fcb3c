/** How modes, doors and locks look, wherever the older interface shows them: in icons, on tiles, on buttons. */
import type { Paint } from '../drawing/Picture';
import { zoneFrame } from './backs';
import type { Inset, TileLook } from './kinds';
import { vectorImages as images } from './vectorImages';

type Looks = Record<string, Inset | undefined>;

export const exhaust: Inset = {
  image: images.exhaust,
  paint: { dhouse: 'lightsalmon', dwin: 'yellow', dair: 'orangered', droof: 'dimgrey' },
};

const water = { ddark: 'dodgerblue', ddarkborder: 'dodgerblue', dlight: 'skyblue', dlightborder: 'skyblue' };
export const pump: Inset = { image: images.pump, paint: { ...water, dblk: 'black' } };

export const airconModes: Looks = {
  Cool: { image: images.snowflake, paint: 'dodgerblue' },
  Heat: { image: images.heat, paint: 'crimson' },
  Vent: { image: images.cloud, paint: 'deepskyblue' },
  Dry: { image: images.umbrella, paint: 'orange' },
  Auto: { image: images.auto, paint: { dc: 'dodgerblue', dh: 'crimson' } },
};

const wave = (color: string, look?: Partial<Inset>): Inset => ({ image: images.wave, paint: color, ...look });
const framed = (color: string, ...pictures: Inset[]): TileLook => ({ back: zoneFrame(color), pictures });

/** What a zone does with its air. */
export const zoneModes = {
  Open: framed('yellowgreen', wave('yellowgreen')),
  Closed: framed('crimson', wave('crimson', { turn: 90 })),
  Climate: framed('midnightblue', { image: images.climate, paint: 'midnightblue' }),
  constant: framed(
    'midnightblue',
    wave('midnightblue', { x: 0.21, y: 0.06 }),
    wave('purple', { x: 0.21, y: 0.21 }),
    wave('midnightblue', { x: 0.21, y: 0.36 }),
  ),
  qelsor: framed('midnightblue', { image: images.qelsor, paint: 'midnightblue' }),
} satisfies Record<string, TileLook>;

const doors: Record<string, { layers: string; mark?: string }> = {
  Open: { layers: 'd+d0' },
  Closing: { layers: 'd+d0', mark: 'd01' },
  Closed: { layers: 'd+d1' },
  Opening: { layers: 'd+d1', mark: 'd10' },
  Stop: { layers: 'd+d0+d2' },
};

/** A garage door; a mark in the gable says which way a moving one goes. */
export function garageDoor(state: string | undefined, color: string, markColor = 'white'): Inset | undefined {
  const door = doors[state ?? ''];
  if (!door) return;
  const { layers, mark } = door;
  return { image: images.garagedoor, paint: { [layers]: color, ...(mark && { [mark]: markColor }) } };
}

const padlock = (x: number, paint: Paint): Inset => ({ image: images.homeaway, paint, size: 80, x, y: 0.02 });

/** A padlock in a ring: green with its shackle aside, or red and closed. */
export const lock = (isUnlocked: boolean): Inset[] => [
  { image: images.arrowcircle, paint: 'grey', size: 75 },
  padlock(isUnlocked ? 0.15 : 0.1, { daway1: 'dimgrey' }),
  padlock(0.1, { daway2: isUnlocked ? 'mediumseagreen' : 'orangered', daway3: 'dimgrey' }),
];

/** Lamps, dimmers and the gas fire, which is driven like a lamp: what they shine in and which effects they play. */
import { kind } from '../control/kind';
import { isNear } from '../data';
import { device, type Row } from '../protocol';
import { type DeviceKind, deviceKind } from '../protocol/words/deviceKinds';
import { fxNameMap, lightEffects } from '../protocol/words/lightEffects';
import {
  getColorNameByRGB,
  getColorTempNameByKelvin,
  percentage2Kelvin,
  type RGB,
  rgbIntToSpectrumRGB,
  spectrumRGBToRgb,
  whiteTone,
} from '../values/colour';
import { lightSettings } from './lightSettings';
import { fireplaceSettings } from './outputSettings';
import { deviceAnswers, isPowered, togglePower } from './switched';

const kindOf = (row: Row) => deviceKind(device.read(row).Type);

const isFire = (row: Row) => kindOf(row) === 'fireplace';

/** What questions call it: nobody lights a fire by a word about lamps. */
export const lampWord = (row: Row): string => (isFire(row) ? 'Gas Fire' : 'Light');

export const hasColour = (row: Row): boolean => kindOf(row) !== 'dimmer';

/** Percent. */
export const brightnessOf = (row: Row): number => device.read(row).Brig ?? 100;

/** Only dimmers have a lowest brightness. */
export const lowestBrightness = (row: Row): number =>
  kindOf(row) === 'dimmer' ? (device.read(row).brigLimit ?? 0) : 0;

const WARM = 100;
/** The white of a lamp, from 0 (cool) to 100 (warm). */
export const whiteOf = (row: Row): number => (kindOf(row) === 'dimmer' ? WARM : (device.read(row).colourTemp ?? WARM));

/** Packed; the lamp keeps it while it shines white. */
export function colourOf(row: Row): number {
  const { red = 255, green = 255, blue = 255 } = device.read(row);
  return rgbIntToSpectrumRGB(red, green, blue);
}

export const shinesInColour = (row: Row): boolean =>
  isFire(row) || (kindOf(row) === 'colourLight' && device.read(row).colourMode);

/** "Warm", "Neutral" … */
export const whiteName = (row: Row): string =>
  getColorTempNameByKelvin(percentage2Kelvin(whiteOf(row))).replace(' White', '');

export function colourName(row: Row): string {
  const name = getColorNameByRGB(...spectrumRGBToRgb(colourOf(row))) || 'mixed';
  return name.charAt(0).toUpperCase() + name.slice(1);
}

/** What its light looks like, whatever its brightness. */
export function lightColour(row: Row): RGB {
  if (!shinesInColour(row)) return whiteTone(whiteOf(row));
  const [r, g, b] = spectrumRGBToRgb(colourOf(row));
  return { r, g, b };
}

const { reading, relaxing, candle, rotate, holiday, music, circadian } = lightEffects;
const effects: Partial<Record<DeviceKind, readonly number[]>> = {
  colourLight: [reading, relaxing, candle, rotate, holiday, music, circadian],
  dimmer: [holiday],
  fireplace: [reading, relaxing, candle, rotate, music, circadian],
};
/** The effects of a lamp, in the order in which they are offered. */
export function effectsOf(row: Row): readonly number[] {
  const kind = kindOf(row);
  return (kind && effects[kind]) ?? [];
}

/** A lamp dances to the music; the fire has a sound of its own in its place. */
export const dancesTo = (row: Row, effect: number): boolean => effect === music && kindOf(row) === 'colourLight';

export const effectName = (row: Row, effect: number): string =>
  effect === music && !dancesTo(row, effect) ? 'Cracking' : (fxNameMap[effect] ?? '');

/** 0 while there is none. */
export const runningEffect = (row: Row): number => device.read(row).Fx ?? lightEffects.none;
export const effectSpeed = (row: Row): number => device.read(row).Acce ?? 0;

const SPEEDS = 4;
export const nextSpeed = (row: Row): number => (effectSpeed(row) + 1) % SPEEDS;

/** Music can only drive lamps whose hub is in the same network. */
export function canFollowMusic(row: Row): boolean {
  const { uid, linkCode } = device.read(row);
  return linkCode === '' ? isNear(uid) : Number(linkCode) > 10;
}

const lamp = {
  isOn: isPowered,
  toggle: togglePower,
  answers: deviceAnswers,
  sendsInOldScenes: true,
};

export const lightKind = kind({
  ...lamp,
  types: ['CL5', 'CACD', 'CACDSW'],
  category: 'Lights',
  title: 'Light',
  word: 'Light',
  settings: () => lightSettings,
});

export const fireplaceKind = kind({
  ...lamp,
  types: ['CGFPR'],
  category: 'TempCtrl',
  title: 'Gas Fire',
  word: 'Fireplace',
  settings: () => fireplaceSettings,
});

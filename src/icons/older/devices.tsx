/** What stands on the tiles of a hub's devices. */
import type { DeviceKind } from '../../protocol/words/deviceKinds';
import type { Paint } from '../drawing/Picture';
import { type Inset, tile } from './kinds';
import { garageDoor, lock } from './looks';
import { vectorImages as images } from './vectorImages';

/** A bulb, without its rays while it is out. */
const bulb = (paint: Paint, rays: Paint, isOn: boolean): Inset => ({
  image: images.bulb,
  paint: isOn ? { ...paint, ...rays } : paint,
  size: 80,
});
/**
 * Shared by the heater, the cooler and the fireplace. Heater and fireplace get the same colour and
 * so look alike.
 */
const thermostat = (color: string): Inset => ({
  image: images.thermostat,
  paint: { d: color, d1: 'silver' },
  size: 75,
});

/** Open doors and blinds count as on. */
const pictures: Readonly<Record<DeviceKind, (isOn: boolean) => readonly (Inset | undefined)[]>> = {
  // Each ray has its own colour. When the light is off, only `d` is painted.
  colourLight: (isOn) => [
    bulb({ d: 'paleturquoise' }, { d1: 'dodgerblue', d2: 'khaki', d3: 'purple', d4: 'orange', d5: 'red' }, isOn),
  ],
  dimmer: (isOn) => [bulb({ d: 'khaki' }, { 'd1+d2+d3+d4+d5': 'khaki' }, isOn)],
  // Ignores the state, so the tile looks the same on and off.
  switched: () => [
    {
      image: images.switch,
      paint: { dup: 'darkorange', ddown: 'orangered', don: 'white', doff: 'gainsboro' },
      size: 75,
    },
  ],
  // The key is computed, so just one of the two layers is painted: `d100` for an open blind, `d0`
  // for a closed one.
  blind: (isOn) => [{ image: images.blind, paint: { d: 'peru', [isOn ? 'd100' : 'd0']: 'moccasin' }, size: 75 }],
  heaterControl: () => [thermostat('orangered')],
  coolerControl: () => [thermostat('lightskyblue')],
  fireplace: () => [thermostat('orangered')],
  garageDoor: (isOn) => [garageDoor(isOn ? 'Open' : 'Closed', 'tan')],
  doorStrike: lock,
};

/**
 * The lookup needs no fallback, because the type of `pictures` demands an entry for each
 * `DeviceKind`; a new kind won't compile until it has one.
 */
export const IconDevice = tile<{ kind: DeviceKind; isOn: boolean }>(
  ({ kind, isOn }) => ({ pictures: pictures[kind](isOn) }),
  60,
);

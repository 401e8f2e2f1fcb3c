/** Icons whose look follows the state of a device. */
import { Pressable } from 'react-native';

import type { IconProps } from '../../drawing/iconStyle';
import { type Paint, Picture, PlacedPicture, type VectorImage } from '../../drawing/Picture';
import { disc } from '../backs';
import { measure, tile } from '../kinds';
import { airconModes, garageDoor, lock } from '../looks';
import { vectorImages as images } from '../vectorImages';
import { kitImages } from './images';

/**
 * The codes differ between the icons: power compares with "On", the light with "1", and the lock
 * takes "0" as unlocked.
 */
interface StatusProps {
  status?: string;
}

const good = 'mediumseagreen';

export const IconPower = tile<StatusProps>(({ status }) => ({
  pictures: [{ image: images.power, paint: status === 'On' ? good : 'orangered' }],
}));

/**
 * `Auto` has to be set to `undefined`: merely leaving it out would keep the look spread in from
 * the air conditioner. The tile skips it and stays empty.
 */
const coolerModes: typeof airconModes = {
  ...airconModes,
  Vent: { image: images.fan, paint: 'slategrey', size: 90 },
  Auto: undefined,
};

/** The mode of an air conditioner, or of what cools with water (`cputype` "2"). */
export const IconMode = tile<{ mode?: string; cputype?: string }>(({ mode = '', cputype }) => ({
  pictures: [(cputype === '2' ? coolerModes : airconModes)[mode]],
}));

interface DoorProps extends StatusProps {
  /**
   * Picks the second name of a pair in `doorStates`; missing counts as standing still.
   */
  running?: boolean;
}

/**
 * Turns the state a door was last in, and whether it moves, into the names that `garageDoor`
 * knows. An open door that runs is "Closing"; a stopped one looks the same either way.
 */
const doorStates: Readonly<Record<string, readonly [still: string, running: string]>> = {
  Open: ['Open', 'Closing'],
  Closed: ['Closed', 'Opening'],
  Stop: ['Stop', 'Stop'],
};
/**
 * Undefined for an unknown status, which `garageDoor` accepts and answers with no picture.
 */
const doorState = ({ status = '', running }: DoorProps) => doorStates[status]?.[running ? 1 : 0];

/**
 * Status "Open" while running becomes "Closing": layers `d+d0` in steelblue and the mark `d01` in
 * white.
 */
export const IconGarageDoor = tile<DoorProps>((props) => {
  const door = garageDoor(doorState(props), 'steelblue');
  return { pictures: [door && { ...door, size: 70 }] };
});

/**
 * The mark takes the disc's colour to stand out from the azure door. With an unknown status the
 * disc remains, without a door.
 */
export const IconGarageDoorAction = tile<DoorProps>((props) => ({
  back: disc('steelblue'),
  pictures: [garageDoor(doorState(props), 'azure', 'steelblue')],
}));

/** Unlocked is "0". */
export const IconLock = tile<StatusProps>(({ status }) => ({ pictures: lock(status === '0') }));

/**
 * Swaps the colours of bulb and disc between on and off. Only "1" is on, and the side without a
 * style is 20.
 */
export const IconLight = tile<StatusProps>(({ status }) => {
  const isOn = status === '1';
  return {
    back: disc(isOn ? 'gold' : 'aliceblue'),
    pictures: [{ image: images.bulb, paint: isOn ? { 'd+d1+d2+d3+d4+d5': 'aliceblue' } : 'gold' }],
  };
}, 20);

/** A picture as large as the style says, in both directions. */
const level =
  <P,>(image: VectorImage, paintOf: (props: P) => Paint) =>
  (props: P & IconProps) => {
    // Keeps width and height apart, whereas `picture` makes a square from the height.
    const [width, height] = measure(props.style, 30);
    return <Picture style={[props.style, { width, height }]} image={image} paint={paintOf(props)} />;
  };

/** "0" is full, "1" half full. */
export const IconBattery = level<{ battlv?: string }>(images.battery, ({ battlv = '' }) => {
  // The number keys match the text codes, as object keys are strings. "1" adds `dh` in green to
  // the dimgrey outline; an unknown level leaves the outline alone.
  const charge = { 0: 'dh+df', 1: 'dh' }[battlv];
  return { d: 'dimgrey', ...(charge && { [charge]: good }) };
});

/** "0" is the strongest signal, "2" the weakest. */
export const IconRFSignal = level<{ rfsignal?: string }>(images.wifi, ({ rfsignal = '' }) => {
  // The value is the last lit place in the list of arcs below, so that list's order matters. "2"
  // gives 1: `d` and `dw` are green, `df` and `ds` dimgrey. No code maps to 0, so the check
  // catches just the unknown ones, which draw `d` alone.
  const lit = { 0: 3, 1: 2, 2: 1 }[rfsignal];
  if (!lit) return { d: good };
  return Object.fromEntries(['d', 'dw', 'df', 'ds'].map((arc, place) => [arc, place <= lit ? good : 'dimgrey']));
});

/** A heater, or a cooler (`typ` 1), and whether it is on ("1"). */
export function IconTempControl({ style, typ, status }: IconProps & StatusProps & { typ?: number }) {
  const [width, height] = measure(style, 30);
  // Narrow icons, including the default 30, get these margins in place of the style's own; at 50
  // and above `false` adds nothing.
  const margins = width < 50 && { marginLeft: 0, marginRight: 10 };
  return (
    <Picture
      style={[style, margins, { width, height }]}
      image={images.thermostat}
      paint={{ d: 'dimgrey', d1: typ === 1 ? 'lightskyblue' : 'orangered' }}
    >
      <PlacedPicture image={kitImages.powerBold} paint={{ d: status === '1' ? good : 'silver' }} size={8} x={8} y={8} />
    </Picture>
  );
}

interface PwdEyeProps extends IconProps {
  /** The password can be read. */
  isClear?: boolean;
  /** Given at all: the eye stands on a light ground. */
  isDark?: boolean;
  /**
   * The icon holds no state: the owner must flip `isClear` itself for the eye to change.
   */
  toggleFn?: () => void;
}

/**
 * The style goes to the pressable area, while the eye stays 25 by 25. The layer `d2` is painted as
 * long as the password is hidden.
 */
export function IconPwdEye({ style, isClear, isDark, toggleFn }: PwdEyeProps) {
  const layers = isClear === true ? 'd+d1' : 'd+d1+d2';
  return (
    <Pressable
      role="button"
      aria-label={isClear ? 'Hide password' : 'Show password'}
      hitSlop={10}
      onPress={toggleFn}
      style={style}
    >
      <Picture
        style={{ width: 25, height: 25 }}
        image={images.qelsor}
        paint={{ [layers]: isDark == null ? 'azure' : 'dimgrey' }}
      />
    </Pressable>
  );
}

/** Icons that move: their frames come from the clock, so that all copies on a screen keep step. */
import { useState } from 'react';

import { useIntervalFaster } from '../../data';
import { useLife } from '../../theme/LifeTheme';
import { Equalizer } from '../drawing/Equalizer';
import { GrowingRing } from '../drawing/GrowingRing';
import { getIconWidthHeight, getIconWidthHeightColor } from '../drawing/iconStyle';
import { boxStyle, Layers, Picture, PlacedPicture } from '../drawing/Picture';
import { G, Path, Svg } from '../drawing/svg';
import { useClockFrame } from '../drawing/useClockFrame';
import type { LifeIconProps } from './kinds';
import { vectorImages as images } from './vectorImages';

/** Sand in a glass whose halves are triangles that meet at (12, 12): from `top` down to `bottom`. */
function sand(top: number, bottom: number) {
  const half = (y: number) => (Math.abs(12 - y) * 5) / 9;
  return `M${12 - half(top)} ${top}H${12 + half(top)}L${12 + half(bottom)} ${bottom}H${12 - half(bottom)}z`;
}

/** Half as large as its style says. Sand runs through in five steps, then the glass turns. */
export function IconSandTimer({ style }: LifeIconProps) {
  const frame = useClockFrame(8, 7);
  const [size] = getIconWidthHeight(style);
  const level = 8 - Math.min(frame, 5) * 1.6;
  return (
    <Svg style={[style, { width: size / 2, height: size / 2 }]} viewBox="0 0 24 24">
      <G transform={`rotate(${Math.max(0, frame - 5) * 60} 12 12)`}>
        <Path d={sand(12 - level, 12) + sand(12 + level, 20)} fill="white" fillOpacity={0.6} />
        <Layers image={images.sandtimer} paint={{ d: 'white' }} />
      </G>
    </Svg>
  );
}

interface LockProps extends LifeIconProps {
  /** When the strike was released; 0 once it locks again. */
  unlocked?: number | string | boolean;
}

/** A door strike. While it is released, a green ring grows around the open padlock. */
export function IconLock({ style, unlocked }: LockProps) {
  const released = Boolean(unlocked) && Number(unlocked) !== 0;
  const frame = useClockFrame(12, 0, { runs: released });
  if (!released) return <Picture style={style} image={images.lock} />;

  const [size] = getIconWidthHeight(style);
  const color = 'mediumseagreen';
  return (
    <Svg style={boxStyle(style)} viewBox={`0 0 ${size} ${size}`}>
      <PlacedPicture image={images.unlock} paint={{ d: color }} size={size / 2} x={size / 4} y={size / 4} />
      <GrowingRing size={size} color={color} share={Math.min(1, frame / 6)} />
    </Svg>
  );
}

export function IconMusicEqualizer({ style, selected }: LifeIconProps) {
  const color = selected ? 'white' : getIconWidthHeightColor(style)[2];
  return <Equalizer style={boxStyle(style, true)} color={color} />;
}

/** While a device travels, its icon steps through three pictures, in the direction of travel. */
function useTravel(loading: boolean | undefined, direction: number) {
  const [frame, setFrame] = useState(3);
  useIntervalFaster(() => setFrame((frame + direction + 3) % 3), loading ? 500 : null);
  return frame;
}

interface TravelProps extends LifeIconProps {
  /** The device is travelling. */
  loading?: boolean;
}

/** `devArgs` holds the position, 0 (closed) to 100, and the one it travels to if that is known. */
export function IconRollerBlind({ style, devArgs, loading }: TravelProps) {
  const { activeTextColor, appBgColor } = useLife().constants;
  const position = Number(devArgs?.[0] ?? Number.NaN);
  const frame = useTravel(loading, Math.sign(Number(devArgs?.[1] ?? position) - position) || 0);

  const color = position > 0 ? activeTextColor : getIconWidthHeightColor(style)[2];
  const open = { do: color };
  const closed = { dc100: color };
  const travelling = [open, { dc100: color, 'dc-30': appBgColor }, closed, {}];
  const still = position > 0 ? open : position <= 0 ? closed : {};
  const paint = !devArgs ? open : loading ? travelling[frame] : still;
  return <Picture square style={style} image={images.blind} paint={paint} />;
}

/** `devArgs` holds "Open" or "Closed"; for anything else the door hangs halfway. */
export function IconGarageDoor({ style, devArgs, loading }: TravelProps) {
  const { activeTextColor } = useLife().constants;
  const isOpen = devArgs?.[0] === 'Open';
  const frame = useTravel(loading, isOpen ? -1 : 1);

  const color = isOpen ? activeTextColor : getIconWidthHeightColor(style)[2];
  const travelling = ['dOpen', 'dMid', 'dClosed', undefined];
  const still: Record<string, string> = { Open: 'dOpen', Closed: 'dClosed' };
  const door = !devArgs ? 'dClosed' : loading ? travelling[frame] : (still[devArgs[0] ?? ''] ?? 'dMid');
  return <Picture square style={style} image={images.garage} paint={door ? { [`d+${door}`]: color } : {}} />;
}

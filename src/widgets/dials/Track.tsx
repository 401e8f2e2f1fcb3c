import { useId } from 'react';

import { Defs, LinearGradient, Path, Stop } from '../../icons/drawing/svg';
import { useLife } from '../../theme/LifeTheme';
import { arc, type Ring } from './dialMath';

/** The colours of a dial's track: at the top, and towards the ends of its travel. */
interface TrackColors {
  middle: string;
  low: string;
  high: string;
  /** Where the ends' colours are reached, as parts of the way down from the top. */
  lowReach?: number;
  highReach?: number;
}

interface TrackProps extends TrackColors {
  ring: Ring;
  width: number;
}

/** The band under a dial's knob: two half rings, each with a gradient of its own. */
export function Track({ ring, width, middle, low, high, lowReach = 1, highReach = 1 }: TrackProps) {
  const edge = useLife().constants.btnDisableBgColor;
  const id = useId();
  const top = ring.centre.y - ring.radius;
  const gradient = (side: string, color: string, reach: number) => (
    <LinearGradient
      id={`${id}${side}`}
      gradientUnits="userSpaceOnUse"
      x1={0}
      y1={top}
      x2={0}
      y2={top + 2 * ring.radius * reach}
    >
      <Stop offset={0} stopColor={middle} />
      <Stop offset={1} stopColor={color} />
    </LinearGradient>
  );
  const half = (side: string, from: number, end: number) => (
    <Path
      d={arc(from, end, ring)}
      fill="none"
      stroke={`url(#${id}${side})`}
      strokeWidth={width}
      strokeLinecap="round"
    />
  );

  return (
    <>
      <Defs>
        {gradient('low', low, lowReach)}
        {gradient('high', high, highReach)}
      </Defs>
      <Path d={arc(20, 340, ring)} fill="none" stroke={edge} strokeWidth={width + 1.5} strokeLinecap="round" />
      {half('low', 20, 180)}
      {half('high', 180, 340)}
    </>
  );
}

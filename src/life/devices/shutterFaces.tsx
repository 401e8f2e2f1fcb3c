/** Pictures of what is let down in front of an opening, for a panel's disc. */
import type { ReactNode } from 'react';

import { Circle, Path, Rect, Svg } from '../../icons/drawing/svg';
import type { IconProps } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import type { LifeConstants } from '../../theme/lifeConstants';
import { useGlide } from '../../widgets/dials/useGlide';

interface Props extends IconProps {
  /** From 0, all the way down, to 1. */
  openness: number;
}

/**
 * What the two faces below hand to the shutter. All measures are in units of the drawing, not in
 * pixels, so a face looks the same at whatever size the style gives it.
 */
interface FaceProps extends Props {
  /** The opening that the shutter closes, in a drawing of 100 × 100. */
  opening: { x: number; y: number; width: number; height: number };
  /** Height of a slat. */
  slat: number;
  /** What is seen through the opening. */
  behind: ReactNode;
  /** The wall around it. */
  around: ReactNode;
}

/** The shutter follows the component's position. */
function Shutter({ style, openness, opening, slat, behind, around }: FaceProps) {
  const { constants } = useLife();
  // Openness is turned round here: from now on 0 is fully up and 1 fully down.
  const down = useGlide(1 - openness, false);
  const { x, y, width } = opening;
  // The lower edge of the shutter. The garage gate at a down of 0.75 has it at 36 + 52 × 0.75 =
  // 75.
  const edge = y + opening.height * down;
  /** Counted from the edge, so that they move with it. */
  const slats = Array.from({ length: Math.ceil((edge - y) / slat) }, (_, index) => {
    // Slats are laid from the edge upwards. With the garage's edge at 75 and slats of 13 there are
    // three, with their bottoms at 75, 62 and 49.
    const bottom = edge - index * slat;
    // The half unit leaves a thin line between slats, where the backing shows. The inner limit
    // cuts the topmost slat at the top of the opening, and the outer one keeps a slat lower than
    // half a unit from turning inside out: with the edge at 36.3, top would be 36.5 and becomes
    // 36.3.
    const top = Math.min(bottom, Math.max(y, bottom - slat) + 0.5);
    return `M${x} ${top}h${width}V${bottom}h${-width}z`;
  });
  // The order is the order of painting. The wall covers the opening as well, so what is behind
  // must come after it, and the shutter after both. The bar at the edge is drawn even when the
  // shutter is fully up.
  return (
    <Svg style={style} viewBox="0 0 100 100">
      {around}
      {behind}
      <Rect x={x} y={y} width={width} height={edge - y} fill={constants.appBgColor} />
      <Path d={slats.join('')} fill={constants.secondaryTextColorDim} />
      <Rect x={x} y={edge - 1} width={width} height={1.8} rx={0.6} fill={constants.secondaryTextColor} />
    </Svg>
  );
}

/** Cards are as dark as the disc. */
const wallOf = ({ isDark, idleColor, cardBgColor }: LifeConstants) => (isDark ? idleColor : cardBgColor);

/**
 * The hill in the blind's picture repeats these numbers in its path (18, 82 and 84 are the left,
 * right and bottom of the pane), so both must change together.
 */
const pane = { x: 18, y: 12, width: 64, height: 72 };

/**
 * Shut, the pane of 72 is filled by 18 slats of 4. The sill starts one unit above the bottom of
 * the frame, so no gap shows between them.
 */
export function BlindFace({ style, openness }: Props) {
  const { constants } = useLife();
  const { x, y, width, height } = pane;
  return (
    <Shutter
      style={style}
      openness={openness}
      opening={pane}
      slat={4}
      around={
        <>
          <Rect x={x - 4} y={y - 4} width={width + 8} height={height + 8} rx={3} fill={wallOf(constants)} />
          <Rect x={x - 8} y={y + height + 3} width={width + 16} height={4} rx={2} fill={constants.idleColor} />
        </>
      }
      behind={
        <>
          <Rect x={x} y={y} width={width} height={height} fill={constants.btnActiveBgColor15} />
          <Circle cx={64} cy={34} r={7} fill={constants.activeTextColor} />
          <Path d="M18 70Q34 54 52 66T82 62V84H18Z" fill={constants.btnActiveBgColorHT} />
        </>
      }
    />
  );
}

/**
 * The bottom, 36 + 52 = 88, is where the wall ends and the ground line begins.
 */
const gate = { x: 18, y: 36, width: 64, height: 52 };

/**
 * Four slats of 13 fill the gate exactly when it is shut. The even-odd rule leaves the inner
 * outline of the car unfilled, so the back of the garage shows through its window.
 */
export function GarageFace({ style, openness }: Props) {
  const { constants } = useLife();
  const { x, y, width, height } = gate;
  return (
    <Shutter
      style={style}
      openness={openness}
      opening={gate}
      slat={13}
      around={
        <>
          <Path d="M8 88V32L50 8L92 32V88Z" fill={wallOf(constants)} />
          <Path d="M4 34L50 8L96 34" fill="none" stroke={constants.idleColor} strokeWidth={4} strokeLinecap="round" />
          <Rect x={4} y={88} width={92} height={2} rx={1} fill={constants.idleColor} />
        </>
      }
      behind={
        <>
          <Rect x={x} y={y} width={width} height={height} fill={constants.btnDisableBgColor} />
          <Path
            d="M30 69Q30 66 33 65L37 56Q38 54 40 54H60Q62 54 63 56L67 65Q70 66 70 69V80H67V85H61V80H39V85H33V80H30ZM40 64H60L57.5 58H42.5Z"
            fillRule="evenodd"
            fill={constants.btnActiveBgColorHT}
          />
          <Path d="M35 72h3M62 72h3" stroke={constants.cardBgColor} strokeWidth={3} strokeLinecap="round" />
        </>
      }
    />
  );
}

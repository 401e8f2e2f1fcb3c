/** Pictures with a small mark in a corner, made out of a picture each. */
import { useLife } from '../../theme/LifeTheme';
import { getIconWidthHeightColor } from '../drawing/iconStyle';
import { boxStyle, Picture, PlacedPicture, type VectorImage } from '../drawing/Picture';
import { Circle, Path, Svg } from '../drawing/svg';
import { type DevArgs, isUnitOn, type LifeIconProps } from './kinds';

/** A little less than a seventh of the box: one that touched the edge would be cut at some sizes. */
const DOT = 3.3;
const DOT_AT = 24 / 7;

interface DottedProps extends LifeIconProps {
  image: VectorImage;
  layer?: string;
  color?: string;
  hasDot?: boolean;
}

export function Dotted({ style, image, layer = 'd', color = getIconWidthHeightColor(style)[2], hasDot }: DottedProps) {
  const { faultColor } = useLife().constants;
  return (
    <Picture square style={style} image={image} paint={{ [layer]: color }}>
      {hasDot && <Circle cx={24 - DOT_AT} cy={DOT_AT} r={DOT} fill={faultColor} />}
    </Picture>
  );
}

const airIsOn = (devArgs?: DevArgs) => isUnitOn(devArgs) || devArgs?.[2] === 'const1';

function AirWithRedDot({ style, devArgs, image }: LifeIconProps & { image: VectorImage }) {
  const { activeTextColor } = useLife().constants;
  const color = airIsOn(devArgs) ? activeTextColor : undefined;
  return <Dotted style={style} image={image} color={color} hasDot={devArgs?.[1] === 'true'} />;
}

/** `devArgs` holds the state, "true" for a fault, and "const1" for a constant zone that is active. */
export const withRedDot = (image: VectorImage) => (props: LifeIconProps) => <AirWithRedDot {...props} image={image} />;

interface PlusBadgeProps extends LifeIconProps {
  image: VectorImage;
  turn?: number;
  x: number;
  y: number;
  /** The middle of the plus. */
  plusX: number;
  plusY: number;
}

/** The disc in the background's colour keeps the picture clear of the plus. */
export function WithPlus({ style, image, turn, x, y, plusX, plusY }: PlusBadgeProps) {
  const { appBgColor, activeInkColor } = useLife().constants;
  const color = getIconWidthHeightColor(style)[2];
  return (
    <Svg style={boxStyle(style)} viewBox="0 0 24 24">
      <PlacedPicture image={image} paint={{ d: color }} size={16} x={x} y={y} turn={turn} />
      <Circle cx={plusX} cy={plusY} r={5} fill={appBgColor} />
      <Path d={`M${plusX - 3} ${plusY}h6M${plusX} ${plusY - 3}v6`} stroke={activeInkColor} strokeWidth={1.6} />
    </Svg>
  );
}

/** Stands in the middle of an empty list. */
export const emptyList = (image: VectorImage) => (props: LifeIconProps) => (
  <WithPlus {...props} image={image} x={2.6} y={4.5} plusX={18.4} plusY={16.5} />
);

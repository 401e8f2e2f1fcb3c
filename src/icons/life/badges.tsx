/** Pictures with a small mark in a corner: a red dot for trouble, a plus for something to add. */
import { useLife } from '../../theme/LifeTheme';
import { getIconWidthHeightColor } from '../drawing/iconStyle';
import { boxStyle, Picture, PlacedPicture, type VectorImage } from '../drawing/Picture';
import { Circle, Path, Svg } from '../drawing/svg';
import { type DevArgs, isRunning, type LifeIconProps } from './kinds';
import { vectorImages as images } from './vectorImages';

/** A little less than a seventh of the box: one that touched the edge would be cut at some sizes. */
const DOT = 3.3;
const DOT_AT = 24 / 7;

interface DottedProps extends LifeIconProps {
  image: VectorImage;
  layer?: string;
  color?: string;
  hasDot?: boolean;
}

function Dotted({ style, image, layer = 'd', color = getIconWidthHeightColor(style)[2], hasDot }: DottedProps) {
  const { faultColor } = useLife().constants;
  return (
    <Picture square style={style} image={image} paint={{ [layer]: color }}>
      {hasDot && <Circle cx={24 - DOT_AT} cy={DOT_AT} r={DOT} fill={faultColor} />}
    </Picture>
  );
}

/** Settings that want attention. */
export function IconGearWithRedDot({ style }: LifeIconProps) {
  return <Dotted hasDot style={style} image={images.cog} />;
}

const airIsOn = (devArgs?: DevArgs) => isRunning(devArgs) || devArgs?.[2] === 'const1';

function AirWithRedDot({ style, devArgs, image }: LifeIconProps & { image: VectorImage }) {
  const { activeTextColor } = useLife().constants;
  const color = airIsOn(devArgs) ? activeTextColor : undefined;
  return <Dotted style={style} image={image} color={color} hasDot={devArgs?.[1] === 'true'} />;
}

/** `devArgs` holds the state, "true" for a fault, and "const1" for a constant zone that is active. */
const withRedDot = (image: VectorImage) => (props: LifeIconProps) => <AirWithRedDot {...props} image={image} />;

export const IconZoneAirWithRedDot = withRedDot(images.zoneair);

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
function WithPlus({ style, image, turn, x, y, plusX, plusY }: PlusBadgeProps) {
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

/** Pins something to the home. */
export function IconPinPlus({ style }: LifeIconProps) {
  return <WithPlus style={style} image={images.pin} turn={45} x={0.8} y={3.6} plusX={15.4} plusY={14.6} />;
}

/** Stands in the middle of an empty list. */
const emptyList = (image: VectorImage) => (props: LifeIconProps) => (
  <WithPlus {...props} image={image} x={2.6} y={4.5} plusX={18.4} plusY={16.5} />
);

export const IconNoDeviceAndPlus = emptyList(images.device);
export const IconNoDiverterAndPlus = emptyList(images.diverter);
export const IconNoFaceAndPlus = emptyList(images.face);
export const IconNoLocationAndPlus = emptyList(images.location);
export const IconNoRecipeAndPlus = emptyList(images.recipe);
export const IconNoRoomAndPlus = emptyList(images.rooms);
export const IconNoSceneAndPlus = emptyList(images.scene);
export const IconNoUpdateAndPlus = emptyList(images.update);

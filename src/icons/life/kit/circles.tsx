/** White pictures on coloured discs. */
import { useLife } from '../../../theme/LifeTheme';
import { getIconWidthHeight } from '../../drawing/iconStyle';
import { joined, PlacedPicture, type VectorImage } from '../../drawing/Picture';
import { Circle, Svg } from '../../drawing/svg';
import { type LifeIconProps, type Tint, tinted } from '../kinds';
import { vectorImages as images } from '../vectorImages';
import { kitImages } from './images';

interface DiscProps extends LifeIconProps {
  /**
   * Looked up among the theme's colours first; a name that the theme lacks is used as a colour as
   * it stands.
   */
  tint: Tint;
  image: VectorImage;
  /** The picture's share of the disc's side. */
  part?: number;
  /**
   * Colours the picture, not the disc. The style's own colour is never read here.
   */
  color?: string;
}

/** A disc that takes only its size from the style. */
function Disc({ style, tint, image, part = 0.5, color = 'white' }: DiscProps) {
  const [width, height] = getIconWidthHeight(style);
  // Centres the picture: a part of 0.5 makes it 12 units wide, 6 from each edge; 0.58 makes it
  // 13.92 wide, 5.04 from each edge.
  const edge = 12 - 12 * part;
  return (
    <Svg style={{ width, height }} viewBox="0 0 24 24">
      <Circle cx={12} cy={12} r={12} fill={tinted(useLife().constants, tint)} />
      <PlacedPicture image={image} paint={{ d: color }} size={24 * part} x={edge} y={edge} />
    </Svg>
  );
}

/**
 * Call it once per icon at module level, since each call returns a new component. Only `style` is
 * passed on, so `devArgs`, `selected` and `forceColor` change nothing. Without a `look`, the
 * defaults of `Disc` hold.
 */
const onDisc =
  (tint: Tint, image: VectorImage, look?: Pick<DiscProps, 'part' | 'color'>) =>
  ({ style }: LifeIconProps) => <Disc style={style} tint={tint} image={image} {...look} />;
const large = { part: 0.58 };

export const CircleIconAirQualityBad = onDisc('warnColor', kitImages.frown, large);
export const CircleIconAirQualityGood = onDisc('mediumseagreen', images.leaf, large);
/**
 * The one disc here whose picture isn't white.
 */
export const CircleIconCalculator = onDisc('palegoldenrod', images.calculator, { color: 'goldenrod' });
export const CircleIconChart = onDisc('darkgrey', images.charts);
export const CircleIconCool = onDisc('lightskyblue', images.snowflake);
export const CircleIconDrop = onDisc('successColor', images.chevrondown);
export const CircleIconFan = onDisc('lightseagreen', images.fan);
/**
 * `Disc` paints the layer `d` alone, so `med` has to be joined into it to show. `joined` returns a
 * copy and leaves the shared picture as it was.
 */
export const CircleIconGauge = onDisc('lightgrey', joined(images.gauge, 'd+med'));
export const CircleIconHappy = onDisc('mediumseagreen', kitImages.smile, large);
export const CircleIconHeat = onDisc('orangered', images.fire);
export const CircleIconPower = onDisc('skyblue', images.bolt);
export const CircleIconRise = onDisc('warnColor', images.chevronup);
export const CircleIconToday = onDisc('burlywood', images.calendar);
/**
 * Joined for the same reason, so `da` shares the white of `d`.
 */
export const CircleIconWendex = onDisc('mediumseagreen', joined(images.wendex, 'd+da'), large);

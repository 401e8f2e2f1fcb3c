/** Icons that show one picture: in the colour of their style, or in colours of their own. */
import type { IconProps } from '../drawing/iconStyle';
import { Picture, type VectorImage } from '../drawing/Picture';
import { SvgText } from '../drawing/svg';
import { type ModernIconProps, measure, picture } from './kinds';
import { vectorImages as images } from './vectorImages';

/**
 * Layer names joined by a plus take one colour together, here all six of the bulb.
 */
const litBulb = 'd+d1+d2+d3+d4+d5';

export const IconFarreach = picture({ image: images.global, bare: true });
export const IconHome = picture({ image: images.home });
export const IconIdea = picture({ image: images.bulb, layers: litBulb, bare: true });
export const IconMagnifier = picture({ image: images.magnifier, color: 'white' });
export const IconMsgs = picture({ image: images.message, bare: true });
export const IconMsgsRed = picture({ image: images.message, color: 'crimson', bare: true });
export const IconRecipes = picture({ image: images.bulb, layers: litBulb, bare: true });
export const IconSettings = picture({ image: images.settingGear, bare: true });
export const IconWx = picture({ image: images.cloud, bare: true });

/**
 * The colours are fixed here and in the icons below that give a `paint`, unlike those above, which
 * leave it to the style or name a single `color`.
 */
export const IconDelete = picture({ image: images.crossCicle, paint: { d: 'coral' } });
export const IconHomeKit = picture({ image: images.homekit, paint: { d: 'orange' }, side: 50, bare: true });

/**
 * A colour that isn't given leaves its layer out of `paint` altogether, because spreading
 * undefined adds nothing. The snow, with one colour, ends up with `{ d: 'lightskyblue' }` and no
 * `d1` or `d2` key.
 */
const weather = (image: VectorImage, d: string, d1?: string, d2?: string) =>
  picture({ image, paint: { d, ...(d1 && { d1 }), ...(d2 && { d2 }) }, side: 38, bare: true });

export const IconWxCloudy = weather(images.wxCloudy, 'orange', 'white');
export const IconWxHail = weather(images.wxHail, 'gainsboro', 'lightcyan');
export const IconWxRainy = weather(images.wxRainy, 'gainsboro', 'lightcyan');
export const IconWxSnow = weather(images.wxSnow, 'lightskyblue');
/**
 * The only one of these that needs all three layers.
 */
export const IconWxStorm = weather(images.wxStorm, 'gainsboro', 'lightcyan', 'orange');
export const IconWxSunny = weather(images.wxSunny, 'orange');
export const IconWxTornado = weather(images.wxTornado, 'lightskyblue');
export const IconWxWindy = weather(images.wxWindy, 'white', 'lightskyblue');

/**
 * The colour comes from `iconColor` and not from the style. The height serves for both sides, so
 * the star's box stays square in a wide style.
 */
export function IconFavStar({ style, iconColor = 'black' }: ModernIconProps) {
  const [, height] = measure(style, 30);
  return <Picture style={[style, { width: height, height }]} image={images.star} paint={{ d: iconColor }} />;
}

export function IconConnect({ style }: IconProps) {
  // Seven tenths of the style's height, for both sides: a height of 30 gives 21 by 21. The size
  // comes after `style` below, or the full size would win.
  const side = 0.7 * measure(style, 30)[1];
  return <Picture style={[style, { width: side, height: side }]} image={images.connect} paint={{ d: 'azure' }} />;
}

/** The brand's word mark. Its height follows from its width. */
export function LogoHalvio({ style }: IconProps) {
  // The height that `measure` finds is skipped, since the mark keeps its proportions of 87 to 39.
  // A width of 174 gives a height of 78, even if the style asks for another.
  const [width, , color] = measure(style, 87);
  return (
    <Picture style={[style, { width, height: (width * 39) / 87 }]} image={images.halvio} paint={{ 'd+d1+d2': color }} />
  );
}

export function IconSpeaker({ style }: IconProps) {
  return <Picture style={style} image={images.speakers} paint={{ d: 'dimgrey', d1: 'lightgrey' }} />;
}

/**
 * All four layers share the one colour, which is a prop of its own; a colour in the style isn't
 * read here.
 */
export function IconFacenet({ style, color = 'dimgrey' }: IconProps & { color?: string }) {
  return <Picture style={style} image={images.facenet} paint={{ 'd+dline+dscan+dface': color }} />;
}

interface SensorProps extends IconProps {
  image: VectorImage;
  /**
   * Left out for a bare picture. The text element is then still drawn, but empty.
   */
  caption?: string;
  fontSize?: number;
  /** The middle of the caption. */
  x?: number;
}

/**
 * The style's colour paints the picture only, while the caption stays dim grey on it. The text is
 * anchored in its middle, so a longer caption grows to both sides of `x` and may need a smaller
 * `fontSize` to stay within the picture.
 */
function SensorIcon({ style, image, caption, fontSize, x = 12 }: SensorProps) {
  const [width, height, color] = measure(style, 30, 'silver');
  return (
    <Picture style={[style, { width, height }]} image={image} paint={{ d: color }}>
      <SvgText x={x} y={16.5} fontSize={fontSize} fontWeight="bold" textAnchor="middle" fill="dimgrey">
        {caption}
      </SvgText>
    </Picture>
  );
}

/** A reading of a sensor: a picture that may carry the reading's short name. */
const sensor = (image: VectorImage, caption?: string, fontSize?: number, x?: number) => (props: IconProps) => (
  <SensorIcon {...props} image={image} caption={caption} fontSize={fontSize} x={x} />
);

/**
 * Captions on the leaf are centred at 10.5, a little left of the usual 12.
 */
export const IconAQI = sensor(images.leaf, 'AQI', 6, 10.5);
export const IconCalibrate = sensor(images.calibrate);
export const IconCO2 = sensor(images.gascloud, 'CO2', 7.5);
export const IconPair = sensor(images.pair);
export const IconRH = sensor(images.waterdrop, '%', 8);
/**
 * Four letters on the same leaf as the three of "AQI", hence 4.5 where those take 6.
 */
export const IconVOCS = sensor(images.leaf, 'VOCs', 4.5, 10.5);

/** Icons that show one picture, and the readings of sensors, which carry a short name. */
import type { IconProps } from '../../drawing/iconStyle';
import { Picture, type VectorImage } from '../../drawing/Picture';
import { SvgText } from '../../drawing/svg';
import { measure, picture } from '../kinds';
import { vectorImages as images } from '../vectorImages';
import { kitImages } from './images';

/**
 * With `paint` given, the style's colour has no effect.
 */
export const IconDelete = picture({ image: images.crossCicle, paint: { d: 'coral' } });
export const IconHomeKit = picture({ image: kitImages.homekit, paint: { d: 'orange' }, side: 50, bare: true });
/**
 * Naming all six layers draws the whole bulb in the style's one colour.
 */
export const IconIdea = picture({ image: images.bulb, layers: 'd+d1+d2+d3+d4+d5', bare: true });
/**
 * White holds only without a style; a style that names no colour gives black.
 */
export const IconMagnifier = picture({ image: kitImages.magnifier, color: 'white' });
export const IconMsgsRed = picture({ image: images.message, color: 'crimson', bare: true });

/**
 * Takes 70 percent of the style's height for both sides, 21 of 30, and sets it after the style so
 * that it wins.
 */
export function IconConnect({ style }: IconProps) {
  const side = 0.7 * measure(style, 30)[1];
  return <Picture style={[style, { width: side, height: side }]} image={kitImages.connect} paint={{ d: 'azure' }} />;
}

export function IconSpeaker({ style }: IconProps) {
  return <Picture style={style} image={images.speakers} paint={{ d: 'dimgrey', d1: 'lightgrey' }} />;
}

/**
 * The colour comes from its own property; one in the style isn't read here.
 */
export function IconFacenet({ style, color = 'dimgrey' }: IconProps & { color?: string }) {
  return <Picture style={style} image={images.facenet} paint={{ 'd+dline+dscan+dface': color }} />;
}

interface Reading {
  image: VectorImage;
  caption?: string;
  /**
   * In units of the picture's grid, as are the caption's places, so the text grows and shrinks
   * with the icon.
   */
  fontSize?: number;
  /** The middle of the caption. */
  x?: number;
}

/**
 * The style's colour goes to the picture only; the caption is always dimgrey. Silver is used when
 * there is no style.
 */
function SensorIcon({ style, image, caption, fontSize, x = 12 }: IconProps & Reading) {
  const [width, height, color] = measure(style, 30, 'silver');
  return (
    <Picture style={[style, { width, height }]} image={image} paint={{ d: color }}>
      {caption && (
        <SvgText x={x} y={16.5} fontSize={fontSize} fontWeight="bold" textAnchor="middle" fill="dimgrey">
          {caption}
        </SvgText>
      )}
    </Picture>
  );
}

/**
 * The reading is spread after the properties, so a caller can't replace the picture or caption.
 */
const sensor = (reading: Reading) => (props: IconProps) => <SensorIcon {...props} {...reading} />;

/**
 * The caption is centred at 10.5 instead of 12, a little to the left, as on the other leaf.
 */
export const IconAQI = sensor({ image: images.leaf, caption: 'AQI', fontSize: 6, x: 10.5 });
export const IconCalibrate = sensor({ image: kitImages.calibrate });
export const IconCO2 = sensor({ image: kitImages.gascloud, caption: 'CO2', fontSize: 7.5 });
export const IconPair = sensor({ image: images.pair });
export const IconRH = sensor({ image: images.waterdrop, caption: '%', fontSize: 8 });
/**
 * Four letters need the smaller type to fit the leaf.
 */
export const IconVOCS = sensor({ image: images.leaf, caption: 'VOCs', fontSize: 4.5, x: 10.5 });

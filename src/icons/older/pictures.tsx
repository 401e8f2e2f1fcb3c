/** Icons that show one picture: in the colour of their style, or in colours of their own. */
import type { IconProps } from '../drawing/iconStyle';
import { Picture, type VectorImage } from '../drawing/Picture';
import { measure, picture } from './kinds';
import { vectorImages as images } from './vectorImages';

/**
 * Names all six layers of the bulb joined by '+', so one colour covers the glass and its rays.
 * With 'd' alone the rays would stay unpainted.
 */
const litBulb = 'd+d1+d2+d3+d4+d5';

export const IconFarreach = picture({ image: images.global, bare: true });
export const IconHome = picture({ image: images.home });
export const IconMsgs = picture({ image: images.message, bare: true });
export const IconRecipes = picture({ image: images.bulb, layers: litBulb, bare: true });
export const IconSettings = picture({ image: images.settingGear, bare: true });
export const IconWx = picture({ image: images.cloud, bare: true });

/**
 * A missing d1 or d2 spreads as nothing, so the paint holds keys only for the layers that get a
 * colour: snow ends up with just { d: 'lightskyblue' }.
 */
const weather = (image: VectorImage, d: string, d1?: string, d2?: string) =>
  picture({ image, paint: { d, ...(d1 && { d1 }), ...(d2 && { d2 }) }, side: 38, bare: true });

export const IconWxCloudy = weather(images.wxCloudy, 'orange', 'white');
export const IconWxHail = weather(images.wxHail, 'gainsboro', 'lightcyan');
export const IconWxRainy = weather(images.wxRainy, 'gainsboro', 'lightcyan');
export const IconWxSnow = weather(images.wxSnow, 'lightskyblue');
/**
 * In storm the colours follow the layer order of the image: the cloud is d, the rain on both sides
 * d1, the bolt d2.
 */
export const IconWxStorm = weather(images.wxStorm, 'gainsboro', 'lightcyan', 'orange');
export const IconWxSunny = weather(images.wxSunny, 'orange');
export const IconWxTornado = weather(images.wxTornado, 'lightskyblue');
export const IconWxWindy = weather(images.wxWindy, 'white', 'lightskyblue');

/** The brand's word mark. Its height follows from its width. */
export function LogoHalvio({ style }: IconProps) {
  // The second measured value is skipped, because the height comes from the mark's own proportion
  // of 87 to 39: a width of 174 gives a height of 78.
  const [width, , color] = measure(style, 87);
  return (
    <Picture style={[style, { width, height: (width * 39) / 87 }]} image={images.halvio} paint={{ 'd+d1+d2': color }} />
  );
}

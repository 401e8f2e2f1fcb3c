/** The weather: pictures in colours of their own, whatever the style's. */
import { type Paint, Picture, type VectorImage } from '../drawing/Picture';
import type { LifeIconProps } from './kinds';
import { vectorImages as images } from './vectorImages';

/**
 * Binds a picture and its colours and gives back a component. The props are spread first, so an
 * `image` or `paint` among them can't replace the bound ones.
 */
const sky = (image: VectorImage, paint: Paint) => (props: LifeIconProps) => (
  <Picture {...props} image={image} paint={paint} />
);

const amber = 'rgba(255,200,3,1)';
const blue = 'rgba(53,199,255,1)';
const rainBlue = 'rgba(33,179,255,1)';

export const IconSun = sky(images.sun, { d: amber });
export const IconClouds = sky(images.clouds, { d: blue });
export const IconRainy = sky(images.rainy, { d: rainBlue });
/**
 * `d` has the same blue as the rain; the bolt is a layer of its own and has the sun's amber.
 */
export const IconStorm = sky(images.storm, { d: rainBlue, dbolt: amber });
export const IconWindy = sky(images.wind, { d: 'rgba(186,223,247,1)' });
export const IconSnow = sky(images.snowflake, { d: blue });
export const IconTornado = sky(images.tornado, { d: 'rgba(136,173,197,1)' });

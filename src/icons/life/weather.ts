/** The weather: pictures in colours of their own, whatever the style's. */
import { coloured } from './kinds';
import { vectorImages as images } from './vectorImages';

/**
 * The sun and the bolt of the storm share this, so a change recolours both.
 */
const amber = 'rgba(255,200,3,1)';
const blue = 'rgba(53,199,255,1)';
const rainBlue = 'rgba(33,179,255,1)';

export const IconSun = coloured(images.sun, { d: amber });
export const IconClouds = coloured(images.clouds, { d: blue });
export const IconRainy = coloured(images.rainy, { d: rainBlue });
/**
 * Two layers with a colour each: `d` is as blue as the rain, and `dbolt` takes the amber of the
 * sun.
 */
export const IconStorm = coloured(images.storm, { d: rainBlue, dbolt: amber });
export const IconWindy = coloured(images.wind, { d: 'rgba(186,223,247,1)' });
export const IconSnow = coloured(images.snowflake, { d: blue });
export const IconTornado = coloured(images.tornado, { d: 'rgba(136,173,197,1)' });

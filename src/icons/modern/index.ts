/**
 * The icons of the modern theme, each under its own name. The life theme has its own, some of the same names.
 * What else the theme draws of pictures is a `tile` too.
 */
import type { ComponentType } from 'react';

import * as composites from './composites';
import type { ModernIconProps } from './kinds';
import * as media from './media';
import * as pictures from './pictures';
import * as states from './states';
import * as tiles from './tiles';

export * from './backs';
export { Banner, type BannerLook, banners } from './banners';
export * from './composites';
export { Face, type FaceName } from './faces';
export { type Inset, type ModernIconProps, Tile, type TileLook, tile } from './kinds';
export * as looks from './looks';
export * from './media';
export * from './pictures';
export { IconRecipeBlock } from './recipeBlocks';
export * from './states';
export * from './tiles';
export { vectorImages } from './vectorImages';

/** All icons by name, for a page that shows them side by side. */
export const modernIcons: Record<string, ComponentType<ModernIconProps>> = {
  ...pictures,
  ...tiles,
  ...states,
  ...media,
  ...composites,
};

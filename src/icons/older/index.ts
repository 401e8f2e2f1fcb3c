/**
 * The icons of the older interface, each under its own name. The life theme has its own, some of the same names.
 * What else the theme draws of pictures is a `tile` too.
 */
export * from './backs';
export { Banner, type BannerLook, banners } from './banners';
export { Face, type FaceName } from './faces';
export { type Inset, type OlderIconProps, Tile, type TileLook, tile } from './kinds';
export * as looks from './looks';
export * from './pictures';
export { IconRecipeBlock } from './recipeBlocks';
export * from './tiles';
export { vectorImages } from './vectorImages';

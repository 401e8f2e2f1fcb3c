/** Icons that show one picture in the colour of their style, or with a mark in its corner. */
import { emptyList, withRedDot } from '../badgeKinds';
import { coloured, plain } from '../kinds';
import { vectorImages as images } from '../vectorImages';
import { kitImages } from './images';

export const IconCameraSolid = plain(kitImages.camerasolid, 'd', true);
export const IconDownload = plain(kitImages.download);
export const IconDry = plain(images.dry);
export const IconDust = plain(kitImages.dust);
/**
 * Shares its flame with the Heat mode of `IconACMode`, so another picture under `images.fire`
 * changes both.
 */
export const IconFire = plain(images.fire);
export const IconImmediate = plain(images.immediate);
export const IconLink = plain(kitImages.link);
export const IconNoThanks = plain(kitImages.nothanks);
export const IconRelay = plain(kitImages.relay);
export const IconRepeat = plain(images.repeat);
export const IconRotaryDip = plain(kitImages.circlearrow, 'd', true);
export const IconTempUp = plain(images.tempup);
export const IconTwoLines = plain(images.twolines);

export const IconAirconWithRedDot = withRedDot(images.aircon);
export const IconNoGroupAndPlus = emptyList(kitImages.group);

/**
 * The key has to be the name of a layer in the picture, here its single `d`.
 */
export const IconClear = coloured(kitImages.clear, { d: 'azure' });
/**
 * Sun and cloud are separate layers so that each can have its own fixed colour: `dsun` is the
 * yellow one, `d` the blue one.
 */
export const IconSunCloud = coloured(kitImages.suncloud, { dsun: 'rgba(255,200,3,1)', d: 'rgba(53,199,255,1)' });

/** What the app runs on. Decided once, at the start. */
import { Dimensions, PixelRatio, Platform } from 'react-native';

import { buildSettings } from './settings';

const { width, height } = Dimensions.get('window');
const shortSide = Math.min(width, height);

/** A browser counts as Android: one of the two always holds. */
export const IS_IOS_DEVICE = Platform.OS === 'ios';
export const IS_ANDROID_DEVICE = !IS_IOS_DEVICE;
export const DEVICE_TYPE: string = Platform.OS;
export const Pixel_Ratio = PixelRatio.get();

/** True on the wall-mounted controller; a browser says so in its address (`?home=wall`). */
export const IsWallController: boolean =
  Platform.OS === 'web'
    ? new URLSearchParams(globalThis.location?.search ?? '').get('home') === 'wall'
    : buildSettings.isWallController;

export const isMobile = (): boolean => shortSide < 600;

/**
 * How much larger than on a small phone things are drawn. Never smaller: a screen that is smaller than a phone's has
 * been enlarged by its browser, for somebody who wants larger texts.
 */
export function zoomFor(screenWidth: number, screenHeight: number): number {
  const narrowSide = Math.max(1, Math.min(screenWidth, screenHeight));
  const ratio = Math.max(screenWidth, screenHeight) / narrowSide;
  const side = screenWidth > 700 && screenWidth < screenHeight ? screenWidth : screenHeight;
  return Math.max(1, (side / 777) ** (1 / ratio));
}

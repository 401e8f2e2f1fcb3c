import type { EdgeInsets } from 'react-native-safe-area-context';

import { brandSvgs } from '../brand/artwork';
import { brand } from '../brand/brand';
import { brandDefaultHeaderPhoto } from '../brand/defaultHeaderPhoto';
import { IsWallController, Pixel_Ratio, zoomFor } from '../platform/device';
import type { ThemeName } from '../state/app';
import { colorsOf } from './colors';

/** The theme's one scale of sizes, in layout points on a small phone. */
const space = { xs: 4, s: 8, m: 12, l: 16, xl: 24 };
const font = { small: 12, text: 14, strong: 16, title: 18, large: 24, reading: 32 };
const icon = { small: 18, normal: 24, large: 32 };

/** A smaller tile of the home cuts off its texts. */
const LEAST_TILE = 78;

/** Two columns need as much: a narrower screen has been enlarged by its browser, and shows them below each other. */
const LEAST_COLUMNS = 440;

/** A line in a list is as wide as on a phone, where its texts have the room they need. */
const LEAST_LINE = 360;
/** Lists and forms are no wider: the eye would lose the way from a line's name to its value. */
const WIDEST_PAGE = 800;

/** People read a controller on the wall from across the room. */
const TEXT_ZOOM = IsWallController ? 1.2 : 1;

const scaled = <Sizes extends Record<string, number>>(sizes: Sizes, zoom: number) =>
  Object.fromEntries(Object.entries(sizes).map(([name, size]) => [name, Math.round(size * zoom)])) as Sizes;

export const noInsets: EdgeInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/**
 * Sizes and colours of the life theme for one screen size, in layout points. `insets` is what the system's bars and the
 * camera take from the edges, `letters` how much larger than usual people want to read, `isClear` whether they need more contrast.
 */
export function lifeConstants(
  isDark: boolean,
  height: number,
  width: number,
  insets = noInsets,
  look: ThemeName = 'life',
  letters = 1,
  isClear = false,
) {
  const isLandscape = width > height;
  const zoom = zoomFor(width, height);
  const naviBar = look === 'older' ? 0 : 70 * zoom;
  const devWidth = (isLandscape ? width - naviBar : width) - insets.left - insets.right;
  const devHeight = (isLandscape ? height : height - naviBar) - insets.bottom;
  const blocks = 7.936507936507937 * devWidth - 238.0952380952381;
  const wanted = isLandscape
    ? Math.max(1, Math.floor(blocks / (devWidth + 95.23809523809524)))
    : Math.max(3, Math.floor(blocks / (devHeight + 134.92063492063494)));
  const noOfBlocksPerRow = Math.min(wanted, Math.max(1, Math.floor((devWidth - 30) / (LEAST_TILE * zoom + 12))));
  const measure = zoom * TEXT_ZOOM * letters;
  const photoSide = Pixel_Ratio * (isLandscape ? devHeight : devWidth);

  return {
    ...colorsOf(look, isDark, isClear),
    isDark: isDark || look === 'older',
    /** People need more contrast. */
    isClear,
    /** HOME, ROOM, CATEGORY and MENU at the edge. */
    hasNaviBar: naviBar > 0,
    isLandscape,
    isWide: isLandscape && devWidth >= LEAST_COLUMNS * zoom,
    zoomfactor: zoom,
    letters,
    space: scaled(space, zoom),
    font: scaled(font, zoom * TEXT_ZOOM),
    icon: scaled(icon, zoom),
    /** A line in a list holds two lines of text. */
    rowHeight: Math.round(60 * zoom * Math.max(1, letters)),
    /** Lists and forms stand in the middle of wider screens. */
    pageWidth: Math.min(devWidth, Math.round(WIDEST_PAGE * measure)),
    /** How many lines of a list stand side by side. */
    columns: devWidth >= 2 * LEAST_LINE * measure + space.xl * zoom ? 2 : 1,
    /** A line can't hold a name and readings side by side. */
    isNarrow: devWidth < 350 * zoom * letters,
    /** The least side of anything that is touched. */
    touch: Math.round(44 * zoom),
    devWidth,
    devHeight,
    devRealWidth: width,
    devRealHeight: height,
    insets,
    noOfBlocksPerRow,
    devBtnHeight: (devWidth - 12 * noOfBlocksPerRow - 30) / noOfBlocksPerRow,
    buttonWidth: Math.round(devWidth / 5.3),
    /** A header begins below the status bar. */
    headerTop: Math.max(scaled(space, zoom).m, insets.top),
    headerHeight: Math.round(56 * zoom),
    plainHeaderHeight: 38 + 56 * zoom,
    naviBottomHeight: isLandscape ? 0 : naviBar,
    brandName: brand.brandName,
    brandSvgs,
    defaultB64Photo: `data:image/jpeg;base64,${brandDefaultHeaderPhoto}`,
    headPhotoPickerOption: {
      mediaType: 'photo' as const,
      quality: 0.7,
      includeBase64: true,
      maxWidth: photoSide,
      maxHeight: photoSide,
    },
  };
}

export type LifeConstants = ReturnType<typeof lifeConstants>;

import { brand } from '../brand/brand';
import { IS_IOS_DEVICE } from '../platform/device';
import type { ThemeName } from '../state/app';

const withAlpha = (color: string, alpha: string) => color.replace(',1)', `,${alpha})`);

/** The named colours of the life theme. Names say what a colour means, not what it looks like. */
export function lifeColors(isDark: boolean, ios = IS_IOS_DEVICE) {
  const pick = (dark: string, light: string, lightOnIos = light) => (isDark ? dark : ios ? lightOnIos : light);
  return {
    btnEnabledColor: 'rgba(0,188,19,1)',
    /** What is chosen or active. */
    btnActiveBgColor: brand.brandColor as string,
    /** Texts and icons on it. */
    onActiveColor: 'white',
    /** What is active, as texts, lines and icons on the page itself. */
    activeInkColor: brand.brandColor as string,
    btnActiveBgColorHT: withAlpha(brand.brandColor, '0.5'),
    btnActiveBgColor15: withAlpha(brand.brandColor, '0.15'),
    btnDisableBgColor: 'rgba(128,128,128,0.1)',
    btnBgColor: pick('rgba(128,128,128,0.2)', 'white', 'rgba(239,239,239,1)'),
    btnBorderColor: pick('rgba(170,170,170,1)', 'white', 'rgba(212,212,212,1)'),
    /** The ground of white words about a fault. */
    btnErrColor: 'rgba(253,19,97,1)',
    /** The ground of buttons that warn. */
    btnWarningColor: 'orange',
    /** A device that is on or open. */
    activeTextColor: 'rgba(255,184,34,1)',
    installerBlack: 'rgba(18,18,18,1)',
    primaryTextColor: pick('white', 'rgba(99,99,102,1)'),
    secondaryTextColor: pick('rgba(221,221,221,1)', 'rgba(141,141,141,1)'),
    secondaryTextColorDim: pick('rgba(221,221,221,0.5)', 'rgba(141,141,141,0.5)'),
    secondaryTextColorDim15: pick('rgba(221,221,221,0.5)', 'rgba(141,141,141,0.15)'),
    appBgColor: pick('rgba(18,18,18,1)', 'rgba(244,244,244,1)', 'rgba(239,239,239,1)'),
    panelBgColor: pick('rgba(38,38,38,0.3)', 'rgba(250,251,251,1)'),
    panelIconColor: pick('rgba(201,204,209,1)', 'rgba(77,77,77,1)'),
    /** Also behind white texts. */
    successColor: 'rgba(38,130,80,1)',
    /** Information. */
    elegantColor: 'royalblue',
    /** Words and signs about a fault, on the page itself. */
    dangerColor: 'rgba(253,57,122,1)',
    /** Words and signs about what only needs a look. */
    warnColor: 'orange',
    /** What isn't filled of a track, a bar or a ring. */
    idleColor: pick('rgba(128,128,128,0.25)', 'rgba(211,211,211,1)'),
    /** Texts on what is light in dark mode, too. */
    inkColor: 'rgba(0,0,0,0.65)',
    /** The dot that marks a fault. */
    faultColor: 'orangered',
    /** Cards and sheets that lie over a screen. */
    cardBgColor: pick('rgba(38,38,38,1)', 'white'),
    /** What a card's screen is dimmed with. */
    shadeColor: 'rgba(0,0,0,0.4)',
    /** Takes the colours from what may be old. */
    staleFilter: 'grayscale(1) opacity(0.7)',
  };
}

/**
 * Clear on a dark ground, the older interface's blue included, and on a light one. Who doesn't see red or green tells any
 * two of them apart by lightness and by how blue they are; neighbours, and the first six, most clearly.
 */
const series = {
  dark: [
    ...['#4ba596', '#2df02d', '#e1b4ff', '#f0690f', '#ff00ff', '#ffffc3', '#b4b4b4', '#ffff3c'],
    ...['#0fa52d', '#00f0c3', '#6987ff', '#ff4b78', '#b4f0ff', '#96c34b', '#c387d2', '#ffc396'],
  ],
  light: [
    ...['#2d9696', '#0000d2', '#1e4b00', '#b45aff', '#e15a0f', '#780078', '#7896e1', '#5a3c4b'],
    ...['#ff4bc3', '#785a0f', '#2d5ac3', '#4b0000', '#875a96', '#0f1e4b', '#690fff', '#e1005a'],
  ],
};

/** Tells apart what charts and lists show side by side: each has the same colour everywhere. */
export function seriesColor({ isDark }: { isDark: boolean }, place: number): string | undefined {
  const colors = series[isDark ? 'dark' : 'light'];
  return colors[place % colors.length];
}

export type LifeColors = ReturnType<typeof lifeColors>;

/** Darker than the page: small texts stay clear on it. */
const onBlue = 'rgba(0,0,0,0.16)';

/** The older interface: white on the brand's blue, whatever the time of day. */
const olderColors: LifeColors = {
  ...lifeColors(true),
  btnActiveBgColor: 'rgba(28,128,70,1)',
  activeInkColor: 'rgba(150,240,180,1)',
  btnActiveBgColorHT: 'rgba(60,179,113,0.5)',
  btnActiveBgColor15: 'rgba(60,179,113,0.25)',
  btnDisableBgColor: 'rgba(0,0,0,0.06)',
  btnBgColor: onBlue,
  btnBorderColor: 'rgba(214,226,238,1)',
  secondaryTextColor: 'rgba(255,255,255,0.82)',
  appBgColor: brand.brandColorModern,
  panelBgColor: onBlue,
  panelIconColor: 'white',
  idleColor: 'rgba(255,255,255,0.3)',
  cardBgColor: 'rgba(9,71,130,1)',
  dangerColor: 'rgba(255,208,218,1)',
  warnColor: 'rgba(255,214,120,1)',
};

const clearStale = 'grayscale(1) opacity(0.85)';

/** The colours of who asks the system for more contrast: what isn't named here is clear enough. */
const clearer: Readonly<Record<'light' | 'dark' | 'older', Partial<LifeColors>>> = {
  light: {
    staleFilter: clearStale,
    onActiveColor: 'rgba(18,18,18,1)',
    activeInkColor: 'rgba(0,85,105,1)',
    btnEnabledColor: 'rgba(0,110,12,1)',
    btnErrColor: 'rgba(190,0,60,1)',
    btnWarningColor: 'rgba(140,80,0,1)',
    activeTextColor: 'rgba(140,80,0,1)',
    primaryTextColor: 'rgba(30,30,32,1)',
    secondaryTextColor: 'rgba(72,72,75,1)',
    secondaryTextColorDim: 'rgba(110,110,112,1)',
    panelIconColor: 'rgba(30,30,32,1)',
    elegantColor: 'rgba(35,70,180,1)',
    dangerColor: 'rgba(190,0,60,1)',
    warnColor: 'rgba(140,80,0,1)',
    idleColor: 'rgba(150,150,152,1)',
    inkColor: 'black',
    faultColor: 'rgba(190,40,0,1)',
  },
  dark: {
    staleFilter: clearStale,
    onActiveColor: 'rgba(18,18,18,1)',
    activeInkColor: 'rgba(110,215,235,1)',
    btnErrColor: 'rgba(214,0,70,1)',
    primaryTextColor: 'white',
    secondaryTextColor: 'rgba(235,235,235,1)',
    secondaryTextColorDim: 'rgba(160,160,160,1)',
    appBgColor: 'black',
    dangerColor: 'rgba(255,120,160,1)',
    idleColor: 'rgba(128,128,128,0.6)',
    inkColor: 'black',
  },
  older: {
    staleFilter: clearStale,
    activeInkColor: 'rgba(190,255,210,1)',
    secondaryTextColor: 'white',
    secondaryTextColorDim: 'rgba(255,255,255,0.7)',
    appBgColor: 'rgba(6,52,97,1)',
    cardBgColor: 'rgba(4,36,68,1)',
  },
};

/** The older interface has no dark side. */
export function colorsOf(look: ThemeName, isDark: boolean, isClear = false): LifeColors {
  const colors = look === 'older' ? olderColors : lifeColors(isDark);
  return isClear ? { ...colors, ...clearer[look === 'older' ? look : isDark ? 'dark' : 'light'] } : colors;
}

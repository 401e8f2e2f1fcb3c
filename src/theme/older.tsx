/**
 * The look of the older interface, which was called “modern” when it was new: white on the brand's blue, one set of sizes for
 * phones and one for tablets.
 */
import { createContext, type PropsWithChildren, useContext } from 'react';
import { StyleSheet } from 'react-native';

import { brand } from '../brand/brand';
import { brandLogo } from '../brand/olderPictures';
import { IS_IOS_DEVICE, isMobile } from '../platform/device';
import { useMoreContrast } from '../platform/useMoreContrast';
import { colorsOf } from './colors';
import { useLetters } from './useLetters';

const white = 'rgba(255,255,255,1)';
const faint = 'rgba(255,255,255,0.25)';
/** Darker than the page: small texts stay clear on it. */
const panel = 'rgba(0,0,0,0.12)';
const chosen = 'mediumseagreen';
/** Marks what needs a look. */
export const warningColor = 'orange';

interface Sizes {
  devtyp: 'mobile' | 'tablet';
  /** The home's width, in which five buttons stand side by side. */
  homeWidth: number;
  /** The width of a page that was opened. */
  width: number;
  /** How much larger than on a tablet of 1024 points things are drawn. */
  factor: number;
  /** How much larger than usual people want to read. */
  letters: number;
}

function olderConstants({ devtyp, homeWidth, width, factor, letters }: Sizes) {
  return {
    homeWidth,
    pageWidth: width,
    zoomfactor: factor,
    /** How much larger than usual the boxes are in which texts stand side by side. */
    textfactor: factor * letters,
    brandName: brand.brandName,
    brandLogoSrc: `data:image/png;base64,${brandLogo}`,
    devtyp,
    buttonWidth: Math.round(homeWidth / 5.3),
    btnEnabledColor: chosen,
    /** The stars of favourites, by slot. */
    favouriteColors: [
      'rgba(255,31,31,0.9)',
      'rgba(0,97,194,0.9)',
      'rgba(0,194,0,0.9)',
      'rgba(153,0,153,0.9)',
      'rgba(77,77,77,0.9)',
      'rgba(255,196,102,0.9)',
      'rgba(255,255,0,0.9)',
      'rgba(255,255,150,0.9)',
      'rgba(255,215,0,0.9)',
      'rgba(0,0,153,0.9)',
      'rgba(153,255,153,0.9)',
      'rgba(128,0,0,0.9)',
      'rgba(128,0,128,0.9)',
      'rgba(255,128,0,0.9)',
      'rgba(128,128,255,0.9)',
      'coral',
    ] as readonly string[],
  };
}

/** The few kinds of which nearly every entry is made. Screens use them too, where no entry has their name. */
function kinds(factor: number, pale: string) {
  const sized = (size: number) => Math.round(size * factor);
  const text = (size: number, color = white) => ({ fontSize: sized(size), color });
  const row = { flexDirection: 'row', alignItems: 'center' } as const;
  const centred = { alignItems: 'center', justifyContent: 'center' } as const;
  /** Never smaller than a finger. */
  const touch = Math.max(44, sized(44));
  const button = { ...centred, minHeight: touch, paddingHorizontal: 16, borderRadius: 5 } as const;

  return {
    fill: { flex: 1 },
    row,
    centred,
    panel: { backgroundColor: panel, borderRadius: 5, padding: 12 },
    listRow: { ...row, minHeight: Math.max(48, sized(48)), paddingHorizontal: 12, gap: 8 },
    title: { ...text(20), fontWeight: '600' },
    strong: { ...text(16), fontWeight: '600' },
    text: text(16),
    note: text(13, pale),
    caption: { ...text(14), textAlign: 'center', marginTop: 4 },
    input: {
      ...text(16),
      minHeight: touch,
      flex: 1,
      minWidth: 0,
      outlineOffset: -2,
      borderBottomWidth: 1,
      borderBottomColor: pale,
    },
    button: { ...button, borderWidth: 1, borderColor: pale },
    buttonSelected: { ...button, backgroundColor: chosen, borderWidth: 1, borderColor: chosen },
    buttonText: { ...text(16), fontWeight: '600', textAlign: 'center' },
    icon: { width: sized(24), height: sized(24), color: white },
  } as const;
}

type Kinds = ReturnType<typeof kinds>;

/** The frame of the screens, the home with its cards, and the messages. */
function home({ width, homeWidth, factor, letters }: Sizes, k: Kinds, blue: string) {
  const onBlue = { backgroundColor: blue };
  const touch = Math.max(44, Math.round(44 * factor));
  const lined = { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: faint };
  const cell = Math.round(homeWidth / 5.3);
  const face = Math.round(cell * 0.9);

  return {
    main: { ...onBlue, flex: 1 },
    sub_tabline_row: { ...k.centred, width: width / 5, minHeight: Math.max(64, 64 * factor) },
    sub_tabIcon: { width: 42 * factor, height: 42 * factor, color: white },
    sub_tabMark: {
      position: 'absolute',
      top: 0,
      right: 0,
      width: 14 * factor,
      height: 14 * factor,
      borderRadius: 7 * factor,
      borderWidth: 2,
      borderColor: white,
      backgroundColor: 'orangered',
    },
    sub_tabSelected: { height: 3, width: '60%', backgroundColor: 'yellow' },

    main_headline_row: {
      ...k.row,
      justifyContent: 'space-between',
      marginTop: 10,
      paddingHorizontal: 12,
      gap: 12,
    },
    main_headline_nameInput: k.input,

    main_hardware_header: { ...k.row, height: IS_IOS_DEVICE ? 45 : homeWidth / 7.3, paddingHorizontal: 12, gap: 8 },
    /** As wide as its text needs, which grows with the letters. */
    main_hardware_iconComponent: {
      width: Math.round(cell * letters),
      minHeight: 1.125 * cell,
      paddingBottom: 8,
      alignItems: 'center',
    },
    main_hardware_iconImage: {
      width: face,
      height: face,
      borderRadius: 5,
      borderWidth: 1,
      borderColor: 'rgba(151,151,151,1)',
    },
    main_hardware_iconBusy: { position: 'absolute', top: 4, right: 4, color: 'dimgrey' },
    main_hardware_iconText: { ...k.caption, fontSize: Math.max(12, Math.round(cell * 0.165)) },
    main_hardware_list: { backgroundColor: panel, marginVertical: 8 },
    main_hardware_listHeader: { ...k.listRow, minHeight: touch },
    main_hardware_listHeaderTitle: { ...k.note, textAlign: 'center' },
    main_hardware_listHeaderTitleName: { ...k.note, flex: 1 },
    main_hardware_listCell: { ...k.listRow, ...lined, minHeight: Math.round(56 * factor * letters) },
    main_hardware_listCellName: { flex: 1, alignSelf: 'stretch', justifyContent: 'center' },
    main_hardware_listCellValue: { ...k.row, ...k.centred, alignSelf: 'stretch', gap: 6 },

    msg_block: {
      ...k.row,
      height: 100,
      marginHorizontal: 12,
      marginBottom: 8,
      borderRadius: 5,
      backgroundColor: panel,
    },
    msg_contextBlock: { flex: 1, padding: 12, gap: 4 },
    msg_contextTitle: k.strong,
    msg_contextMessage: k.note,
    wx_todayBlock: { ...k.panel, margin: 12 },
  } as const;
}

function build(sizes: Sizes, isClear: boolean) {
  const { appBgColor, secondaryTextColor } = colorsOf('older', true, isClear);
  const k = kinds(sizes.factor, secondaryTextColor);
  return {
    constants: olderConstants(sizes),
    styles: StyleSheet.create({ ...k, ...home(sizes, k, appBgColor) }),
  };
}

/** On a tablet the home stands on the left, with room for five buttons, and all other pages beside it. */
function sizesFor(width: number, height: number, letters: number): Sizes {
  if (isMobile()) return { devtyp: 'mobile', homeWidth: Math.min(width, height), width, factor: 1, letters };
  const factor = Math.max(1, width / 1024);
  const homeWidth = Math.round(424 * factor);
  return { devtyp: 'tablet', homeWidth, width: width - homeWidth, factor, letters };
}

const Theme = createContext<ReturnType<typeof build> | undefined>(undefined);

interface Props {
  /** What there is of the screen. */
  width: number;
  height: number;
}

/** Hands the theme to all below it; it changes with the size, that of letters included, and the contrast only. */
export function OlderThemeProvider({ width, height, children }: PropsWithChildren<Props>) {
  const sizes = sizesFor(width, height, Math.max(1, useLetters()));
  return <Theme value={build(sizes, useMoreContrast())}>{children}</Theme>;
}

export function useOlder(): ReturnType<typeof build> {
  const theme = useContext(Theme);
  if (!theme) throw new Error('useOlder: no OlderThemeProvider above');
  return theme;
}

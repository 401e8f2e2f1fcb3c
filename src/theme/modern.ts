/** The modern theme: white on the brand's blue, one set of sizes for phones and one for tablets. */
import { createContext, useContext } from 'react';
import { Dimensions, StyleSheet } from 'react-native';

import { brandSvgs } from '../brand/artwork';
import { brand } from '../brand/brand';
import { brandLogo, jpg_bg_blind_window } from '../brand/modernPictures';
import { IS_IOS_DEVICE, isMobile } from '../platform/device';

/**
 * Read once, when the module loads. The sizes of both sets come from this one reading, so they
 * don't follow a window that is resized or turned later.
 */
const screen = Dimensions.get('window');

/** How much larger than on a tablet of 1024 points things are drawn. */
const deviceFontFactor = () => Math.max(1, screen.width / 1024);

/** On a tablet the home stands on the left, with room for five buttons, and all other screens beside it. */
export const deviceSubScreenWidth = () => Math.round(screen.width - 424 * deviceFontFactor());

const white = 'rgba(255,255,255,1)';
/**
 * For notes and for the thin borders of inputs and buttons. Being translucent, it takes on some of
 * the blue behind it.
 */
const pale = 'rgba(255,255,255,0.7)';
const faint = 'rgba(255,255,255,0.25)';
/**
 * Brightens whatever lies behind it instead of covering it, so a panel within a panel comes out
 * lighter than either alone.
 */
const panel = 'rgba(255,255,255,0.1)';
/**
 * Marks selected buttons and a light's power button when on. Screens get the same value as
 * `btnEnabledColor`.
 */
const chosen = 'mediumseagreen';

/**
 * What tells the two sets apart. On a phone both widths are the whole screen; on a tablet they add
 * up to it: 1024 points give a home of 424 and 600 for the opened screen.
 */
interface Sizes {
  /**
   * Decides nothing but the orientation among the constants; the measures come from the three
   * numbers below.
   */
  devtyp: 'mobile' | 'tablet';
  /** Of the home with its buttons. */
  homeWidth: number;
  /** Of a screen that was opened. */
  width: number;
  /**
   * 1 on phones and on tablets up to 1024 points wide, more beyond: 1280 points give 1.25. It
   * isn't below 1 in either set, so nothing shrinks by it.
   */
  factor: number;
}

/**
 * What screens need as plain values rather than as styles. `buttonWidth` must be worked out just
 * as `cell` is in `home`, or buttons and their styles no longer agree: a home of 424 gives 80, so
 * five take 400 and leave 24 free.
 */
function modernConstants({ devtyp, homeWidth, factor }: Sizes) {
  // The names in the air quality map have to exist as entries in `home`. `as const` keeps them as
  // literal types, so the compiler can check them when they pick a style. Nine grades share five
  // entries.
  return {
    zoomfactor: factor,
    brandName: brand.brandName,
    brandSvgs,
    brandLogoSrc: `data:image/png;base64,${brandLogo}`,
    imageSrcBlindWindow: `data:image/jpeg;base64,${jpg_bg_blind_window}`,
    devtyp,
    orientation: devtyp === 'mobile' ? ('portrait' as const) : ('landscape' as const),
    buttonWidth: Math.round(homeWidth / 5.3),
    buttonIconPercentage: '60%' as const,
    btnEnabledColor: chosen,
    /** The colours of a chart's series. */
    imageSrcMapFavIconStar: [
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
    /** The style entry for each grade of air quality and comfort. */
    tagStylePhoneMapAirQualityCondition: {
      Great: 'main_hardware_listCellConditionGreat',
      Comfortable: 'main_hardware_listCellConditionGreat',
      Good: 'main_hardware_listCellConditionGood',
      Dry: 'main_hardware_listCellConditionGood',
      Fair: 'main_hardware_listCellConditionFair',
      Humid: 'main_hardware_listCellConditionFair',
      Poor: 'main_hardware_listCellConditionPoor',
      Unhealthy: 'main_hardware_listCellConditionPoor',
      Hazadous: 'main_hardware_listCellConditionDanger',
    } as const,
  };
}

/** The few kinds of which nearly every entry is made. Screens use them too, where no entry has their name. */
function kinds(factor: number) {
  // Rounds to whole points: at a factor of 1.25, 13 becomes 16.25 and then 16.
  const sized = (size: number) => Math.round(size * factor);
  // Size and colour go together, so an entry that spreads a text and wants another colour must set
  // it after the spread.
  const text = (size: number, color = white) => ({ fontSize: sized(size), color });
  // `as const` is needed here: without it 'row' would widen to string, which the style types don't
  // accept.
  const row = { flexDirection: 'row', alignItems: 'center' } as const;
  // Sets no direction, so it can be spread after `row`: the children stay side by side and are
  // centred both ways.
  const centred = { alignItems: 'center', justifyContent: 'center' } as const;
  /** Never smaller than a finger. */
  const touch = Math.max(44, sized(44));
  // What both kinds of button share. Each adds a border of the same width, so a button keeps its
  // size when it is selected.
  const button = { ...centred, minHeight: touch, paddingHorizontal: 16, borderRadius: 5 } as const;
  // A last line that isn't full is centred too. The widths of tiles and effects in `devices` count
  // on this gap of 12: change one and the other must follow.
  const grid = { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 12 } as const;

  // These names end up in one sheet with those of the three groups below, where a group's entry of
  // the same name would replace the kind. In `input`, `minWidth: 0` lets the field shrink in its
  // row instead of pushing its neighbours out.
  return {
    fill: { flex: 1 },
    row,
    centred,
    grid,
    panel: { backgroundColor: panel, borderRadius: 5, padding: 12 },
    line: { height: StyleSheet.hairlineWidth, backgroundColor: faint },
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

/**
 * Taken from the function itself, so a new kind is known to the groups below without a second
 * list.
 */
type Kinds = ReturnType<typeof kinds>;

/** The frame of the screens, the home with its cards, and the messages. */
function home({ width, homeWidth, factor }: Sizes, k: Kinds) {
  // A note's size on a coloured badge. The white must come after the spread, or the note's pale
  // colour would win.
  const grade = (backgroundColor: string) =>
    ({ ...k.note, color: 'white', fontWeight: 'bold', backgroundColor, borderRadius: 5, padding: 4 }) as const;
  const onBlue = { backgroundColor: brand.brandColorModern };
  // Lets the list's header be lower than `listRow` would make it: 44 instead of 48, or 55 instead
  // of 60 at a factor of 1.25.
  const touch = Math.max(44, Math.round(44 * factor));
  // The line is on top of a cell, so the first one is set off from the header and none hangs below
  // the last.
  const lined = { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: faint };
  // A fifth of the home with some room to spare: a phone of 390 points gives 74, so five cells
  // take 370.
  const cell = Math.round(homeWidth / 5.3);
  // Leaves a twentieth of the cell free on either side: a cell of 80 gets a picture of 72. The
  // caption below follows the cell as well but stops at 12: a cell of 80 gives 13, one of 68 would
  // give 11 and gets 12.
  const face = Math.round(cell * 0.9);

  return {
    wideMain: { ...k.fill, ...onBlue },
    wideSplitView: { flex: 1, flexDirection: 'row' },
    main: { ...onBlue, width: homeWidth, flexGrow: 1 },
    sub_screen: { ...onBlue, width, flexGrow: 1 },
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
      marginTop: IS_IOS_DEVICE ? 35 : 10,
      paddingHorizontal: 12,
      gap: 12,
    },
    main_headline_nameInput: k.input,
    main_navheader_row: { ...k.row, height: 48, paddingHorizontal: 12, gap: 8 },
    main_navheader_icon: { ...k.icon, width: 30, height: 30 },

    main_hardware_header: { ...k.row, height: IS_IOS_DEVICE ? 45 : homeWidth / 7.3, paddingHorizontal: 12, gap: 8 },
    main_hardware_iconComponent: { width: cell, minHeight: 1.125 * cell, paddingBottom: 8, alignItems: 'center' },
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
    main_hardware_listCell: { ...k.listRow, ...lined, minHeight: Math.round(56 * factor) },
    main_hardware_listCellName: { flex: 1, alignSelf: 'stretch', justifyContent: 'center' },
    main_hardware_listCellValue: { ...k.row, ...k.centred, alignSelf: 'stretch', gap: 6 },
    main_hardware_listCellConditionGreat: grade('rgba(46,204,113,1)'),
    main_hardware_listCellConditionGood: grade('rgba(41,128,185,1)'),
    main_hardware_listCellConditionFair: grade('rgba(128,0,128,1)'),
    main_hardware_listCellConditionPoor: grade('rgba(255,128,0,1)'),
    main_hardware_listCellConditionDanger: grade('rgba(255,0,0,1)'),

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

/** The screens of lights, switches and other devices, and those of their settings. */
function devices({ width, factor }: Sizes, k: Kinds) {
  const square = (side: number) => ({ width: side, height: side });
  // Three to a row: 48 is two gaps of 12 and 12 at either edge. At 390 points a tile is 114.
  // Rounding down matters, as a point too many could push the third tile to the next line.
  const tile = square(Math.floor((width - 48) / 3));
  // Four to three, with 12 free on either side: 390 points give 366 by 275.
  const drawing = { width: width - 24, height: Math.round((width - 24) * 0.75) };
  // Four to a row: 72 is three gaps of 12 and 18 at either edge. At 390 points each is 79.
  const effect = { width: Math.floor((width - 72) / 4), alignItems: 'center' } as const;
  // The three states differ in colour only, so the hidden one, which is transparent, still keeps
  // its place.
  const power = (color: string) => ({ ...square(Math.max(60, 60 * factor)), color });

  // Some numbers belong together. A radio button of 22 has 18 left within its border, so the dot
  // of 12 sits 3 from it, and each radius is half its side to make a circle. `layout_tileBlock`
  // drops the panel's padding because its tile is just as wide as the block.
  return {
    rgblight_colorTempBlock: drawing,
    rgblight_colorTempSliderBlock: k.centred,
    rgblight_colorTempSlider_maxBtnsBlock: { ...k.row, justifyContent: 'space-between' },
    rgblight_brightnessLineSliderBlock: { width: width - 24, height: 44 },
    rgblight_colorTempSwitchBlock: { ...k.row, justifyContent: 'center', gap: 8, padding: 12 },
    rgblight_colorTempSwitchBtn: k.button,
    rgblight_colorTempSwitchBtnSelected: k.buttonSelected,
    rgblight_colorTempSwitchBtnText: k.buttonText,
    rgblight_fxGridBlock: k.grid,
    rgblight_fxBtnBlock: effect,
    rgblight_fxBtnText: k.caption,
    rgblight_powerBtn: { ...k.centred, alignSelf: 'center', margin: 12 },
    rgblight_powerBtnOn: power(chosen),
    rgblight_powerBtnOff: power('orangered'),
    rgblight_powerBtnHide: power('transparent'),

    device_detailBlock: { ...k.panel, margin: 12 },
    device_detailHeader: k.strong,
    device_detailHeaderRow: k.listRow,
    device_detailLine: { ...k.listRow, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: faint },
    device_detailLineTitle: { ...k.text, flex: 1 },
    device_detailLineContent: { ...k.text, color: pale },
    device_detailLineEnding: { ...k.text, color: pale },
    device_detailLineSwitch: { ...k.row, gap: 8 },
    device_detailLineSwitchBtn: k.button,
    device_wallSwitchPowerOnConfBlock: { ...k.grid, padding: 12 },

    layout_tileGridBlock: k.grid,
    layout_tileBlock: { ...k.panel, padding: 0, width: tile.width, paddingBottom: 8 },
    layout_tile: tile,
    layout_tileTag2: k.caption,
    setting_scrollBlock: k.fill,
    setting_tileBlock: { width: tile.width },
    setting_tile: { width: tile.width, height: Math.round(tile.width * 0.75) },
    setting_tileTag2: k.caption,
    setting_detailHeaderRow: k.listRow,

    radiobutton_block: { ...k.row, minHeight: 44, gap: 8 },
    radiobutton_button: { ...k.centred, ...square(22), borderRadius: 11, borderWidth: 2, borderColor: white },
    radiobutton_checkedButton: { ...square(12), borderRadius: 6, backgroundColor: white },
    radiobutton_label: k.text,

    music_seekBar: { width: width - 34 },
    security_faceCameraView: { width: width - 24, height: Math.round(((width - 24) * 4) / 3) },
  } as const;
}

/** Charts, schedules, recipes and remote access. */
function pages({ width }: Sizes, k: Kinds) {
  // Width and margins together fill the screen exactly: 366 and twice 12 make 390. The height is
  // left to each entry.
  const chart = { width: width - 24, margin: 12 };

  // The factor comes in through the kinds only; numbers written here stay as they are. A minimum
  // height still wins over a fixed one: `recipe_newButton` asks for 50, but at a factor of 1.25
  // its button kind makes it 55.
  return {
    powerchannel_chartSVGBlock: { ...chart, height: Math.round(width * 0.6) },
    powerchannel_chartSwitchBtn: k.button,
    powerchannel_chartSwitchBtnSelected: k.buttonSelected,
    powerchart_legendBlock: { ...k.grid, padding: 12 },
    powerchart_legendButtonBlock: { ...k.row, minHeight: 44, gap: 8 },
    powerchart_legendButtonButton: { ...k.centred, width: 22, height: 22, borderWidth: 1, borderColor: white },
    powerchart_legendButtonCheckedButton: { width: 16, height: 16 },
    powerchart_legendButtonLabel: k.text,
    airquality_levelSVGBlock: { ...chart, height: 80 },

    airconschedule_settingBlock: { ...k.panel, margin: 12 },
    airconschedule_settingNameBlock: { ...k.listRow, gap: 12 },
    airconschedule_settingNameTitle: k.strong,
    airconschedule_pickTimeBlock: { ...k.centred, padding: 12 },
    airconschedule_timePickerTitleBlock: k.listRow,
    airconschedule_timePickerToggleText: { ...k.text, flex: 1 },
    airconschedule_timePickerToggleSwitch: { marginLeft: 8 },
    airconschedule_hrMinPickerBlock: { ...k.row, justifyContent: 'center', gap: 12 },
    airconschedule_saveButton: { ...k.buttonSelected, margin: 12 },
    airconschedule_buttonText: k.buttonText,

    recipe_newButton: { ...k.buttonSelected, height: 50, margin: 12 },
    recipe_selectionBlock: { ...k.panel, margin: 12 },
    recipe_selectionMsg: k.note,

    farreach_userHeaderBackground: { width, height: Math.round(width * 0.4) },
    farreach_userProfileHeader: { ...k.title, textAlign: 'center' },
    farreach_userProfileHeaderEdit: { ...k.note, textAlign: 'center' },
    farreach_buttonText: k.buttonText,
    farreach_separatorBlock: { ...k.row, justifyContent: 'center', gap: 12, padding: 12 },
    farreach_separatorLine: { ...k.line, flex: 1 },
    farreach_separatorOr: k.note,
  } as const;
}

/**
 * Constants and styles come from the same sizes, so a width read from one fits the other. The
 * kinds are made first because the three groups are put together from them.
 */
function build(sizes: Sizes) {
  const k = kinds(sizes.factor);
  return {
    constants: modernConstants(sizes),
    styles: StyleSheet.create({ ...k, ...home(sizes, k), ...devices(sizes, k), ...pages(sizes, k) }),
  };
}

type ModernTheme = ReturnType<typeof build>;

/** Most people never see this theme: its sets are built when first asked for. */
function builtOnce(sizes: () => Sizes) {
  // Each call of `builtOnce` has its own, so the phone's and the tablet's sets don't overwrite
  // each other.
  let theme: ModernTheme | undefined;
  return () => {
    // `sizes` is a function so that nothing is computed before this point. Later calls get the
    // very same object, and styles keep their identity from one render to the next.
    theme ??= build(sizes());
    return theme;
  };
}

/**
 * Home and opened screen each take the full width, one at a time. Used on a tablet, this set
 * therefore spans the whole screen, while its texts keep a phone's size.
 */
const mobileTheme = builtOnce(() => ({
  devtyp: 'mobile',
  homeWidth: screen.width,
  width: screen.width,
  factor: 1,
}));

/**
 * The home gets what the other side leaves, rather than a rounding of its own, so no gap or
 * overlap of a point arises: 1366 points give 800 and 566.
 */
export const tabletTheme = builtOnce(() => ({
  devtyp: 'tablet',
  homeWidth: screen.width - deviceSubScreenWidth(),
  width: deviceSubScreenWidth(),
  factor: deviceFontFactor(),
}));

/** Gives another set than the device's own to all below it: a tablet's full-screen charts use the phone's. */
const ModernThemeContext = createContext(isMobile() ? mobileTheme : tabletTheme);

/**
 * The context holds the function and not the theme, hence the second call: the first screen to ask
 * builds the set. With no provider above, the device's own set is used.
 */
export const useModern = (): ModernTheme => useContext(ModernThemeContext)();

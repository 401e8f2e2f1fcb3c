import { StyleSheet } from 'react-native';

import type { LifeConstants } from './lifeConstants';
import { BUTTON_MARGIN, panelSizes } from './panelSizes';

/** The few kinds of which nearly every entry is made. Screens use them too, where no entry has their name. */
function kinds(c: LifeConstants) {
  const text = (size: keyof LifeConstants['font'], color: string) => ({ fontSize: c.font[size], color });
  const icon = (size: number, color = c.secondaryTextColor) => ({ width: size, height: size, color });
  const row = { flexDirection: 'row', alignItems: 'center' } as const;
  const centred = { alignItems: 'center', justifyContent: 'center' } as const;
  const face = { ...centred, minHeight: c.touch, paddingHorizontal: c.space.l, borderRadius: c.touch / 2 };
  const line = { height: StyleSheet.hairlineWidth, backgroundColor: c.secondaryTextColorDim } as const;

  return {
    /** Browsers draw no text narrower than its longest word unless told so. */
    fill: { flex: 1, minWidth: 0 },
    row,
    centred,
    line,
    /** Room for a finger around an icon. */
    touch: { ...centred, width: c.touch, height: c.touch },
    card: { backgroundColor: c.cardBgColor, borderRadius: c.space.m, overflow: 'hidden' },
    /** The face of a tile or button on a control panel. */
    raised: {
      borderRadius: c.space.m,
      backgroundColor: c.btnBgColor,
      boxShadow: c.isDark ? 'none' : '0 1px 4px rgba(0,0,0,0.12)',
    },
    /** A line of a list or of a settings page. */
    listRow: {
      ...row,
      height: c.rowHeight,
      paddingHorizontal: c.space.m,
      gap: c.space.s,
      borderBottomWidth: line.height,
      borderBottomColor: c.secondaryTextColorDim,
      outlineOffset: -2, // the next row would cover the focus mark
    },
    title: { ...text('title', c.primaryTextColor), fontWeight: '600' },
    strong: text('strong', c.primaryTextColor),
    text: text('text', c.primaryTextColor),
    value: text('text', c.secondaryTextColor),
    note: text('small', c.secondaryTextColor),
    heading: { ...text('text', c.secondaryTextColor), fontWeight: '600' },
    reading: { ...text('reading', c.primaryTextColor), fontWeight: '300' },
    button: { ...face, backgroundColor: c.btnActiveBgColor },
    button_text: { ...text('strong', 'white'), fontWeight: '600', textAlign: 'center' },
    icon: icon(c.icon.normal),
    icon_small: icon(c.icon.small),
    icon_large: icon(c.icon.large),
  } as const;
}

/** Header, home blocks, navigation and drawer. */
function frame(c: LifeConstants, k: ReturnType<typeof kinds>) {
  const { headerHeight, headerTop } = c;
  const lines = 3 * c.touch + c.space.s;
  const richHeader = Math.round(Math.max(c.isLandscape ? c.devWidth / 5.7 : c.devHeight / 5, headerTop + lines));
  const naviSide = Math.round(70 * c.zoomfactor);
  const naviButton = { ...k.centred, flex: 1, gap: c.space.xs / 2 } as const;
  const tile = Math.floor(c.devBtnHeight);
  /** Around each tile of the home; the tiles' size counts on it, and on the rest of the edge. */
  const gap = 6;
  const edge = 15;
  const band = { width: '100%', paddingHorizontal: edge + gap } as const;
  /** What stands on a tile grows with it, texts less than pictures. */
  const grown = Math.min(tile / (104 * c.zoomfactor), 1.5);
  const tileText = (size: number) => Math.round(size * Math.min(Math.max(0.88, grown), 1.25));
  const tileIcon = Math.round(c.icon.large * grown);

  return {
    main: { flex: 1, backgroundColor: c.appBgColor },
    main_centered: { ...k.centred, flex: 1 },
    /** In the middle of an empty page. */
    main_centericon: { ...k.icon_large, width: 2.5 * c.icon.large, height: 2.5 * c.icon.large },

    main_plainheader_block: {
      ...k.row,
      minHeight: headerHeight,
      marginTop: headerTop,
      borderBottomWidth: k.line.height,
      borderBottomColor: c.secondaryTextColorDim,
    },
    main_plainheader_icon: { ...k.centred, minWidth: headerHeight, height: headerHeight, paddingHorizontal: c.space.m },
    main_plainheader_title_block: { ...k.centred, flex: 1 },
    main_plainheader_title: { ...k.title, textAlign: 'center' },
    main_plainheader_subtitle: { ...k.note, textAlign: 'center' },
    main_plainheader_side_icon: k.icon,

    main_richheader_block: { width: '100%', height: richHeader, overflow: 'hidden' },
    main_richheader_image: { ...StyleSheet.absoluteFill, width: '100%', height: richHeader },
    main_richheader_system: {
      flex: 1,
      justifyContent: 'space-between',
      paddingTop: headerTop,
      paddingBottom: c.space.s,
      paddingHorizontal: edge + gap,
    },
    main_richheader_meta: { ...k.row, flex: 1, paddingHorizontal: c.space.l, paddingTop: headerTop },
    main_richheader_meta_middle: { width: richHeader * 0.4, height: richHeader * 0.4, overflow: 'hidden' },
    main_richheader_meta_housename: { ...k.title, fontSize: c.font.large, color: 'white' },

    main_body_titleblock: { ...k.row, ...band, height: c.touch, justifyContent: 'space-between' },
    main_body_scenes_block: { ...k.row, ...band, height: Math.round(72 * c.zoomfactor), marginVertical: c.space.xs },
    main_body_scenes_btn: {
      ...k.row,
      minWidth: Math.round(132 * c.zoomfactor),
      height: Math.round(56 * c.zoomfactor),
      paddingHorizontal: c.space.l,
      gap: c.space.s,
      ...k.raised,
    },
    main_body_devices_block: { ...k.row, flexWrap: 'wrap', paddingHorizontal: edge },
    main_body_devices_btn: {
      width: tile,
      height: tile,
      margin: gap,
      padding: Math.round(c.space.s * grown),
      ...k.raised,
      overflow: 'hidden',
    },
    main_body_devices_btn_icon: { ...k.icon_large, width: tileIcon, height: tileIcon },
    main_body_devices_btn_text: { ...k.text, fontSize: tileText(c.font.text), fontWeight: '500' },
    main_body_devices_btn_note: { ...k.note, fontSize: tileText(c.font.small) },
    main_body_devices_btn_line: {
      height: Math.max(c.icon.small, Math.ceil(tileText(c.font.small) * 1.25)),
      justifyContent: 'flex-end',
    },
    main_roomheader_pinswitch_thumb: { ...k.icon_small, color: 'white' },

    main_navi_block: {
      ...k.row,
      height: Math.round(c.naviBottomHeight) + c.insets.bottom,
      paddingBottom: c.insets.bottom,
      backgroundColor: c.isLandscape ? 'transparent' : c.cardBgColor,
    },
    main_navi_btn_block: { ...naviButton, height: naviSide },
    main_navi_vert_block: {
      width: c.isLandscape ? naviSide + c.insets.left : 0,
      paddingLeft: c.insets.left,
      paddingVertical: c.insets.bottom,
      backgroundColor: c.cardBgColor,
    },
    main_navi_vert_btn_block: { ...naviButton, width: naviSide, maxHeight: naviSide * 2 },
    main_navi_btn_icon: k.icon,
    main_navi_btn_text: { ...k.note, fontSize: Math.round(c.font.small * 0.8), textAlign: 'center' },

    main_menu_icon: { ...k.icon, color: c.primaryTextColor },
    main_menu_label: k.strong,

    main_button: k.button,
    main_button_text: k.button_text,
  } as const;
}

/** Category lists, settings pages, search and order buttons. */
function lists(c: LifeConstants, k: ReturnType<typeof kinds>) {
  const pill = { ...k.row, height: c.touch, borderRadius: c.touch / 2, overflow: 'hidden' } as const;
  const pillButton = { ...k.centred, width: Math.round(c.touch * 1.2), height: c.touch, outlineOffset: -4 } as const;
  const twoLines = { flex: 1, justifyContent: 'center' } as const;

  return {
    main_category_sub_row: k.listRow,
    main_category_sub_title: {
      ...k.heading,
      paddingHorizontal: c.space.m,
      paddingTop: c.space.l,
      paddingBottom: c.space.s,
    },
    main_category_sensor_row: twoLines,
    main_category_search_block: {
      ...k.row,
      height: c.touch,
      marginHorizontal: c.space.m,
      marginVertical: c.space.s,
      paddingRight: c.space.m,
      borderRadius: c.touch / 2,
      backgroundColor: c.cardBgColor,
    },
    main_category_search_right_icon: k.icon,

    main_categorylist_row: k.listRow,
    /** The strip at a row's left edge. */
    main_categorylist_row_header: { width: c.space.xs, height: '60%', borderRadius: c.space.xs / 2 },
    main_categorylist_row_icon: { ...k.icon_large, color: c.panelIconColor },
    main_categorylist_row_devname: { ...k.strong, ...k.fill },
    main_categorylist_row_read: { ...k.value, minWidth: 48 * c.zoomfactor, textAlign: 'right' },
    main_categorylist_row_actionicon: k.icon,
    main_categorylist_row_actioniconLong: { ...k.icon, width: c.icon.normal * 3.5 },

    main_setting_row_actionicon: k.icon,
    main_settings_value: k.value,
    main_setting_adjustbtns: { ...pill, backgroundColor: c.btnDisableBgColor },
    main_setting_adjustbtns_block: pillButton,
    main_setting_adjustbtns_text: {
      ...k.icon,
      fontSize: c.font.large,
      lineHeight: c.touch,
      height: c.touch,
      textAlign: 'center',
    },
    main_setting_adjustbtns_seperator: { ...k.value, color: c.secondaryTextColorDim },
    main_setting_orderbtns: pill,
    main_setting_orderbtns_block: pillButton,
    main_setting_orderbtns_text: k.icon,
    main_setting_orderbtns_icon: k.icon,
    main_setting_orderbtns_seperator: { ...k.value, color: c.secondaryTextColorDim },

    scene_selecteddevicecell_row_roomname: k.note,

    main_retic_station_mode_thumb_manual: { color: c.activeInkColor },
    main_retic_station_mode_thumb_auto: { color: 'darkgrey' },
  } as const;
}

/** Control panels and charts. */
function panels(c: LifeConstants, k: ReturnType<typeof kinds>) {
  const { body, dial, grown, larger, step, across, gap, headRow, tileRow, button } = panelSizes(c);
  const inner = c.devWidth - 2 * c.space.l;
  const option = { ...k.centred, ...k.raised, ...button, margin: BUTTON_MARGIN, gap: c.space.xs } as const;
  const wrap = { ...k.row, flexWrap: 'wrap', justifyContent: 'center' } as const;
  const optionIcon = { ...k.icon_large, width: button.width * 0.3, height: button.width * 0.3 };
  const optionText = { ...k.note, fontSize: Math.max(c.font.small, button.width * 0.11), textAlign: 'center' } as const;

  return {
    main_controlpanel_headrow: {
      ...k.row,
      width: '100%',
      minHeight: headRow,
      flexWrap: 'wrap',
      paddingHorizontal: c.space.l,
      justifyContent: 'space-between',
    },
    main_controlpanel_headrow_dummy: { width: c.touch, height: c.touch },
    main_controlpanel_headrow_right: { ...k.row, gap: c.space.s },
    main_controlpanel_switch_label: k.value,
    main_controlpanel_metainforow_icon: k.icon,
    main_controlpanel_wheelrow: { ...k.row, width: dial + 2 * step, justifyContent: 'center' },
    main_controlpanel_wheel: { width: dial, height: dial },
    main_controlpanel_minusplus: { ...k.centred, ...k.raised, width: step, height: step, borderRadius: step / 2 },
    main_controlpanel_loading: k.icon_large,
    /** What fills the page between the head row and the buttons. */
    main_controlpanel_page: { ...k.centred, flexGrow: 1, gap },
    main_controlpanel_selectrow: { ...k.row, width: across, height: tileRow, gap: c.space.s },
    main_controlpanel_sliderow: {
      ...k.row,
      width: across,
      height: Math.round(72 * c.zoomfactor * larger),
    },
    main_controlpanel_slidecol: {
      alignItems: 'center',
      width: Math.round(Math.min(110 * c.zoomfactor, inner - dial)),
      height: dial,
    },
    main_controlpanel_speedbar: {
      width: Math.round(Math.min(inner, 320 * c.zoomfactor * Math.max(1, grown))),
      height: Math.round(120 * c.zoomfactor * Math.max(1, grown)),
    },
    main_controlpanel_modebtn: option,
    main_controlpanel_actionbtn_row: wrap,
    main_controlpanel_actionbtn_btn: option,
    main_controlpanel_actionbtn_icon: optionIcon,
    main_controlpanel_actionbtn_text: optionText,

    recipe_settingpicker_option_row: wrap,
    recipe_settingpicker_option_btn: option,
    recipe_settingpicker_option_icon: optionIcon,
    recipe_card_setting_icon: { ...k.centred, width: c.touch, height: c.touch, borderRadius: c.space.s },

    main_chartpanel_chart: c.isLandscape
      ? { width: c.devWidth - 112 * c.zoomfactor, height: Math.round(body * 0.62) }
      : { width: c.devWidth - 2 * c.space.m, height: Math.round(Math.min(body * 0.5, c.devWidth)) },
  } as const;
}

/** Cards, sheets, the message bar, form fields and tips. */
function layers(c: LifeConstants, k: ReturnType<typeof kinds>) {
  const cardWidth = Math.round(Math.min(c.devRealWidth - 2 * c.space.l, 360 * c.zoomfactor));
  const edge = Math.max(c.space.l, c.insets.top, c.insets.bottom);
  const day = Math.floor((cardWidth - 2 * c.space.m) / 7);
  const dayRow = { ...k.row, height: c.isLandscape ? Math.round(36 * c.zoomfactor) : c.touch } as const;
  const cardText = { paddingHorizontal: c.space.l, textAlign: 'center' } as const;
  const title = { ...k.title, ...cardText, marginTop: c.space.l, marginBottom: c.space.m } as const;
  const subtitle = { ...k.value, ...cardText, marginTop: -c.space.s, marginBottom: c.space.m } as const;
  const inBar = { ...k.icon, color: 'white' } as const;

  return {
    modal_sites: { ...k.card, width: cardWidth, maxHeight: c.devRealHeight - 2 * edge },
    modal_title_block: { ...k.row, justifyContent: 'center', gap: c.space.s, paddingTop: c.space.l },
    modal_title: title,
    modal_subtitle: subtitle,
    modal_line: { ...k.line, width: '100%' },
    modal_option: {
      ...k.centred,
      minHeight: Math.round(48 * c.zoomfactor),
      paddingHorizontal: c.space.l,
      outlineOffset: -4, // the card cuts off what goes beyond it
    },
    modal_button: { ...k.strong, color: c.activeInkColor, fontWeight: '600', textAlign: 'center' },
    modal_closeicon: k.icon,
    modal_calendar_month_row: { ...k.row, height: c.touch, paddingLeft: c.space.l, paddingRight: c.space.xs },
    modal_calendar_month_row_text: { ...k.strong, flex: 1, fontWeight: '600' },
    modal_calendar_weekday_row: { ...k.row, height: c.space.xl, paddingHorizontal: c.space.m },
    modal_calendar_weekday_row_singleblock: { ...k.centred, width: day, height: '100%' },
    modal_calendar_weekday_row_text: { ...k.note, fontSize: Math.round(10 * c.zoomfactor) },
    modal_calendar_day_row: { ...dayRow, paddingHorizontal: c.space.m },
    modal_calendar_day_row_text: k.strong,
    modal_timepicker_block: { ...k.row, justifyContent: 'center', gap: c.space.l },

    /** One entry of a wheel. */
    picker_option: {
      ...k.centred,
      height: c.touch,
      minWidth: Math.round(80 * c.zoomfactor),
      paddingHorizontal: c.space.s,
    },
    picker_option_text: { ...k.strong, color: c.secondaryTextColor },
    picker_option_chosen: { ...k.strong, color: c.activeInkColor, fontWeight: '700' },
    /** Lies behind the chosen entry. */
    picker_mark: {
      position: 'absolute',
      left: 0,
      right: 0,
      height: c.touch,
      borderRadius: c.space.s,
      backgroundColor: c.btnActiveBgColor15,
    },

    main_inforbar_block: { ...k.row, minHeight: Math.round(56 * c.zoomfactor), width: '100%' },
    main_infobar_icon: inBar,
    main_infobar_info: { ...k.text, color: 'white' },

    sheet_base: {
      flex: 1,
      width: '100%',
      alignItems: 'center',
      padding: c.space.l,
      paddingBottom: c.space.l + c.insets.bottom,
      gap: c.space.s,
    },
    sheet_title: { ...k.title, fontSize: c.font.large, color: 'white', textAlign: 'center' },
    sheet_subtitle: { ...k.strong, color: 'white', textAlign: 'center' },
    sheet_bottom_btn_row: { ...k.centred, width: '100%', paddingVertical: c.space.xs },

    farreach_input_block: { width: '100%', minHeight: Math.round(76 * c.zoomfactor), paddingHorizontal: c.space.l },
    farreach_input_leftBlock: { flex: 1 },
    farreach_input_rightBlock: { ...k.centred, width: c.touch, minHeight: c.touch },
    farreach_input_title_row: { paddingTop: c.space.s },
    farreach_input_title_text: k.note,
    farreach_input_detail_row: {
      ...k.row,
      minHeight: c.touch,
      borderBottomWidth: k.line.height,
      borderBottomColor: c.secondaryTextColorDim,
    },
    farreach_input_detail_text: { ...k.strong, flex: 1, minHeight: c.touch },

    tip_block: { margin: c.space.l, padding: c.space.l, borderRadius: c.space.m, backgroundColor: c.btnDisableBgColor },
    tip_title: { ...k.heading, fontSize: c.font.strong, marginBottom: c.space.s },
    tip_message: { ...k.value, lineHeight: Math.round(c.font.text * 1.5) },
  } as const;
}

/** Named style entries of the life theme for one screen size and colour scheme. */
export function lifeStyles(constants: LifeConstants) {
  const kind = kinds(constants);
  return StyleSheet.create({
    ...kind,
    ...frame(constants, kind),
    ...lists(constants, kind),
    ...panels(constants, kind),
    ...layers(constants, kind),
  });
}

export type LifeStyles = ReturnType<typeof lifeStyles>;

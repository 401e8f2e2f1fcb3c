import { StyleSheet, type ViewStyle } from 'react-native';

import type { LifeConstants } from './lifeConstants';
import { BUTTON_MARGIN, panelSizes } from './panelSizes';

/** The few kinds of which nearly every entry is made. Screens use them too, where no entry has their name. */
function kinds(c: LifeConstants) {
  const text = (size: keyof LifeConstants['font'], color: string) => ({ fontSize: c.font[size], color });
  const icon = (size: number, color = c.secondaryTextColor) => ({ width: size, height: size, color });
  const row = { flexDirection: 'row', alignItems: 'center' } as const;
  const centred = { alignItems: 'center', justifyContent: 'center' } as const;
  const face = { ...centred, minHeight: c.touch, paddingHorizontal: c.space.l, borderRadius: c.touch / 2 };
  /** Where people choose all colours, browsers leave icons as they are: so must be what these stand on. */
  const active = { backgroundColor: c.btnActiveBgColor, forcedColorAdjust: 'none' } as ViewStyle;
  const line = { height: StyleSheet.hairlineWidth, backgroundColor: c.secondaryTextColorDim } as const;
  const listLine = {
    ...row,
    paddingHorizontal: c.space.m,
    gap: c.space.s,
    borderBottomWidth: line.height,
    borderBottomColor: c.secondaryTextColorDim,
    outlineOffset: -2, // the next row would cover the focus mark
  } as const;

  return {
    /** Browsers draw no text narrower than its longest word unless told so. */
    fill: { flex: 1, minWidth: 0 },
    row,
    centred,
    line,
    /** What lists and forms stand in. */
    column: { width: '100%', maxWidth: c.pageWidth, alignSelf: 'center' },
    /** What may be old: it stays to be read, and nothing of it shines. */
    stale: { filter: c.staleFilter },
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
    listRow: { ...listLine, height: c.rowHeight },
    /** One that grows with its texts. */
    tallRow: { ...listLine, minHeight: c.rowHeight, paddingVertical: c.space.xs },
    title: { ...text('title', c.primaryTextColor), fontWeight: '600' },
    strong: text('strong', c.primaryTextColor),
    text: text('text', c.primaryTextColor),
    value: text('text', c.secondaryTextColor),
    note: text('small', c.secondaryTextColor),
    heading: { ...text('text', c.secondaryTextColor), fontWeight: '600' },
    reading: { ...text('reading', c.primaryTextColor), fontWeight: '300' },
    active,
    button: { ...face, ...active },
    button_text: { ...text('strong', c.onActiveColor), fontWeight: '600', textAlign: 'center' },
    icon: icon(c.icon.normal),
    icon_small: icon(c.icon.small),
    icon_large: icon(c.icon.large),
  } as const;
}

/** Headers and the blocks of the home. */
function frame(c: LifeConstants, k: ReturnType<typeof kinds>) {
  const { headerHeight, headerTop } = c;
  const lines = 3 * c.touch + c.space.s;
  const richHeader = Math.round(Math.max(c.isLandscape ? c.devWidth / 5.7 : c.devHeight / 5, headerTop + lines));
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

    main_plainheader_icon: { ...k.centred, minWidth: headerHeight, height: headerHeight, paddingHorizontal: c.space.m },
    main_plainheader_title: { ...k.title, textAlign: 'center' },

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
    main_roomheader_pinswitch_thumb: { ...k.icon_small, color: c.onActiveColor },
  } as const;
}

/** Lines of lists. */
function lists(c: LifeConstants, k: ReturnType<typeof kinds>) {
  const { columns, pageWidth, space } = c;
  return {
    lines: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.xl },
    lines_line: { width: Math.floor((pageWidth - (columns - 1) * space.xl) / columns) },

    main_category_sensor_row: { flex: 1, justifyContent: 'center' },

    main_categorylist_row_icon: { ...k.icon_large, color: c.panelIconColor },
    main_categorylist_row_devname: { ...k.strong, ...k.fill },
    main_categorylist_row_read: { ...k.value, minWidth: 48 * c.zoomfactor, textAlign: 'right' },
  } as const;
}

/** Control panels and charts. */
function panels(c: LifeConstants, k: ReturnType<typeof kinds>) {
  const { body, dial, grown, larger, step, across, gap, headRow, tileRow, button } = panelSizes(c);
  const inner = c.devWidth - 2 * c.space.l;
  /** The dial and its two buttons: where tiles stand beside them, nothing in their place may be wider. */
  const dialRow = dial + 2 * step;

  return {
    main_controlpanel_headrow: {
      ...k.row,
      width: '100%',
      minHeight: headRow,
      flexWrap: 'wrap',
      alignContent: 'center',
      paddingHorizontal: c.space.l,
      justifyContent: 'space-between',
    },
    main_controlpanel_headrow_dummy: { width: c.touch, height: c.touch },
    main_controlpanel_wheelrow: { ...k.row, width: dialRow, justifyContent: 'center' },
    main_controlpanel_wheel: { width: dial, height: dial },
    main_controlpanel_minusplus: { ...k.centred, ...k.raised, width: step, height: step, borderRadius: step / 2 },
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
      width: Math.round(Math.min(c.isWide ? dialRow : inner, 320 * c.zoomfactor * Math.max(1, grown))),
      height: Math.round(120 * c.zoomfactor * Math.max(1, grown)),
    },

    /** Square buttons with a picture: what a panel can do, or what there is to choose. */
    option_row: { ...k.row, flexWrap: 'wrap', justifyContent: 'center' },
    option: { ...k.centred, ...k.raised, ...button, margin: BUTTON_MARGIN, gap: c.space.xs },
    option_icon: { ...k.icon_large, width: button.width * 0.3, height: button.width * 0.3 },
    option_text: { ...k.note, fontSize: Math.max(c.font.small, button.width * 0.11), textAlign: 'center' },

    main_chartpanel_chart: c.isLandscape
      ? { width: c.devWidth - 112 * c.zoomfactor, height: Math.round(body * 0.62) }
      : { width: c.devWidth - 2 * c.space.m, height: Math.round(Math.min(body * 0.5, c.devWidth)) },
  } as const;
}

/** Cards over a page. */
function layers(c: LifeConstants, k: ReturnType<typeof kinds>) {
  const cardWidth = Math.round(Math.min(c.devRealWidth - 2 * c.space.l, 360 * c.zoomfactor));
  const edge = Math.max(c.space.l, c.insets.top, c.insets.bottom);
  const cardText = { paddingHorizontal: c.space.l, textAlign: 'center' } as const;

  return {
    modal_sites: { ...k.card, width: cardWidth, flexShrink: 1, marginVertical: edge },
    modal_title: { ...k.title, ...cardText, marginTop: c.space.l, marginBottom: c.space.m },
    modal_subtitle: { ...k.value, ...cardText, marginTop: -c.space.s, marginBottom: c.space.m },
    modal_line: { ...k.line, width: '100%' },
    modal_option: {
      ...k.centred,
      minHeight: Math.round(48 * c.zoomfactor),
      paddingHorizontal: c.space.l,
      outlineOffset: -4, // the card cuts off what goes beyond it
    },
    modal_button: { ...k.strong, color: c.activeInkColor, fontWeight: '600', textAlign: 'center' },
    modal_timepicker_block: { ...k.row, justifyContent: 'center', gap: c.space.l },
  } as const;
}

/** What several components share, for one screen size and colour scheme. What only one has stands beside it: `useOwnStyles`. */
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

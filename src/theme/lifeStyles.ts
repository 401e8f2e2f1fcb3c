import { Platform, StyleSheet } from 'react-native';

import type { LifeConstants } from './lifeConstants';

/** One scale of sizes for the whole theme, in layout points on a small phone. */
const space = { xs: 4, s: 8, m: 12, l: 16, xl: 24 } as const;
const font = { small: 12, text: 14, strong: 16, title: 18, large: 24, reading: 32 } as const;
const radius = { small: 6, card: 12, sheet: 20 } as const;
/** The least size of anything that is touched. */
const touch = 44;

/** Named style entries of the life theme. Most are one of the few kinds at the top. */
export function lifeStyles(constants: LifeConstants) {
  const z = constants.zoomfactor;
  const hairline = Platform.OS === 'ios' ? 0.3 : 0.7;

  const text = (size: keyof typeof font, color = constants.primaryTextColor) => ({ fontSize: font[size] * z, color });
  const title = { ...text('title'), fontWeight: '600' as const };
  const row = { flexDirection: 'row' as const, alignItems: 'center' as const };
  const centred = { alignItems: 'center' as const, justifyContent: 'center' as const };
  const card = {
    backgroundColor: constants.isDark ? 'rgba(38,38,38,1)' : 'white',
    borderRadius: radius.card,
    overflow: 'hidden' as const,
  };

  return StyleSheet.create({
    main_centered: centred,
    main_plainheader_block: { ...row, height: constants.plainHeaderHeight, paddingHorizontal: space.l * z },
    main_plainheader_title: title,
    main_menu_icon: { width: 24 * z, height: 24 * z, color: constants.primaryTextColor },
    main_menu_label: text('strong'),
    main_button: {
      ...centred,
      minHeight: touch * z,
      borderRadius: radius.card,
      backgroundColor: constants.btnActiveBgColor,
    },
    main_button_text: { ...text('strong', 'white'), fontWeight: '600' },
    modal_block: { ...card, padding: space.xl * z },
    modal_line: { height: hairline, backgroundColor: constants.secondaryTextColorDim },
  });
}

export type LifeStyles = ReturnType<typeof lifeStyles>;

/*
 * Draws blocks of advice from an optional title, a message and further content below them. An
 * empty title or message leaves no gap, as its text isn't rendered. `tip` binds props to a new
 * component on every call, so call it outside of rendering: a fresh type each time would make
 * React mount the block anew.
 */
import type { ReactNode } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';

import type { LifeTheme } from '../theme/LifeTheme';
import { useOwnStyles } from '../theme/useOwnStyles';

export interface TipProps {
  title?: string;
  message?: string;
  /** The block's size in points: at most so wide, at least so high. */
  width?: number;
  height?: number;
  titleSize?: number;
  /**
   * Brings its own line height: 20 gives lines of 30. Left out or 0, the theme's size and line
   * height stay.
   */
  messageSize?: number;
  /**
   * Applied last, so it can override the block's margins, colour and even the size limits above.
   */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const parts = ({ styles, constants: { space, font, btnDisableBgColor } }: LifeTheme) =>
  ({
    block: { margin: space.l, padding: space.l, borderRadius: space.m, backgroundColor: btnDisableBgColor },
    title: { ...styles.strong, fontWeight: '600', marginBottom: space.s },
    text: { ...styles.text, lineHeight: Math.round(font.text * 1.5) },
  }) as const;

/** A block of advice: its texts keep their size, whatever the system's is. */
export function Tip({ title, message, width, height, titleSize, messageSize, style, children }: TipProps) {
  const own = useOwnStyles(parts);
  return (
    <View role="note" style={[own.block, { maxWidth: width, minHeight: height }, style]}>
      {!!title && (
        <Text allowFontScaling={false} style={[own.title, !!titleSize && { fontSize: titleSize }]}>
          {title}
        </Text>
      )}
      {!!message && (
        <Text
          allowFontScaling={false}
          style={[own.text, !!messageSize && { fontSize: messageSize, lineHeight: 1.5 * messageSize }]}
        >
          {message}
        </Text>
      )}
      {children}
    </View>
  );
}

/** One that always says the same. */
export const tip = (props: TipProps) => () => <Tip {...props} />;

/**
 * Text without a block, in the style of a tip's message, so that it matches one when placed among
 * a tip's children.
 */
export function TipText({ text }: { text: string }) {
  const own = useOwnStyles(parts);
  return (
    <Text allowFontScaling={false} style={own.text}>
      {text}
    </Text>
  );
}

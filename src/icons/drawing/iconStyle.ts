import { cloneElement, type ReactElement } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

export type IconStyle = StyleProp<TextStyle>;

export interface IconProps {
  /** Size, colour and place. 20 by 20 and grey by default. */
  style?: IconStyle;
}

/** An icon, `<IconPlug />`, for a place that gives it its size and colour. */
export type Icon = ReactElement<IconProps>;

/** The icon in the style of its place. What it has of its own wins. */
export const styled = (icon: Icon, style: IconStyle) => cloneElement(icon, { style: [style, icon.props.style] });

type StyleRecord = { width?: unknown; height?: unknown; color?: unknown };

/**
 * Width, height and colour that a style gives an icon. Icons are squares of the style's height;
 * with `useWidth`, a width that stands beside or after the height counts too.
 */
export function getIconWidthHeightColor(style?: IconStyle, useWidth = false): [number, number, string] {
  let width = 20;
  let height = 20;
  let color = 'grey';
  const read = (part: unknown) => {
    if (Array.isArray(part)) return part.forEach(read);
    if (!part || typeof part !== 'object') return;
    const record = part as StyleRecord;
    if (record.height != null) width = height = record.height as number;
    if (record.color != null) color = record.color as string;
    if (useWidth && record.width != null) width = record.width as number;
  };
  read(style);
  return [width, height, color];
}

export function getIconWidthHeight(style?: IconStyle): [number, number] {
  const [width, height] = getIconWidthHeightColor(style);
  return [width, height];
}

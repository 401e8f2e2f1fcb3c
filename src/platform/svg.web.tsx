/** As svg.tsx, at half the cost: react-native-svg wraps each element in components of its own. */
// @ts-expect-error: only react-native-web has it
import { unstable_createElement as createElement } from 'react-native';

import type { SvgProps } from './svg';

export const Circle = 'circle';
export const ClipPath = 'clipPath';
export const Defs = 'defs';
export const Ellipse = 'ellipse';
export const G = 'g';
export const Image = 'image';
export const Line = 'line';
export const LinearGradient = 'linearGradient';
export const Path = 'path';
export const RadialGradient = 'radialGradient';
export const Rect = 'rect';
export const Stop = 'stop';
export const SvgText = 'text';
export const TextPath = 'textPath';

export function Svg({ style, viewBox, stretch, covers, children }: SvgProps) {
  const preserveAspectRatio = stretch ? 'none' : covers ? 'xMidYMid slice' : undefined;
  const box = [{ flexShrink: 0, fontFamily: 'System' }, style];
  return createElement('svg', { style: box, viewBox, preserveAspectRatio, 'aria-hidden': true, children });
}

/** The elements that drawings are made of. In a browser they are the browser's own: see svg.web.tsx. */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import RNSvg from 'react-native-svg';

export {
  Circle,
  ClipPath,
  Defs,
  Ellipse,
  G,
  Image,
  Line,
  LinearGradient,
  Path,
  RadialGradient,
  Rect,
  Stop,
  Text as SvgText,
  TextPath,
} from 'react-native-svg';

export interface SvgProps {
  /** Sizes and places the drawing, as it would a view. */
  style?: StyleProp<TextStyle>;
  viewBox: string;
  /** Fills the style's box, whatever the view box's proportions. */
  stretch?: boolean;
  /** Fills it in its own proportions: what has no room is cut off. */
  covers?: boolean;
  children?: ReactNode;
}

export function Svg({ style, viewBox, stretch, covers, children }: SvgProps) {
  const preserveAspectRatio = stretch ? 'none' : covers ? 'xMidYMid slice' : undefined;
  // RNSvg counts a style's opacity twice, and its transform, too, where that stands in a list within a list.
  const { opacity, ...box } = StyleSheet.flatten(style) ?? {};
  return (
    <RNSvg style={box} opacity={opacity as number} viewBox={viewBox} preserveAspectRatio={preserveAspectRatio}>
      {children}
    </RNSvg>
  );
}

/** The elements that drawings are made of. In a browser they are the browser's own: see svg.web.tsx. */
import type { ReactNode } from 'react';
import RNSvg from 'react-native-svg';

import type { IconStyle } from './iconStyle';

export {
  Circle,
  ClipPath,
  Defs,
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
  style?: IconStyle;
  viewBox: string;
  /** Fills the style's box, whatever the view box's proportions. */
  stretch?: boolean;
  children?: ReactNode;
}

export function Svg({ style, viewBox, stretch, children }: SvgProps) {
  return (
    <RNSvg style={style} viewBox={viewBox} preserveAspectRatio={stretch ? 'none' : undefined}>
      {children}
    </RNSvg>
  );
}

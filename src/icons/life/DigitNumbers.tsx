import { View, type ViewStyle } from 'react-native';

import { getIconWidthHeightColor } from '../drawing/iconStyle';
import { Layers } from '../drawing/Picture';
import { Svg } from '../drawing/svg';
import type { LifeIconProps } from './kinds';
import { vectorImages } from './vectorImages';

const image = vectorImages.sevensegmentwithdot;
const [, , WIDTH = 0, HEIGHT = 0] = image.vb.split(' ').map(Number);
/** The decimal point takes the right-most units of a glyph. */
const POINT = 5;

/** The segments of each character: a on top, then clockwise to f, and g in the middle. */
const segments: Record<string, string> = {
  0: 'a+b+c+d+e+f',
  1: 'b+c',
  2: 'a+b+d+e+g',
  3: 'a+b+c+d+g',
  4: 'b+c+f+g',
  5: 'a+c+d+f+g',
  6: 'a+c+d+e+f+g',
  7: 'a+b+c',
  8: 'a+b+c+d+e+f+g',
  9: 'a+b+c+d+f+g',
  '-': 'g',
};

/** A temperature as on a seven-segment display: digits, a minus sign and a decimal point. */
export function DigitNumbers({ style, numstr }: LifeIconProps & { numstr: string }) {
  const [height, , color] = getIconWidthHeightColor(style);
  const glyphs = numstr.match(/[^.]\.?|\./g) ?? [];
  return (
    <View
      accessible
      role="img"
      aria-label={numstr}
      style={[
        style as ViewStyle,
        {
          width: 'auto',
          minWidth: height,
          height,
          flexDirection: 'row',
          alignItems: 'center',
          justifyContent: 'center',
        },
      ]}
    >
      {glyphs.map((glyph, place) => {
        const hasPoint = glyph.length > 1;
        const lit = [segments[glyph.charAt(0)], hasPoint && 'dp'].filter(Boolean).join('+');
        return (
          <Svg
            // biome-ignore lint/suspicious/noArrayIndexKey: a glyph is its place
            key={place}
            style={{ height, width: (hasPoint ? 0.79 : 0.7) * height }}
            viewBox={`0 0 ${hasPoint ? WIDTH : WIDTH - POINT} ${HEIGHT}`}
          >
            <Layers image={image} paint={{ [lit]: color }} />
          </Svg>
        );
      })}
    </View>
  );
}

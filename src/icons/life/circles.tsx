/** Round icons, most of them around a short text. */
import { useLife } from '../../theme/LifeTheme';
import { getIconWidthHeight, getIconWidthHeightColor } from '../drawing/iconStyle';
import { boxStyle, Picture } from '../drawing/Picture';
import { Circle, Svg, SvgText } from '../drawing/svg';
import type { LifeIconProps } from './kinds';
import { vectorImages as images } from './vectorImages';

interface LabelProps {
  size: number;
  /**
   * Where the letters stand, not their middle, so it has to lie below 12 for text that looks
   * centred.
   */
  baseline: number;
  color: string;
  children?: string | number;
}

function Label({ size, baseline, color, children }: LabelProps) {
  return (
    <SvgText x={12} y={baseline} fontSize={size} fontWeight="bold" textAnchor="middle" fill={color}>
      {children}
    </SvgText>
  );
}

export function CircleIconText({ style, value }: LifeIconProps & { value?: string }) {
  // Both sides are the style's height. Only these reach the drawing, so margins or a position in
  // the style have no effect; its colour goes to the text.
  const [width, height] = getIconWidthHeight(style);
  return (
    <Svg style={{ width, height }} viewBox="0 0 24 24">
      <Circle cx={12} cy={12} r={12} fill="skyblue" />
      <Label size={12} baseline={16} color={getIconWidthHeightColor(style)[2]}>
        {value}
      </Label>
    </Svg>
  );
}

/** The largest letters that fit into a disc: M and W are a third wider than others. */
function initialsSize(letters: string) {
  // Adds up estimated letter widths, as shares of the font size: "AB" gives 1.44, "MW" gives 1.9.
  const width = [...letters].reduce((sum, letter) => sum + (/[MW]/.test(letter) ? 0.95 : 0.72), 0);
  // The text may be 16.5 units wide at most: "MW" gets 16.5 / 1.9 = 8.7, while "AB" would get 11.5
  // and is held at 11.2.
  return Math.min(11.2, 16.5 / width);
}

/** A person's initials. */
export function IconInitsCircle({ style, inits, isSolid }: LifeIconProps & { inits?: string; isSolid?: boolean }) {
  const { appBgColor } = useLife().constants;
  const color = getIconWidthHeightColor(style)[2];
  // An empty string becomes "?" too, which `??` would let through.
  const letters = inits?.toUpperCase() || '?';
  // The baseline below moves with this size, 12 + 0.36 × 11.2 = 16.03 at the largest, so that
  // smaller letters stay centred as well.
  const size = initialsSize(letters);
  return (
    <Svg style={boxStyle(style, true)} viewBox="0 0 24 24">
      <Circle cx={12} cy={12} r={11.2} fill={isSolid ? color : 'none'} stroke={color} strokeWidth={0.8} />
      <Label size={size} baseline={12 + 0.36 * size} color={isSolid ? appBgColor : color}>
        {letters}
      </Label>
    </Svg>
  );
}

export function IconCircle({ style, solid }: LifeIconProps & { solid?: boolean }) {
  // The fill needs a style as well as `solid`; without a style the ring stays hollow, in the
  // default grey.
  const color = getIconWidthHeightColor(style)[2];
  return (
    <Picture
      style={style}
      image={images.circle}
      paint={{ d: { stroke: color, strokeWidth: 2, fill: solid && style ? color : 'none' } }}
    />
  );
}

/** Round icons: white pictures on coloured discs, short texts in circles. */
import type { ReactNode } from 'react';

import { useLife } from '../../theme/LifeTheme';
import { getIconWidthHeight, getIconWidthHeightColor } from '../drawing/iconStyle';
import { boxStyle, joined, Picture, PlacedPicture, type VectorImage } from '../drawing/Picture';
import { Circle, Svg, SvgText } from '../drawing/svg';
import { type LifeIconProps, type Tint, tinted } from './kinds';
import { vectorImages as images } from './vectorImages';

interface DiscProps extends LifeIconProps {
  tint: Tint;
  children: ReactNode;
}

/** Only the size comes from the style. */
function Disc({ style, tint, children }: DiscProps) {
  const [width, height] = getIconWidthHeight(style);
  return (
    <Svg style={{ width, height }} viewBox="0 0 24 24">
      <Circle cx={12} cy={12} r={12} fill={tinted(useLife().constants, tint)} />
      {children}
    </Svg>
  );
}

/** A picture on a disc; `part` is the picture's share of the disc's side. */
const onDisc =
  (image: VectorImage, tint: Tint, part = 0.5, color = 'white') =>
  (props: LifeIconProps) => (
    <Disc {...props} tint={tint}>
      <PlacedPicture image={image} paint={{ d: color }} size={24 * part} x={12 - 12 * part} y={12 - 12 * part} />
    </Disc>
  );

export const CircleIconHappy = onDisc(images.smile, 'mediumseagreen', 0.58);
export const CircleIconWendex = onDisc(joined(images.wendex, 'd+da'), 'mediumseagreen', 0.58);
export const CircleIconAirQualityGood = onDisc(images.leaf, 'mediumseagreen', 0.58);
export const CircleIconAirQualityBad = onDisc(images.frown, 'warnColor', 0.58);
export const CircleIconRise = onDisc(images.up, 'warnColor');
export const CircleIconDrop = onDisc(images.down, 'successColor');
export const CircleIconPower = onDisc(images.bolt, 'skyblue');
export const CircleIconToday = onDisc(images.calendar, 'burlywood');
export const CircleIconCool = onDisc(images.snowflake, 'lightskyblue');
export const CircleIconFan = onDisc(images.fan, 'lightseagreen');
export const CircleIconHeat = onDisc(images.fire, 'orangered');
export const CircleIconChart = onDisc(images.charts, 'darkgrey');
export const CircleIconCalculator = onDisc(images.calculator, 'palegoldenrod', 0.5, 'goldenrod');
export const CircleIconGauge = onDisc(joined(images.gauge, 'd+med'), 'lightgrey');

interface LabelProps {
  size: number;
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
  return (
    <Disc style={style} tint="skyblue">
      <Label size={12} baseline={16} color={getIconWidthHeightColor(style)[2]}>
        {value}
      </Label>
    </Disc>
  );
}

/** The largest letters that fit into a disc: M and W are a third wider than others. */
function initialsSize(letters: string) {
  const width = [...letters].reduce((sum, letter) => sum + (/[MW]/.test(letter) ? 0.95 : 0.72), 0);
  return Math.min(11.2, 16.5 / width);
}

/** A person's initials. */
export function IconInitsCircle({ style, inits, isSolid }: LifeIconProps & { inits?: string; isSolid?: boolean }) {
  const { appBgColor } = useLife().constants;
  const color = getIconWidthHeightColor(style)[2];
  const letters = inits?.toUpperCase() || '?';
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

export function IconStopWatchWithNum({ style, num }: LifeIconProps & { num?: string | number }) {
  const color = getIconWidthHeightColor(style)[2];
  return (
    <Picture style={style} image={images.stopwatch}>
      <Label size={7.5} baseline={16.7} color={color}>
        {num}
      </Label>
    </Picture>
  );
}

export function IconCircle({ style, solid }: LifeIconProps & { solid?: boolean }) {
  const color = getIconWidthHeightColor(style)[2];
  return (
    <Picture
      style={style}
      image={images.circle}
      paint={{ d: { stroke: color, strokeWidth: 2, fill: solid && style ? color : 'none' } }}
    />
  );
}

/*
 * Draws a tub with water in it and the litres written over it. With nothing filled yet it shows
 * the amount wanted as a full tub in a faint tint; afterwards it shows the amount so far, at its
 * height and in a stronger tint. One path serves as both outline and clip, so the water keeps to
 * the shape of the tub.
 */
import { useId } from 'react';
import { Text, View } from 'react-native';

import { ClipPath, Defs, G, Path, Rect, Svg } from '../../icons/drawing/svg';
import { useLife } from '../../theme/LifeTheme';
import { useDialSize } from '../../widgets/dials/useDialSize';
import { useGlide } from '../../widgets/dials/useGlide';

interface Props {
  /** Litres that the bath is to hold. */
  value: number;
  /** Litres in it so far; 0 while none is being filled. */
  filled: number;
}

/** Between the rim and the bottom of the tub. */
const RIM = 42;
/**
 * RIM and DEPTH add up to 78, the bottom that the path below has written into it, so the three
 * must change together.
 */
const DEPTH = 36;
const tub = `M10 ${RIM}H90V62Q90 78 74 78H26Q10 78 10 62Z`;

/** How much water a bath gets, or has so far. */
export function BathFill({ value, filled }: Props) {
  const { styles, constants } = useLife();
  const { width, height, disc, typeZoom } = useDialSize();
  // On the web an SVG id counts for the whole document, so each tub needs its own for its clip
  // path.
  const id = useId();
  const isFilling = filled > 0;
  // With 60 of 150 litres the level is 0.4, and the water's top lies at 42 + 36 * 0.6 = 63.6. More
  // than wanted stops at 1, and a wanted amount of 0 is caught before the division.
  const level = useGlide(isFilling && value > 0 ? Math.min(1, filled / value) : 1, false);
  const label = { fontSize: 14 * typeZoom, color: constants.secondaryTextColor };
  const amount = `${isFilling ? filled : value}L`;

  return (
    <View
      accessible
      role="img"
      aria-label={`${isFilling ? 'Filled' : 'Water'} Volume ${amount}`}
      style={[styles.centred, { width, height }]}
    >
      <Svg style={{ position: 'absolute', width: disc, height: disc }} viewBox="0 0 100 100">
        <Defs>
          <ClipPath id={id}>
            <Path d={tub} />
          </ClipPath>
        </Defs>
        <G clipPath={`url(#${id})`}>
          <Rect
            x={0}
            y={RIM + DEPTH * (1 - level)}
            width={100}
            height={DEPTH}
            fill="steelblue"
            opacity={isFilling ? 0.45 : 0.2}
          />
        </G>
        <Path d={tub} fill="none" stroke="steelblue" strokeWidth={4} strokeLinejoin="round" />
        <Path
          d={`M24 78L20 86M76 78L80 86M18 ${RIM}V24Q18 16 26 16Q34 16 34 23`}
          fill="none"
          stroke="steelblue"
          strokeWidth={4}
          strokeLinecap="round"
        />
      </Svg>
      <View style={{ position: 'absolute', alignItems: 'center', top: height / 2 - disc * 0.34, left: width / 2 }}>
        <Text style={label}>{isFilling ? 'Filled' : 'Water'}</Text>
        <Text style={label}>Volume</Text>
      </View>
      <Text
        style={{
          marginTop: disc * 0.2,
          fontSize: disc * 0.16,
          fontVariant: ['tabular-nums'],
          color: constants.primaryTextColor,
        }}
      >
        {amount}
      </Text>
    </View>
  );
}

import type { ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';

import { Svg } from '../../icons/drawing/svg';
import { IconLoading } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import { clamp } from '../../values/numbers';
import { Disc } from './Disc';
import {
  cartesianToPolar,
  dialScale,
  distance,
  type Point,
  polarToCartesian,
  type Ring,
  type Scale,
  toStep,
  turnKnob,
} from './dialMath';
import { Knob } from './Knob';
import { useDialSize } from './useDialSize';
import { useGlide } from './useGlide';
import { useSlider } from './useSlider';

interface DialProps {
  /** Only given where it doesn't fill the dial's place in a control panel. */
  side?: number;
  label: string;
  scale: Scale;
  /** What an arrow key moves a knob by that knows no steps. */
  keyStep?: number;
  value: number;
  say: (value: number) => string;
  onChoose: (value: number, before: number) => void;
  /** Whether a touch beside the knob moves it there at once; by default only the knob moves. */
  isTap?: (point: Point, ring: Ring) => boolean;
  isLocked?: boolean;
  isBusy?: boolean;
  /** The look of the knob when it stands at an angle; light grey by default. */
  knob?: (angle: number) => ViewStyle;
  hasKnob?: boolean;
  /** Draws what lies under the knob. */
  track: (ring: Ring, width: number, angle: number) => ReactNode;
  /** What is written on the disc in the middle; `text` is the value as `say` has it. */
  children?: (value: number, text: string) => ReactNode;
  /** A control that stands on the disc: screen readers don't look for one inside a slider. */
  inner?: (value: number) => ReactNode;
}

const greyKnob = (): ViewStyle => ({
  backgroundColor: 'rgba(211,211,211,0.9)',
  borderColor: 'white',
  borderWidth: 2,
});

/** A ring with a knob around a raised disc: the frame of every dial. */
export function Dial({ scale, isTap, track, children, ...rest }: DialProps) {
  const { side, knob = greyKnob, hasKnob = true, inner, keyStep = 1, ...choice } = rest;
  const { styles, constants } = useLife();
  const { width, height, ring, band, disc, zoom } = useDialSize(side);
  const knobRadius = 20 * zoom;
  const { min, max, step } = scale;
  const { angleOf, valueAt, stepize, hold } = dialScale(scale);

  const { shown, text, isHeld, gesture, slider } = useSlider({
    ...choice,
    min,
    max,
    step: step ?? keyStep,
    valueAt: (point) => clamp(toStep(valueAt(stepize(cartesianToPolar(point, ring.centre))), scale), min, max),
    follow: (start, value) => turnKnob(scale, ring.centre, start, value),
    isOnKnob: (point, value) =>
      distance(point, polarToCartesian(hold(angleOf(value)), ring)) < Math.max(knobRadius, constants.touch / 2),
    isTap: isTap && ((point) => isTap(point, ring)),
  });
  const angle = useGlide(hold(angleOf(shown)), isHeld);

  return (
    <View {...gesture} style={[styles.centred, { width, height }, gesture?.style]}>
      <View {...slider} style={[styles.centred, { width, height, borderRadius: width / 2 }]}>
        <Svg style={{ position: 'absolute', width, height }} viewBox={`0 0 ${width} ${height}`}>
          {track(ring, band, angle)}
        </Svg>
        <Disc size={disc}>{children?.(shown, text)}</Disc>
        {hasKnob && !Number.isNaN(angle) && (
          <Knob at={polarToCartesian(angle, ring)} radius={knobRadius} isHeld={isHeld} look={knob(angle)}>
            {choice.isBusy && <IconLoading style={[styles.icon, { color: 'grey' }]} />}
          </Knob>
        )}
      </View>
      {inner && <View style={{ position: 'absolute' }}>{inner(shown)}</View>}
    </View>
  );
}

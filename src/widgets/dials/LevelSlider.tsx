import { type StyleProp, Text, View, type ViewStyle } from 'react-native';

import { Line, Svg } from '../../icons/drawing/svg';
import type { Point } from '../../platform/press';
import { useLife } from '../../theme/LifeTheme';
import { distance, levelTrack } from './dialMath';
import { useSlider } from './useSlider';

interface LevelSliderProps {
  /** What a screen reader calls it. */
  name: string;
  value: number;
  setValueFn: (level: number) => void;
  /** The lowest level that the light allows. */
  brigLimit: number;
  width: number;
  height: number;
  /** The highest level is at the top; otherwise it is on the right. */
  isVertical?: boolean;
  say: (level: number) => string;
  /** What stands over a horizontal track. */
  caption?: (level: number) => string;
  /** What stands on the knob. */
  knobText?: (level: number) => string;
  style?: StyleProp<ViewStyle>;
}

const MARGIN = 20;

/** A straight track with a round knob, for a brightness. */
export function LevelSlider({
  name,
  value,
  setValueFn,
  brigLimit,
  width,
  height,
  isVertical,
  ...look
}: LevelSliderProps) {
  const { say, caption, knobText, style } = look;
  const { styles, constants } = useLife();
  const z = constants.zoomfactor;
  const length = (isVertical ? height : width) - 2 * MARGIN;
  const { isLocked, lowest, levelAt, placeOf } = levelTrack(brigLimit, length);

  const pointAt = (along: number): Point =>
    isVertical ? { x: width / 2, y: height - MARGIN - along } : { x: MARGIN + along, y: height / 2 };
  const along = ({ x, y }: Point) => (isVertical ? height - MARGIN - y : x - MARGIN);
  const across = ({ x, y }: Point) => Math.abs(isVertical ? x - width / 2 : y - height / 2);

  const { shown, isHeld, gesture, slider } = useSlider({
    label: name,
    value,
    minv: lowest,
    maxv: 100,
    step: 1,
    say,
    valueAt: (point) => levelAt(along(point)),
    isOnKnob: (point, level) => distance(point, pointAt(placeOf(level))) < constants.touch / 2,
    isTap: (point) => across(point) <= 25 * z && along(point) >= 0 && along(point) <= length,
    onChoose: (level) => setValueFn(level),
    isLocked,
  });
  const start = pointAt(0);
  const end = pointAt(length);
  const knob = pointAt(placeOf(shown));
  const radius = (isHeld ? 17 : 15) * z;

  return (
    <View {...slider} {...gesture} style={[{ width, height }, style, gesture?.style]}>
      <Svg style={{ width, height }} viewBox={`0 0 ${width} ${height}`}>
        <Line
          x1={start.x}
          y1={start.y}
          x2={end.x}
          y2={end.y}
          stroke={constants.btnActiveBgColor}
          strokeWidth={3 * z}
          strokeLinecap="round"
        />
      </Svg>
      {caption && (
        <Text style={[styles.note, { position: 'absolute', top: 0, width, textAlign: 'center' }]}>
          {caption(shown)}
        </Text>
      )}
      <View
        style={[
          styles.centred,
          {
            position: 'absolute',
            left: knob.x - radius,
            top: knob.y - radius,
            width: 2 * radius,
            height: 2 * radius,
            borderRadius: radius,
            backgroundColor: constants.btnBorderColor,
            boxShadow: '0 1px 4px rgba(0,0,0,0.3)',
          },
        ]}
      >
        {knobText && <Text style={{ fontSize: 11 * z, color: constants.primaryTextColor }}>{knobText(shown)}</Text>}
      </View>
    </View>
  );
}

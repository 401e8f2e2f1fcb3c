/*
 * Draws a straight track with a knob, lying or upright, and turns touches on it into levels up to
 * 100. Calculations run on one number, the distance along the track from its low end: along gets
 * it from a point, pointAt leads back, and levelTrack converts between distance and level. Thus
 * only these small helpers know the direction, and useSlider receives the same functions for both.
 */
import { Text, View } from 'react-native';

import { Line, Svg } from '../../icons/drawing/svg';
import { useLife } from '../../theme/LifeTheme';
import { distance, levelTrack, type Point } from './dialMath';
import { Knob } from './Knob';
import { useSlider } from './useSlider';

interface LevelSliderProps {
  /** What is set: "Brightness". */
  name: string;
  value: number;
  setValue: (level: number) => void;
  /** The lowest level that the light allows. */
  brigLimit: number;
  /** What every light leaves shining; a sound can be turned down to 0. */
  least?: 0 | 1;
  width: number;
  height: number;
  /** From the bottom to the top, with the level on the knob; otherwise from left to right, with the level above. */
  isVertical?: boolean;
  say: (level: number) => string;
}

/**
 * Room at both ends, so that a knob standing at the very end is not cut off by the edge of the
 * drawing.
 */
const MARGIN = 20;

/** A straight track with a round knob, for a brightness. */
export function LevelSlider({
  name,
  value,
  setValue,
  brigLimit,
  least,
  width,
  height,
  isVertical,
  say,
}: LevelSliderProps) {
  const { styles, constants } = useLife();
  const z = constants.zoomfactor;
  // What is left between the margins: a width of 300 gives a track of 260.
  const length = (isVertical ? height : width) - 2 * MARGIN;
  const { isLocked, lowest, levelAt, placeOf } = levelTrack(brigLimit, length, least);

  // Screen y grows downwards, so an upright track counts back from its bottom: at a height of 200,
  // distance 0 lies at y 180 and distance 160 at y 20. Must stay the inverse of along.
  const pointAt = (along: number): Point =>
    isVertical ? { x: width / 2, y: height - MARGIN - along } : { x: MARGIN + along, y: height / 2 };
  const along = ({ x, y }: Point) => (isVertical ? height - MARGIN - y : x - MARGIN);
  const across = ({ x, y }: Point) => Math.abs(isVertical ? x - width / 2 : y - height / 2);

  const { shown, text, isHeld, gesture, slider } = useSlider({
    label: name,
    value,
    min: lowest,
    max: 100,
    step: 1,
    say,
    valueAt: (point) => levelAt(along(point)),
    // Keeps the gap between finger and knob from the moment of the grip, so the knob doesn't jump
    // under the finger. Gripped at 92 with the knob at 100, apart is 8, and moving to 112 gives
    // the level at 120.
    follow: (start, level) => {
      const apart = placeOf(level) - along(start);
      return (point) => levelAt(along(point) + apart);
    },
    isOnKnob: (point, level) => distance(point, pointAt(placeOf(level))) < constants.touch / 2,
    // Accepts a strip of 25 zoomed units on either side of the line; touches past its ends are
    // left out.
    isTap: (point) => across(point) <= 25 * z && along(point) >= 0 && along(point) <= length,
    onChoose: (level) => setValue(level),
    isLocked,
  });
  const start = pointAt(0);
  const end = pointAt(length);

  // A level that is not a number leaves the track without a knob. An upright knob carries no text
  // at 0 and 100.
  return (
    <View {...slider} {...gesture} style={[{ width, height }, gesture?.style]}>
      <Svg style={{ width, height }} viewBox={`0 0 ${width} ${height}`}>
        <Line
          x1={start.x}
          y1={start.y}
          x2={end.x}
          y2={end.y}
          stroke={isLocked ? constants.idleColor : constants.activeInkColor}
          strokeWidth={3 * z}
          strokeLinecap="round"
        />
      </Svg>
      {!isVertical && (
        <Text style={[styles.note, { position: 'absolute', top: 0, width, fontSize: height / 6, textAlign: 'center' }]}>
          {`${name} ${text}`}
        </Text>
      )}
      {!Number.isNaN(shown) && (
        <Knob
          at={pointAt(placeOf(shown))}
          radius={15 * z}
          isHeld={isHeld}
          look={
            isLocked
              ? { backgroundColor: constants.idleColor, boxShadow: 'none' }
              : { backgroundColor: constants.btnBorderColor }
          }
        >
          {isVertical && shown > 0 && shown < 100 && (
            <Text style={{ fontSize: 11 * z, color: constants.inkColor }}>{text}</Text>
          )}
        </Knob>
      )}
    </View>
  );
}

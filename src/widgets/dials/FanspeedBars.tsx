/*
 * Shows fan speeds as a row of bars and lets the user choose one by touch. The slider works on
 * positions in speedsArr, not on names: the value becomes an index on the way in, and the chosen
 * index becomes a name again on the way out. With three speeds and the second one set, shown is 1
 * and bars 0 and 1 are lit.
 */
import { Text, View } from 'react-native';

import { Line, Svg } from '../../icons/drawing/svg';
import { useLife } from '../../theme/LifeTheme';
import { speedBars } from './speedBars';
import { useDialSize } from './useDialSize';
import { useSlider } from './useSlider';

interface FanspeedBarsProps {
  value: string;
  /** In rising order. */
  speedsArr: readonly string[];
  setValue: (speed: string) => void;
}

/** One bar for each fan speed, lit up to the present one. */
export function FanspeedBars({ value, speedsArr, setValue }: FanspeedBarsProps) {
  const { styles, constants } = useLife();
  const { width, height } = styles.main_controlpanel_speedbar;
  const { nearbyZoom } = useDialSize();
  const { bars, barWidth, speedAt, isTap } = speedBars(speedsArr.length, { width, height }, nearbyZoom);

  const { shown, text, gesture, slider } = useSlider({
    label: 'Fan speed',
    value: speedsArr.indexOf(value),
    reset: speedsArr.join(),
    min: 0,
    max: speedsArr.length - 1,
    step: 1,
    // A value missing from the list has index -1: no bar lights up, and the text falls back to the
    // value as given.
    say: (speed) => speedsArr[speed] ?? value,
    valueAt: speedAt,
    // There is no knob to get hold of, so isTap alone tells which touches count.
    isOnKnob: () => false,
    isTap,
    onChoose: (speed) => setValue(speedsArr[speed] ?? value),
  });

  // The style prop comes after the spreads and would replace the one in gesture, so that one is
  // merged in by hand.
  return (
    <View {...slider} {...gesture} style={[styles.main_controlpanel_speedbar, gesture?.style]}>
      <Svg style={{ width, height }} viewBox={`0 0 ${width} ${height}`}>
        {bars.map(({ x, top, bottom }, speed) => (
          <Line
            key={speedsArr[speed]}
            x1={x}
            y1={bottom}
            x2={x}
            y2={top}
            stroke={speed <= shown ? constants.activeInkColor : constants.idleColor}
            strokeWidth={barWidth}
            strokeLinecap="round"
          />
        ))}
      </Svg>
      <Text
        style={{
          position: 'absolute',
          bottom: 0,
          width,
          textAlign: 'center',
          fontSize: 16 * nearbyZoom,
          color: constants.secondaryTextColor,
        }}
      >
        {text}
      </Text>
    </View>
  );
}

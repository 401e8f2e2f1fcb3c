import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { useShownValue } from '../control/shownValue';
import { IconLoading } from '../icons/life';
import { useLife } from '../theme/LifeTheme';
import { Touch } from './Touch';

interface Colors {
  true: string;
  false: string;
}

interface RichSwitchProps {
  /** What it switches: "Kitchen lights". */
  label: string;
  value: boolean;
  /** Gets a function that undoes this flip, for an owner that refuses it. */
  onChange: (undo: () => void) => unknown;
  /** A change waits for its confirmation: a spinner turns on the thumb, taps are ignored. */
  loading?: boolean;
  disabled?: boolean;
  /** Whenever it changes, the switch shows `value` again. */
  reset?: unknown;
  /** On the thumb, while it is on, and while it is off. */
  trueIcon?: ReactNode;
  falseIcon?: ReactNode;
  /** Sizes and colours are those of the switches in lists unless given. */
  width?: number;
  height?: number;
  thumbdia?: number;
  trackColor?: Colors;
  thumbColor?: Colors;
}

/** The on/off switch. It flips at once; its owner confirms or undoes that. */
export function RichSwitch({ label, value, onChange, loading, disabled, reset, ...look }: RichSwitchProps) {
  const { styles, constants } = useLife();
  const rowHeight = 60 * constants.zoomfactor;
  const { trueIcon, falseIcon, width = rowHeight, height = rowHeight * 0.62, thumbdia = rowHeight * 0.55 } = look;
  const track = constants.isDark ? constants.idleColor : constants.btnBorderColor;
  const trackColor = look.trackColor ?? { true: track, false: track };
  const { thumbColor = { true: constants.btnActiveBgColor, false: 'darkgrey' } } = look;
  const [shown, setShown] = useShownValue(value, reset);
  const position = useSlide(shown);

  const flip = () => {
    if (loading) return;
    setShown(!shown);
    onChange(() => setShown(shown));
  };
  const blend = (colors: Colors) =>
    position.interpolate({ inputRange: [0, 1], outputRange: [colors.false, colors.true] });
  const trackHeight = height - height / 15;

  return (
    <Touch
      role="switch"
      label={label}
      aria-checked={shown}
      aria-busy={loading}
      disabled={disabled}
      onPress={flip}
      style={[{ width: width + 2 * AROUND, height: thumbdia + 2 * AROUND }, around, disabled && { opacity: 0.5 }]}
    >
      <Animated.View
        style={{
          position: 'absolute',
          left: AROUND + height / 30,
          top: AROUND + (thumbdia - trackHeight) / 2,
          width: width - height / 15,
          height: trackHeight,
          borderRadius: trackHeight / 2,
          borderWidth: StyleSheet.hairlineWidth, // the track may have the colour of what it lies on
          borderColor: constants.secondaryTextColorDim,
          backgroundColor: blend(trackColor),
        }}
      />
      <Animated.View
        style={[
          styles.centred,
          thumbShadow,
          {
            width: thumbdia,
            height: thumbdia,
            borderRadius: thumbdia / 2,
            backgroundColor: blend(thumbColor),
            // Not moved by a transform: browsers pay for each of hundreds in a list while it scrolls.
            left: position.interpolate({ inputRange: [0, 1], outputRange: [0, width - thumbdia] }),
          },
        ]}
      >
        {loading ? <IconLoading style={styles.main_roomheader_pinswitch_thumb} /> : shown ? trueIcon : falseIcon}
      </Animated.View>
    </Touch>
  );
}

/** The touch area reaches this far beyond the switch. */
const AROUND = 10;
const around = { padding: AROUND, margin: -AROUND, outlineOffset: -4 }; // lists cut off what goes beyond their lines
/** Strong enough to tell the thumb from a track of the same colour. */
const thumbShadow = { boxShadow: '0 0 3px rgba(0,0,0,0.4)' };

/** 0 while off, 1 while on, and 200 ms from one to the other. */
function useSlide(on: boolean) {
  const [position] = useState(() => new Animated.Value(on ? 1 : 0));
  const target = useRef(on);
  useEffect(() => {
    if (target.current === on) return; // hundreds of switches that come into view needn't move
    target.current = on;
    Animated.timing(position, { toValue: on ? 1 : 0, duration: 200, useNativeDriver: false }).start();
  }, [on, position]);
  return position;
}

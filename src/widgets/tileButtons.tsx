/** Small drawn buttons for tiles. */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { PlacedPicture } from '../icons/drawing/Picture';
import { Rect, Svg } from '../icons/drawing/svg';
import { vectorImages as images } from '../icons/life';
import { useLife } from '../theme/LifeTheme';
import { Touch } from './Touch';

interface PowerProps {
  /**
   * Plain numbers are needed, as the drawing is calculated from them; the viewBox has the same
   * size, so one unit is one point.
   */
  style: { width: number; height: number };
  /**
   * Only the exact text 'On' gives the enabled colour; anything else, undefined included, gives
   * faultColor.
   */
  onoff?: string;
}

/** Whether something is on. What lies around it is pressed. */
export function BtnTilePowerOnOff({ style: { width, height }, onoff }: PowerProps) {
  const { btnEnabledColor, faultColor } = useLife().constants;
  // The shorter side decides, so the picture fits either way: 60 by 40 gives a size of 28, placed
  // at x 16 and y 6.
  const size = Math.min(width, height) * 0.7;
  return (
    <Svg style={{ width, height }} viewBox={`0 0 ${width} ${height}`}>
      <Rect width={width} height={height} rx={5} fill="white" />
      <PlacedPicture
        image={images.power}
        paint={{ d: onoff === 'On' ? btnEnabledColor : faultColor }}
        size={size}
        x={(width - size) / 2}
        y={(height - size) / 2}
      />
    </Svg>
  );
}

interface PointsProps {
  /** Lays the dots out. */
  style?: StyleProp<ViewStyle>;
  label?: string;
  onPress: () => void;
}

/** Opens more actions. */
export function BtnVerticalThreePoints({ style, label = 'More', onPress }: PointsProps) {
  // The style may be a nested list or missing, hence flatten and the empty object. A height of 30
  // gives dots of 6; a percentage or no height also falls back to 6.
  const { height } = StyleSheet.flatten(style) ?? {};
  const size = typeof height === 'number' ? height / 5 : 6;
  const dot = { width: size, height: size, borderRadius: size / 2, backgroundColor: 'white' };
  return (
    <Touch label={label} onPress={onPress} style={style}>
      <View style={dot} />
      <View style={dot} />
      <View style={dot} />
    </Touch>
  );
}

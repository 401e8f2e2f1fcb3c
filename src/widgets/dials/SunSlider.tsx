/*
 * Lets a finger move a knob along an S-shaped curve to choose minutes before or after sunrise or
 * sunset. `placeOf` turns minutes into a point on the curve and `minutesAt` turns a finger's x
 * back into minutes; `useSlider` gets both directions and gives back the value to show, which
 * places the knob. While that value is NaN, the curve is drawn without a knob.
 */
import { useId } from 'react';
import { View } from 'react-native';

import { Defs, LinearGradient, Path, Rect, Stop, Svg } from '../../icons/drawing/svg';
import { IconSunRise, IconSunSet } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import { clamp } from '../../values/numbers';
import { distance } from './dialMath';
import { Knob } from './Knob';
import { useSlider } from './useSlider';

interface Props {
  event: 'sunrise' | 'sunset';
  /** Minutes after the event; before it they are negative. */
  value: number;
  say: (minutes: number) => string;
  setValue: (minutes: number) => void;
}

/** How long before or after. */
const MOST = 30;
const MARGIN = 20;

/** The sun on its way across the horizon: half an hour around its rise or fall lies in the middle half of the way. */
export function SunSlider({ event, value, say, setValue }: Props) {
  const { styles, constants } = useLife();
  const { width: wheel } = styles.main_controlpanel_wheel;
  const width = Math.min(wheel, styles.modal_sites.width - 2 * constants.space.m);
  const height = width * 0.7;
  const zoom = constants.zoomfactor;
  // The curve's stroke finds its gradient by this id, so two sliders on one page must not share
  // it.
  const id = useId();
  const across = width - 2 * MARGIN;
  const up = height - 2 * MARGIN;
  const rises = event === 'sunrise';
  // Drawing coordinates grow downwards: `part` 0 is the lower end for a sunrise and the upper end
  // for a sunset, so the same curve climbs or falls.
  const yOf = (part: number) => (rises ? height - MARGIN - up * part : MARGIN + up * part);

  // The point of the Bézier curve at `p`, where two hours make the whole way: -30 gives 0.25, 0
  // gives 0.5 and 30 gives 0.75. The weights 0.37 and 0.63 let x run almost evenly with `p`, which
  // `minutesAt` relies on.
  const placeOf = (minutes: number) => {
    const p = clamp(0.5 + minutes / 120, 0, 1);
    const q = 1 - p;
    return {
      x: MARGIN + across * (3 * q * q * p * 0.37 + 3 * q * p * p * 0.63 + p ** 3),
      y: yOf(3 * q * p * p + p ** 3),
    };
  };
  // Reads x as an even scale from -60 to 60 and then holds it to half an hour: three eighths of
  // the way across gives 120 * 0.375 - 60 = -15.
  const minutesAt = ({ x }: { x: number }) => clamp(Math.round((120 * (x - MARGIN)) / across - 60), -MOST, MOST);

  const { shown, isHeld, gesture, slider } = useSlider({
    label: rises ? 'Minutes around sunrise' : 'Minutes around sunset',
    value,
    min: -MOST,
    max: MOST,
    step: 1,
    say,
    valueAt: minutesAt,
    // Where the drag began makes no difference: the finger's x alone gives the value, and its
    // height is ignored.
    follow: () => minutesAt,
    isOnKnob: (point, minutes) => distance(point, placeOf(minutes)) < constants.touch / 2,
    onChoose: setValue,
  });
  const radius = 15 * zoom;
  const Icon = rises ? IconSunRise : IconSunSet;
  // The same control points as in `placeOf`; change them together, or the knob leaves the line.
  const curve = `M${MARGIN} ${yOf(0)}C${MARGIN + 0.37 * across} ${yOf(0)} ${MARGIN + 0.63 * across} ${yOf(1)} ${width - MARGIN} ${yOf(1)}`;
  return (
    <View {...slider} {...gesture} style={[{ width, height, alignSelf: 'center' }, gesture.style]}>
      <Svg style={{ position: 'absolute', width, height }} viewBox={`0 0 ${width} ${height}`}>
        <Defs>
          <LinearGradient id={id} gradientUnits="userSpaceOnUse" x1={0} y1={0.3 * height} x2={0} y2={height}>
            <Stop offset={0} stopColor="gold" />
            <Stop offset={0.3} stopColor="orange" />
            <Stop offset={1} stopColor={constants.isDark ? 'dimgrey' : 'black'} />
          </LinearGradient>
        </Defs>
        <Rect width={width} height={3} y={height / 2} fill={constants.secondaryTextColor} fillOpacity={0.5} />
        <Path d={curve} fill="none" stroke={`url(#${id})`} strokeWidth={10 * zoom} strokeLinecap="round" />
      </Svg>
      <View style={{ position: 'absolute', top: height / 2 - 26 * zoom, left: width / 2 + (rises ? -40 : 15) * zoom }}>
        <Icon style={{ width: 20 * zoom, height: 20 * zoom, color: 'orange' }} />
      </View>
      {!Number.isNaN(shown) && (
        <Knob at={placeOf(shown)} radius={radius} isHeld={isHeld} look={{ backgroundColor: 'rgba(211,128,11,0.8)' }} />
      )}
    </View>
  );
}

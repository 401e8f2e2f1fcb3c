/** What shows that something is under way: rings, bars and changing pictures. */
import { useId, useState } from 'react';
import { Text, View, type ViewStyle } from 'react-native';

import { useIntervalFaster } from '../../data';
import { useLife } from '../../theme/LifeTheme';
import { GrowingRing } from '../drawing/GrowingRing';
import { getIconWidthHeightColor, type IconStyle } from '../drawing/iconStyle';
import { boxStyle, Picture } from '../drawing/Picture';
import { Defs, LinearGradient, Path, Rect, Stop, Svg } from '../drawing/svg';
import { useClockFrame } from '../drawing/useClockFrame';
import type { LifeIconProps } from './kinds';
import { IconDoor, IconFlower, IconSecurity } from './pictures';
import { IconACMode, IconGarage, IconLight, IconPlug, IconSprinkler, IconThermometer } from './states';
import { vectorImages as images } from './vectorImages';

/** A turning quarter of a circle that fades away behind itself. */
export function IconSpinning({ style }: LifeIconProps) {
  const id = useId();
  const frame = useClockFrame(8, 7);
  const color = getIconWidthHeightColor(style)[2];
  return (
    <Svg style={boxStyle(style)} viewBox="0 0 38 38">
      <Defs>
        <LinearGradient id={id} x1="8.042%" y1="0%" x2="65.682%" y2="23.865%">
          <Stop offset={0} stopColor={color} stopOpacity={0} />
          <Stop offset={0.63146} stopColor={color} stopOpacity={0.631} />
          <Stop offset={1} stopColor={color} />
        </LinearGradient>
      </Defs>
      <Path
        d="M37 19c0-9.94-8.06-18-18-18"
        fill="none"
        stroke={`url(#${id})`}
        strokeWidth={2}
        transform={`rotate(${frame * 45} 19 19)`}
      />
    </Svg>
  );
}

/** A ring that fills while an action runs. Once it has succeeded, a tick that stays until the icon goes. */
export function IconCircleTick({ style, success }: LifeIconProps & { success?: boolean }) {
  const [isDone, setDone] = useState(false);
  if (success && !isDone) setDone(true);
  const frame = useClockFrame(12, 0, { runs: !isDone });
  if (isDone) return <Picture style={style} image={images.circletick} />;

  const [size, , color] = getIconWidthHeightColor(style);
  return (
    <Svg style={boxStyle(style)} viewBox={`0 0 ${size} ${size}`}>
      <GrowingRing size={size} color={color} share={frame / 11} />
    </Svg>
  );
}

const devicePictures = [
  (style: IconStyle) => <IconACMode style={style} mode="Cool" />,
  (style: IconStyle) => <IconACMode style={style} mode="Vent" />,
  (style: IconStyle) => <IconThermometer style={style} />,
  (style: IconStyle) => <IconLight style={style} />,
  (style: IconStyle) => <IconPlug style={style} />,
  (style: IconStyle) => <IconDoor style={style} />,
  (style: IconStyle) => <IconGarage style={style} />,
  (style: IconStyle) => <IconSprinkler style={style} status="2" />,
  (style: IconStyle) => <IconFlower style={style} />,
  (style: IconStyle) => <IconSecurity style={style} />,
];

/** Devices one after the other above "Loading...". The style must have both sides, as numbers. */
export function IconShuffle({ style }: LifeIconProps) {
  const frame = useClockFrame(10, 10);
  const [width, height] = getIconWidthHeightColor(style, true);
  const color = 'grey';
  return (
    <View style={style as ViewStyle}>
      {devicePictures[frame]?.({ width, height: 0.5 * height, color, marginTop: 0.3 * height })}
      <Text style={{ width, height: 0.3 * height, color, textAlign: 'center', marginTop: 10 }}>Loading...</Text>
    </View>
  );
}

interface BarProps extends LifeIconProps {
  endColor: string;
}

/** A bright band sweeps to the left end and back in three seconds. */
function SweepingBar({ style, endColor }: BarProps) {
  const id = useId();
  const [step, setStep] = useState(0);
  useIntervalFaster(() => setStep((step + 1) % 30), 100);
  const { btnActiveBgColor } = useLife().constants;
  const [width, height] = getIconWidthHeightColor(style, true);
  return (
    <Svg style={[style, { width, height }]} viewBox={`0 0 ${width} ${height}`}>
      <Defs>
        <LinearGradient id={id} x1={0} y1={0} x2={1} y2={0}>
          <Stop offset={0} stopColor={endColor} />
          <Stop offset={(Math.abs(step - 15) / 15).toFixed(1)} stopColor={btnActiveBgColor} />
          <Stop offset={1} stopColor={endColor} />
        </LinearGradient>
      </Defs>
      <Rect width={width} height={height} rx={height / 2} fill={`url(#${id})`} />
    </Svg>
  );
}

export function LoadingBar({ style }: LifeIconProps) {
  return <SweepingBar style={style} endColor={getIconWidthHeightColor(style)[2]} />;
}

export function NetworkDisconnectedBar({ style }: LifeIconProps) {
  return <SweepingBar style={style} endColor="orange" />;
}

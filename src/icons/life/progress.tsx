/** What shows that something is under way: rings, bars and changing pictures. */
import { useId, useState } from 'react';

import { useIntervalFaster } from '../../data';
import { useLife } from '../../theme/LifeTheme';
import { GrowingRing } from '../drawing/GrowingRing';
import { getIconWidthHeightColor } from '../drawing/iconStyle';
import { boxStyle, Picture } from '../drawing/Picture';
import { Defs, LinearGradient, Rect, Stop, Svg } from '../drawing/svg';
import { useClockFrame } from '../drawing/useClockFrame';
import type { LifeIconProps } from './kinds';
import { vectorImages as images } from './vectorImages';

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

/** A bright band sweeps to the left end and back in three seconds. */
export function LoadingBar({ style }: LifeIconProps) {
  const id = useId();
  const [step, setStep] = useState(0);
  useIntervalFaster(() => setStep((step + 1) % 30), 100);
  const { activeInkColor } = useLife().constants;
  const [width, height, color] = getIconWidthHeightColor(style, true);
  return (
    <Svg style={[style, { width, height }]} viewBox={`0 0 ${width} ${height}`}>
      <Defs>
        <LinearGradient id={id} x1={0} y1={0} x2={1} y2={0}>
          <Stop offset={0} stopColor={color} />
          <Stop offset={(Math.abs(step - 15) / 15).toFixed(1)} stopColor={activeInkColor} />
          <Stop offset={1} stopColor={color} />
        </LinearGradient>
      </Defs>
      <Rect width={width} height={height} rx={height / 2} fill={`url(#${id})`} />
    </Svg>
  );
}

/** Icons that move. */
import { useId, useState } from 'react';
import { Text, View, type ViewStyle } from 'react-native';

import { useIntervalFaster } from '../../../data';
import { getIconWidthHeightColor, type IconStyle } from '../../drawing/iconStyle';
import { boxStyle, Picture } from '../../drawing/Picture';
import { Defs, LinearGradient, Path, Stop, Svg } from '../../drawing/svg';
import { useClockFrame } from '../../drawing/useClockFrame';
import type { LifeIconProps } from '../kinds';
import { IconDoor, IconFlower, IconSecurity } from '../pictures';
import { LoadingBar } from '../progress';
import { IconACMode, IconLight, IconPlug, IconSprinkler, IconThermometer } from '../states';
import { vectorImages as images } from '../vectorImages';
import { IconGarage } from './states';

/** Lights up for one second in every three. */
export function IconFlashLight({ style, flashcolor }: LifeIconProps & { flashcolor?: string }) {
  // Starting at 0 makes the bulb lit as soon as it appears; frames 1 and 2 are the two dark
  // seconds.
  const [frame, setFrame] = useState(0);
  // The callback counts on from the `frame` of its own render, so the hook has to call the newest
  // one: the first alone would set 1 again and again.
  useIntervalFaster(() => setFrame((frame + 1) % 3), 1000);
  const color = getIconWidthHeightColor(style)[2];
  // The two layers are named in turn, never together: `d1` in frame 0, `d` in the others.
  // `flashcolor` therefore colours the lit bulb only.
  return <Picture style={style} image={images.bulb} paint={frame === 0 ? { d1: flashcolor ?? color } : { d: color }} />;
}

/** A turning quarter of a circle that fades away behind itself. */
export function IconSpinning({ style }: LifeIconProps) {
  // Gradients are found by id, so each copy needs its own; with a shared id, one spinner could
  // take the colour of another.
  const id = useId();
  // At 45 degrees a frame, eight frames make the full turn: frame 2 stands at 90 degrees, and a
  // frame 8 would look like frame 0.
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

/**
 * Functions rather than elements, because size and colour are known only when `IconShuffle`
 * renders. Keep the number of entries equal to the ten frames asked for there. The sprinkler needs
 * its status: without one it has no picture to give.
 */
const devices = [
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

/** Devices one after the other above "Loading...". */
export function IconShuffle({ style }: LifeIconProps) {
  const frame = useClockFrame(10, 10);
  // For a height of 100, the margin takes 30 and the device 50; the text starts 10 further down,
  // at 90.
  const [width, height] = getIconWidthHeightColor(style, true);
  const color = 'grey';
  return (
    <View style={style as ViewStyle}>
      <View style={{ height: 0.5 * height, marginTop: 0.3 * height }}>
        {devices[frame]?.({ width, height: 0.5 * height, color })}
      </View>
      <Text style={{ width, color, textAlign: 'center', marginTop: 10 }}>Loading...</Text>
    </View>
  );
}

/**
 * Orange comes last in the list so that it wins over a colour in the caller's style. It colours
 * both ends of the bar, while the moving band keeps the theme's `activeInkColor`.
 */
export const NetworkDisconnectedBar = ({ style }: LifeIconProps) => <LoadingBar style={[style, { color: 'orange' }]} />;

/*
 * Draws a simulated camera picture as an animated SVG, in place of real video. What is shown comes
 * from two shared stores: one holds the picture with its state, the other the signs of each camera
 * by `camKey`. The scene is mounted only while the state is "playing", so its timer runs only
 * then; "loading" shows a spinner, and other states leave the black surface. Nearly all movement
 * is computed from the clock rather than stored, so each tick simply draws the scene for that
 * moment.
 */
import { useEffect, useId, useState } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useStore } from 'zustand';

import { Circle, Defs, Ellipse, G, LinearGradient, Path, Rect, Stop, Svg } from '../platform/svg';
import { simulatedModules } from '../simulator';

/**
 * Milliseconds between two drawings, which makes ten a second.
 */
const FRAME = 100;

/** The picture of the camera that is playing: a drawn garden, where a camera's own view would be. */
export function CameraSurface({ style }: { style?: StyleProp<ViewStyle> }) {
  const picture = useStore(simulatedModules.cameraPicture);
  const { state, camKey, name, isTalking } = picture;
  // A camera without an entry has no signs.
  const signs = useStore(simulatedModules.cameraSigns)[camKey] ?? [];
  // Parts that don't apply are false and are filtered out before joining, as in "Picture of
  // Garden, the siren sounds".
  const label = [`Picture of ${name}`, isTalking && 'somebody speaks', ...signs.map((sign) => spoken[sign])];
  return (
    <View
      accessible
      role="img"
      aria-label={state === 'playing' ? label.filter(Boolean).join(', ') : 'Camera'}
      style={[styles.surface, style]}
    >
      {state === 'playing' && (
        <Scene {...picture} hasSiren={signs.includes('siren')} hasLight={signs.includes('light')} />
      )}
      {state === 'loading' && <ActivityIndicator color="white" aria-label="Connecting" />}
    </View>
  );
}

/**
 * Keyed by sign. One that is missing here would be drawn or not as before, but left out of the
 * label.
 */
const spoken = { siren: 'the siren sounds', chime: 'the chime rings', light: 'the light is on' };

interface Picture extends ReturnType<typeof simulatedModules.cameraPicture.getState> {
  hasSiren: boolean;
  hasLight: boolean;
}

/** Whoever walks there stops to listen. */
function Scene({ name, pan, tilt, rotation, isTalking, hasSiren, hasLight }: Picture) {
  // There may be several surfaces, and a drawing can't take its colours from a hidden one.
  const sky = `sky${useId().replace(/\W/g, '')}`;
  // The function itself is passed, so React calls it for the first value only.
  const [now, setNow] = useState(simulatedModules.pictureTime);
  useEffect(() => {
    const timer = setInterval(() => setNow(simulatedModules.pictureTime()), FRAME);
    return () => clearInterval(timer);
  }, []);

  const seconds = now.getTime() / 1000;
  // Night is from 20:00 until 5:59, by the hours of the picture's own time.
  const isNight = now.getHours() < 6 || now.getHours() > 19;
  // Taken by position, so `day` and `night` must list their colours in this same order.
  const [high, low, hill, lawn, leaves] = isNight ? night : day;
  // Walks 22 units a second from -100 to 420, then starts over after about 24 seconds; at 10
  // seconds x is 120. Both ends lie outside the 320 wide view while `pan` is 0, so the jump back
  // isn't seen. While somebody talks the walker stands at 232, and afterwards appears wherever the
  // clock puts it.
  const walker = isTalking ? 232 : ((seconds * 22) % 520) - 100;
  // Swings between -1 and 1: it spreads the legs to either side and, by its absolute value, lifts
  // the body. At 0 the legs are together.
  const step = isTalking ? 0 : Math.sin(seconds * 7);
  // 1 turns the picture upside down, 2 mirrors it left to right, and 3 does both, which is half a
  // turn. Only the drawing gets this, so the name and the time stay readable.
  const flipped = [{ scaleX: rotation >= 2 ? -1 : 1 }, { scaleY: rotation % 2 ? -1 : 1 }];
  // Two clouds 170 units apart drift from -70 to 390 and wrap there. At 400 seconds they are at 90
  // and 260.
  const clouds = [0, 170].map((start) => ((seconds * 5 + start) % 460) - 70);

  return (
    <>
      <Svg
        style={[StyleSheet.absoluteFill, { width: '100%', height: '100%', transform: flipped }]}
        viewBox="0 0 320 180"
        covers
      >
        <Defs>
          <LinearGradient id={sky} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor={high} />
            <Stop offset="1" stopColor={low} />
          </LinearGradient>
        </Defs>
        <Rect width={320} height={180} fill={`url(#${sky})`} />
        <G transform={`translate(${-60 * pan} ${30 * tilt})`}>
          {clouds.map((x, index) => (
            <G key={index === 0 ? 'near' : 'far'} opacity={isNight ? 0.15 : 0.8}>
              <Ellipse cx={x} cy={34 + 14 * index} rx={30} ry={8} fill="white" />
              <Ellipse cx={x + 8} cy={28 + 14 * index} rx={16} ry={8} fill="white" />
            </G>
          ))}
          <Path d="M-80 104Q0 66 90 98T250 88T420 100V240H-80Z" fill={hill} />
          <Path d="M-80 122H420V260H-80Z" fill={lawn} />
          <Path d="M196 122L214 260H120L170 122Z" fill="#b9ad98" />
          <Path d="M140 78L184 50L228 78V124H140Z" fill={isNight ? '#4d4a55' : '#e9dfcf'} />
          <Path d="M132 82L184 46L236 82L230 86L184 56L138 86Z" fill="#8b4b3c" />
          <Rect x={174} y={96} width={18} height={28} fill="#6b4a35" />
          <Rect x={150} y={92} width={14} height={14} fill={isNight ? '#ffd778' : '#9cc3d6'} />
          <Rect x={204} y={92} width={14} height={14} fill={isNight ? '#ffd778' : '#9cc3d6'} />
          {hasLight && <Circle cx={184} cy={150} r={70} fill="#fff4c2" opacity={0.5} />}
          {hasSiren && <Circle cx={184} cy={62} r={7} fill={seconds % 0.8 < 0.4 ? '#ff3b30' : '#2f6bff'} />}
          <G transform={`rotate(${Math.sin(seconds * 0.9) * 1.5} 62 132)`}>
            <Rect x={59} y={100} width={6} height={34} fill="#6b4a35" />
            <Circle cx={62} cy={86} r={24} fill={leaves} />
            <Circle cx={76} cy={98} r={14} fill={leaves} />
          </G>
          <G transform={`translate(${walker} ${146 - Math.abs(step) * 1.5})`}>
            <Path
              d={`M0 12L${5 * step} 26M0 12L${-5 * step} 26`}
              stroke="#2f3542"
              strokeWidth={3}
              strokeLinecap="round"
            />
            <Rect x={-4} y={-4} width={8} height={18} rx={4} fill="#c8553d" />
            <Circle cy={-9} r={4.5} fill="#e0b08f" />
          </G>
        </G>
      </Svg>
      <Text style={[styles.text, { left: 0, bottom: 0 }]}>{name}</Text>
      <Text style={[styles.text, { right: 0, top: 0 }]}>{now.toLocaleString()}</Text>
    </>
  );
}

/**
 * From the top of the sky to its foot, then hill, lawn and leaves. `as const` keeps the length
 * known, so each colour taken out is surely a string.
 */
const day = ['#6fa8dc', '#dcecf7', '#6f9a62', '#86b16f', '#4f7d4a'] as const;
const night = ['#0b1230', '#2b3358', '#1e2f33', '#26403a', '#152324'] as const;

const styles = StyleSheet.create({
  surface: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', backgroundColor: 'black' },
  text: {
    position: 'absolute',
    margin: 6,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 4,
    fontSize: 12,
    fontVariant: ['tabular-nums'],
    color: 'white',
    backgroundColor: 'rgba(0,0,0,0.45)',
  },
});

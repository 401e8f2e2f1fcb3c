import { useId } from 'react';
import { StyleSheet } from 'react-native';

import { Defs, LinearGradient, Rect, Stop, Svg } from '../icons/drawing/svg';

type Place = readonly [x: number, y: number];

interface GradientProps {
  /** The line that it runs along, in percent of the box. */
  from: Place;
  to: Place;
  /** Colours along the line, from 0 to 1. */
  stops: readonly (readonly [offset: number, color: string, opacity?: number])[];
}

/** Fills what it lies in. */
export function Gradient({ from: [x1, y1], to: [x2, y2], stops }: GradientProps) {
  const id = useId(); // a browser looks gradients up in the whole page
  return (
    <Svg stretch style={[StyleSheet.absoluteFill, { width: '100%', height: '100%' }]} viewBox="0 0 1 1">
      <Defs>
        <LinearGradient id={id} x1={`${x1}%`} y1={`${y1}%`} x2={`${x2}%`} y2={`${y2}%`}>
          {stops.map(([offset, color, opacity = 1]) => (
            <Stop key={offset} offset={offset} stopColor={color} stopOpacity={opacity} />
          ))}
        </LinearGradient>
      </Defs>
      <Rect width="1" height="1" fill={`url(#${id})`} />
    </Svg>
  );
}

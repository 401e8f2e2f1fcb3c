import { useId } from 'react';

import { Defs, LinearGradient, Path, Stop } from '../../icons/drawing/svg';
import { getColorNameByRGB, hslToRGBA } from '../../values/colour';
import { arc, polarToCartesian, type Ring } from './dialMath';

/** The full colour that stands at an angle of the app's colour wheels. */
export function hueColor(angle: number): string {
  const { r, g, b } = hslToRGBA(angle % 360);
  return `rgb(${r},${g},${b})`;
}

export function hueName(angle: number): string {
  const { r, g, b } = hslToRGBA(Math.round(angle) % 360);
  return getColorNameByRGB(r, g, b) || `${Math.round(angle)}°`;
}

interface ColorBandProps {
  ring: Ring;
  width: number;
  from: number;
  to: number;
  colorAt: (angle: number) => string;
}

const SEGMENT = 30; // short enough for a straight gradient to pass for a bent one

/** A band along the ring whose colour follows the angle: drawings know no gradient that goes round. */
export function ColorBand({ ring, width, from, to, colorAt }: ColorBandProps) {
  const name = useId();
  const stroke = { fill: 'none', strokeWidth: width } as const;
  const isRound = to - from < 360;
  const segments = Array.from({ length: Math.ceil((to - from) / SEGMENT) }, (_, index) => {
    const start = from + index * SEGMENT;
    return { start, end: Math.min(start + SEGMENT, to), id: `${name}${index}` };
  });
  return (
    <>
      <Defs>
        {segments.map(({ start, end, id }) => {
          const { x: x1, y: y1 } = polarToCartesian(start, ring);
          const { x: x2, y: y2 } = polarToCartesian(end, ring);
          return (
            <LinearGradient key={id} id={id} gradientUnits="userSpaceOnUse" {...{ x1, y1, x2, y2 }}>
              <Stop offset={0} stopColor={colorAt(start)} />
              <Stop offset={1} stopColor={colorAt(end)} />
            </LinearGradient>
          );
        })}
      </Defs>
      {isRound &&
        [from, to].map((end, index) => (
          <Path
            key={index === 0 ? 'from' : 'to'}
            d={arc(end, end + 0.01, ring)}
            {...stroke}
            stroke={colorAt(end)}
            strokeLinecap="round"
          />
        ))}
      {segments.map(({ start, end, id }) => {
        const overlap = isRound && end === to ? 0 : 0.5; // so that no seam shows
        return <Path key={id} d={arc(start, end + overlap, ring)} {...stroke} stroke={`url(#${id})`} />;
      })}
    </>
  );
}

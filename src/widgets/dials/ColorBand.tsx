import { Path } from '../../icons/drawing/svg';
import { getColorNameByRGB, hslToRGBA } from '../../protocol/colour';
import { arc, type Ring } from './dialMath';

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

const SEGMENT = 3;

/** A band along the ring whose colour follows the angle: drawings know no gradient that goes round. */
export function ColorBand({ ring, width, from, to, colorAt }: ColorBandProps) {
  const stroke = { fill: 'none', strokeWidth: width } as const;
  const isRound = to - from < 360;
  const starts = Array.from({ length: Math.ceil((to - from) / SEGMENT) }, (_, index) => from + index * SEGMENT);
  return (
    <>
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
      {starts.map((start) => {
        const end = Math.min(start + SEGMENT, to);
        const overlap = isRound && end === to ? 0 : 0.5; // so that no seam shows
        return <Path key={start} d={arc(start, end + overlap, ring)} {...stroke} stroke={colorAt((start + end) / 2)} />;
      })}
    </>
  );
}

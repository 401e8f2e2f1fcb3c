/*
 * Turns a fixed star of spokes in steps of 45 degrees: the frame from the wall clock rotates the
 * group around them, so the spokes keep their own angles and opacities.
 */
import type { IconStyle } from './iconStyle';
import { G, Path, Svg } from './svg';
import { useClockFrame } from './useClockFrame';

/** Eight spokes, each paler than the one before; the first is invisible. */
const spokes = [1, 2, 3, 4, 5, 6, 7].map((place) => ({ turn: place * 45, opacity: (8 - place) / 8 }));

interface Props {
  style?: IconStyle;
  color: string;
}

export function Spinner({ style, color }: Props) {
  // Eight frames of 45 degrees make a full circle, so the step from 7 back to 0 shows no jump.
  const frame = useClockFrame(8, 7);
  return (
    <Svg style={style} viewBox="0 0 24 24">
      <G transform={`rotate(${frame * 45} 12 12)`}>
        {spokes.map(({ turn, opacity }) => (
          <Path
            key={turn}
            d="M12 3.5v4"
            stroke={color}
            strokeWidth={2}
            strokeLinecap="round"
            strokeOpacity={opacity}
            transform={`rotate(${turn} 12 12)`}
          />
        ))}
      </G>
    </Svg>
  );
}

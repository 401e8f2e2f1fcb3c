import type { IconStyle } from './iconStyle';
import { G, Path, Svg } from './svg';
import { useClockFrame } from './useClockFrame';

/** Eight spokes, each paler than the one before; the first is invisible. */
const spokes = [1, 2, 3, 4, 5, 6, 7].map((place) => ({ turn: place * 45, opacity: (8 - place) / 8 }));

interface Props {
  style?: IconStyle;
  color: string;
  counterclockwise?: boolean;
}

export function Spinner({ style, color, counterclockwise }: Props) {
  const frame = useClockFrame(8, 7);
  const mirrored = counterclockwise ? 'matrix(-1 0 0 1 24 0) ' : '';
  return (
    <Svg style={style} viewBox="0 0 24 24">
      <G transform={`${mirrored}rotate(${frame * 45} 12 12)`}>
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

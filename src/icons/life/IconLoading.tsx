import { getIconWidthHeightColor } from '../drawing/iconStyle';
import { boxStyle } from '../drawing/Picture';
import { G, Path, Svg } from '../drawing/svg';
import { useClockFrame } from '../drawing/useClockFrame';
import type { LifeIconProps } from './kinds';

/** Eight spokes, each paler than the one before; the first is invisible. */
const spokes = [1, 2, 3, 4, 5, 6, 7].map((place) => ({ turn: place * 45, opacity: (8 - place) / 8 }));

/** The spinner that stands in a control's place while its command waits for confirmation. */
export function IconLoading({ style }: LifeIconProps) {
  const frame = useClockFrame(8, 7);
  const color = getIconWidthHeightColor(style)[2];
  return (
    <Svg style={boxStyle(style, true)} viewBox="0 0 24 24">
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

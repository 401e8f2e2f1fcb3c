import type { IconStyle } from './iconStyle';
import { Rect, Svg } from './svg';
import { useClockFrame } from './useClockFrame';

/** Heights of the five bars at rest and how far they swing, in percent of the picture, from the left. */
const bars = [
  { turn: 4, base: 10, swing: 5 },
  { turn: 2, base: 28, swing: 14 },
  { turn: 0, base: 58, swing: 29 },
  { turn: 1, base: 32, swing: 16 },
  { turn: 3, base: 16, swing: 8 },
];

/** The height of a bar while music plays. */
function barHeight(frame: number, { turn, base, swing }: (typeof bars)[number]) {
  const step = frame + turn;
  return Math.trunc(base + (swing * (step >= 8 ? step - 10 : step)) / 10);
}

interface Props {
  style?: IconStyle;
  color: string;
  /** Without it the bars rest. */
  plays?: boolean;
}

export function Equalizer({ style, color, plays = true }: Props) {
  const frame = useClockFrame(10, 9, { frameMs: 39, runs: plays });
  return (
    <Svg style={style} viewBox="-17 -17 134 134">
      {bars.map((bar, place) => {
        const height = plays ? barHeight(frame, bar) : bar.base;
        const top = 50 - Math.trunc(height / 2);
        return <Rect key={bar.turn} x={5 + 20 * place} y={top} width={15} height={height} rx={7} fill={color} />;
      })}
    </Svg>
  );
}

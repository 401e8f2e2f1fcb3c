import { type ReactNode, useState } from 'react';
import { View } from 'react-native';

import { useWhileShown } from '../../data';
import { Circle, Path, Svg } from '../../icons/drawing/svg';
import { useLife } from '../../theme/LifeTheme';

export interface MeterProps {
  style: { width: number; height: number };
  title: string;
  /** The reading as a number: the higher, the faster the pointer runs. */
  read?: number;
  unit: string;
  /** Shows the pointer. */
  cursor?: boolean;
  /** The pointer's. */
  colour?: string;
}

interface MeterFrameProps extends Pick<MeterProps, 'style' | 'read' | 'cursor' | 'colour'> {
  /** All that the meter shows, for a screen reader. */
  label: string;
  /** Drawn on the ring. */
  bands?: ReactNode;
  children: ReactNode;
}

/** A ring around a disc, with a pointer that runs along the ring. */
export function MeterFrame({ style, read = 0, cursor, colour, label, bands, children }: MeterFrameProps) {
  const { styles, constants } = useLife();
  const { width, height } = style;
  const disc = 0.75 * width;
  return (
    <View role="img" accessible aria-label={label} style={[style, styles.centred]}>
      <Svg style={{ position: 'absolute', width, height }} viewBox={`0 0 ${width} ${height}`}>
        <Circle
          cx={width / 2}
          cy={height / 2}
          r={0.45 * width}
          fill="none"
          stroke={constants.idleColor}
          strokeWidth={0.08 * width}
        />
        {bands}
      </Svg>
      {cursor && <Pointer width={width} height={height} read={read} colour={colour} />}
      <View
        style={[
          styles.centred,
          { width: disc, height: disc, borderRadius: disc / 2, backgroundColor: constants.appBgColor },
        ]}
      >
        {children}
      </View>
    </View>
  );
}

/** About `read`² / 20000 degrees a second, and `read` / 50 from 400 on. It stands still below 1. */
function Pointer({ width, height, read, colour }: { width: number; height: number; read: number; colour?: string }) {
  const { constants } = useLife();
  const [turn, setTurn] = useState(0);
  useWhileShown(() => {
    if (!(read >= 1)) return () => {};
    const timer = setInterval(() => setTurn((before) => (before + read / 1000) % 360), Math.max(50, 20_000 / read));
    return () => clearInterval(timer);
  }, String(read));

  const unit = width / 200;
  return (
    <Svg style={{ position: 'absolute', width, height }} viewBox={`0 0 ${width} ${height}`}>
      <Path
        d={`M${width / 2} 0L${107 * unit} ${12.12 * unit}L${115 * unit} 0Z`}
        fill={colour ?? constants.primaryTextColor}
        transform={`rotate(${turn} ${width / 2} ${height / 2})`}
      />
    </Svg>
  );
}

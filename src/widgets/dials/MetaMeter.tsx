/*
 * Fills a MeterFrame with a title, a reading with its unit, and a status word with its icon, and
 * lays coloured bands on the ring. The frame gets the size, reading and pointer settings unchanged
 * and draws ring and pointer itself. A missing reading leaves its place blank, and the pointer
 * stands still because the frame then counts it as 0.
 */
import { Text, View } from 'react-native';

import { Path } from '../../icons/drawing/svg';
import { IconActivity, IconInfo, IconThumb, IconWarning } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import { arc, ringIn } from './dialMath';
import { MeterFrame, type MeterProps } from './Meter';
import { type MeterScale, meterBands } from './meterBands';

interface MetaMeterProps extends MeterProps {
  /** A word on how things stand. */
  pfstring: string;
  rts?: MeterScale;
}

/**
 * Words must match a key exactly. Another word finds undefined despite the declared type, which is
 * why the icon is tested before it is drawn; the word itself still appears.
 */
const statusIcons: Record<string, typeof IconInfo> = {
  '': IconActivity,
  Good: IconThumb,
  Excellent: IconThumb,
  OK: IconThumb,
  Check: IconInfo,
  Warning: IconWarning,
};

/** A reading with a scale of coloured bands around it and a word on how things stand. */
export function MetaMeter({ pfstring, rts, title, unit, ...frame }: MetaMeterProps) {
  const { styles, constants } = useLife();
  const { width } = frame.style;
  // Type grows with meters wider than 280 but never falls below the app's own zoom.
  const zoom = Math.max(constants.zoomfactor, width / 280);
  const text = (size: number, color: string) => ({ fontSize: size * zoom, letterSpacing: -0.5, color });
  // Shrinks just the reading and its unit. At width 152 and zoom 1 it is 0.8, so the size of 38
  // becomes 30.4.
  const fit = Math.min(1, width / (190 * zoom)); // four digits and a unit stay within a small ring
  const ring = ringIn(frame.style);
  // Moves the bands slightly inwards from the radius that ringIn gives.
  const inner = { ...ring, radius: ring.radius - 3 * constants.zoomfactor };
  const StatusIcon = statusIcons[pfstring];

  return (
    <MeterFrame
      {...frame}
      label={`${title} ${frame.read ?? ''}${unit} ${pfstring}`.trim()}
      bands={meterBands(rts).map(({ from, to, color }) => (
        <Path
          key={from}
          d={arc(from, to, inner)}
          fill="none"
          stroke={color}
          strokeWidth={5 * constants.zoomfactor}
          strokeLinecap="round"
        />
      ))}
    >
      <Text style={text(15, constants.secondaryTextColor)}>{title}</Text>
      <View style={[styles.row, { alignItems: 'baseline', gap: 4 * zoom }]}>
        <Text style={text(38 * fit, constants.primaryTextColor)}>{frame.read ?? ''}</Text>
        <Text style={text(18 * fit, constants.primaryTextColor)}>{unit}</Text>
      </View>
      {StatusIcon && (
        <StatusIcon style={{ width: width / 10, height: width / 10, color: constants.secondaryTextColor }} />
      )}
      <Text style={text(15, constants.secondaryTextColor)}>{pfstring}</Text>
    </MeterFrame>
  );
}

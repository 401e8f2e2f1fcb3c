import { Path } from '../../icons/drawing/svg';
import { useLife } from '../../theme/LifeTheme';
import { ColorBand } from './ColorBand';
import { arc, polarToCartesian, type Ring } from './dialMath';
import { setpointColor } from './setpointColor';

interface SetpointTrackProps {
  ring: Ring;
  width: number;
  /** Where the setpoint stands; NaN as long as there is none. */
  angle: number;
  /** Where the measured temperature stands. */
  actual?: number;
  isGrey?: boolean;
}

/** The setpoint dial's track: filled up to the setpoint, with a notch at the measured temperature. */
export function SetpointTrack({ ring, width, angle, actual, isGrey }: SetpointTrackProps) {
  const { constants } = useLife();
  const band = (from: number, to: number, color: string) => (
    <Path d={arc(from, to, ring)} fill="none" stroke={color} strokeWidth={width} strokeLinecap="round" />
  );
  const filled = isGrey ? (
    band(20, angle, constants.secondaryTextColorDim)
  ) : (
    <ColorBand ring={ring} width={width} from={20} to={angle} colorAt={setpointColor} />
  );
  const notch = (radius: number) => polarToCartesian(actual ?? 0, { ...ring, radius });
  const inner = notch(ring.radius - width * 0.2);
  const outer = notch(ring.radius + width * 0.3);

  return (
    <>
      {band(20, 340, constants.isDark ? constants.btnBgColor : constants.btnDisableBgColor)}
      {!Number.isNaN(angle) && filled}
      {actual !== undefined && (
        <Path
          d={`M${inner.x} ${inner.y}L${outer.x} ${outer.y}`}
          stroke={constants.primaryTextColor}
          strokeWidth={width * 0.14}
          strokeLinecap="round"
        />
      )}
    </>
  );
}

import { Text, type TextStyle, View } from 'react-native';

import { Path, Svg } from '../../icons/drawing/svg';
import { useLife } from '../../theme/LifeTheme';
import { dialScale, polarToCartesian, type Scale } from './dialMath';
import { useDialSize } from './useDialSize';

/** With one decimal where there is one. */
export const inDegrees = (temperature: number): string =>
  Number.isNaN(temperature) ? '–' : String(Number(temperature.toFixed(1)));

interface SetpointFaceProps {
  title: string;
  setpoint: number;
  scale: Scale;
  isDim?: boolean;
  /** The measured temperature. */
  actual?: number;
}

/** Texts on the disc: the system's larger letters would leave it. */
const ofDisc = { allowFontScaling: false };

/** The disc of the setpoint dial. All sizes follow from the disc's, so that the wall controller is read from afar. */
export function SetpointFace({ title, setpoint, scale, isDim, actual }: SetpointFaceProps) {
  const { styles, constants } = useLife();
  const { disc } = useDialSize();
  const [whole, fraction] = inDegrees(setpoint).split('.');
  const figure: TextStyle = {
    fontWeight: '300',
    fontVariant: ['tabular-nums'],
    color: constants.primaryTextColor,
  };
  const beside = { position: 'absolute', left: '100%' } as const;
  const small = { fontSize: disc * 0.088, color: constants.secondaryTextColor };

  return (
    <>
      <Graduation scale={scale} />
      <View style={[styles.centred, isDim && { opacity: 0.5 }]}>
        <Text {...ofDisc} style={small}>
          {title}
        </Text>
        <View>
          <Text
            {...ofDisc}
            style={{ ...figure, fontSize: disc * 0.42, lineHeight: disc * 0.44, letterSpacing: disc * -0.01 }}
          >
            {whole}
          </Text>
          {/* Beside the number, not part of it: whole degrees stand still when half ones come and go. */}
          <Text
            {...ofDisc}
            style={{ ...beside, top: disc * 0.05, fontSize: disc * 0.1, color: constants.secondaryTextColor }}
          >
            °C
          </Text>
          {fraction && (
            <Text
              {...ofDisc}
              style={{ ...figure, ...beside, bottom: disc * 0.052, fontSize: disc * 0.18, lineHeight: disc * 0.2 }}
            >
              .{fraction}
            </Text>
          )}
        </View>
        <Text {...ofDisc} style={[small, { minHeight: disc * 0.12 }]}>
          {!!actual && `Now ${inDegrees(actual)}°`}
        </Text>
      </View>
    </>
  );
}

/** Fine marks along the disc's edge: one for each step, longer ones every five degrees. */
function Graduation({ scale }: { scale: Scale }) {
  const { constants } = useLife();
  const { disc, zoom } = useDialSize();
  const { min, max, step = 1 } = scale;
  const { angleOf } = dialScale(scale);
  const centre = { x: disc / 2, y: disc / 2 };
  const edge = disc / 2 - 7 * zoom;
  const marks = Array.from({ length: Math.floor((max - min) / step) + 1 }, (_, index) => {
    const value = min + index * step;
    const from = polarToCartesian(angleOf(value), { centre, radius: edge });
    const to = polarToCartesian(angleOf(value), { centre, radius: edge - (value % 5 ? 4 : 8) * zoom });
    return `M${from.x} ${from.y}L${to.x} ${to.y}`;
  });
  return (
    <Svg style={{ position: 'absolute', width: disc, height: disc }} viewBox={`0 0 ${disc} ${disc}`}>
      <Path
        d={marks.join('')}
        stroke={constants.secondaryTextColorDim}
        strokeWidth={1.3 * zoom}
        strokeLinecap="round"
      />
    </Svg>
  );
}

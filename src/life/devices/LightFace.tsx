/*
 * Draws the middle of a lamp's dial: a disc shaded from the lamp's colour and brightness, with the
 * percentage or "Off" written over it. The colour is dimmed twice, for the middle and for the rim,
 * and the two results become the stops of a radial gradient. The middle also decides whether the
 * figure is dark or white, so it must be worked out first.
 */
import { useId } from 'react';
import { Text, type TextStyle, View } from 'react-native';

import { Circle, Defs, RadialGradient, Stop, Svg } from '../../icons/drawing/svg';
import { useLife } from '../../theme/LifeTheme';
import type { RGB } from '../../values/colour';
import { useDialSize } from '../../widgets/dials/useDialSize';

interface Props {
  isOn: boolean;
  /** Percent. */
  brightness: number;
  /** At full brightness. */
  colour: RGB;
}

/** The glass of a lamp that is off. */
const DARK = 58;

/** Part of the lamp's full light, as an eye sees it. */
function dimmed({ r, g, b }: RGB, part: number): RGB {
  // Half the light looks brighter than half: a part of 0.5 gives about 0.73, so a full channel of
  // 255 becomes 202.
  const seen = part ** (1 / 2.2);
  // A part of 0 gives DARK for every channel and a part of 1 the full colour; channels below DARK
  // rise towards it as the lamp dims.
  const channel = (full: number) => Math.round(DARK + (full - DARK) * seen);
  return { r: channel(r), g: channel(g), b: channel(b) };
}
const css = ({ r, g, b }: RGB) => `rgb(${r},${g},${b})`;
const isPale = ({ r, g, b }: RGB) => 0.3 * r + 0.59 * g + 0.11 * b > 135;

/** A lamp's own light, on the disc of its dial. */
export function LightFace({ isOn, brightness, colour }: Props) {
  const { disc } = useDialSize();
  const { inkColor } = useLife().constants;
  const id = useId();
  const level = isOn ? brightness / 100 : 0;
  // The middle reaches full colour at 62.5% already, and the cap keeps it there. At 50% the middle
  // gets 0.8 and the edge 0.4.
  const middle = dimmed(colour, Math.min(1, level * 1.6));
  const edge = dimmed(colour, level * 0.8);
  const ink = isPale(middle) ? inkColor : 'white';
  const figure: TextStyle = { fontWeight: '300', fontVariant: ['tabular-nums'], color: ink };

  return (
    <>
      <Svg style={{ position: 'absolute', width: disc, height: disc }} viewBox="0 0 100 100">
        <Defs>
          <RadialGradient id={id} cx="50%" cy="42%" r="58%">
            <Stop offset={0.2} stopColor={css(middle)} />
            <Stop offset={1} stopColor={css(edge)} />
          </RadialGradient>
        </Defs>
        <Circle cx={50} cy={50} r={45} fill={`url(#${id})`} />
      </Svg>
      <View>
        <Text style={{ ...figure, fontSize: disc * 0.26 }}>
          {isOn ? brightness : 'Off'}
          {isOn && <Text style={{ fontSize: disc * 0.12 }}>%</Text>}
        </Text>
      </View>
    </>
  );
}

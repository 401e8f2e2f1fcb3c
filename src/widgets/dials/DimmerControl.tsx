import { type ReactNode, useId, useState } from 'react';
import { View } from 'react-native';

import { Defs, Path, Svg, SvgText, TextPath } from '../../icons/drawing/svg';
import { IconBright } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import { Touch } from '../Touch';
import { Disc } from './Disc';
import { arc, polarToCartesian } from './dialMath';
import { useDialSize } from './useDialSize';

interface DimmerControlProps {
  setValue: (level: number) => void;
  /** The lowest brightness that the light allows; anything but a number counts as 0. */
  brigLimit: number;
  /** What the disc in the middle shows; by default a sun. */
  children?: ReactNode;
}

const dark = 'rgba(81,81,81,1)';
/** Each lies between two dial angles. */
const presets = [
  { name: 'Night', sign: '☾', level: 10, from: 35, to: 115, color: dark, textColor: 'white' },
  { name: 'Mood', sign: '◑', level: 50, from: 140, to: 220, color: 'darkkhaki', textColor: dark },
  { name: 'Bright', sign: '☼', level: 100, from: 245, to: 325, color: 'khaki', textColor: dark },
] as const;

const HALF = 40; // degrees of half a segment
const chord = Math.sin((HALF * Math.PI) / 180);
const rise = 1 - Math.cos((HALF * Math.PI) / 180);
/** Height of the letters with which the longest name fills a segment, as a share of the ring's radius. */
const LETTERS = 0.23;

/** Three fixed levels of brightness. Those below the light's lowest can't be pressed. */
export function DimmerControl({ setValue, brigLimit, children }: DimmerControlProps) {
  const { styles, constants } = useLife();
  const { width, height, ring, band, disc, zoom } = useDialSize();
  const fontSize = Math.min(18 * zoom, LETTERS * ring.radius);
  const id = useId();
  const [pressed, setPressed] = useState('');
  const isAllowed = (level: number) => !(level < brigLimit);
  // A rectangle that lies along a segment, for the finger.
  const area = { width: 2 * ring.radius * chord + band, height: ring.radius * rise + 1.6 * band };
  const middle = { ...ring, radius: ring.radius * (1 - rise / 2) };

  return (
    <View role="group" aria-label="Presets" style={[styles.main_controlpanel_wheel, styles.centred]}>
      <Svg style={{ position: 'absolute', width, height }} viewBox={`0 0 ${width} ${height}`}>
        <Defs>
          {presets.map(({ name, from, to }) => (
            <Path key={name} id={id + name} d={arc(from, to, ring)} />
          ))}
        </Defs>
        {presets.map(({ name, level, from, to, color }) => (
          <Path
            key={name}
            d={arc(from, to, ring)}
            fill="none"
            stroke={isAllowed(level) ? color : constants.idleColor}
            strokeOpacity={pressed === name ? 0.5 : 1}
            strokeWidth={band}
            strokeLinecap="round"
          />
        ))}
        {presets.map(({ name, sign, level, textColor }) => (
          <SvgText
            key={name}
            dy={fontSize / 3}
            fill={isAllowed(level) ? textColor : constants.secondaryTextColorDim}
            fontSize={fontSize}
            fontWeight="bold"
            fontFamily="sans-serif"
            textAnchor="middle"
          >
            <TextPath href={`#${id}${name}`} startOffset="50%">
              {`${sign} ${name}`}
            </TextPath>
          </SvgText>
        ))}
      </Svg>
      <Disc size={disc}>
        {children ?? <IconBright style={{ width: ring.radius / 1.5, height: ring.radius / 1.5, color: 'gold' }} />}
      </Disc>
      {presets.map(({ name, level, from }) => {
        const { x, y } = polarToCartesian(from + HALF, middle);
        return (
          <Touch
            key={name}
            label={name}
            disabled={!isAllowed(level)}
            onPress={() => setValue(level)}
            onPressIn={() => setPressed(name)}
            onPressOut={() => setPressed('')}
            style={{
              position: 'absolute',
              left: x - area.width / 2,
              top: y - area.height / 2,
              ...area,
              transform: [{ rotate: `${from + HALF - 180}deg` }],
            }}
          />
        );
      })}
    </View>
  );
}

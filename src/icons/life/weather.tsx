/** The weather: pictures in colours of their own, whatever the style's. */
import { useId } from 'react';

import { boxStyle, Picture, type VectorImage } from '../drawing/Picture';
import { Defs, LinearGradient, Path, Stop, Svg } from '../drawing/svg';
import type { LifeIconProps } from './kinds';
import { vectorImages as images } from './vectorImages';

const sky = (image: VectorImage, color: string) => (props: LifeIconProps) => (
  <Picture {...props} image={image} paint={{ d: color }} />
);

export const IconSun = sky(images.sun, 'rgba(255,200,3,1)');
export const IconClear = sky(images.clear, 'azure');
export const IconClouds = sky(images.clouds, 'rgba(53,199,255,1)');
export const IconRainy = sky(images.rainy, 'rgba(33,179,255,1)');
export const IconWindy = sky(images.wind, 'rgba(186,223,247,1)');
export const IconSnow = sky(images.snowflake, 'rgba(53,199,255,1)');
export const IconTornado = sky(images.tornado, 'rgba(136,173,197,1)');

interface GradientIconProps extends LifeIconProps {
  image: {
    vb: string;
    d: string;
    grad: { x1: number; y1: number; x2: number; y2: number; stops: Record<string, string> };
  };
}

function GradientIcon({ style, image }: GradientIconProps) {
  const id = useId();
  const { stops, ...line } = image.grad;
  return (
    <Svg style={boxStyle(style)} viewBox={image.vb}>
      <Defs>
        <LinearGradient id={id} gradientUnits="userSpaceOnUse" {...line}>
          {Object.entries(stops).map(([offset, color]) => (
            <Stop key={offset} offset={offset} stopColor={color} />
          ))}
        </LinearGradient>
      </Defs>
      <Path d={image.d} fill={`url(#${id})`} />
    </Svg>
  );
}

export const IconSunCloud = (props: LifeIconProps) => <GradientIcon {...props} image={images.suncloud} />;
export const IconStorm = (props: LifeIconProps) => <GradientIcon {...props} image={images.storm} />;

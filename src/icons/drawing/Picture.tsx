import type { ReactNode } from 'react';

import { getIconWidthHeightColor, type IconStyle } from './iconStyle';
import { G, Path, Svg } from './svg';

type Linecap = 'round' | undefined;

/** One picture: a view box and the paths of its layers, `d` being the picture itself. */
export interface VectorImage {
  vb: string;
  /** Its paths are lines of this width, not outlines to be filled. */
  line?: string;
  /** "round" for lines with round ends; otherwise they are cut off straight. */
  ends?: string;
  d?: string;
  [layer: string]: string | undefined;
}

export interface Outline {
  stroke: string;
  strokeWidth: number;
  fill?: string;
}

/**
 * What is drawn of a picture, from the back to the front, and in which colour: `{ d: 'white', 'd1+d2': 'red' }`.
 * Layers joined by + become one path, so that an inner one can cut a hole into an outer one.
 */
export type Paint = Record<string, string | Outline>;

/** The path of a layer, or of several: "d+d1". */
const pathOf = (image: VectorImage, layers: string) =>
  layers
    .split('+')
    .map((layer) => image[layer] ?? '')
    .join('');

/** A picture of which some layers have become the picture itself, for places that draw nothing else. */
export const joined = (image: VectorImage, layers: string): VectorImage => ({ ...image, d: pathOf(image, layers) });

interface LayersProps {
  image: VectorImage;
  paint: Paint;
}

/** The painted layers of a picture, inside a drawing that has the picture's view box. */
export function Layers({ image, paint }: LayersProps) {
  return Object.entries(paint).map(([layers, ink]) => {
    const d = pathOf(image, layers);
    if (typeof ink === 'string' && !image.line) return <Path key={layers} d={d} fill={ink} />;
    const outline =
      typeof ink === 'string' ? { stroke: ink, strokeWidth: image.line, strokeLinecap: image.ends as Linecap } : ink;
    return <Path key={layers} d={d} fill="none" strokeLinecap="round" strokeLinejoin="round" {...outline} />;
  });
}

interface PlacedProps extends LayersProps {
  /** The side of the square that the picture fills, in the units of the drawing around it. */
  size: number;
  x: number;
  y: number;
  /** Degrees, clockwise, about the middle of the square. */
  turn?: number;
}

/** A picture placed inside a larger drawing. */
export function PlacedPicture({ image, paint, size, x, y, turn = 0 }: PlacedProps) {
  const [left = 0, top = 0, width = 24, height = 24] = image.vb.split(' ').map(Number);
  const scale = size / Math.max(width, height);
  const toMiddle = `translate(${x + (size - width * scale) / 2} ${y + (size - height * scale) / 2})`;
  const turned = turn ? `rotate(${turn} ${x + size / 2} ${y + size / 2}) ` : '';
  return (
    <G transform={`${turned}${toMiddle} scale(${scale}) translate(${-left} ${-top})`}>
      <Layers image={image} paint={paint} />
    </G>
  );
}

interface PictureProps {
  style?: IconStyle;
  image: VectorImage;
  /** The style's colour on the layer `d`, unless told otherwise. */
  paint?: Paint;
  /** Makes the box as wide as it is high, whatever the style's width. */
  square?: boolean;
  /** Drawn over the picture, in the units of its view box. */
  children?: ReactNode;
}

/** A picture that fills the box of its style. */
export function Picture({ style, image, paint, square, children }: PictureProps) {
  return (
    <Svg style={boxStyle(style, square)} viewBox={image.vb}>
      <Layers image={image} paint={paint ?? { d: getIconWidthHeightColor(style)[2] }} />
      {children}
    </Svg>
  );
}

const noStyle = { width: 20, height: 20 };

/** The style of an icon's drawing: the caller's, made to have both sides. */
export function boxStyle(style: IconStyle, square = false): IconStyle {
  if (!style) return noStyle;
  const [width, height] = getIconWidthHeightColor(style);
  return square ? [style, { width, height }] : [{ width, height }, style];
}

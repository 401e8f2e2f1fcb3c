/** The two kinds of icon that the older interface is made of: a picture that fills its box, and a tile with pictures on it. */
import type { ReactNode } from 'react';

import { getIconWidthHeightColor, type IconProps, type IconStyle } from '../drawing/iconStyle';
import { Layers, type Paint, PlacedPicture, type VectorImage } from '../drawing/Picture';
import { Svg } from '../drawing/svg';

export interface OlderIconProps extends IconProps {
  /** The colour of what a tile shows. */
  iconColor?: string;
}

/** Width, height and colour: those of the style, or the icon's own ones if there is no style. */
export const measure = (style: IconStyle, side: number, color = 'dimgrey') =>
  getIconWidthHeightColor([{ width: side, height: side, color: style ? 'black' : color }, style], true);

interface PictureLook {
  image: VectorImage;
  /** What is drawn in the style's colour. */
  layers?: string;
  /** Fixed colours instead. */
  paint?: Paint;
  /** Colour and side of an icon without a style. */
  color?: string;
  side?: number;
  /** Takes only size and colour from the style, no margins or background. */
  bare?: boolean;
}

function PictureIcon({ style, image, layers = 'd', paint, color, side = 20, bare }: OlderIconProps & PictureLook) {
  const [, height, ink] = measure(style, side, color);
  const box = { width: height, height };
  return (
    <Svg style={bare ? box : [style, box]} viewBox={image.vb}>
      <Layers image={image} paint={paint ?? { [layers]: ink }} />
    </Svg>
  );
}

/** A picture in a square as high as the style says. */
export const picture = (look: PictureLook) => (props: OlderIconProps) => <PictureIcon {...look} {...props} />;

/** A picture on a tile. Places are shares of the tile's sides; without one it stands in the middle. */
export interface Inset {
  image: VectorImage;
  /** One colour for the layer `d`, or one for each layer. */
  paint: string | Paint;
  /** In percent of the tile. */
  size?: number;
  x?: number;
  y?: number;
  turn?: number;
}

/** Something drawn behind the pictures, for a tile of this size. */
export type Back = (width: number, height: number) => ReactNode;

export interface TileLook {
  back?: Back;
  pictures?: readonly (Inset | false | undefined)[];
  /** Drawn over the pictures. */
  front?: Back;
}

interface TileProps extends TileLook {
  style?: IconStyle;
  side?: number;
}

/** What is on a tile, inside a drawing. */
export function TileContent({
  width,
  height,
  back,
  pictures = [],
  front,
}: TileLook & Record<'width' | 'height', number>) {
  return (
    <>
      {back?.(width, height)}
      {pictures.map((inset, place) => {
        if (!inset) return null;
        const { image, paint, size = 58, turn } = inset;
        const { x = (100 - size) / 200, y = (100 - size) / 200 } = inset;
        return (
          <PlacedPicture
            // biome-ignore lint/suspicious/noArrayIndexKey: a picture is its place in the pile
            key={place}
            image={image}
            paint={typeof paint === 'string' ? { d: paint } : paint}
            size={(height * size) / 100}
            x={width * x}
            y={height * y}
            turn={turn}
          />
        );
      })}
      {front?.(width, height)}
    </>
  );
}

export function Tile({ style, side = 30, ...look }: TileProps) {
  const [width, height] = measure(style, side);
  return (
    <Svg style={[style, { width: height, height }]} viewBox={`0 0 ${height} ${height}`}>
      <TileContent width={width} height={height} {...look} />
    </Svg>
  );
}

/** A tile that always looks the same, or one whose look follows its properties. */
export const tile =
  <P = object>(look: TileLook | ((props: P & OlderIconProps) => TileLook), side?: number) =>
  (props: P & OlderIconProps) => (
    <Tile style={props.style} side={side} {...(typeof look === 'function' ? look(props) : look)} />
  );

/*
 * Draws a white picture in the middle of a rounded, tinted square: 15 units wide and 4.5 from each
 * edge, which adds up to the view box's 24.
 */
import { useLife } from '../../theme/LifeTheme';
import { boxStyle, PlacedPicture, type VectorImage } from '../drawing/Picture';
import { Rect, Svg } from '../drawing/svg';
import { type LifeIconProps, type Tint, tinted } from './kinds';

/** A colour, and what stands on it in white. */
export type Face = readonly [tint: Tint, image: VectorImage];

interface SquareProps extends LifeIconProps {
  face: Face;
  /**
   * Thins only the square behind, to 0.3; the picture on it stays fully white.
   */
  faded?: boolean;
}

export function Square({ style, face: [tint, image], faded }: SquareProps) {
  const { constants, styles } = useLife();
  return (
    <Svg style={boxStyle([styles.touch, style], true)} viewBox="0 0 24 24">
      <Rect width={24} height={24} rx={4.4} fill={tinted(constants, tint)} fillOpacity={faded ? 0.3 : 1} />
      <PlacedPicture image={image} paint={{ d: 'white' }} size={15} x={4.5} y={4.5} />
    </Svg>
  );
}

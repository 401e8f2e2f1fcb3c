/** The drawing beside energy advice. Its size is the style's height. */
import { PlacedPicture } from '../../icons/drawing/Picture';
import { G, Rect, Svg, SvgText } from '../../icons/drawing/svg';
import { getIconWidthHeightColor, type IconProps, vectorImages as images } from '../../icons/life';

interface SavingProps extends IconProps {
  /** Which way the setpoint moves. */
  upordown: 'up' | 'down';
  percentage: number;
}

/**
 * The second line of words stands 17 below the first, so a larger font needs a larger gap there.
 */
const words = { fontSize: 15, fontWeight: 'bold' } as const;

/**
 * Lays everything out in fractions of one side. At a side of 90 the view box is 138 by 90: the
 * thermometer is about 26 wide at the left edge, the money starts at x 60 and the words at x 94.
 */
export function GraphSetpointSaving({ style, upordown, percentage }: SavingProps) {
  const [side, , color] = getIconWidthHeightColor(style);
  const picture = (image: 'tempup' | 'tempdown' | 'savemoney' | 'up', size: number, x: number, y: number) => (
    <PlacedPicture image={images[image]} paint={{ d: color }} size={size} x={x} y={y} />
  );
  const text = { ...words, x: side + 4, fill: color };
  // Room for the words beside the money.
  const width = side + 48;
  // The width and height come after the caller's style and so override it; layout and view box
  // then agree and nothing is scaled. The bar tilts the same way for either direction of the
  // setpoint.
  return (
    <Svg style={[style, { width, height: side }]} viewBox={`0 0 ${width} ${side}`}>
      {picture(upordown === 'up' ? 'tempup' : 'tempdown', side / 3.5, 0, side / 3)}
      {picture('savemoney', side / 3, (side * 2) / 3, side / 5)}
      <SvgText {...text} y={side / 3}>
        Save
      </SvgText>
      <SvgText {...text} y={side / 3 + 17}>
        {`${percentage}%`}
      </SvgText>
      <G transform={`rotate(-10 ${side / 2} ${(side * 2) / 3})`}>
        <Rect x={0} y={(side * 2) / 3} width={side} height={8} rx={2} fill={color} />
      </G>
      {picture('up', side / 5, side * 0.4, side * 0.6)}
    </Svg>
  );
}

/** The drawings beside energy advice. Their size is the style's height. */
import { PlacedPicture } from '../../icons/drawing/Picture';
import { G, Rect, Svg, SvgText } from '../../icons/drawing/svg';
import { getIconWidthHeightColor, type IconProps, vectorImages as images } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';

interface SavingProps extends IconProps {
  /** Which way the setpoint moves. */
  upordown: 'up' | 'down';
  percentage: number;
}

const words = { fontSize: 15, fontWeight: 'bold' } as const;

export function GraphSetpointSaving({ style, upordown, percentage }: SavingProps) {
  const [side, , color] = getIconWidthHeightColor(style);
  const picture = (image: 'tempup' | 'tempdown' | 'savemoney' | 'up', size: number, x: number, y: number) => (
    <PlacedPicture image={images[image]} paint={{ d: color }} size={size} x={x} y={y} />
  );
  const text = { ...words, x: side + 4, fill: color };
  // Room for the words beside the money.
  const width = side + 48;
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

interface RangeProps extends IconProps {
  /** Minutes. */
  likely: number;
  min: number;
  max: number;
}

/** Room for "99Mins" with a gap. */
const LABEL = 58;

/** How long something takes most likely, on a bar that ends a little after the longest time. */
export function GraphMostLikelyRangeBar({ style, likely, min, max }: RangeProps) {
  const { idleColor, secondaryTextColor } = useLife().constants;
  const [height, , color] = getIconWidthHeightColor(style);
  const width = Math.round(height / 0.4);
  const placeOf = (minutes: number) => Math.round((0.8 * minutes * width) / max);
  const bar = { y: height / 2.3, height: 15, rx: 2 };
  const end = { ...words, y: height / 1.39, fill: secondaryTextColor };
  // Two labels side by side, the longest one at its end.
  const lastPlace = 2 * height - 2 * LABEL;
  return (
    <Svg style={style} viewBox={`0 0 ${width} ${Math.floor(height)}`}>
      <SvgText {...words} x={placeOf(likely)} y={height / 3.2} textAnchor="middle" fill={color}>
        {`${likely}Mins`}
      </SvgText>
      <PlacedPicture
        image={images.down}
        paint={{ d: color }}
        size={height / 10}
        x={placeOf(likely) - height / 20}
        y={height / 3}
      />
      <Rect {...bar} x={0} width={width} fill={idleColor} />
      <Rect {...bar} x={placeOf(min)} width={placeOf(max - min)} fill={color} />
      <SvgText {...end} x={Math.max(5, Math.min(placeOf(min), lastPlace))}>
        {`${min}Mins`}
      </SvgText>
      <SvgText {...end} x={2 * height} textAnchor="end">
        {`${max}Mins`}
      </SvgText>
    </Svg>
  );
}

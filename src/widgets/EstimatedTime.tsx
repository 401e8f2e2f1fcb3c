/** How long an air conditioner will most likely need until its setpoint is reached. */
import { Text } from 'react-native';

import type { TimeToSetpoint } from '../climate/timeToSetpoint';
import { PlacedPicture } from '../icons/drawing/Picture';
import { Rect, Svg, SvgText } from '../icons/drawing/svg';
import { getIconWidthHeightColor, type IconProps, vectorImages as images } from '../icons/life';
import { useLife } from '../theme/LifeTheme';
import { GemCard } from './GemCard';
import type { CardProps } from './layers';

const words = { fontSize: 15, fontWeight: 'bold' } as const;

/** Room for "99Mins" with a gap. */
const LABEL = 66;

/** A bar that ends a little after the longest time. */
export function GraphMostLikelyRangeBar({ style, likely, min, max }: IconProps & TimeToSetpoint) {
  const { idleColor, secondaryTextColor } = useLife().constants;
  const [height, , color] = getIconWidthHeightColor(style);
  // The width follows from the height, whatever width the style has: a height of 110 gives 110 /
  // 0.4 = 275.
  const width = Math.round(height / 0.4);
  // `max` lands at 80% of the width, which is two heights; that is why its label ends at `2 *
  // height`. With a width of 275 and 1, 2 and 3 minutes, the places are 73, 147 and 220. `max`
  // must be above 0, as it divides.
  const placeOf = (minutes: number) => Math.round((0.8 * minutes * width) / max);
  // Shared by both rectangles, so that the coloured range lies exactly on the idle track; it is
  // drawn second and therefore on top.
  const bar = { y: height / 2.3, height: 15, rx: 2 };
  const end = { ...words, y: height / 1.39, fill: secondaryTextColor };
  // Two labels side by side, the longest one at its end.
  const lastPlace = 2 * height - 2 * LABEL;
  // The label of `min` starts where its range starts, but is held between 5 and `lastPlace`. At a
  // height of 110 that is 220 - 132 = 88, which leaves `LABEL` for it and `LABEL` for the one of
  // `max`.
  return (
    <Svg style={[style, { width, height }]} viewBox={`0 0 ${width} ${Math.floor(height)}`}>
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

export function ModalGemEta({ wizardGem, ...card }: CardProps & { wizardGem?: TimeToSetpoint }) {
  const { styles, constants } = useLife();
  // Without an estimate these figures still give the bar something to draw, with a `max` above 0,
  // while both texts stay empty.
  const { likely, min, max } = wizardGem ?? { likely: 2, min: 1, max: 3 };
  return (
    <GemCard {...card} title="Estimate Time">
      <Text style={styles.text}>
        {wizardGem && `We predict the setpoint will be reached likely within ${likely} minutes.`}
      </Text>
      <GraphMostLikelyRangeBar
        style={{ height: 110 * constants.zoomfactor, color: constants.primaryTextColor }}
        {...{ likely, min, max }}
      />
      <Text style={styles.note}>
        {wizardGem &&
          `The result may vary between ${min}-${max} minutes due to actual condition of the room and the system.`}
      </Text>
    </GemCard>
  );
}

/*
 * Stacks a vertical `LevelSlider` between two labels that name its ends, the highest level above
 * and the lowest below. For effect "5" these read "Slow" and "Fast" in place of percentages.
 */
import { Text, View } from 'react-native';

import { useLife } from '../../theme/LifeTheme';
import { levelTrack } from './dialMath';
import { LevelSlider } from './LevelSlider';
import { type LightLevelProps, lightLevel } from './lightLevel';

/** Does what `BrightnessSlider` does, for panels that have no room for one below their dial. */
export function VerticalSlider({ fx, ...level }: LightLevelProps) {
  const { styles, constants } = useLife();
  const { width, height } = styles.main_controlpanel_slidecol;
  // Fixed for both labels, because the slider gets the column's height less exactly two of these
  // lines.
  const lineHeight = 1.5 * constants.font.small;
  const label = [styles.note, { lineHeight }];
  const { name, say } = lightLevel(fx);

  return (
    <View style={styles.main_controlpanel_slidecol}>
      <Text style={label}>{say(100)}</Text>
      <LevelSlider {...level} name={name} width={width - 30} height={height - 2 * lineHeight} isVertical say={say} />
      <Text style={label}>{say(levelTrack(level.brigLimit, height).lowest)}</Text>
    </View>
  );
}

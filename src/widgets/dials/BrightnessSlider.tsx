/*
 * Puts a horizontal LevelSlider between two icons and takes its name and the wording of its level
 * from lightLevel, while the remaining props go through to the slider unchanged.
 */
import { View } from 'react-native';

import { IconBright, IconRabbit, IconTurtle } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import { LevelSlider } from './LevelSlider';
import { type LightLevelProps, lightLevel } from './lightLevel';

export function BrightnessSlider({ fx, ...level }: LightLevelProps) {
  const { styles, constants } = useLife();
  const { width, height } = styles.main_controlpanel_sliderow;
  const { name, say } = lightLevel(fx);
  // Both icons hang on this exact name: a level that lightLevel calls anything else gets the two
  // suns.
  const isSpeed = name === 'Speed';
  // Sizes are multiplied by the zoom factor here, so callers pass plain ones.
  const icon = (size: number) => {
    const side = size * constants.zoomfactor;
    return { width: side, height: side, color: constants.secondaryTextColor };
  };

  return (
    <View style={[styles.main_controlpanel_sliderow, { marginTop: 10, justifyContent: 'center' }]}>
      {isSpeed ? <IconRabbit style={icon(19)} /> : <IconBright style={icon(16)} />}
      <LevelSlider {...level} name={name} width={width - 30} height={height} say={say} />
      {isSpeed ? <IconTurtle style={icon(19)} /> : <IconBright style={icon(19)} />}
    </View>
  );
}

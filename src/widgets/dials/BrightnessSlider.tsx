import { View } from 'react-native';

import { IconBright, IconRabbit, IconTurtle } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import { LevelSlider } from './LevelSlider';

interface BrightnessSliderProps {
  /** Percent. */
  value: number;
  setValueFn: (percent: number) => void;
  /** The lowest brightness that the light allows; 100 or no number at all leaves nothing to choose. */
  brigLimit: number;
  /** The light's running effect: "5" has a speed in place of a brightness. */
  fx?: string;
}

const sayBrightness = (percent: number) => `${percent}%`;
const saySpeed = (percent: number) => (percent > 50 ? 'Slow' : 'Fast');

export function BrightnessSlider({ value, setValueFn, brigLimit, fx }: BrightnessSliderProps) {
  const { styles, constants } = useLife();
  const { width, height } = styles.main_controlpanel_sliderow;
  const isSpeed = fx === '5';
  const icon = (size: number) => {
    const side = size * constants.zoomfactor;
    return { width: side, height: side, color: constants.secondaryTextColor };
  };

  return (
    <View style={[styles.main_controlpanel_sliderow, { marginTop: 10, justifyContent: 'center' }]}>
      {isSpeed ? <IconRabbit style={icon(19)} /> : <IconBright style={icon(16)} />}
      <LevelSlider
        name={isSpeed ? 'Speed' : 'Brightness'}
        value={value}
        setValueFn={setValueFn}
        brigLimit={brigLimit}
        width={width - 30}
        height={height}
        say={isSpeed ? saySpeed : sayBrightness}
      />
      {isSpeed ? <IconTurtle style={icon(19)} /> : <IconBright style={icon(19)} />}
    </View>
  );
}

import { Text, View } from 'react-native';

import { useLife } from '../../theme/LifeTheme';
import { LevelSlider } from './LevelSlider';

interface VerticalSliderProps {
  /** Percent. */
  value: number;
  setValueFn: (percent: number) => void;
  /** The lowest brightness that the light allows; 100 or no number at all leaves nothing to choose. */
  brigLimit: number;
  topLabel: string;
  bottomLabel: string;
  unit: string;
}

/** A brightness slider for panels that have no room for one below their dial. */
export function VerticalSlider({ value, setValueFn, brigLimit, topLabel, bottomLabel, unit }: VerticalSliderProps) {
  const { styles, constants } = useLife();
  const { width, height } = styles.main_controlpanel_slidecol;
  const lineHeight = 1.5 * constants.font.small;
  const label = [styles.note, { lineHeight }];

  return (
    <View style={styles.main_controlpanel_slidecol}>
      <Text style={label}>{topLabel}</Text>
      <LevelSlider
        name="Brightness"
        value={value}
        setValueFn={setValueFn}
        brigLimit={brigLimit}
        width={width - 30}
        height={height - 2 * lineHeight}
        isVertical
        say={(percent) => `${percent}${unit}`}
      />
      <Text style={label}>{bottomLabel}</Text>
    </View>
  );
}

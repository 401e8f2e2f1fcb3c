/*
 * Offers the kinds of weather as a radio group of buttons, each with an icon and its name. The
 * table of conditions drives it all: the buttons, their order and the values that may be reported.
 * The owner holds the value, and a press only hands over a new one.
 */
import { Text, View } from 'react-native';

import { IconFine, IconRain } from '../icons/life';
import { useLife } from '../theme/LifeTheme';
import { Touch } from './Touch';

/**
 * `as const` keeps the values as literal types, from which the setter's parameter is derived: a
 * new entry here widens that type as well.
 */
const conditions = [
  { name: 'Fine', value: '0', Icon: IconFine },
  { name: 'Rain', value: '+2', Icon: IconRain },
] as const;

interface Props {
  /** "0" fine, "+2" rain. */
  value: string;
  setValueFn: (value: (typeof conditions)[number]['value']) => void;
}

/** Two kinds of weather. */
export function WxConditionPicker({ value, setValueFn }: Props) {
  const { styles, constants } = useLife();
  return (
    <View
      role="radiogroup"
      aria-label="Weather"
      style={[styles.row, { gap: constants.space.m, padding: constants.space.m }]}
    >
      {conditions.map((condition) => {
        // Compared as text, sign included: "2" would mark neither button.
        const isChosen = condition.value === value;
        // Icon and name share this colour, to stand out on the active background that the chosen
        // button gets.
        const color = isChosen ? 'white' : constants.secondaryTextColor;
        return (
          <Touch
            key={condition.name}
            role="radio"
            label={condition.name}
            aria-checked={isChosen}
            onPress={() => setValueFn(condition.value)}
            style={[
              styles.recipe_settingpicker_option_btn,
              isChosen && { backgroundColor: constants.btnActiveBgColor, borderColor: constants.btnActiveBgColor },
            ]}
          >
            <condition.Icon style={[styles.recipe_settingpicker_option_icon, { color }]} />
            <Text style={[styles.main_controlpanel_actionbtn_text, { color }]}>{condition.name}</Text>
          </Touch>
        );
      })}
    </View>
  );
}

/*
 * Shows a row of radio buttons whose state lies wholly with the owner: each option brings its own
 * `isChosen` and `onPress`, and the owner sees to it that just one is chosen.
 */
import type { ComponentType } from 'react';
import { Text, View } from 'react-native';

import type { LifeIconProps } from '../icons/life';
import { useLife } from '../theme/LifeTheme';
import { Touch } from './Touch';

interface ButtonOption {
  /**
   * Serves as the React key too, so two options of one group mustn't share a label.
   */
  label: string;
  Icon?: ComponentType<LifeIconProps>;
  isChosen: boolean;
  /**
   * Called even if the option is already chosen, so it should bear being repeated.
   */
  onPress: () => void;
}

/** A few answers side by side, one of which holds. */
export function OptionButtons({ label, options }: { label: string; options: readonly ButtonOption[] }) {
  const { styles, constants } = useLife();
  return (
    <View role="radiogroup" aria-label={label} style={styles.option_row}>
      {options.map(({ label: name, Icon, isChosen, onPress }) => (
        <Touch
          key={name}
          role="radio"
          label={name}
          aria-checked={isChosen}
          onPress={onPress}
          style={[
            styles.option,
            isChosen && { backgroundColor: constants.btnActiveBgColor, borderColor: constants.btnActiveBgColor },
          ]}
        >
          {Icon && <Icon style={[styles.option_icon, { color: isChosen ? 'white' : constants.secondaryTextColor }]} />}
          <Text style={[styles.option_text, isChosen && { color: 'white' }]}>{name}</Text>
        </Touch>
      ))}
    </View>
  );
}

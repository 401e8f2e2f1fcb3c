/*
 * Shows a rounded bar of words as a radio group, marks the one at `selectedIndex` and reports a
 * tap on another by its index, leaving it to the owner to pass the new index back.
 */
import { Text, View } from 'react-native';

import { useLife } from '../theme/LifeTheme';
import { Touch } from './Touch';

interface Props {
  /** What is chosen: "When". */
  label: string;
  /**
   * Each word is also a React key, so none may occur twice.
   */
  choices: readonly string[];
  /** Below 0: none. */
  selectedIndex: number;
  onChangeFn: (index: number) => void;
  disabled?: boolean;
}

/** Words side by side, one of which holds. */
export function RichSelectTag({ label, choices, selectedIndex, onChangeFn, disabled }: Props) {
  const { styles, constants } = useLife();
  // Half the minimum height as radius gives round ends: 22 for a height of 44. Bar and words share
  // it, so the chosen word's ground fits the bar's ends.
  const round = { minHeight: constants.touch, borderRadius: constants.touch / 2 };
  return (
    <View
      role="radiogroup"
      aria-label={label}
      style={[styles.row, round, { backgroundColor: constants.btnDisableBgColor, opacity: disabled ? 0.5 : 1 }]}
    >
      {choices.map((choice, index) => {
        const isChosen = index === selectedIndex;
        const ground = isChosen && { backgroundColor: constants.btnActiveBgColor };
        return (
          <Touch
            key={choice}
            role="radio"
            label={choice}
            aria-checked={isChosen}
            disabled={disabled}
            onPress={() => !isChosen && onChangeFn(index)}
            style={[styles.centred, round, { paddingHorizontal: constants.space.l }, ground]}
          >
            <Text style={isChosen ? styles.button_text : styles.value}>{choice}</Text>
          </Touch>
        );
      })}
    </View>
  );
}

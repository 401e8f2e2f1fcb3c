/*
 * Draws tiles that behave as radio buttons for one value. The choice itself stays with the caller:
 * a press only hands the tile's value to `onChoose`, and the tile lights up once that value comes
 * back as `chosen`.
 */
import { Text, View } from 'react-native';

import { type Icon, styled } from '../icons/life';
import { useLife } from '../theme/LifeTheme';
import { Touch } from './Touch';

interface Props<Value> {
  /** What is chosen: "Mode". */
  label: string;
  /**
   * The names double as React keys, so no two in a list may be alike.
   */
  choices: readonly (readonly [value: Value, name: string])[];
  chosen: Value | undefined;
  onChoose: (value: Value) => void;
  /** Stands over the name. */
  icon?: (value: Value) => Icon | undefined;
  disabled?: boolean;
}

/** A tile for each answer, of which one holds. */
export function ChoiceTiles<Value>({ label, choices, chosen, onChoose, icon, disabled }: Props<Value>) {
  const { styles, constants } = useLife();
  return (
    <View role="radiogroup" aria-label={label} style={styles.option_row}>
      {choices.map(([value, name]) => {
        // Compared by identity, so a value that is an object must be the same instance in
        // `choices` and `chosen`.
        const isChosen = value === chosen;
        const picture = icon?.(value);
        const ink = isChosen && { color: constants.onActiveColor };
        return (
          <Touch
            key={name}
            role="radio"
            label={name}
            aria-checked={isChosen}
            disabled={disabled}
            onPress={() => onChoose(value)}
            style={[styles.option, isChosen && { backgroundColor: constants.btnActiveBgColor }]}
          >
            {picture && styled(picture, [styles.option_icon, ink])}
            <Text style={[styles.option_text, ink]}>{name}</Text>
          </Touch>
        );
      })}
    </View>
  );
}

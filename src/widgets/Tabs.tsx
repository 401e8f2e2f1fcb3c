/*
 * Draws choices side by side as a radio group and marks the one that equals the chosen value. It
 * keeps no state: a press only reports a value, and the mark moves once the owner passes that
 * value back. Pressing the marked choice reports it again.
 */
import { Text, View } from 'react-native';

import { useLife } from '../theme/LifeTheme';
import { Touch } from './Touch';

interface TabsProps<Value extends string> {
  label: string;
  /**
   * Entries may carry more items, but only the first two are read here. Values serve as React
   * keys, so they must differ.
   */
  choices: readonly (readonly [value: Value, name: string, ...unknown[]])[];
  /**
   * A value that none of the choices has leaves them all unmarked.
   */
  chosen: Value;
  onChoose: (value: Value) => void;
}

/** A row of words of which one holds. */
export function Tabs<Value extends string>({ label, choices, chosen, onChoose }: TabsProps<Value>) {
  const { styles, constants } = useLife();
  return (
    <View
      role="radiogroup"
      aria-label={label}
      style={[
        styles.row,
        {
          width: styles.main_chartpanel_chart.width,
          borderRadius: constants.space.m,
          backgroundColor: constants.btnBgColor,
        },
      ]}
    >
      {choices.map(([value, name]) => (
        <Touch
          key={value}
          role="radio"
          label={name}
          aria-checked={value === chosen}
          onPress={() => onChoose(value)}
          style={[
            styles.centred,
            styles.fill,
            { height: constants.touch, borderRadius: constants.space.m },
            value === chosen && { backgroundColor: constants.btnActiveBgColor },
          ]}
        >
          <Text style={[styles.value, value === chosen && { color: 'white' }]}>{name}</Text>
        </Touch>
      ))}
    </View>
  );
}

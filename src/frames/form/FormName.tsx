/*
 * Edits a name that the caller owns, by typing or by tapping a suggestion. Both ways meet in
 * `change`, which clears the message on show and hands the name up; the new `value` then comes
 * back as a prop. Suggestions depend on that value alone, so they vanish with the first letter and
 * return when the field is emptied.
 */
import { useRef } from 'react';
import { Text, TextInput, View } from 'react-native';

import { forgetMessage } from '../../control/infoMessage';
import { useLife } from '../../theme/LifeTheme';
import { SidewaysScroll } from '../../widgets/SidewaysScroll';
import { Touch } from '../../widgets/Touch';

interface Props {
  value: string;
  /** Tidies what is typed: `validatorInputName15` or another of the validators. */
  tidy: (text: string, fallback: string) => string;
  /**
   * Must store the name: the field shows `value`, so a name that isn't kept is undone.
   */
  onChange: (name: string) => void;
  placeholder: string;
  /**
   * Limits typing in the field; suggestions don't pass through it.
   */
  maxLength: number;
  /** Names to take with one tap, for as long as there is none. */
  suggestions?: readonly string[];
}

/** The first line of a form. */
export function FormName({ value, tidy, onChange, placeholder, maxLength, suggestions = [] }: Props) {
  const { styles, constants } = useLife();
  const input = useRef<TextInput>(null);
  // Typed text arrives here tidied, a suggestion exactly as it was given, so the caller should
  // pass names that already fit. They also serve as React keys and must differ from each other.
  // The message is cleared first, so one that `onChange` raises stays.
  const change = (name: string) => {
    forgetMessage(); // it may ask for a name
    onChange(name);
  };
  return (
    <View>
      <View style={[styles.listRow, { width: '100%' }]}>
        <Text style={styles.strong}>Name</Text>
        <TextInput
          ref={input}
          aria-label="Name"
          value={value}
          onChangeText={(text) => change(tidy(text, ''))}
          placeholder={placeholder}
          placeholderTextColor={constants.secondaryTextColor}
          maxLength={maxLength}
          autoCapitalize="words"
          autoCorrect={false}
          returnKeyType="done"
          underlineColorAndroid="transparent"
          style={[styles.text, styles.fill, { textAlign: 'right', height: constants.touch }]}
        />
      </View>
      {value === '' && suggestions.length > 0 && (
        <SidewaysScroll
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={{ gap: constants.space.s, padding: constants.space.m }}
        >
          {suggestions.map((name) => (
            <Touch
              key={name}
              label={name}
              onPress={() => change(name)}
              style={[
                styles.centred,
                styles.raised,
                { minHeight: constants.touch, paddingHorizontal: constants.space.m },
              ]}
            >
              <Text style={styles.text}>{name}</Text>
            </Touch>
          ))}
        </SidewaysScroll>
      )}
    </View>
  );
}

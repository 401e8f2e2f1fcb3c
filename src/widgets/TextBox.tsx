import { StyleSheet, TextInput, type TextInputProps } from 'react-native';

import { useLife } from '../theme/LifeTheme';

interface Props extends TextInputProps {
  /** What is typed there. */
  label: string;
}

/** A field that stands by itself, without the line and the title that fields of a form have. */
export function TextBox({ label, style, ...field }: Props) {
  const { styles, constants } = useLife();
  return (
    <TextInput
      aria-label={label}
      placeholderTextColor={constants.secondaryTextColor}
      autoCorrect={false}
      returnKeyType="done"
      underlineColorAndroid="transparent"
      {...field}
      style={[
        styles.text,
        {
          minHeight: constants.touch,
          paddingHorizontal: constants.space.m,
          borderRadius: constants.space.s,
          borderWidth: StyleSheet.hairlineWidth, // it may have the colour of the card that it lies on
          borderColor: constants.secondaryTextColorDim,
          backgroundColor: constants.btnBgColor,
        },
        style,
      ]}
    />
  );
}

import { type ReactNode, type Ref, type RefObject, useImperativeHandle, useRef, useState } from 'react';
import { Text, TextInput, type TextInputProps, View } from 'react-native';

import { type LifeTheme, useLife } from '../theme/LifeTheme';
import { useOwnStyles } from '../theme/useOwnStyles';
import { TapArea } from './TapArea';
import { Touch } from './Touch';

const words: TextInputProps = { autoCapitalize: 'words', maxLength: 100 };
/** What each kind of text needs of the keyboard. */
const fields = {
  email: { keyboardType: 'email-address', maxLength: 100, returnKeyType: 'next' },
  phone: { keyboardType: 'phone-pad', maxLength: 10, returnKeyType: 'next' },
  password: { maxLength: 100, returnKeyType: 'done' },
  installercode: { autoCapitalize: 'words', maxLength: 6 },
  firstname: words,
  lastname: words,
  address: words,
  company: words,
  purchasedfrom: words,
  wifi: { maxLength: 127, returnKeyType: 'next' },
  name: { autoCapitalize: 'words', maxLength: 16 },
  number: { keyboardType: 'number-pad', maxLength: 16 },
} satisfies Record<string, TextInputProps>;
export type FieldKind = keyof typeof fields;

const parts = ({ styles, constants }: LifeTheme) =>
  ({
    field: {
      width: '100%',
      minHeight: Math.round(76 * constants.zoomfactor),
      paddingHorizontal: constants.space.m,
    },
    input: {
      ...styles.row,
      minHeight: constants.touch,
      borderBottomWidth: styles.line.height,
      borderBottomColor: constants.secondaryTextColorDim,
    },
    text: { ...styles.strong, ...styles.fill, minHeight: constants.touch, outlineWidth: 0 },
    below: { ...styles.note, marginVertical: constants.space.xs },
  }) as const;

type FormField = RefObject<TextInput | null>;

interface FormTextInputProps {
  /** Decides on keyboard, length and capitals. */
  inputType: FieldKind;
  inputtitle: string;
  defaultvalue?: string;
  placeholder?: string;
  onChangeText: (text: string) => void;
  onBlur?: (() => void) | null;
  /** On the button that shows a password. */
  rightIcon?: ReactNode;
  autofocus?: boolean;
  /** What a password manager fills in here: "username", "current-password" … */
  autocomplete?: TextInputProps['autoComplete'];
  /** By default what the kind of field allows. */
  maxlength?: number;
  /** What is wrong with the text; stands beneath it. */
  problem?: string;
  inputref?: Ref<TextInput>;
  /** The field that the return key leads to. */
  nextref?: FormField;
  /** What the return key does in the last field. */
  onSubmit?: () => void;
}

/** A form's field with its title above. A password has a button that shows it; an address is edited up to its first comma. */
export function FormTextInput({
  inputType,
  inputtitle,
  defaultvalue = '',
  onChangeText,
  onBlur,
  ...rest
}: FormTextInputProps) {
  const { rightIcon, autofocus, inputref, nextref, autocomplete, problem, onSubmit } = rest;
  const { styles, constants } = useLife();
  const own = useOwnStyles(parts);
  const field = useRef<TextInput>(null);
  useImperativeHandle(inputref, () => field.current as TextInput);

  const [isFocused, setFocused] = useState(false);
  const lineColor = problem ? constants.dangerColor : isFocused && constants.activeInkColor;

  const isPassword = inputType === 'password';
  const [hidden, setHidden] = useState(true);

  const comma = inputType === 'address' ? defaultvalue.indexOf(',') : -1;
  const focus = () => field.current?.focus();

  return (
    <View style={own.field}>
      <TapArea onTap={focus} style={{ paddingTop: constants.space.s }}>
        <Text style={styles.note}>{inputtitle}</Text>
      </TapArea>
      <View style={[own.input, !!lineColor && { borderBottomColor: lineColor }]}>
        <TextInput
          ref={field}
          aria-label={inputtitle}
          aria-invalid={!!problem}
          autoComplete={autocomplete}
          autoCapitalize="none"
          {...fields[inputType]}
          {...(rest.maxlength && { maxLength: rest.maxlength })}
          defaultValue={comma < 0 ? defaultvalue : defaultvalue.slice(0, comma)}
          placeholder={rest.placeholder}
          placeholderTextColor={constants.secondaryTextColor}
          selectionColor={constants.secondaryTextColorDim}
          underlineColorAndroid="transparent"
          autoCorrect={false}
          secureTextEntry={isPassword && hidden}
          autoFocus={autofocus}
          // Phones put a blank behind an address that they have suggested.
          onChangeText={(text) => onChangeText(inputType === 'email' ? text.trim() : text)}
          onFocus={() => setFocused(true)}
          onBlur={() => {
            setFocused(false);
            onBlur?.();
          }}
          onSubmitEditing={() => (nextref ? nextref.current?.focus() : onSubmit?.())}
          submitBehavior={nextref ? 'submit' : 'blurAndSubmit'}
          blurOnSubmit={!!onBlur} // for browsers: a message that comes then gives the focus back to the field
          style={own.text}
        />
        {!!rightIcon && (
          <Touch
            label={hidden ? 'Show password' : 'Hide password'}
            onPress={() => setHidden(!hidden)}
            style={styles.touch}
          >
            {rightIcon}
          </Touch>
        )}
      </View>
      {!!problem && (
        <Text role="alert" style={[own.below, { color: constants.dangerColor }]}>
          {problem}
        </Text>
      )}
      {comma >= 0 && <Text style={own.below}>{defaultvalue.slice(comma + 1).trim()}</Text>}
    </View>
  );
}

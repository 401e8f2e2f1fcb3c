import { type PropsWithChildren, useRef, useState } from 'react';
import { type HostInstance, type StyleProp, TextInput, type TextStyle, type ViewStyle } from 'react-native';

import { goTo } from '../platform/focus';
import { validatorInputName15 } from '../values/validators';
import { Touch } from './Touch';

interface Props {
  /** What the field is called. */
  label: string;
  /** What a tap does, for people who don't see it. */
  says: string;
  /** What the field begins with. */
  text: string;
  onDone: (text: string) => void;
  style?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
}

/**
 * A name that becomes a field when it's tapped, and takes no sign that a hub couldn't keep. Who leaves the field without the
 * return key changes nothing.
 */
export function TapToName({ label, says, text, onDone, style, inputStyle, children }: PropsWithChildren<Props>) {
  const [typed, setTyped] = useState<string>();
  const isLeftByKey = useRef(false);
  const leave = () => {
    isLeftByKey.current = true;
    setTyped(undefined);
  };
  /** The keys go on where they were. */
  const takeKeys = (name: HostInstance | null) => {
    if (name && isLeftByKey.current) goTo(name);
    if (name) isLeftByKey.current = false;
  };
  if (typed === undefined) {
    return (
      <Touch ref={takeKeys} label={says} onPress={() => setTyped(text)} style={style}>
        {children}
      </Touch>
    );
  }
  return (
    <TextInput
      aria-label={label}
      placeholder={`${label}:`}
      value={typed}
      onChangeText={(next) => setTyped(validatorInputName15(next.replaceAll('|', ' '), ''))}
      onSubmitEditing={() => {
        leave();
        onDone(typed);
      }}
      onBlur={() => setTyped(undefined)}
      onKeyPress={({ nativeEvent }) => nativeEvent.key === 'Escape' && leave()}
      autoFocus
      maxLength={15}
      autoCapitalize="none"
      autoCorrect={false}
      returnKeyType="done"
      underlineColorAndroid="transparent"
      style={inputStyle}
    />
  );
}

import { createContext, use } from 'react';
import { KeyboardAvoidingView, type ViewProps } from 'react-native';

import { IS_ANDROID_DEVICE } from '../platform/device';
import { useLife } from '../theme/LifeTheme';

/** How far below the screen's upper edge pages begin: where the keyboard is, phones tell from there. */
export const PageTopContext = createContext(0);

/** The body of a page, which the keyboard makes smaller. On iOS the scrolling views see to themselves that it covers nothing. */
export function AboveKeyboard(props: ViewProps) {
  const { styles } = useLife();
  return (
    <KeyboardAvoidingView
      enabled={IS_ANDROID_DEVICE}
      behavior="padding"
      keyboardVerticalOffset={use(PageTopContext)}
      role="main"
      style={styles.fill}
      {...props}
    />
  );
}

import type { PropsWithChildren } from 'react';
import { KeyboardAvoidingView } from 'react-native';

import { IS_ANDROID_DEVICE } from '../platform/device';
import { useLife } from '../theme/LifeTheme';

/** The body of a page, which the keyboard makes smaller. On iOS the scrolling views see to themselves that it covers nothing. */
export function AboveKeyboard({ children }: PropsWithChildren) {
  const { styles } = useLife();
  return (
    <KeyboardAvoidingView enabled={IS_ANDROID_DEVICE} behavior="padding" role="main" style={styles.fill}>
      {children}
    </KeyboardAvoidingView>
  );
}

import { type ComponentProps, useEffect, useState } from 'react';
import { Animated, Keyboard, StyleSheet } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

import { Inert } from './Inert';
import type { Overlay as OtherOverlay } from './Overlay';

const FADE = 200;

/** As Overlay.tsx. iOS drops a modal that is asked for while another one is open or closing: these lie over each other. */
export function Overlay({ visible, onBack, children }: ComponentProps<typeof OtherOverlay>) {
  const [opacity] = useState(() => new Animated.Value(0));
  const [isThere, setThere] = useState(visible);
  if (visible && !isThere) setThere(true);

  useEffect(() => {
    if (visible) Keyboard.dismiss(); // it would lie over this
    const fade = Animated.timing(opacity, { toValue: visible ? 1 : 0, duration: FADE, useNativeDriver: true });
    fade.start(({ finished }) => finished && setThere(visible));
  }, [visible, opacity]);

  if (!isThere) return null;
  return (
    <FullWindowOverlay>
      <Animated.View onAccessibilityEscape={onBack} style={[StyleSheet.absoluteFill, { opacity }]}>
        <Inert isInert={!visible}>{children}</Inert>
      </Animated.View>
    </FullWindowOverlay>
  );
}

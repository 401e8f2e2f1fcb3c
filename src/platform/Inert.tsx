import { type PropsWithChildren, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

interface InertProps {
  isInert: boolean;
}

/**
 * Fills its place. While something lies over it, or it fades out, nothing in it takes a touch, a key or the focus, and
 * screen readers pass it by.
 */
export function Inert({ isInert, children }: PropsWithChildren<InertProps>) {
  const view = useRef<View>(null);
  useLayoutEffect(() => {
    // A browser takes the focus away only with the next picture: a second Enter may come before.
    const focused = globalThis.document?.activeElement as HTMLElement | null | undefined;
    if (isInert && focused && (view.current as unknown as HTMLElement).contains(focused)) focused.blur();
  }, [isInert]);
  return (
    <View
      ref={view}
      {...{ inert: isInert }} // for browsers
      accessibilityElementsHidden={isInert}
      importantForAccessibility={isInert ? 'no-hide-descendants' : 'auto'}
      style={[styles.all, isInert && styles.untouchable]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ all: { flex: 1 }, untouchable: { pointerEvents: 'none' } });

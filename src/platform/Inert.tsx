import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

interface InertProps {
  isInert: boolean;
}

/**
 * Fills its place. While something lies over it, or it fades out, nothing in it takes a touch, a key or the focus, and
 * screen readers pass it by.
 */
export const Inert = ({ isInert, children }: PropsWithChildren<InertProps>) => (
  <View
    {...{ inert: isInert }} // for browsers
    accessibilityElementsHidden={isInert}
    importantForAccessibility={isInert ? 'no-hide-descendants' : 'auto'}
    style={[styles.all, isInert && styles.untouchable]}
  >
    {children}
  </View>
);

const styles = StyleSheet.create({ all: { flex: 1 }, untouchable: { pointerEvents: 'none' } });

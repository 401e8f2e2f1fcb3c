import { View, type ViewProps } from 'react-native';

interface TapAreaProps extends Omit<ViewProps, 'onTouchEnd'> {
  /** Without it a tap falls through to what lies around. */
  onTap?: (() => void) | null;
}

/**
 * Takes taps that hit nothing of its own inside, but never the focus: for large areas that repeat what a
 * button does. A Pressable would be a stop for the keyboard, and its next Enter a surprise.
 */
export function TapArea({ onTap, ...view }: TapAreaProps) {
  return <View {...view} onStartShouldSetResponder={() => !!onTap} onResponderRelease={() => onTap?.()} />;
}

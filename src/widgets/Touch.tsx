import type { ComponentProps, ReactNode } from 'react';
import {
  type AccessibilityActionEvent,
  type GestureResponderEvent,
  Pressable,
  type PressableProps,
  type StyleProp,
  Text,
  View,
  type ViewStyle,
} from 'react-native';

import { IconLoading } from '../icons/life';
import { keepPlace } from '../platform/focus';
import { pressedState } from '../platform/pressed';
import { isStray } from '../platform/secondPress';
import { useLife } from '../theme/LifeTheme';
import { amongOthers, onKeys } from './keys';

export interface TouchProps extends Omit<PressableProps, 'style' | 'children' | 'onPress'> {
  ref?: ComponentProps<typeof Pressable>['ref'];
  /** What a person would call it; read out by screen readers. */
  label: string;
  /** What a press switches is on. */
  'aria-pressed'?: boolean;
  onPress?: (() => void) | null;
  onLongPress?: () => void;
  /** What a long press does, in a word or two. Who can't hold a finger down gets it in other ways, too. */
  longPressName?: string;
  style?: StyleProp<ViewStyle>;
  /** Shows that it is pressed: by default it dims. */
  pressedStyle?: ViewStyle;
  children?: ReactNode;
}

const dimmed = { opacity: 0.5 };

interface MenuEvent {
  nativeEvent: { pointerType?: string };
  defaultPrevented: boolean;
  preventDefault: () => void;
}

/** Props of an action that screen readers offer besides a press. */
export const spokenAction = (name: string, label: string, act: () => void) => ({
  accessibilityActions: [{ name, label }],
  onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) => nativeEvent.actionName === name && act(),
});

/**
 * Props that bring a long press about by other means, too: the right mouse button, the context menu key, and an action
 * that screen readers offer by this name.
 */
export const longPressAction = (label: string, act: () => void) => ({
  ...spokenAction('longpress', label, act),
  onContextMenu(event: MenuEvent) {
    const isByFinger = event.defaultPrevented || event.nativeEvent.pointerType === 'touch';
    event.preventDefault();
    if (!isByFinger) act(); // a finger's long press counts by itself
  },
});

/** Anything that is pressed, by finger or by key. */
export function Touch({
  label,
  role = 'button',
  'aria-pressed': isOn,
  onPress,
  onLongPress,
  longPressName,
  style,
  pressedStyle = dimmed,
  disabled,
  ...rest
}: TouchProps) {
  const press = (event: GestureResponderEvent) => {
    if (isStray(event)) return;
    keepPlace(event.currentTarget);
    onPress?.();
  };
  const isOneOfSeveral = role === 'radio' || role === 'tab';
  // A browser presses only buttons by the space bar.
  const keys = role !== 'button' && !disabled && onKeys({ ' ': () => onPress?.(), ...(isOneOfSeveral && amongOthers) });
  return (
    <Pressable
      role={role}
      aria-label={label}
      disabled={disabled}
      onPress={press}
      onLongPress={onLongPress}
      style={({ pressed }) => [style, pressed && pressedStyle]}
      {...keys}
      {...pressedState(isOn)}
      {...(longPressName && onLongPress && !disabled && longPressAction(longPressName, onLongPress))}
      {...rest}
    />
  );
}

interface ButtonProps extends Omit<TouchProps, 'label' | 'children'> {
  title: string;
  /** What it has set off is under way: a spinner turns in place of its text. */
  loading?: boolean;
}

/** A button with its text on the active colour. */
export function Button({ title, style, disabled, loading, ...rest }: ButtonProps) {
  const { styles, constants } = useLife();
  return (
    <Touch
      label={title}
      aria-busy={loading}
      disabled={disabled || loading}
      style={[styles.button, disabled && !loading && dimmed, style]}
      {...rest}
    >
      {loading ? (
        <IconLoading style={[styles.icon, { color: constants.onActiveColor }]} />
      ) : (
        <Text style={styles.button_text}>{title}</Text>
      )}
    </Touch>
  );
}

/** The button at the end of a page: as wide as a phone's, in the middle of wider screens. */
export function PageButton(props: ButtonProps) {
  const { constants } = useLife();
  return (
    <View style={{ alignItems: 'center', padding: constants.space.m }}>
      <Button {...props} style={{ width: '100%', maxWidth: 480 * constants.zoomfactor }} />
    </View>
  );
}

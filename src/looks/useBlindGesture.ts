/** How a finger drives a blind: a swipe up or down, or a tap that stops it or sends it to the farther end. */
import { useEffect, useRef } from 'react';
import type { AccessibilityActionEvent, GestureResponderEvent } from 'react-native';

import type { Control } from '../data';
import { blindMotion, driveBlind, stopBlind } from '../devices/blind';
import { useStillPage } from '../widgets/ControlsScroll';
import { onKeys } from '../widgets/keys';
import { longPressAction } from '../widgets/Touch';

const LONG_PRESS = 1500;
/** A finger that moves farther means no long press. */
const STILL = 5;

type Gesture = 'up' | 'down' | 'tap' | undefined;

/** How far a finger may stray in a tap on something of this height. */
const tolerance = (height: number) => height / 10;

/** What a finger's way down (or, below zero, up) over something of this height means. */
export function gestureOf(way: number, height: number): Gesture {
  if (way < -height / 3) return 'up';
  if (way > height / 3) return 'down';
  return Math.abs(way) < tolerance(height) ? 'tap' : undefined;
}

interface Press {
  /** Others that touch the blind meanwhile mean nothing. */
  finger?: string | number;
  x: number;
  y: number;
  timer?: ReturnType<typeof setTimeout>;
  /** It was a long one, or went sideways. */
  isOver?: true;
}

/** Props of the view that the finger moves over. */
export function useBlindGesture(control: Control, height: number, onLongPress?: () => void) {
  const press = useRef<Press>({ x: 0, y: 0 });
  const fingerOf = ({ nativeEvent: { changedTouches } }: GestureResponderEvent) =>
    changedTouches.find(({ identifier }) => identifier === press.current.finger);
  useEffect(() => () => clearTimeout(press.current.timer), []);

  const act = (gesture: Gesture) => {
    const { heading, openness = 0 } = blindMotion(control);
    if (gesture === 'tap' && heading) stopBlind(control);
    else if (gesture) driveBlind(control, gesture === 'tap' ? (openness >= 0.5 ? 'down' : 'up') : gesture);
  };
  const tap = () => act('tap');

  const more = onLongPress && longPressAction('Open', onLongPress);
  return {
    accessible: true,
    tabIndex: 0 as const,
    ...onKeys({ Enter: tap, ' ': tap, ArrowUp: () => act('up'), ArrowDown: () => act('down') }),
    ...more,
    accessibilityActions: [{ name: 'activate' }, ...(more?.accessibilityActions ?? [])],
    onAccessibilityAction: (event: AccessibilityActionEvent) =>
      event.nativeEvent.actionName === 'activate' ? tap() : more?.onAccessibilityAction(event),
    onStartShouldSetResponder: () => true,
    ...useStillPage(({ nativeEvent: { identifier: finger, pageX: x, pageY: y } }) => {
      const longPress = () => {
        press.current.isOver = true;
        onLongPress?.();
      };
      press.current = { finger, x, y, timer: setTimeout(longPress, LONG_PRESS) };
    }),
    onResponderMove(event: GestureResponderEvent) {
      const at = fingerOf(event);
      if (!at) return;
      const { x, y, timer } = press.current;
      if (Math.abs(at.pageX - x) > STILL || Math.abs(at.pageY - y) > STILL) clearTimeout(timer);
      if (Math.abs(at.pageX - x) > tolerance(height)) press.current.isOver = true;
    },
    onResponderEnd(event: GestureResponderEvent) {
      const at = fingerOf(event);
      if (!at) return;
      clearTimeout(press.current.timer);
      if (!press.current.isOver) act(gestureOf(at.pageY - press.current.y, height));
      press.current.finger = undefined;
    },
    onResponderTerminate: () => clearTimeout(press.current.timer),
  };
}

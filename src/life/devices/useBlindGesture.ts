/** How a finger drives a blind: a swipe up or down, or a tap that stops it or sends it to the farther end. */
import { useEffect, useEffectEvent, useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

import type { Control } from '../../data';
import { blindPosition, blindWay, driveBlind, stopBlind } from '../../devices/blind';
import { useStillPage } from '../../widgets/ControlsScroll';
import { onKeys } from '../../widgets/keys';

const LONG_PRESS = 1500;
/** A finger that moves farther means no long press. */
const STILL = 5;
/** A blind that hasn't moved for so long has been stopped by somebody else. */
const STANDSTILL = 10_000;

type Gesture = 'up' | 'down' | 'tap' | undefined;

/** What a finger's way down (or, below zero, up) over something of this height means. */
export function gestureOf(way: number, height: number): Gesture {
  if (way < -height / 3) return 'up';
  if (way > height / 3) return 'down';
  return Math.abs(way) < height / 10 ? 'tap' : undefined;
}

interface Press {
  x: number;
  y: number;
  timer?: ReturnType<typeof setTimeout>;
  /** It was a long one. */
  isOver?: true;
}

/** Props of the view that the finger moves over. */
export function useBlindGesture(control: Control, height: number, onLongPress?: () => void) {
  const { row, reported, loading, dismiss } = control;
  const press = useRef<Press>({ x: 0, y: 0 });
  const position = blindPosition(reported);

  const start = useRef(position);
  const standStill = useEffectEvent(dismiss);
  useEffect(() => {
    if (!loading) start.current = position;
    // One that hasn't moved at all has not been stopped: the time-out will tell.
    if (position === start.current) return;
    const timer = setTimeout(() => standStill(), STANDSTILL);
    return () => clearTimeout(timer);
  }, [loading, position]);
  useEffect(() => () => clearTimeout(press.current.timer), []);

  const act = (gesture: Gesture) => {
    if (gesture !== 'tap') return gesture && driveBlind({ ...control, row: reported }, gesture);
    if (loading || blindWay(control) !== 0) stopBlind(control);
    else driveBlind(control, blindPosition(row) >= 50 ? 'down' : 'up');
  };
  const tap = () => act('tap');

  return {
    accessible: true,
    tabIndex: 0 as const,
    ...onKeys({ Enter: tap, ' ': tap, ArrowUp: () => act('up'), ArrowDown: () => act('down') }),
    accessibilityActions: [{ name: 'activate' }],
    onAccessibilityAction: tap,
    onStartShouldSetResponder: () => true,
    ...useStillPage(({ nativeEvent: { pageX: x, pageY: y } }) => {
      const longPress = () => {
        press.current.isOver = true;
        onLongPress?.();
      };
      press.current = { x, y, timer: setTimeout(longPress, LONG_PRESS) };
    }),
    onResponderMove({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) {
      const { x, y, timer } = press.current;
      if (Math.abs(pageX - x) > STILL || Math.abs(pageY - y) > STILL) clearTimeout(timer);
    },
    onResponderRelease({ nativeEvent: { pageY } }: GestureResponderEvent) {
      clearTimeout(press.current.timer);
      if (!press.current.isOver) act(gestureOf(pageY - press.current.y, height));
    },
    onResponderTerminate: () => clearTimeout(press.current.timer),
  };
}

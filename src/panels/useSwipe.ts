import { useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

/** How far a finger must go, and how much further sideways than up or down. */
const LEAST = 50;
const SLOPE = 2;

/**
 * Handlers for the view that covers a panel: a swipe to the left leads forward, one to the right back. Dials and
 * sliders keep the finger that they have got hold of.
 */
export function useSwipe(onSwipe: (way: 'forward' | 'back') => void) {
  const start = useRef({ x: 0, y: 0 });
  const distance = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => ({
    x: pageX - start.current.x,
    y: pageY - start.current.y,
  });
  const isSwipe = (event: GestureResponderEvent) => {
    const { x, y } = distance(event);
    return Math.abs(x) > LEAST && Math.abs(x) > SLOPE * Math.abs(y);
  };
  return {
    onStartShouldSetResponderCapture: ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
      start.current = { x: pageX, y: pageY };
      return false;
    },
    onMoveShouldSetResponder: isSwipe,
    onResponderRelease: (event: GestureResponderEvent) => {
      if (isSwipe(event)) onSwipe(distance(event).x < 0 ? 'forward' : 'back');
    },
  };
}

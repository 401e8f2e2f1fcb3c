import { useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

/** Leaves up and down to the browser, which scrolls the page by it, and two fingers, which enlarge it. A mouse that is drawn over texts selects none. */
const panY: object = { touchAction: 'pan-y pinch-zoom', userSelect: 'none' };

const START = 12;
const SWIPE = 30;

/**
 * Props of a view over which a finger may be drawn sideways, by `least` points. What lies in it is pressed as ever, and
 * vertical scrolling goes on.
 */
export function useSwipe(onSwipe: (to: 'left' | 'right') => void, least = SWIPE) {
  const start = useRef({ x: 0, y: 0 });
  const way = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => [
    pageX - start.current.x,
    pageY - start.current.y,
  ];

  return {
    style: panY,
    onStartShouldSetResponderCapture({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent) {
      start.current = { x, y };
      return false;
    },
    onMoveShouldSetResponderCapture(event: GestureResponderEvent) {
      const [x = 0, y = 0] = way(event);
      return Math.abs(x) > START && Math.abs(x) > 2 * Math.abs(y);
    },
    onResponderTerminationRequest: () => false,
    onResponderRelease(event: GestureResponderEvent) {
      const [x = 0, y = 0] = way(event);
      if (Math.abs(x) > least && Math.abs(x) > Math.abs(y)) onSwipe(x < 0 ? 'left' : 'right');
    },
  };
}

import type { GestureResponderEvent } from 'react-native';

/** How long somebody who presses twice takes at most, and how far the finger wanders meanwhile. */
const PAUSE = 400;
const NEAR = 30;

let first: { on: unknown; at: number; x: number; y: number } | undefined;

/** The second of two quick presses, on something that the first has brought there: nobody has seen it yet. */
export function isStray({ currentTarget: on, nativeEvent }: GestureResponderEvent): boolean {
  const { pageX: x, pageY: y } = nativeEvent;
  const at = performance.now();
  const isNear = !!first && at - first.at < PAUSE && Math.hypot(x - first.x, y - first.y) < NEAR;
  if (isNear && first?.on !== on) return true;
  first = { on, at, x, y };
  return false;
}

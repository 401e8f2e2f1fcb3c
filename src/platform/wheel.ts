import type { HostInstance } from 'react-native';

export interface WheelTurn {
  /** How far it has been turned, in points of a page that would scroll. */
  x: number;
  y: number;
  /** Where the mouse is on the page. */
  pageX: number;
  /** Two fingers on a touchpad have been drawn apart or together. */
  isPinch: boolean;
}

/** Tells of a mouse's wheel over something, until the result is called. The page doesn't scroll by what `turn` takes. */
export function watchWheel(_place: HostInstance | null, _turn: (turn: WheelTurn) => boolean): () => void {
  return () => {};
}

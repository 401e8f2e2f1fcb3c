import type { GestureResponderEvent } from 'react-native';

export interface Point {
  x: number;
  y: number;
}

/**
 * Props for a drawn element that report where it was pressed, in page positions: the element's own
 * locationX and locationY mean different things on iOS (its box) and Android (the whole drawing).
 */
export function onPressInAt(listener: (page: Point) => void): object {
  return {
    onPressIn: ({ nativeEvent }: GestureResponderEvent) => listener({ x: nativeEvent.pageX, y: nativeEvent.pageY }),
  };
}

import type { Point } from './press';

/** As press.ts: in a browser drawn elements never get onPressIn, only the browser's own events. */
export function onPressInAt(listener: (page: Point) => void): object {
  return {
    onPointerDown: ({ nativeEvent }: { nativeEvent: PointerEvent }) =>
      listener({ x: nativeEvent.pageX, y: nativeEvent.pageY }),
  };
}

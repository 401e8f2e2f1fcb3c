import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { GestureResponderEvent, NativeTouchEvent, View as NativeView } from 'react-native';

import { watchWheel } from '../../platform/wheel';
import { clamp } from '../../values/numbers';
import { useStillPage } from '../ControlsScroll';
import { onKeys } from '../keys';
import { isPan, panned, type Stretch, type View, wholeView, windowOf, zoomed } from './chartView';

interface Options {
  /** Samples. */
  count: number;
  /** How wide the drawing is, in points. */
  width: number;
  stretch: Stretch;
}

interface Touch {
  finger: NativeTouchEvent['identifier'];
  x: number;
  since: number;
  /** The view when the finger came down, and again when a second one did. */
  base: View;
  pinch?: { distance: number; at: number };
}

/** Fingers that touch each other would draw a chart apart at the first move. */
const CLOSE = 40;
/** What a key or a button draws the samples apart by. */
const STEP = 1.6;

/**
 * Two fingers, the wheel or keys draw the samples apart, one finger moves them, a tap or the arrow keys choose one. Up and
 * down the page scrolls.
 */
export function useChartGesture({ count, width, stretch }: Options) {
  const [view, setView] = useState(wholeView);
  const [tagged, setTagged] = useState<number>();
  const touch = useRef<Touch>(undefined);
  const drawing = useRef<NativeView>(null);
  const [from, to] = windowOf(view, count);

  /** Where on the drawing's width, from 0 to 1. */
  const partAt = (pageX: number) => clamp((pageX - (drawing.current?.getBoundingClientRect().left ?? 0)) / width, 0, 1);
  const sampleAt = (pageX: number) => clamp(Math.floor(from + partAt(pageX) * (to - from)), from, to - 1);

  /** A hand that holds the screen by its edge draws nothing apart. */
  const isOnChart = ({ pageX, pageY }: NativeTouchEvent) => {
    const { left = 0, right = 0, top = 0, bottom = 0 } = drawing.current?.getBoundingClientRect() ?? {};
    return pageX >= left && pageX <= right && pageY >= top && pageY <= bottom;
  };

  /** The finger that came down first, and another one on the chart. */
  const fingersIn = ({ nativeEvent: { touches } }: GestureResponderEvent) => {
    const held = touch.current;
    const one = touches.find(({ identifier }) => identifier === held?.finger);
    if (!held || !one) return undefined;
    return { held, one, other: touches.find((each) => each !== one && (held.pinch || isOnChart(each))) };
  };

  const isForChart = (event: GestureResponderEvent) => {
    const fingers = fingersIn(event);
    if (!fingers) return false;
    const { held, one, other } = fingers;
    return !!other || isPan(one.pageX - held.x, event.nativeEvent.timestamp - held.since);
  };

  const move = (event: GestureResponderEvent) => {
    const fingers = fingersIn(event);
    if (!fingers) return;
    const { held, one, other } = fingers;
    if (other) {
      const distance = Math.max(CLOSE, Math.hypot(one.pageX - other.pageX, one.pageY - other.pageY));
      if (!held.pinch) {
        held.base = view;
        held.pinch = { distance, at: partAt((one.pageX + other.pageX) / 2) };
      }
      const { pinch, base } = held;
      setView(zoomed(base, distance / (stretch.usual ?? pinch.distance), pinch.at, count, stretch));
    } else if (!held.pinch) setView(panned(held.base, (one.pageX - held.x) / width, count));
  };

  const turnWheel = useEffectEvent(({ x, y, pageX, isPinch }: Parameters<Parameters<typeof watchWheel>[1]>[0]) => {
    const isSideways = Math.abs(x) > Math.abs(y);
    const next = isSideways
      ? panned(view, -x / width, count)
      : zoomed(view, Math.exp(-y * (isPinch ? 0.01 : 0.002)), partAt(pageX), count, stretch);
    setView(next);
    // Who scrolls down the page, and comes by a chart that shows all it has, goes on scrolling.
    return isPinch || next.zoom > 1 || view.zoom > 1;
  });
  useEffect(() => watchWheel(drawing.current, (turn) => turnWheel(turn)), []);

  /** Around the chosen sample, if it is in view. */
  const zoom = (factor: number) => {
    const isInView = tagged !== undefined && tagged >= from && tagged < to;
    setView(zoomed(view, factor, isInView ? (tagged - from) / (to - from) : 0.5, count, stretch));
  };
  const step = (way: number) => {
    const next = clamp((tagged ?? from - (way > 0 ? 1 : 0)) + way, 0, count - 1);
    setTagged(next);
    if (next < from || next >= to) setView({ ...view, start: clamp(next - (to - from) + 1, 0, next) });
  };

  const { style, ...still } = useStillPage();
  return {
    window: [from, to] as const,
    /** The sample whose figures are shown. */
    tagged: tagged !== undefined && tagged < count ? tagged : undefined,
    /** Undefined where the chart can't be drawn further apart, or together. */
    zoomIn: view.zoom < stretch.maxZoom ? () => zoom(STEP) : undefined,
    zoomOut: view.zoom > 1 ? () => zoom(1 / STEP) : undefined,
    style: { ...style, touchAction: 'pan-y' } as object, // in a browser two fingers would enlarge the page
    /** For the view around the drawing, which takes from it the fingers that aren't for the page. */
    around: { onMoveShouldSetResponderCapture: isForChart, ...still, onResponderMove: move },
    gesture: {
      ref: drawing,
      onStartShouldSetResponder: () => true,
      onResponderGrant({ nativeEvent: { identifier, pageX, timestamp } }: GestureResponderEvent) {
        touch.current = { finger: identifier, x: pageX, since: timestamp, base: view };
      },
      onResponderRelease: () => setTagged(touch.current && sampleAt(touch.current.x)),
      ...onKeys({
        ArrowLeft: () => step(-1),
        ArrowRight: () => step(1),
        Home: () => step(-count),
        End: () => step(count),
        '+': () => zoom(STEP),
        '=': () => zoom(STEP), // the same key without shift
        '-': () => zoom(1 / STEP),
        Escape: () => setTagged(undefined),
      }),
      accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
      onAccessibilityAction: ({ nativeEvent }: { nativeEvent: { actionName: string } }) =>
        step(nativeEvent.actionName === 'increment' ? 1 : -1),
    },
  };
}

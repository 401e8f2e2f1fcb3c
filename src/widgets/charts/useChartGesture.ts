import { useRef, useState } from 'react';
import type { GestureResponderEvent, View as NativeView } from 'react-native';

import { clamp } from '../../values/numbers';
import { useStillPage } from '../ControlsScroll';
import { onKeys } from '../keys';
import { isPan, type Pace, panned, pinched, type View, wholeView, windowOf } from './chartView';

interface Options {
  /** Samples. */
  count: number;
  /** Of what is drawn, in points. */
  width: number;
  pace: Pace;
}

interface Touch {
  x: number;
  since: number;
  base: View;
  mode?: 'pinch' | 'pan';
  /** The sample between two fingers. */
  centre?: number;
}

/** Two fingers draw the samples apart, one moves them, a tap or the arrow keys choose one. */
export function useChartGesture({ count, width, pace }: Options) {
  const [view, setView] = useState(wholeView);
  const [tagged, setTagged] = useState<number>();
  const touch = useRef<Touch>(undefined);
  const drawing = useRef<NativeView>(null);
  const [from, to] = windowOf(view, count);

  const left = () => drawing.current?.getBoundingClientRect().left ?? 0;
  const sampleAt = (x: number) => clamp(Math.floor(from + (x / width) * (to - from)), from, to - 1);

  const move = ({ nativeEvent: { touches = [], pageX, timestamp } }: GestureResponderEvent) => {
    const held = touch.current;
    if (!held) return;
    const [one, other] = touches;
    if (one && other) {
      held.mode = 'pinch';
      held.centre ??= sampleAt((one.pageX + other.pageX) / 2 - left());
      const distance = Math.hypot(one.pageX - other.pageX, one.pageY - other.pageY);
      setView(pinched(held.base, distance, held.centre, count, pace));
    } else if (held.mode !== 'pinch' && (held.mode === 'pan' || isPan(pageX - held.x, timestamp - held.since))) {
      held.mode = 'pan';
      setView(panned(held.base, pageX - held.x, width, count, pace));
    }
  };

  const step = (way: number) => {
    const next = clamp((tagged ?? from - (way > 0 ? 1 : 0)) + way, 0, count - 1);
    setTagged(next);
    if (next < from || next >= to) setView({ ...view, start: clamp(next - (to - from) + 1, 0, next) });
  };

  return {
    window: [from, to] as const,
    /** The sample whose figures are shown. */
    tagged: tagged !== undefined && tagged < count ? tagged : undefined,
    gesture: {
      ref: drawing,
      onStartShouldSetResponder: () => true,
      ...useStillPage(({ nativeEvent: { pageX, timestamp } }: GestureResponderEvent) => {
        touch.current = { x: pageX, since: timestamp, base: view };
      }),
      onResponderMove: move,
      onResponderRelease({ nativeEvent: { pageX } }: GestureResponderEvent) {
        if (!touch.current?.mode) setTagged(sampleAt(pageX - left()));
        touch.current = undefined;
      },
      onResponderTerminate() {
        touch.current = undefined;
      },
      ...onKeys({
        ArrowLeft: () => step(-1),
        ArrowRight: () => step(1),
        Home: () => step(-count),
        End: () => step(count),
        Escape: () => setTagged(undefined),
      }),
      accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
      onAccessibilityAction: ({ nativeEvent }: { nativeEvent: { actionName: string } }) =>
        step(nativeEvent.actionName === 'increment' ? 1 : -1),
    },
  };
}

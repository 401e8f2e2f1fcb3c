import { useRef, useState } from 'react';
import type { AccessibilityActionEvent, GestureResponderEvent, View } from 'react-native';
import { useShownValue } from '../../control/shownValue';
import type { Point } from '../../platform/press';
import { clamp } from '../../values/numbers';
import { useStillPage } from '../ControlsScroll';
import { onKeys } from '../keys';
import { toStep } from './dialMath';

interface SliderOptions {
  /** What a person would call it. */
  label: string;
  /** What the caller shows: whenever it changes, the slider follows. */
  value: number;
  /** Whenever it changes, the slider shows `value` again. */
  reset?: unknown;
  minv: number;
  maxv: number;
  /** What an arrow key moves it by. */
  step: number;
  /** The value as a person would say it. */
  say: (value: number) => string;
  /** The value that a place in the drawing stands for. */
  valueAt: (point: Point) => number;
  /** Whether a finger at this place has got hold of the knob. */
  isOnKnob: (point: Point, shown: number) => boolean;
  /** Whether a touch beside the knob chooses at once. */
  isTap?: (point: Point) => boolean;
  /** Called once for each gesture. */
  onChoose: (value: number, before: number) => void;
  isLocked?: boolean;
  /** A choice waits for its confirmation. */
  isBusy?: boolean;
}

/**
 * The gesture, the keys and the name of every dial and slider: `gesture` belongs to the view that fills the drawing,
 * `slider` to the same or to one inside, if other controls stand in the drawing too. While the knob is held only the control itself is drawn
 * anew; the choice is reported when the finger or the key is let go, or at once when a place beside the knob is touched.
 */
export function useSlider(options: SliderOptions) {
  const { label, minv, maxv, step, say, valueAt, isOnKnob, isTap, onChoose, isLocked, isBusy } = options;
  const [chosen, setChosen] = useShownValue(options.value, options.reset);
  const [held, setHeld] = useState<number>();
  const shown = held ?? chosen;
  const text = Number.isNaN(shown) ? '–' : say(shown);

  const choose = (value: number) => {
    setHeld(undefined);
    setChosen(value);
    onChoose(value, chosen);
  };
  const letGo = () => {
    if (held !== undefined) choose(held);
  };

  /** The next value of the scale, also from one that lies between two. */
  const nextTo = (way: 1 | -1) => {
    const place = toStep((shown - minv) / step, { minv: 0, step: 0.001 });
    const next = way > 0 ? Math.floor(place) + 1 : Math.ceil(place) - 1;
    return Number.isNaN(shown) ? minv : clamp(toStep(minv + next * step, { minv, step }), minv, maxv);
  };
  const more = () => setHeld(nextTo(1));
  const less = () => setHeld(nextTo(-1));

  // React Native doesn't say whom it asks whether a touch is wanted: the view itself has to be known.
  const drawing = useRef<View>(null);
  const placeInDrawing = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent): Point => {
    const { left = 0, top = 0 } = drawing.current?.getBoundingClientRect() ?? {};
    return { x: pageX - left, y: pageY - top };
  };
  const gesture = {
    ref: drawing,
    onStartShouldSetResponder: (event: GestureResponderEvent) => {
      const point = placeInDrawing(event);
      return isOnKnob(point, shown) || !!isTap?.(point);
    },
    ...useStillPage((event) => {
      const point = placeInDrawing(event);
      if (isOnKnob(point, shown)) setHeld(shown);
      else choose(valueAt(point));
    }),
    onResponderMove: (event: GestureResponderEvent) => {
      if (held !== undefined) setHeld(valueAt(placeInDrawing(event)));
    },
    onResponderRelease: (event: GestureResponderEvent) => {
      if (held !== undefined) choose(valueAt(placeInDrawing(event)));
    },
    onResponderTerminate: () => setHeld(undefined),
  };
  const keys = {
    tabIndex: 0 as const,
    ...onKeys({
      ArrowUp: more,
      ArrowRight: more,
      ArrowDown: less,
      ArrowLeft: less,
      Home: () => setHeld(minv),
      End: () => setHeld(maxv),
    }),
    onKeyUp: letGo,
    onBlur: letGo,
    accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
    onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) =>
      choose(nextTo(nativeEvent.actionName === 'increment' ? 1 : -1)),
  };
  const slider = {
    accessible: true,
    role: 'slider' as const,
    'aria-label': label,
    'aria-valuemin': minv,
    'aria-valuemax': maxv,
    'aria-valuenow': Number.isNaN(shown) ? undefined : Math.round(shown * 100) / 100,
    'aria-valuetext': text,
    'aria-disabled': isLocked,
    'aria-busy': isBusy,
  };
  if (isLocked) return { shown, text, isHeld: false, gesture: undefined, slider };
  return { shown, text, isHeld: held !== undefined, gesture, slider: { ...slider, ...keys } };
}

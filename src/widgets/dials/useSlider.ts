import { useRef, useState } from 'react';
import type { AccessibilityActionEvent, GestureResponderEvent, NativeTouchEvent, View } from 'react-native';
import { useShownValue } from '../../control/shownValue';
import { clamp } from '../../values/numbers';
import { useStillPage } from '../ControlsScroll';
import { onKeys } from '../keys';
import { distance, type Point, toStep } from './dialMath';

/** How far a finger trembles. */
const SLOP = 3;

interface SliderOptions {
  /** What a person would call it. */
  label: string;
  /** What the caller shows: whenever it changes, the slider follows. */
  value: number;
  /** Whenever it changes, the slider shows `value` again. */
  reset?: unknown;
  min: number;
  max: number;
  /** What an arrow key moves it by. */
  step: number;
  /** The value as a person would say it. */
  say: (value: number) => string;
  /** The value that a place in the drawing stands for. */
  valueAt: (point: Point) => number;
  /** A finger has got hold of the knob: the values on its way from there. */
  follow?: (start: Point, shown: number) => (point: Point) => number;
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
  const { label, min, max, step, say, valueAt, follow, isOnKnob, isTap, onChoose, isLocked, isBusy } = options;
  const [chosen, setChosen] = useShownValue(options.value, options.reset);
  const [held, setHeld] = useState<number>();
  const shown = held ?? chosen;
  const text = Number.isNaN(shown) ? '–' : say(shown);

  const choose = (value: number) => {
    setHeld(undefined);
    setChosen(value);
    onChoose(value, chosen);
  };
  /** Who only takes the knob, or brings it back, chooses nothing. */
  const letGo = (last = held) => {
    if (last === chosen) setHeld(undefined);
    else if (last !== undefined) choose(last);
  };

  /** Some steps further on the scale, also from a value that lies between two. */
  const stepped = (steps: number) => {
    const place = toStep((shown - min) / step, { min: 0, step: 0.001 });
    const next = (steps > 0 ? Math.floor(place) : Math.ceil(place)) + steps;
    return Number.isNaN(shown) ? min : clamp(toStep(min + next * step, { min, step }), min, max);
  };
  const move = (steps: number) => () => setHeld(stepped(steps));
  const leap = Math.max(2, Math.round((max - min) / step / 10));

  // React Native doesn't say whom it asks whether a touch is wanted: the view itself has to be known.
  const drawing = useRef<View>(null);
  const placeInDrawing = ({ pageX, pageY }: Pick<NativeTouchEvent, 'pageX' | 'pageY'>): Point => {
    const { left = 0, top = 0 } = drawing.current?.getBoundingClientRect() ?? {};
    return { x: pageX - left, y: pageY - top };
  };
  interface Grip {
    /** The others that touch the drawing meanwhile mean nothing. */
    finger: NativeTouchEvent['identifier'];
    start: Point;
    valueAt: (point: Point) => number;
    hasMoved: boolean;
  }
  const grip = useRef<Grip>(undefined);
  /** Where the held knob is now: in its old place until the finger has really moved. */
  const drag = ({ nativeEvent: { changedTouches } }: GestureResponderEvent): number | undefined => {
    const held = grip.current;
    const finger = held && changedTouches.find(({ identifier }) => identifier === held.finger);
    if (!finger) return;
    const point = placeInDrawing(finger);
    held.hasMoved ||= distance(held.start, point) > SLOP;
    return held.hasMoved ? held.valueAt(point) : chosen;
  };
  const gesture = {
    ref: drawing,
    onStartShouldSetResponder: ({ nativeEvent }: GestureResponderEvent) => {
      const point = placeInDrawing(nativeEvent);
      return isOnKnob(point, shown) || !!isTap?.(point);
    },
    ...useStillPage(({ nativeEvent }) => {
      const point = placeInDrawing(nativeEvent);
      grip.current = undefined;
      if (isLocked) return; // it keeps the touch: the page would take it for a swipe
      if (!follow || !isOnKnob(point, shown)) return choose(valueAt(point));
      grip.current = { finger: nativeEvent.identifier, start: point, valueAt: follow(point, shown), hasMoved: false };
      setHeld(shown);
    }),
    onResponderMove(event: GestureResponderEvent) {
      const value = drag(event);
      if (value !== undefined) setHeld(value);
    },
    onResponderEnd(event: GestureResponderEvent) {
      const value = drag(event);
      if (value === undefined) return;
      grip.current = undefined;
      letGo(value);
    },
    onResponderTerminate() {
      grip.current = undefined;
      setHeld(undefined);
    },
  };
  const keys = {
    tabIndex: 0 as const,
    ...onKeys({
      ArrowUp: move(1),
      ArrowRight: move(1),
      ArrowDown: move(-1),
      ArrowLeft: move(-1),
      PageUp: move(leap),
      PageDown: move(-leap),
      Home: () => setHeld(min),
      End: () => setHeld(max),
    }),
    onKeyUp: () => letGo(),
    onBlur: () => letGo(),
    accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
    onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) =>
      choose(stepped(nativeEvent.actionName === 'increment' ? 1 : -1)),
  };
  const slider = {
    accessible: true,
    role: 'slider' as const,
    'aria-label': label,
    'aria-valuemin': min,
    'aria-valuemax': max,
    'aria-valuenow': Number.isNaN(shown) ? undefined : Math.round(shown * 100) / 100,
    'aria-valuetext': text,
    'aria-disabled': isLocked,
    'aria-busy': isBusy,
  };
  return { shown, text, isHeld: held !== undefined, gesture, slider: isLocked ? slider : { ...slider, ...keys } };
}

import { useEffect, useRef } from 'react';

import { useTimeout } from '../data';
import { clamp } from '../values/numbers';
import { useShownValue } from './shownValue';

interface Stepped {
  /** The confirmed value: the shown one follows it. */
  value: number;
  min: number;
  max: number;
  /** Of the shown value. */
  decimals?: number;
  /** Sends the value, a second after the last step. */
  send: (value: number) => unknown;
}

/** The owner's side of `AdjustBtns`: `[shown value, onStep]`. A whole run of taps becomes one command. */
export function useStepper({ value, min, max, decimals = 0, send }: Stepped) {
  const [shown, setShown] = useShownValue(value);
  const latest = useRef(shown); // several steps may come before the next drawing
  useEffect(() => {
    latest.current = shown;
  }, [shown]);
  const later = useTimeout();

  const onStep = (change: number) => {
    latest.current = Number(clamp(latest.current + change, min, max).toFixed(decimals));
    setShown(latest.current);
    later('send', 1000, () => send(latest.current));
  };
  return [shown, onStep] as const;
}

import { useEffect, useRef, useState } from 'react';

import { useTimeout } from '../data';
import { clamp } from '../values/numbers';
import { useShownValue } from './shownValue';

interface Stepped {
  /** The confirmed value: the shown one follows it. */
  value: number;
  min: number;
  max: number;
  /** How many decimals are shown. */
  decimals?: number;
  /** Sends the value, a second after the last step. */
  send: (value: number) => unknown;
}

/** The owner's side of `AdjustBtns`: `[shown value, onStep]`. A whole run of taps becomes one command. */
export function useStepper({ value, min, max, decimals = 0, send }: Stepped) {
  const [sent, setSent] = useShownValue(value);
  // Until it's sent, what was confirmed meanwhile is older than it.
  const [chosen, choose] = useState<number>();
  const shown = chosen ?? sent;
  const latest = useRef(shown); // several steps may come before the next drawing
  useEffect(() => {
    latest.current = shown;
  }, [shown]);
  const later = useTimeout();

  const onStep = (change: number) => {
    const next = Number(clamp(latest.current + change, min, max).toFixed(decimals));
    latest.current = next;
    choose(next);
    later('send', 1000, () => {
      choose(undefined);
      setSent(next);
      send(next);
    });
  };
  return [shown, onStep] as const;
}

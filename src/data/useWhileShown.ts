import { NavigationContext } from '@react-navigation/native';
import { type EffectCallback, use, useEffect, useEffectEvent } from 'react';

import { every, isPeriod, isPutAway, onPutAway, type Period } from './timers';

interface Options {
  /** It also goes on while the app is put away, as a call does. */
  goesOn?: boolean;
}

/**
 * Runs `start` whenever its screen is in front of people, and what it returns as soon as it no longer is: when another
 * screen covers it, and when the app is put away. Outside of screens, as in a dialog, that is from the first drawing to
 * the last. Nothing is drawn again for it. `start` is run anew when `subject` changes.
 */
export function useWhileShown(start: EffectCallback, subject?: string, { goesOn = false }: Options = {}) {
  const navigation = use(NavigationContext);
  const begin = useEffectEvent(start);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the subject brings a new start
  useEffect(() => {
    let isBegun = false;
    let end: ReturnType<EffectCallback>;
    const stop = () => {
      if (isBegun) end?.();
      isBegun = false;
    };
    const show = () => {
      if (isBegun || (isPutAway() && !goesOn) || navigation?.isFocused() === false) return;
      isBegun = true;
      end = begin();
    };
    show();
    const subscriptions = [
      navigation?.addListener('focus', show),
      navigation?.addListener('blur', stop),
      goesOn ? undefined : onPutAway(stop, show),
    ];
    return () => {
      for (const unsubscribe of subscriptions) unsubscribe?.();
      stop();
    };
  }, [navigation, subject, goesOn]);
}

/** `every` while the screen is in front, always with the newest `callback`. Begins anew when `subject` changes. */
export function useIntervalWhileShown(callback: () => unknown, period: number, subject = '') {
  const run = useEffectEvent(callback);
  useWhileShown(() => every(period, () => run()), `${period} ${subject}`);
}

/**
 * For animations: runs the newest `callback` at once and then every `period` ms (50 at least) while the screen is in
 * front; without a period it rests.
 */
export function useIntervalFaster(callback: () => void, period: Period) {
  const run = useEffectEvent(callback);
  useWhileShown(() => {
    if (!isPeriod(period)) return;
    run();
    const timer = setInterval(() => run(), Math.max(50, Math.floor(period)));
    return () => clearInterval(timer);
  }, String(period));
}

import { NavigationContext } from '@react-navigation/native';
import { type EffectCallback, use, useEffect, useEffectEvent } from 'react';

import { every, isPeriod, type Period } from './timers';

/**
 * Runs `start` whenever the screen comes to the front, and what it returns when the screen is left. Outside
 * of screens, as in a dialog, that is from the first drawing to the last. Nothing is drawn again for it.
 * `start` is run anew when `subject` changes.
 */
export function useWhileShown(start: EffectCallback, subject?: string) {
  const navigation = use(NavigationContext);
  const begin = useEffectEvent(start);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the subject brings a new start
  useEffect(() => {
    let isBegun = false;
    let end: ReturnType<EffectCallback>;
    const show = () => {
      if (!isBegun) end = begin();
      isBegun = true;
    };
    const stop = () => {
      if (isBegun) end?.();
      isBegun = false;
    };
    if (!navigation || navigation.isFocused()) show();
    const endFocus = navigation?.addListener('focus', show);
    const endBlur = navigation?.addListener('blur', stop);
    return () => {
      endFocus?.();
      endBlur?.();
      stop();
    };
  }, [navigation, subject]);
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

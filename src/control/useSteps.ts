import { useTimeout } from '../data';
import { usePanel } from './panel';
import { useShownValue } from './shownValue';
import type { Setting } from './useSettings';

const PAUSE = 1500;

/**
 * A setting that is stepped through by taps: `[shown value, step to a value, choose a value]`. The steps show at once, and
 * only the last one of a run is sent, once the taps have paused. `name` tells the settings of one panel apart.
 */
export function useSteps<Value>(name: string, { value, set }: Setting<Value>) {
  const { inScene } = usePanel();
  const [shown, setShown] = useShownValue(value);
  const later = useTimeout();

  const choose = (chosen: NonNullable<Value>, delay = 0) => {
    setShown(chosen);
    // A scene takes its settings when the panel closes: nothing may still be under way then.
    if (inScene) set(chosen);
    else later(name, delay, () => set(chosen));
  };
  return [
    shown,
    (next: NonNullable<Value>) => choose(next, PAUSE),
    (chosen: NonNullable<Value>) => choose(chosen),
  ] as const;
}

export type Steps<Value> = ReturnType<typeof useSteps<Value | undefined>>;

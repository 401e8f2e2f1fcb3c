import { useBusy } from '../control/useBusy';
import { useActionCheckReload } from '../data';
import type { Row } from '../protocol';
import { getActivateSceneActionMapFn } from './runScene';

/** Runs a scene, and only once at a time: who presses twice doesn't want its doors to open and shut again. */
export function useSceneRun(row: Row, options?: { polls?: boolean }) {
  const { loading, finished, actionCheckReload } = useActionCheckReload(row, options);
  const [isPressed, during] = useBusy();
  const isBusy = loading || isPressed;
  const run = async (onDone?: () => void) => {
    if (!isBusy) actionCheckReload(await during(getActivateSceneActionMapFn(row)), onDone);
  };
  return { isBusy, hasRun: finished, run: (onDone?: () => void) => void run(onDone) };
}

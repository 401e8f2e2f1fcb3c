import { life, onRenewed, refresh, useIntervalWhileShown, useWhileShown } from '../data';
import { refreshHubs } from './refreshScenes';
import { readScenes, useKnownScenes } from './sceneStore';
import { sortScenes } from './sortScenes';

/** Keeps the scenes of a location fresh while the screen is in front. */
export function useFreshScenes(siteid: string): void {
  useWhileShown(() => {
    void refresh(['GlobauxScenes']);
    return onRenewed(() => readScenes(siteid));
  }, siteid);
  const reload = async () => {
    await readScenes(siteid);
    await refreshHubs(siteid);
  };
  useIntervalWhileShown(reload, life.updtMilliSecs, siteid);
}

/** The scenes of a location, sorted; undefined until they have been read. */
export function useScenes(siteid: string) {
  const known = useKnownScenes(siteid);
  return known && { known, ...sortScenes(known.scenes) };
}

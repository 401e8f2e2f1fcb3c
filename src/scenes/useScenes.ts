import { useEffect } from 'react';

import { load, refresh, useLoadComponents } from '../data';
import { deviceFavourite, headerSystem, type Row, splitFavourite } from '../protocol';
import { lastDeviceOf } from './changeScene';
import { sceneFamilies } from './families';
import { sortScenes } from './sortScenes';

const slots = Array.from({ length: 9 }, (_, slot) => String(slot));

/** Has a hub that can be reached read all its slots anew. */
async function refreshSlots(system: Row) {
  const { uid, statusJson } = headerSystem.read(system);
  const { local = 0, online = 0, modules } = statusJson;
  if (local + online <= 0) return;
  const carried = ['', ...(modules.length > 0 ? modules : ['Halvio'])];
  const last = (await lastDeviceOf(uid)) ?? '0';
  for (const [group, { module, refresh: request }] of Object.entries(sceneFamilies)) {
    if (module === undefined || !carried.includes(module)) continue;
    const asked = group === splitFavourite.group ? [] : slots;
    void refresh([request, uid, ...asked, ...(group === deviceFavourite.group ? [last] : [])]);
  }
}

/** The scenes of a site: favourites, programs and diverters of its hubs, and the account's own. What can be done with one is in `changeScene.ts`. */
export function useScenes(siteid: string) {
  const [rows, isLoaded, loadScenes] = useLoadComponents([]);
  useEffect(() => void refresh(['GlobauxScenes']), []);

  return {
    ...sortScenes(rows),
    isLoaded,
    /** Reads them, and asks the hubs for what has changed there: the next reading shows it. */
    async reloadSceneListFn() {
      await loadScenes(['Scenes', siteid]);
      for (const system of (await load(['HeaderSystems', siteid])) ?? []) void refreshSlots(system);
    },
  };
}

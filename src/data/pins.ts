/** What is pinned to the home screen of a site. */

import { useRef, useState } from 'react';
import { INSTALLER_SITE, keyOf, manageSite, type Query, type Row } from '../protocol';
import { reloadLists } from '../state/events';
import { reportFailure } from './failures';
import { load } from './load';
import { saveAll } from './several';
import { useRows } from './useRows';

/**
 * The keys of all that has a button on the home of a site. Whoever writes the site anew writes them, too: undefined, where
 * nobody tells them, means that it must not be written now.
 */
export async function loadPins(siteid: string) {
  const [comps, scenes] = await Promise.all([load(['PinnedComps', siteid]), load(['PinnedScenes', siteid])]);
  return comps && scenes && { pinnedComps: comps.map(keyOf), pinnedScenes: scenes.map(keyOf) };
}

/**
 * Undefined until it is known whether the component is pinned. `togglePinToHome` runs `needLocation` instead while no
 * location has been chosen.
 */
export function usePinDev(siteid: string, component: Row) {
  const query: Query = ['PinnedComps', siteid];
  const { rows, read } = useRows(query);
  const isAmong = (pins: readonly Row[]) => pins.some((row) => keyOf(row) === keyOf(component));
  const [wanted, setWanted] = useState<{ pinned: boolean }>();
  const pinned = wanted?.pinned ?? (rows && isAmong(rows));

  const newest = useRef(wanted);

  const toggle = async () => {
    const next = { pinned: !pinned };
    newest.current = next;
    setWanted(next);
    const order = (pinned ? manageSite.unpinDevice : manageSite.pinDevice)(siteid, component);
    const missing = await saveAll([order], async () => {
      if (newest.current !== next) return []; // people have changed their mind
      const now = await load(query);
      return now && (isAmong(now) === next.pinned ? [] : [order]);
    });
    reloadLists();
    await read();
    if (newest.current !== next) return;
    setWanted(undefined);
    if (missing.length > 0) reportFailure(component);
  };
  const togglePinToHome = (needLocation?: () => void): void => {
    if (siteid === INSTALLER_SITE) needLocation?.();
    else void toggle();
  };
  return [pinned, togglePinToHome] as const;
}

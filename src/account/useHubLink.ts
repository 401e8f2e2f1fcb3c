import { useState } from 'react';

import { showSheetFn } from '../control/sheetMessages';
import { getSiteListFn, load, succeeds, useNativeEvent } from '../data';
import { manageSite, type Row, site, siteIdOf } from '../protocol';
import type { FoundHubs } from '../protocol/events';
import { toggled } from '../values/lists';
import { hubsToLink, ownHubs } from './foundHubs';
import { messages } from './messages';
import { useDefaultUser } from './useDefaultUser';
import { useRequest } from './useRequest';

const isOwnLocation = (row: Row) => /^9[1-9]$/.test(siteIdOf(row)) && site.read(row).name !== '';

/**
 * Puts hubs that were just linked where the account's other hubs on this network are. Resolves to whether there is such a
 * location.
 */
async function joinNeighbours(linked: readonly string[], neighbours: readonly string[]): Promise<boolean> {
  // Read now: something may have been pinned since the search.
  const rows = (await load(['Sites'])) ?? [];
  const [row] = rows
    .filter((each) => isOwnLocation(each) && site.read(each).systems.some((uid) => neighbours.includes(uid)))
    .sort((a, b) => Number(siteIdOf(a)) - Number(siteIdOf(b)));
  if (!row) return false;
  const { name, systems, pinnedComps, pinnedScenes } = site.read(row);
  const all = [...new Set([...systems, ...linked])];
  const save = manageSite.save({ id: siteIdOf(row), name, systems: all, pinnedComps, pinnedScenes });
  return succeeds(save);
}

/** Links hubs that were found. `onLinked` is told whether they stand in a location now; else they need one. */
export function useHubLink(found: FoundHubs, onLinked: (hasLocation: boolean) => void) {
  const { linkDevices } = useDefaultUser(showSheetFn);
  const hubs = hubsToLink(found);
  const ready = hubs.filter(({ state }) => state === 'Ready').map(({ uid }) => uid);
  const [left, setLeft] = useState<readonly string[]>([]);
  const { isWaiting, ask, end } = useRequest(() => showSheetFn(...messages.hubNotLinked));
  const chosen = ready.filter((uid) => !left.includes(uid));

  async function settle(linked: readonly string[]): Promise<void> {
    const hasLocation = await joinNeighbours(linked, ownHubs(found));
    await getSiteListFn();
    end();
    await showSheetFn(...messages.hubLinked);
    onLinked(hasLocation);
  }
  useNativeEvent('onLinkDevicesSuccessfully', (linked) => void settle(linked));

  return {
    hubs,
    chosen,
    isLinking: isWaiting,
    toggle: (uid: string) => setLeft((uids) => toggled(uids, uid)),
    link: () => ask(linkDevices(chosen)),
  };
}

import { useRef, useState } from 'react';

import { showSheet } from '../control/sheetMessages';
import { useBusy } from '../control/useBusy';
import { getSiteList, load, useNativeEvent } from '../data';
import { type Row, site, siteIdOf } from '../protocol';
import type { FoundHubs } from '../protocol/events';
import { readSite, saveSite } from '../sites/saveSite';
import { toggled } from '../values/lists';
import { hubsToLink, ownHubs } from './foundHubs';
import { messages } from './messages';
import { useDefaultUser } from './useDefaultUser';
import { useRequest } from './useRequest';

const isOwnLocation = (row: Row) => /^9[1-9]$/.test(siteIdOf(row)) && site.read(row).name !== '';

interface Place {
  /** Undefined: there is none for them. */
  siteid?: string;
  /** They stand there now. */
  isTaken: boolean;
}

/** Puts hubs that were just linked where the account's other hubs on this network are. */
async function joinNeighbours(linked: readonly string[], neighbours: readonly string[]): Promise<Place> {
  // Read now: something may have been pinned since the search.
  const rows = (await load(['Sites'])) ?? [];
  const [row] = rows
    .filter((each) => isOwnLocation(each) && site.read(each).systems.some((uid) => neighbours.includes(uid)))
    .sort((a, b) => Number(siteIdOf(a)) - Number(siteIdOf(b)));
  if (!row) return { isTaken: false };
  const siteid = siteIdOf(row);
  const stored = readSite(row);
  const systems = [...new Set([...stored.systems, ...linked])];
  return { siteid, isTaken: await saveSite(siteid, stored, { ...stored, systems }) };
}

/** Links hubs that were found. `onLinked` is told where they stand now: a home shows only those that have a location. */
export function useHubLink(found: FoundHubs, onLinked: (place: Place) => void) {
  const { linkDevices } = useDefaultUser(showSheet);
  const hubs = hubsToLink(found);
  const ready = hubs.filter(({ state }) => state === 'Ready').map(({ uid }) => uid);
  const [left, setLeft] = useState<readonly string[]>([]);
  const { isWaiting, ask, end } = useRequest(() => showSheet(...messages.hubNotLinked));
  const chosen = ready.filter((uid) => !left.includes(uid));

  /** What the cloud was asked to link: its answer only says that it's done. */
  const asked = useRef<readonly string[]>([]);
  const [isPlacing, during] = useBusy();

  async function settle(): Promise<void> {
    const linked = asked.current;
    if (linked.length === 0) return;
    asked.current = [];
    end();
    const place = await during(joinNeighbours(linked, ownHubs(found)));
    await getSiteList();
    await showSheet(...(place.siteid && !place.isTaken ? messages.hubNotPlaced : messages.hubLinked));
    onLinked(place);
  }
  useNativeEvent('onLinkDevicesSuccessfully', () => void settle());

  return {
    hubs,
    chosen,
    isLinking: isWaiting || isPlacing,
    toggle: (uid: string) => setLeft((uids) => toggled(uids, uid)),
    link() {
      asked.current = chosen;
      return ask(linkDevices(chosen));
    },
  };
}

/** Which location a page works on: never the one that happens to be chosen when a button is pressed. */
import { NavigationRouteContext } from '@react-navigation/native';
import { use, useState } from 'react';

import { isLocation, isOfHub, type Row, site, siteIdOf } from '../protocol';
import { type AppState, isInstallerMode, selectedSite, useApp } from './app';

/** The location that a hub stands in, if any. */
export const holderOf = (sites: readonly Row[], uid: string): Row | undefined =>
  sites.find((row) => isLocation(row) && site.read(row).systems.includes(uid));

/** The location of a component's hub. A hub that stands in none shows in whichever is chosen. */
export const siteOf =
  ([uid = '']: Row = []) =>
  ({ sitelist, selectedsiteid }: Pick<AppState, 'sitelist' | 'selectedsiteid'>): string => {
    const holder = holderOf(sitelist, uid);
    return holder ? siteIdOf(holder) : selectedsiteid;
  };

export const useSiteOf = (row?: Row): string => useApp(siteOf(row));

/** An installer's own site has the hubs that it names. While it names none, it has all that stand nowhere else. */
function isAtWork(app: AppState, uid: string): boolean {
  const { systems } = site.read(selectedSite(app));
  return isInstallerMode(app) && (systems.length === 0 || systems.includes(uid));
}

/** Where a component's neighbours are found: at its location, or at its own hub while that stands in none. */
export const placeOf =
  (row: Row = []) =>
  (app: AppState): string => {
    const [uid = ''] = row;
    const isHeld = app.selectedsiteid === '' || !!holderOf(app.sitelist, uid) || isAtWork(app, uid);
    return isOfHub(row) && !isHeld ? uid : siteOf(row)(app);
  };

export const usePlaceOf = (row?: Row): string => useApp(placeOf(row));

/** The location that is chosen, for pages that follow it. While none is, as on the way to another network, the last one. */
export function useChosenSite(): string {
  const now = useApp((app) => app.selectedsiteid);
  const [last, setLast] = useState(now);
  if (now && now !== last) setLast(now);
  return now || last;
}

/**
 * The location for which this page was opened: that of its route, or of the component that it is about, else the one that
 * was chosen then. It stays while another is chosen, or none.
 */
export function useOpenedSite(): string {
  const { siteid, args } = (use(NavigationRouteContext)?.params ?? {}) as { siteid?: string; args?: Row };
  const now = usePlaceOf(args);
  const [first] = useState(now);
  return siteid ?? (first || now);
}

export const useSite = (siteid: string | undefined): Row | undefined =>
  useApp((app) => app.sitelist.find((row) => siteIdOf(row) === siteid));

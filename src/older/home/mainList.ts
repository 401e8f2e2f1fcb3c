/** The systems of the home, which the cards stand for. */
import { useState } from 'react';

import { older, refreshTogether, useIntervalWhileShown, usePolledRows } from '../../data';
import {
  DEMO_SITE,
  deviceSystem,
  entertainmentSystem,
  hardware,
  isLocation,
  type Refresh,
  type Row,
  site,
  siteIdOf,
} from '../../protocol';
import { type AppState, useApp } from '../../state/app';
import { hasSystem } from '../edition';
import { isShown } from '../settings/systems';

/** The door that stands on its system's card: hubs read it anew when they are told where it is. */
function doorOf(row: Row): string | undefined {
  if (row[1] !== deviceSystem.group) return undefined;
  const { garageSummary, strikeSummary } = deviceSystem.read(row);
  const [door] = garageSummary;
  const [strike] = strikeSummary;
  return door?.idx ?? (strike && `${strike.pulse}@${strike.idx}`);
}

/** Has each hub read anew what its cards show. */
export function requestFor(rows: readonly Row[]): Refresh {
  const doors = new Map<string, string | undefined>();
  for (const row of rows) {
    const { uid } = hardware.read(row);
    doors.set(uid, doors.get(uid) ?? doorOf(row));
  }
  return ['Hardwares', ...[...doors].map(([uid, door]) => (door ? `${uid}|${door}` : uid))];
}

const PERIOD = older.updtMilliSecs / 2;

/** Whether no hub has been found: the account's speakers are all there is. */
const isNobodyHome = (rows: readonly Row[]) => rows.every(([, sub]) => sub === entertainmentSystem.group);

/** Whether a hub stands in another location than the chosen one. Those that stand in none show everywhere but in the demo. */
export function isElsewhere({ sitelist, selectedsiteid }: Pick<AppState, 'sitelist' | 'selectedsiteid'>, uid: string) {
  const holders = sitelist.filter((row) => isLocation(row) && site.read(row).systems.includes(uid)).map(siteIdOf);
  const isAtLocation = sitelist.some((row) => isLocation(row) && siteIdOf(row) === selectedsiteid);
  const isHomeless = holders.length === 0 && selectedsiteid !== DEMO_SITE;
  return isAtLocation && !isHomeless && !holders.includes(selectedsiteid);
}

interface MainList {
  rows: readonly Row[];
  /** Hubs answer, and every one of their systems at this location is hidden. */
  isHidden: boolean;
}

/**
 * Reads the systems again and again. While none is found the network is searched, and what was shown stays: hubs come and
 * go. It goes when the hubs that answer have nothing to show, or when the account has none any more.
 */
export function useMainList(homeName: string): MainList {
  const [shown, show] = useState<readonly Row[]>([]);
  const sitelist = useApp((app) => app.sitelist);
  const selectedsiteid = useApp((app) => app.selectedsiteid);
  const hasNoHub = useApp((app) => app.standing === 'noHub');
  const isHere = ([uid = '']: Row) => !isElsewhere({ sitelist, selectedsiteid }, uid);
  const { rows: found, read } = usePolledRows([''], PERIOD);
  const isNobody = !!found && isNobodyHome(found);
  const isNobodyHere = !!found && isNobodyHome(found.filter(isHere));
  const { rows: settings = [] } = usePolledRows(isNobodyHere ? ['Settings'] : [], PERIOD);
  const systems = settings.filter(isHere);
  const isHidden = isNobodyHere && systems.length > 0 && !systems.some(isShown);
  if (found && found !== shown && (!isNobody || isHidden || hasNoHub)) show(found);

  const ask = async () => {
    if (!found) return;
    await refreshTogether(isNobody ? ['AllLocal'] : requestFor(found));
    await read();
  };
  useIntervalWhileShown(ask, PERIOD, String(!!found));

  const rows = shown.filter((row) => {
    const { sub, kind, islocal, remoteLink } = hardware.read(row);
    const isOutOfReach = kind === 'Security' && !islocal && remoteLink === '0';
    return hasSystem(sub, homeName) && !isOutOfReach && isHere(row);
  });
  return { rows, isHidden };
}

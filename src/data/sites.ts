import { appState } from '../state/app';
import { knowSites, resetSiteList } from '../state/events';
import { load } from './load';

/** Reads the account's locations. Signed out, the account has none: the home then asks for the sign-in. */
export async function getSiteList(): Promise<void> {
  const { networkUsable, signedIn: wasSignedIn } = appState();
  if (!networkUsable) return;
  const rows = await load(['Sites']);
  const { networkUsable: isUsable, signedIn, standing } = appState();
  const hasSignedOut = wasSignedIn && !signedIn;
  if (!rows || !isUsable || standing === 'welcome' || hasSignedOut) return;
  if (rows.length === 0 && signedIn === false) resetSiteList();
  else knowSites(rows);
}

/** Has the library read the rooms of a site, for screens that open next. */
export const refreshRoomList = (siteid: string) => void load(['PinnedRooms', siteid]);

/** The account's locations and the selected one. They stand in the app-wide state; these functions change them. */
import { keepForReload } from '../platform/reload';
import { isLocation, type Row, START_SITE, siteIdOf } from '../protocol';
import { appState, setAppState, stateWord } from '../state/app';
import { load } from './library';

type StateWord = 'NoNetwork' | 'Loading' | 'NotLogin' | 'Welcome' | 'Installer';

/** A row that says what is the matter, in place of a location. */
const stateRow = (word: StateWord, welcomeType = ''): Row => {
  const digit = word === 'NoNetwork' || word === 'Loading' ? '8' : '9';
  return [digit, '0', '0', '0', word, welcomeType, '{}'];
};

/** Shows a state until the locations are there again. */
const showMeanwhile = (row: Row, selectedsiteid = '') => setAppState({ sitelist: [row], selectedsiteid });

function stayAt(lastSite: string) {
  setAppState({ lastSite });
  keepForReload('site', lastSite);
}

export const networkChangeSiteListReset = () => showMeanwhile(stateRow('Loading'));
/** Whoever signs in next begins at a location of their own. */
export function resetSiteList() {
  showMeanwhile(stateRow('NotLogin'), START_SITE);
  stayAt('');
}
/** Stays until one of the resets replaces it. */
export const showWelcomeScreen = (welcomeType: string) => showMeanwhile(stateRow('Welcome', welcomeType), START_SITE);
export function setSelectedSiteIDFn(selectedsiteid: string) {
  setAppState({ selectedsiteid });
  stayAt(selectedsiteid);
}

/** Adds the installer's own site to the locations. */
export const setInstallSiteList = () =>
  setAppState(({ sitelist }) => ({ sitelist: [...sitelist.filter(isLocation), stateRow('Installer')] }));

/** Tells whether the network will do; without one no locations are shown. Also called at the start. */
export function setNetworkUsable(networkUsable: boolean) {
  setAppState({ networkUsable });
  if (!networkUsable) showMeanwhile(stateRow('NoNetwork'));
  else if (appState().sitelist.length === 0) networkChangeSiteListReset();
}

/**
 * Reads the locations, with `force` also when some are held. When the selected one isn't among them, the first is shown.
 * Signed out, the account has none: the home then asks for the sign-in.
 */
export async function getSiteListFn(force: boolean): Promise<void> {
  const { networkUsable, sitelist, signedIn: wasSignedIn } = appState();
  if (!networkUsable || (!force && sitelist.length > 0)) return;
  const rows = await load(['Sites']);
  const { networkUsable: isUsable, signedIn, lastSite, ...now } = appState();
  const hasSignedOut = wasSignedIn && !signedIn;
  if (!rows || !isUsable || stateWord(now) === 'Welcome' || hasSignedOut) return;
  if (rows.length === 0 && signedIn === false) return resetSiteList();
  setAppState({ sitelist: rows });
  setSelectedSiteIDFn(siteIdOf(rows.find((row) => siteIdOf(row) === lastSite) ?? rows[0]));
}

/** Has the library read the rooms of a site, for screens that open next. */
export const refreshRoomList = (siteid: string) => void load(['PinnedRooms', siteid]);

/** What happens to the whole app, by name. Nothing else writes its state. */
import type { NetworkState } from '../platform/network';
import { keepForReload } from '../platform/reload';
import { isLocation, type Row, START_SITE, site, siteIdOf } from '../protocol';
import { type AppState, appState, initialAppState, type Standing, useApp } from './app';

const write = useApp.setState;

// Locations

export function setSelectedSiteId(selectedsiteid: string): void {
  write({ selectedsiteid, lastSite: selectedsiteid, isPlaced: true });
  keepForReload('site', selectedsiteid);
}

/** Hides the home until its locations have been read again. They stay known meanwhile. */
export const networkChangeSiteListReset = (): void => write({ standing: 'loading', selectedsiteid: '' });

/** Stays until it has been read. */
export const showWelcomeScreen = (): void => write({ standing: 'welcome', selectedsiteid: START_SITE, isPlaced: true });

/** Whoever signs in next begins at a location of their own. */
export function resetSiteList(): void {
  write({ standing: 'signedOut', sitelist: [], selectedsiteid: START_SITE, lastSite: '', isPlaced: true });
  keepForReload('site', '');
}

/** Tells whether the network will do; without one no home is shown. Also called at the start. */
export function setNetworkUsable(networkUsable: boolean): void {
  write({ networkUsable });
  if (!networkUsable) write({ standing: 'offline', selectedsiteid: '', isPlaced: true });
  else if (appState().standing === 'offline') networkChangeSiteListReset();
}

/** In place of its locations an account may tell why it has none. */
const reasons: Readonly<Partial<Record<string, Standing>>> = { Unverified: 'installHub', NoneDeviceLinked: 'noHub' };

/** The account has told its locations. The one that people were at is shown, else the first. */
export function knowSites(rows: readonly Row[]): void {
  const { lastSite, standing } = appState();
  const [first] = rows;
  const reason = first && !isLocation(first) ? reasons[site.read(first).name] : undefined;
  write({ sitelist: reason ? [] : rows, standing: reason ?? (first ? 'home' : standing) });
  setSelectedSiteId(siteIdOf(rows.find((row) => siteIdOf(row) === lastSite) ?? first));
}

/** Adds the installer's own site to the locations. */
export const setInstallSiteList = (): void =>
  write(({ sitelist }) => ({
    standing: 'home',
    sitelist: [...sitelist.filter(isLocation), ['9', '0', '0', '0', 'Installer', '', '{}']],
  }));

/** The home has come out from under its start cover, or goes back there. */
export const showHome = (homeIsOpen: boolean): void => write({ homeIsOpen });

/** Something of the account was changed here or elsewhere: its rooms, scenes, pins … */
export const reloadLists = (): void => write(({ reloadTrigger }) => ({ reloadTrigger: reloadTrigger + 1 }));

// People

/** What this device keeps of an account. What the cloud has said meanwhile is newer. */
export const knowAccount = (isSignedIn: boolean, installerCode: string): void =>
  write((app) => ({
    signedIn: app.signedIn ?? isSignedIn,
    installerCode: installerCode || app.installerCode,
  }));

export const signIn = (loginUsrJSON: string): void => write({ loginUsrJSON, signedIn: true });

/** The cloud knows nobody here, or has locked the account. */
export const refuseSignIn = (): void => write({ loginUsrJSON: '', signedIn: false });

export const knowPerson = (person: Partial<Pick<AppState, 'loginStatus' | 'userId'>>): void => write(person);

/** The next person finds nothing of the one who leaves. */
export function signOut(): void {
  const { installerCode, opened, loginStatus, loginUsrJSON, callerId, notificationPending } = initialAppState;
  write({ installerCode, opened, loginStatus, loginUsrJSON, callerId, notificationPending });
  write({ signedIn: false, userId: '' });
}

export const typeEmail = (typedEmail: string): void => write({ typedEmail });

/** Empty: no installer is at work any more. */
export const setInstallerCode = (installerCode: string): void => write({ installerCode });

/** Somebody is let in: to all that can be set of a hub, or only to these of its systems. The result ends it again. */
export function openHub(uid: string, systems?: readonly string[]): () => void {
  const { opened: before } = appState();
  const opened = { uid, systems };
  write({ opened });
  return () => appState().opened === opened && write({ opened: before });
}
/** The next one has to ask again. */
export const closeHub = (): void => write({ opened: undefined });

/** Empty once the call is shown, or over. */
export const awaitCall = (callerId: string): void => write({ callerId });

export const awaitNotification = (notificationPending: boolean): void => write({ notificationPending });

export const setTheme = (theme: AppState['theme']): void => {
  write({ theme });
  keepForReload('theme', theme);
};

// What can be reached

const findings: Readonly<Partial<Record<string, AppState['nearby']>>> = {
  '': 'nothing',
  NoLocalNetwork: 'noNetwork',
  NeedLocalNetwork: 'notAllowed',
};

/** A search has ended: with a word of why there are none, or with the hubs that it has found. */
export const findHubs = (found: string): void => write({ nearby: findings[found] ?? 'hubs' });

export const hearCloud = (cloudAnswers: boolean): void => write({ cloudAnswers });

/** Which hubs the chosen location has, and which of them can't be reached. */
export const knowHubs = (known: Pick<AppState, 'hubs' | 'lostHubs' | 'nearHubs'>): void => write(known);

export const beginSearch = (isRescan: boolean): void => write({ scanning: true, isRescan });
export const endSearch = (): void => write({ scanning: false });

/** The network that hubs are looked for on. Empty: the next one counts as another. */
export const searchOn = (networkIdentity: string): void => write({ networkIdentity });

export const changeNetwork = (network: NetworkState, localOnly: boolean | undefined): void =>
  write({ network, localOnly });

/** Without an address there is none. */
export const setAppNetwork = (appNetwork: AppState['appNetwork']): void =>
  write({ appNetwork: appNetwork?.address ? appNetwork : undefined });

/** An installer has gone from one hub's own Wi-Fi to the next, or to one with internet. */
export const enterNetwork = (address: string, internet: boolean): void =>
  write({ localOnly: !internet, appNetwork: { address, internet } });

export const connectByHotspot = (): void => write({ viaHotspot: true, scanning: false });

// The wall controller

export const knowCompanion = (knowsCompanion: boolean): void => write({ knowsCompanion });
export const demonstrate = (hasDemoPicture: boolean): void => write({ isDemoController: true, hasDemoPicture });

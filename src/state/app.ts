/** What the whole app shares: read by selector, so that a change draws only who reads it. */
import { create } from 'zustand';

import { IsWallController } from '../platform/device';
import type { NetworkState } from '../platform/network';
import { keptForReload } from '../platform/reload';
import { DEMO_SITE, INSTALLER_SITE, type Row, setUpWith, siteIdOf } from '../protocol';

export type ThemeName = 'life' | 'older';

/** What the native library calls the interfaces. */
export const themeWords = { life: 'life', older: 'modern' } as const satisfies Record<ThemeName, string>;

/** What there is to show of a home. */
export type Standing =
  | 'home'
  /** Its locations are awaited. */
  | 'loading'
  | 'offline'
  | 'signedOut'
  /** What is new, for who comes from an older version. */
  | 'welcome'
  /** The account is new and has no hub: it is linked on a page of its own. */
  | 'installHub'
  /** The account has no hub, or none that stands in a location. */
  | 'noHub';

export interface AppState {
  theme: ThemeName;

  standing: Standing;
  /** The account's locations, as last told; an installer's own site may be among them. */
  sitelist: readonly Row[];
  /** "91" to "99" locations, "90" installer, "89" demo, "80" start-up; empty while none is chosen. */
  selectedsiteid: string;
  /** The location that people are at, also while none is shown, and after a reload. */
  lastSite: string;
  /** It's known where people are, or that nobody can tell: before, a page would show the things of all locations. */
  isPlaced: boolean;

  /** Whether an account is signed in on this device. Undefined until that has been read; the cloud may end it. */
  signedIn: boolean | undefined;
  /** The e-mail typed so far at the sign-in, which a break of the network takes off the screen. */
  typedEmail: string;

  /** Above 100000: an installer is signed in. */
  installerCode: string;
  /** What is being set up by somebody who was let in: a hub, or only these of its systems. */
  opened: { uid: string; systems?: readonly string[] } | undefined;
  /** Last sign-in profile. Secret: it holds the access token. */
  loginUsrJSON: string;
  loginStatus: number | undefined;
  /** Undefined until somebody has signed in, empty after signing out. */
  userId: string | undefined;

  /** The camera whose call waits to be shown. */
  callerId: string;
  /** A notification was opened before the sign-in was done. */
  notificationPending: boolean;

  /** What the last search on the local network has found, or why it couldn't. */
  nearby: 'nothing' | 'hubs' | 'noNetwork' | 'notAllowed';
  /** Whom it reaches then tells `signedIn`. */
  cloudAnswers: boolean;
  viaHotspot: boolean;
  /** The chosen location's hubs, by uid, with what people call them. Undefined until they have been read. */
  hubs: Readonly<Record<string, string>> | undefined;
  /** Hubs of the chosen location that answer neither at home nor through the cloud, and not only for a moment. */
  lostHubs: readonly string[];
  /** Hubs of the chosen location that answer in the house, and not only through the cloud. */
  nearHubs: readonly string[];
  /** The companion device of a wall controller has introduced itself. */
  knowsCompanion: boolean;
  /** A wall controller in a shop. */
  isDemoController: boolean;
  /** Its home stands behind a picture. */
  hasDemoPicture: boolean;

  network: NetworkState | undefined;
  /** The network the app last searched for hubs; "init" before the first search. */
  networkIdentity: string;
  networkUsable: boolean;
  /** On a hub's own Wi-Fi, without internet. */
  localOnly: boolean | undefined;
  /** The network that the library works on. */
  appNetwork: { address: string; internet: boolean } | undefined;
  scanning: boolean;
  /** The network has changed since the search before. */
  isRescan: boolean;

  /** The home has come out from under its start cover. */
  homeIsOpen: boolean;
  /** Changes when lists that are shown must be read anew. */
  reloadTrigger: number;
}

export const initialAppState: AppState = {
  theme: keptForReload('theme') === 'older' ? 'older' : 'life',
  standing: 'loading',
  sitelist: [],
  selectedsiteid: '',
  lastSite: keptForReload('site'),
  isPlaced: keptForReload('site') !== '',
  signedIn: undefined,
  typedEmail: '',
  installerCode: '',
  opened: undefined,
  loginUsrJSON: '',
  loginStatus: undefined,
  userId: undefined,
  callerId: '',
  notificationPending: false,
  nearby: 'nothing',
  cloudAnswers: false,
  viaHotspot: false,
  hubs: undefined,
  lostHubs: [],
  nearHubs: [],
  knowsCompanion: false,
  isDemoController: false,
  hasDemoPicture: false,
  network: undefined,
  networkIdentity: 'init',
  networkUsable: true,
  localOnly: undefined,
  appNetwork: undefined,
  scanning: false,
  isRescan: false,
  homeIsOpen: false,
  reloadTrigger: 0,
};

export const useApp = create<AppState>()(() => initialAppState);

/** For event handlers: the state of this moment. */
export const appState = useApp.getState;

/** A login status: the link in the e-mail to a new account was not followed yet. */
export const UNVERIFIED = 4;

export const isInstallerCode = (code: string): boolean => Number(code) > 100000;

/** Neither the hubs nor the account can be reached. */
export function isCutOff({ nearby, signedIn } = appState()): boolean {
  return nearby === 'noNetwork' && signedIn === false;
}

/** Nothing of the home answers: what is shown of it may be old. Where an installer works there is none. */
export function isHomeLost({ lastSite, networkUsable, sitelist, hubs = {}, lostHubs }: AppState): boolean {
  if (lastSite === INSTALLER_SITE) return false;
  const areAllLost = lostHubs.length > 0 && lostHubs.length === Object.keys(hubs).length;
  return areAllLost || (!networkUsable && sitelist.length > 0);
}

/** The demo home is shown, or a controller in a shop shows its own. */
export const isDemo = ({ isDemoController, selectedsiteid }: AppState): boolean =>
  isDemoController || selectedsiteid === DEMO_SITE;

/** Nobody is signed in, and nothing of a home is shown. In the older interface everybody may use the hubs in reach. */
export const isShutOut = ({ theme, signedIn } = appState()): boolean => theme === 'life' && signedIn === false;

/** An installer works in systems that belong to none of his own locations. */
export const isInstallerMode = ({ lastSite, installerCode }: AppState): boolean =>
  !IsWallController && isInstallerCode(installerCode) && lastSite === INSTALLER_SITE;

/** Installers may set up what others can only look at, and so may who was let in. */
export const maySetUp =
  (row: Row) =>
  (app: AppState): boolean => {
    const { uid, systems } = app.opened ?? {};
    return isInstallerMode(app) || (!!uid && uid === row[0] && (!systems || systems.includes(setUpWith(row) ?? '')));
  };

/** What only installers change they change in every home that they can open. Passwords hold for them there, too. */
export const mayChangeAll =
  (row: Row) =>
  (app: AppState): boolean =>
    maySetUp(row)(app) || (!IsWallController && isInstallerCode(app.installerCode));

/** The row of the chosen location, for `useApp`. */
export const selectedSite = ({ sitelist, selectedsiteid }: AppState): Row | undefined =>
  sitelist.find((row) => siteIdOf(row) === selectedsiteid);

/** What the whole app shares: read by selector, so that a change draws only who reads it. */
import { create } from 'zustand';

import { IsWallController } from '../platform/device';
import type { NetworkState } from '../platform/network';
import { keptForReload } from '../platform/reload';
import { INSTALLER_SITE, isLocation, type Row, site, siteIdOf } from '../protocol';

type Theme = 'life' | 'older';

export interface AppState {
  theme: Theme;

  /** The account's locations, or one row that carries a state word in place of a name. */
  sitelist: readonly Row[];
  /** "91" to "99" locations, "90" installer, "89" demo, "80" start-up; empty while none is chosen. */
  selectedsiteid: string;
  /** The location that people are at, also while a state stands in its place, and after a reload. */
  lastSite: string;

  /** Whether an account is signed in on this device. Undefined until that has been read; the cloud may end it. */
  signedIn: boolean | undefined;
  /** The e-mail typed so far at the sign-in, which a break of the network takes off the screen. */
  typedEmail: string;

  /** Above 100000: an installer is signed in. */
  installerCode: string;
  /** The hub that is being set up by somebody who knows its configuration password. */
  openedHub: string;
  /** Last sign-in profile. Secret: it holds the access token. */
  loginUsrJSON: string;
  loginStatus: number | undefined;
  /** Undefined until somebody has signed in, empty after signing out. */
  userId: string | undefined;
  /** Hubs moved to this account wait for a location of their own. */
  migrating: boolean;

  /** "1" while a doorbell call waits to be shown. */
  callState: string;
  callerId: string;
  /** A notification was opened before the sign-in was done. */
  notificationPending: boolean;

  /** "" no hub found, "NoLocalNetwork", "NeedLocalNetwork", else the hubs found. */
  localBridge: string;
  /** "" until the cloud has answered; whom it reaches then tells `signedIn`. */
  remoteBridge: string;
  viaHotspot: boolean;
  /** The companion device of a wall controller has introduced itself. */
  knowsCompanion: boolean;
  /** "1": a wall controller in demo mode. */
  isdemomode: '1' | undefined;
  /** Runs in place of the usual routing after the next sign-in. */
  heldRequest: (() => void) | undefined;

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
  /** Changes when lists that are shown must be read anew; see `reloadLists`. */
  reloadTrigger: number;
}

export const initialAppState: AppState = {
  theme: keptForReload('theme') === 'older' ? 'older' : 'life',
  sitelist: [],
  selectedsiteid: '',
  lastSite: keptForReload('site'),
  signedIn: undefined,
  typedEmail: '',
  installerCode: '',
  openedHub: '',
  loginUsrJSON: '',
  loginStatus: undefined,
  userId: undefined,
  migrating: false,
  callState: '',
  callerId: '',
  notificationPending: false,
  localBridge: '',
  remoteBridge: '',
  viaHotspot: false,
  knowsCompanion: false,
  isdemomode: undefined,
  heldRequest: undefined,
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
export const setAppState = useApp.setState;

/** A login status: the link in the e-mail to a new account was not followed yet. */
export const UNVERIFIED = 4;

/** Something of the account was changed here or elsewhere: its rooms, scenes, pins … */
export const reloadLists = (): void => setAppState(({ reloadTrigger }) => ({ reloadTrigger: reloadTrigger + 1 }));

export const isInstallerCode = (code: string): boolean => Number(code) > 100000;

/** Whether a search has found hubs, or a word of why there are none. */
export const hasHubs = (localBridge: string): boolean =>
  !['', 'NoLocalNetwork', 'NeedLocalNetwork'].includes(localBridge);

/** Neither the hubs nor the account can be reached. */
export function isCutOff({ localBridge, signedIn } = appState()): boolean {
  return localBridge === 'NoLocalNetwork' && signedIn === false;
}

/** Nobody is signed in, and nothing of a home is shown. In the older interface everybody may use the hubs in reach. */
export const isShutOut = ({ theme, signedIn } = appState()): boolean => theme === 'life' && signedIn === false;

/** Stands in place of a location's name while there is none: "NotLogin", "Loading" … */
export const stateWord = ({ sitelist: [first] }: Pick<AppState, 'sitelist'>): string =>
  first && isLocation(first) ? '' : site.read(first).name;

/** An installer works in systems that belong to none of his own locations. */
export const isInstallerMode = ({ lastSite, installerCode }: AppState): boolean =>
  !IsWallController && isInstallerCode(installerCode) && lastSite === INSTALLER_SITE;

/** Installers may set up what others can only look at, and so may who knows the hub's password. */
export const maySetUp =
  (uid?: string) =>
  (app: AppState): boolean =>
    isInstallerMode(app) || (!!uid && app.openedHub === uid);

/** The row of the chosen location, for `useApp`. */
export const selectedSite = ({ sitelist, selectedsiteid }: AppState): Row | undefined =>
  sitelist.find((row) => siteIdOf(row) === selectedsiteid);

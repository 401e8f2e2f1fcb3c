/** What the whole app does when the native library has something to tell: one entry an event. */

import { relogin } from '../account/session';
import { brand } from '../brand/brand';
import { lookForHubs } from '../control/reach';
import { refresh, refreshRoomList, send } from '../data';
import { onNativeEvent } from '../native';
import { log } from '../native/log';
import { IsWallController } from '../platform/device';
import { appCommand, type Refresh, siteIdOf } from '../protocol';
import type { EventName, EventValue } from '../protocol/events';
import { cameraEvents } from '../security/cameraEvents';
import { appState, isCutOff, isInstallerMode, themeWords } from '../state/app';
import {
  connectByHotspot,
  findHubs,
  hearCloud,
  knowCompanion,
  refuseSignIn,
  reloadLists,
  setAppNetwork,
  setInstallerCode,
  setSelectedSiteId,
  setTheme,
  showWelcomeScreen,
} from '../state/events';
import { onCompanion } from './companion';
import { announceCall, answerCall, clearNextJob } from './doorbell';
import { leadToSignIn, onSignedIn, onSignedOut } from './followSignIn';
import { placeHubs } from './migration';
import { onMessage } from './notifications';
import { openHome, reloadSites } from './reloadAccount';
import { onUsableDevices } from './usableSystems';

/**
 * An empty word means that the cloud doesn't answer, 'NotLoggedIn' that it answers but knows
 * nobody here, and any other word that it answers with somebody signed in.
 */
function onRemoteBridge(word: string): void {
  const signedOut = word === 'NotLoggedIn';
  if (signedOut) refuseSignIn();
  if (!signedOut && !brand.acOnlyOEM) void send(appCommand('initExtSDK'));
  if (IsWallController) {
    // On a wall controller the cloud counts as answering whatever the word is, even an empty one.
    hearCloud(true);
    if (!signedOut || !appState().knowsCompanion) return;
    void relogin();
    // Cleared so that a second 'NotLoggedIn' doesn't sign in again before the companion is known
    // anew.
    knowCompanion(false);
    return;
  }
  hearCloud(word !== '');
  if (!signedOut) return;
  // The route is judged only after the locations have been read; the older theme doesn't wait for
  // them.
  if (appState().theme === 'life') void reloadSites().then(leadToSignIn);
  else leadToSignIn();
}

function onSwitchToSite(siteid: string): void {
  if (isCutOff()) return;
  // Being cut off is checked once, before the two seconds, and not again when they are over.
  setTimeout(async () => {
    await reloadSites();
    // Read after the reload, since both the list and the selection may have changed meanwhile. A
    // location that still isn't listed is ignored.
    const { selectedsiteid, sitelist } = appState();
    const isKnown = sitelist.some((row) => siteIdOf(row) === siteid);
    if (isKnown && siteid !== selectedsiteid) setSelectedSiteId(siteid);
  }, 2000);
}

function onSwitchingTheme(word: string): void {
  // Must be read before setTheme, or every switch would look like none.
  const before = appState().theme;
  const theme = word === themeWords.older ? 'older' : 'life';
  setTheme(theme);
  if (theme === before || theme === 'older') return;
  // The order matters: placeHubs goes by the standing that the reload leaves, and its own change
  // of route has to come last.
  void reloadSites().then(leadToSignIn).then(placeHubs);
}

type Handlers = { readonly [N in EventName]?: (value: EventValue<N>) => unknown };

export const rootEvents = {
  onSwitchingTheme,
  onGeofencingCheck() {
    const { userId } = appState();
    if (!IsWallController && userId !== undefined) {
      // The id is the one from before the delay, even if somebody else signs in within it.
      setTimeout(() => send(appCommand('restartGeofenceService', userId)), 1500);
    }
  },
  needRefreshComp: (request) => refresh(request as Refresh),
  needRelogin: () => relogin(),
  needShowWelcomeScreen(welcomeType) {
    log('needShowWelcomeScreen');
    if (welcomeType === brand.brandWelcomeType) showWelcomeScreen();
  },
  onUsableDevicesReady(uids) {
    void lookForHubs();
    return onUsableDevices(uids);
  },
  onConnViaHotspot: connectByHotspot,
  onTempInstallercodeRemoved() {
    // Asked before the code is cleared, because the answer depends on the state that clearing
    // changes.
    const wasAtWork = isInstallerMode(appState());
    setInstallerCode('');
    // The installer's own site is nobody's now: the first location takes its place.
    if (wasAtWork) void reloadSites();
  },
  onRecvAboutDravel: onCompanion,
  onReceivingNewIncomingCall: ({ camKey }) => announceCall(camKey),
  onLoginSuccessfully: onSignedIn,
  onLogout: onSignedOut,
  onIncomingCallAnswered(callerId) {
    void clearNextJob();
    answerCall(callerId);
  },
  onRecvMsgNotification: onMessage,
  onSwitchToSite,
  onSiteConfigured(siteid) {
    reloadLists();
    // An empty id counts too, as Number('') is 0: '' and '12' reload the locations, 'abc' doesn't.
    if (Number.isFinite(Number(siteid))) void reloadSites();
  },
  onRoomConfigured(roomId) {
    reloadLists();
    if (roomId) refreshRoomList(roomId.slice(0, 2));
  },
  onLocalBridgeUpdated(found) {
    findHubs(found);
    // findHubs comes first, as this reads what it has stored. openHome then reloads only while no
    // location is selected.
    if (appState().nearby === 'hubs') void openHome();
  },
  onRemoteBridgeUpdated: onRemoteBridge,
  onNoneBridgeOnline: () => hearCloud(true),
  onAppNetworkChanged: setAppNetwork,
} satisfies Handlers;

/** Listens to all of them until the result is called. */
export function listenToRootEvents(): () => void {
  // Where both tables name the same event, the handler in cameraEvents replaces the one here.
  const ends = Object.entries({ ...rootEvents, ...cameraEvents }).map(([name, handle]) =>
    onNativeEvent(name as EventName, handle as (value: unknown) => unknown),
  );
  return () => {
    for (const end of ends) end();
  };
}

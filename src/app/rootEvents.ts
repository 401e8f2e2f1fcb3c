/** What the whole app does when the native library has something to tell: one entry an event. */
import { brand } from '../brand/brand';
import { life } from '../data/constants';
import { refresh, send } from '../data/library';
import { getSiteListFn, refreshRoomList, resetSiteList, setSelectedSiteIDFn } from '../data/sites';
import { onNativeEvent } from '../native';
import { log } from '../native/log';
import { IsWallController } from '../platform/device';
import { appCommand, manageSite, manageTemp } from '../protocol/commands';
import { type EventName, type EventValue, readEvent } from '../protocol/events';
import { keys } from '../protocol/keys';
import { appState, setAppState } from '../state/app';
import { currentRoute, resetTo } from '../state/navigation';
import { ask } from '../widgets/alert';
import { getDefaultUserFn, reloginFn } from './account';
import { announceCall, answerCall, clearNextJob, openDoorbellCall } from './doorbell';
import { checkNetworkUpdates, extraScanDevices, sayLoadingLine } from './followNetwork';
import { afterSignIn, type Destination, justVerified, type Profile, readProfile } from './signIn';
import { onUsableDevices } from './usableSystems';

const goToNotification = () => resetTo({ name: 'LifeHome' }, { name: 'LifeMessages' });
const createLocation = () => resetTo({ name: 'LifeSite', params: { entrypage: 'Create Location' } });
const register = (entrypage: string, invitation?: readonly [string, string]) =>
  resetTo({ name: 'LifeRegister', params: { entrypage, invitation } });

/** Registering and adding devices go on when a sign-in comes in between, and so does a call. */
function goHomeIfFree(): void {
  // Store and route are read when this runs, not when the sign-in began, so a page opened in the
  // meantime counts.
  const { selectedsiteid, callState } = appState();
  const route = currentRoute();
  // Without a selected site the user stays where they are, and a callState of '1' keeps the call
  // on screen.
  if (selectedsiteid && route !== 'LifeRegister' && route !== 'LifeAdds' && route !== 'LifeHome' && callState !== '1') {
    resetTo({ name: 'LifeHome' });
  }
}

async function offerLocation(): Promise<void> {
  const message = "You haven't created any location for your system, would you like to create one now?";
  // The alert can be dismissed, and an answer that is neither button matches no branch below: the
  // page then stays as it is.
  const answer = await ask('Create A Location', ['Later', 'Yes'], { message, dismissable: true });
  if (answer === 'Yes') createLocation();
  else if (answer === 'Later' && currentRoute() !== 'LifeHome') resetTo({ name: 'LifeHome' });
}

async function lockOut(): Promise<void> {
  // The logout is sent before the alert and not awaited, so it does not depend on the user closing
  // the notice.
  void send(appCommand('logoutApp'));
  await ask('Your account is locked. Please contact support desk for details.');
}

/** The way to each destination of a sign-in. */
const roads: { readonly [To in Destination['to']]: (destination: Extract<Destination, { to: To }>) => void } = {
  locked: lockOut,
  verify: () => register('AccountVerify'),
  installHub: () => register('HubInstall'),
  invitation: ({ invitation }) => register('HubInvitation', invitation),
  migrate() {
    void send(manageSite.migrate());
    // Cleared without waiting for the migration to answer.
    setAppState({ migrating: false });
    createLocation();
  },
  offerLocation,
  // The callerId comes from the destination, so a change of the store within this second does not
  // alter which call opens.
  call: ({ callerId }) => setTimeout(() => openDoorbellCall(callerId), 1000),
  notifications() {
    // The flag goes down at once and the page follows a second later; a notification that arrives
    // in between raises it again.
    setAppState({ notificationPending: false });
    setTimeout(goToNotification, 1000);
  },
  home: () => resetTo({ name: 'LifeHome' }),
  homeIfFree: goHomeIfFree,
};

/**
 * Indexing with a union of destinations gives a function that no single argument satisfies, hence
 * the cast. It holds because the type of `roads` ties each key to the destination carrying that
 * same `to`.
 */
const go = (destination: Destination) => roads[destination.to](destination as never);

/** Takes over the installer code, and the picture that the installer's own site shows. */
function adoptInstaller({ type, logo }: Profile): void {
  // A type of 100001 becomes the code '100001', while 100000 is not taken over. A held code of '1'
  // stays as it is, though the picture is still stored. For lower types, only a held code above
  // 1000000 has the default user fetched.
  const { installerCode } = appState();
  if (type > 100000) {
    if (installerCode !== '1') {
      setAppState({ installerCode: String(type) });
      void getDefaultUserFn();
    }
    // The brand's logo stands in for a null or undefined logo only; an empty text would be stored
    // as it is.
    void send(appCommand('setMMKV', keys.installerPhoto, logo ?? brand.brandInstallerLogo));
  } else if (Number(installerCode) > 1000000) void getDefaultUserFn();
}

async function onSignedIn(payload: string): Promise<void> {
  // Stored before the early returns, so the payload is kept in every theme and even when no
  // profile can be read from it.
  setAppState({ loginUsrJSON: payload });
  const { theme, heldRequest } = appState();
  if (theme !== 'life') return;
  // Whoever held a request was waiting for this sign-in: the request is dropped without being run,
  // and neither the site list nor the page changes here.
  if (heldRequest) return setAppState({ heldRequest: undefined });

  void send(manageTemp.uploadInstallerLogs());
  // The way on depends on whether a location is chosen.
  await getSiteListFn(true, true);
  const profile = readProfile(payload);
  if (!profile) return;

  // Read again after the await, because the values taken above date from before the site list was
  // loaded.
  const state = appState();
  const destination = afterSignIn(profile, state, IsWallController);
  // A locked account leaves before loginStatus is written; one that must verify leaves just after,
  // still without a userId.
  if (destination.to === 'locked') return go(destination);
  setAppState({ loginStatus: profile.status });
  if (destination.to === 'verify') return go(destination);
  // A fresh verification goes straight to its destination: the userId is not set and no recipes
  // are refreshed on this path. An installer type, such as 100001, has the default user fetched
  // only if no code is held yet.
  if (justVerified(profile, state)) {
    if (profile.type > 100000 && !state.installerCode) void getDefaultUserFn();
    return go(destination);
  }
  // With an invitation still open, the installer code and picture are left alone.
  if (profile.invitations.length === 0) adoptInstaller(profile);
  go(destination);
  setAppState({ userId: profile.id });
  void refresh(['Recipes']);
}

function onSignedOut(): void {
  setAppState({ installerCode: '', loginStatus: undefined, userId: '', loginUsrJSON: '', callState: '', callerId: '' });
  // Other themes only lose the sign-in state; the sites and the page are left as they are.
  if (appState().theme !== 'life') return;
  if (IsWallController) {
    setAppState({ networkIdentity: '' });
    void send(appCommand('helloDravel'));
    void checkNetworkUpdates();
  }
  resetSiteList();
  // The route is checked when the timer fires, so someone who has reached the home within three
  // seconds is not sent there again.
  setTimeout(() => currentRoute() !== 'LifeHome' && resetTo({ name: 'LifeHome' }), 3000);
}

/**
 * Both ways must have failed. A bridge that has not reported yet does not count as cut off.
 */
const isCutOff = () => {
  const { localBridge, remoteBridge } = appState();
  return localBridge === 'NoLocalNetwork' && remoteBridge === 'NotLoggedIn';
};

/** The wall tablet's companion names its account, its time zone, and whether it only demonstrates. */
function onCompanion(payload: string): void {
  // The first message sets the tablet up; later ones only repair the connection. `onRemoteBridge`
  // clears `companion` on a sign-out, after which the next message counts as the first again.
  const known = appState().companion !== undefined;
  if (known) {
    // The bridges get three seconds to report, and their words are read only then. If the remote
    // one is signed out, a missing local network leads to a scan and anything else to a new
    // sign-in.
    setTimeout(() => {
      const { localBridge, remoteBridge } = appState();
      if (remoteBridge === 'NotLoggedIn') void (localBridge === 'NoLocalNetwork' ? extraScanDevices() : reloginFn());
    }, 3000);
    return;
  }
  // Stored before the name is checked, so a message without a name also makes the next one a later
  // one.
  setAppState({ companion: payload });
  const { Name, Timezone, DemoMode } = readEvent('onRecvAboutDravel', payload);
  if (!Name) return;
  void send(appCommand('initTabletDefaultUsr', `${Name}@${life.wallcontrollerAccountSuffix}`));
  // The order of the tests matters: cut off means a scan, any other word from either bridge means
  // there is nothing to do, and only silence from both leads to the demonstration or the notice.
  // The time zone and the heartbeat below do not wait for this timer.
  setTimeout(() => {
    const { localBridge, remoteBridge } = appState();
    if (isCutOff()) return void extraScanDevices();
    if (localBridge || remoteBridge) return;
    if (!DemoMode) return void sayLoadingLine('No network connected ');
    setAppState({ isdemomode: '1' });
    void send(appCommand('setDemoMode', DemoMode));
    void extraScanDevices();
  }, 3000);
  if (Timezone) void send(appCommand('setMMKV', keys.timeZone, Timezone));
  void send(appCommand('pellarFirstHeartbeat'));
}

/**
 * Tells the caller whether a request was held, judged before it ran, so the answer stays true even
 * if the request clears itself.
 */
function runHeldRequest(): boolean {
  const { heldRequest } = appState();
  heldRequest?.();
  return !!heldRequest;
}

function onRemoteBridge(word: string): void {
  const signedOut = word === 'NotLoggedIn';
  if (!signedOut && !brand.acOnlyOEM) void send(appCommand('initExtSDK'));
  if (IsWallController) {
    // On a wall controller, every word but 'NotLoggedIn' is stored as the same text.
    setAppState({ remoteBridge: signedOut ? word : 'onRemoteBridgeUpdated' });
    if (signedOut && appState().companion !== undefined) {
      void reloginFn();
      setAppState({ companion: undefined });
    }
    return;
  }
  setAppState({ remoteBridge: word });
  // A held request takes the place of what follows, so neither hasHardwares nor the site list is
  // touched.
  if (runHeldRequest()) return;
  // In the life theme, 'NotLoggedIn' reloads the sites and resets the list if it comes back empty;
  // every other combination marks hardware as present.
  if (appState().theme !== 'life' || !signedOut) setAppState({ hasHardwares: 'Yes' });
  else void getSiteListFn(true, true).then(() => appState().sitelist.length === 0 && resetSiteList());
}

function onSwitchToSite(siteid: string): void {
  if (isCutOff()) return;
  setTimeout(async () => {
    // An empty siteid reloads the list without choosing a site. The comparison below comes after
    // the reload, which may itself have changed the selection.
    await getSiteListFn(true, siteid === '');
    if (siteid && siteid !== appState().selectedsiteid) setSelectedSiteIDFn(siteid);
  }, 2000);
}

type Handlers = { readonly [N in EventName]?: (value: EventValue<N>) => unknown };

/**
 * `satisfies` checks each handler against its event's value while the object keeps its exact keys.
 */
export const rootEvents = {
  // Any word other than 'modern' gives the life theme.
  onSwitchingTheme: (theme) => setAppState({ theme: theme === 'modern' ? 'modern' : 'life' }),
  onGeofencingCheck() {
    const { userId } = appState();
    if (!IsWallController && userId !== undefined) {
      setTimeout(() => send(appCommand('restartGeofenceService', userId)), 1500);
    }
  },
  needRefreshComp: (request) => refresh(request),
  needRelogin: () => reloginFn(),
  needShowWelcomeScreen: () => log('needShowWelcomeScreen'),
  onUsableDevicesReady: onUsableDevices,
  // `isNetworkReady` refuses while scanning is true, and `afterScan` reloads the sites for a
  // hotspot.
  onConnViaHotspot: () => setAppState({ viaHotspot: true, scanning: false }),
  onTempInstallercodeRemoved: () => setAppState({ installerCode: '' }),
  onReceivingNewIncomingCall: ({ camKey }) => announceCall(camKey),
  onLoginSuccessfully: onSignedIn,
  onLogout: onSignedOut,
  onIncomingCallAnswered(callerId) {
    void clearNextJob();
    answerCall(callerId);
  },
  onRecvMsgNotification: () => setAppState({ notificationPending: true }),
  onSwitchToSite,
  // '12' passes and 'abc' does not, as it turns into NaN.
  onSiteConfigured: (siteid) => Number.isFinite(Number(siteid)) && getSiteListFn(true, false),
  // Only the first two characters are passed on: '0312' refreshes '03'. An empty id is ignored.
  onRoomConfigured: (roomId) => roomId && refreshRoomList(roomId.slice(0, 2)),
  onLocalBridgeUpdated(localBridge) {
    // Stored first, so that a held request run below already sees the new word.
    setAppState({ localBridge });
    if (IsWallController) runHeldRequest();
  },
  onRemoteBridgeUpdated: onRemoteBridge,
  onNoneBridgeOnline: () => setAppState({ remoteBridge: 'onNoneBridgeOnline' }),
} satisfies Handlers;

/** Those that keep the text as it came. */
const asTheyCome: Readonly<Partial<Record<EventName, (payload: string) => unknown>>> = {
  onRecvAboutDravel: onCompanion,
  onAppNetworkChanged: (appNetwork) => setAppState({ appNetwork }),
};

/** Listens to all of them until the result is called. */
export function listenToRootEvents(): () => void {
  // The first group gets values parsed by `readEvent`, the second the raw text. Each registration
  // returns the function that ends it, and these are kept for the cleanup.
  const ends = [
    ...Object.entries(rootEvents).map(([name, handle]) =>
      onNativeEvent(
        name,
        (payload) => void (handle as (value: unknown) => unknown)(readEvent(name as EventName, payload)),
      ),
    ),
    ...Object.entries(asTheyCome).map(([name, handle]) => onNativeEvent(name, (payload) => void handle(payload))),
  ];
  return () => {
    for (const end of ends) end();
  };
}

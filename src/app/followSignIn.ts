/** Follows who is signed in, and goes where `signIn.ts` decides. */
import { logout } from '../account/session';
import { brand } from '../brand/brand';
import { ask, dropQuestions } from '../control/questions';
import { forgetComponents, refresh, resetSiteList, send } from '../data';
import { IsWallController } from '../platform/device';
import { dropNotices } from '../platform/push';
import { appCommand, manageSite, manageTemp } from '../protocol';
import { keys } from '../protocol/keys';
import { forgetScenes } from '../scenes/sceneStore';
import { appState, setAppState } from '../state/app';
import { currentRoute, hasOwnAddress, resetTo } from '../state/navigation';
import { getDefaultUserFn, reloadSites } from './account';
import { isInCall, openDoorbellCall } from './doorbell';
import { checkNetworkUpdates, dropAnsweredCall } from './followNetwork';
import { afterSignIn, type Destination, isInstaller, justVerified, type Profile, readProfile } from './signIn';

const goHome = () => resetTo({ name: 'LifeHome' });
const goToNotification = () => resetTo({ name: 'LifeHome' }, { name: 'LifeMessages' });
const createLocation = () => resetTo({ name: 'LifeSite', params: { entrypage: 'Create Location' } });
const register = (entrypage: string, invitation?: readonly [string, string]) =>
  resetTo({ name: 'LifeRegister', params: { entrypage, invitation } });

/** Pages that are left only by who works on them. */
const busyPages = ['LifeRegister', 'LifeAdds'];

/**
 * Goes home only if a location is chosen and nothing holds the person where they are: a call, a
 * page at work, or `stayOnReturn`.
 */
function goHomeIfFree(): void {
  const { selectedsiteid, callState, stayOnReturn } = appState();
  const isBusy = stayOnReturn || callState === '1' || isInCall() || busyPages.includes(currentRoute() ?? '');
  // A page that a reload has opened again stays too.
  if (selectedsiteid && !isBusy && !hasOwnAddress()) goHome();
}

async function offerLocation(): Promise<void> {
  const message = "You haven't created any location for your system, would you like to create one now?";
  // Who dismisses the question has given neither answer and stays on the page.
  const answer = await ask('Create A Location', ['Later', 'Yes'], { message, dismissable: true });
  if (answer === 'Yes') createLocation();
  else if (answer === 'Later' && currentRoute() !== 'LifeHome') goHome();
}

/** The road to each destination of a sign-in. */
function go(destination: Destination): unknown {
  switch (destination.to) {
    case 'locked':
      void logout();
      return ask('Your account is locked. Please contact support desk for details.');
    case 'verify':
      return register('AccountVerify');
    case 'installHub':
      return register('HubInstall');
    case 'invitation':
      return register('HubInvitation', destination.invitation);
    case 'migrate':
      void send(manageSite.migrate());
      // Lowered as soon as the order is sent, without waiting for its outcome, so the state no
      // longer asks for a migration.
      setAppState({ migrating: false });
      return createLocation();
    case 'offerLocation':
      return offerLocation();
    case 'call':
      return setTimeout(() => openDoorbellCall(destination.callerId), 1000);
    case 'notifications':
      setAppState({ notificationPending: false });
      return setTimeout(goToNotification, 1000);
    case 'home':
      return goHome();
    case 'homeIfFree':
      return goHomeIfFree();
  }
}

/** Takes over the installer code, and the picture that the installer's own site shows. */
function adoptInstaller(profile: Profile): void {
  // For an installer the account type becomes the code, unless that is "1" already, and the stored
  // account is then read, whose own code may replace it. For others, a code above 1,000,000 has
  // the stored account read again.
  const { installerCode } = appState();
  if (isInstaller(profile)) {
    if (installerCode !== '1') {
      setAppState({ installerCode: String(profile.type) });
      void getDefaultUserFn();
    }
    // The brand's logo steps in for a missing one, not for an empty text.
    void send(appCommand('setMMKV', keys.installerPhoto, profile.logo ?? brand.brandInstallerLogo));
  } else if (Number(installerCode) > 1_000_000) void getDefaultUserFn();
}

export async function onSignedIn(payload: string): Promise<void> {
  // Stored before all else, in each theme: it tells further down whether this sign-in is still the
  // current one.
  setAppState({ loginUsrJSON: payload });
  const { theme, heldRequest } = appState();
  if (theme !== 'life') return;
  // A held request uses up this sign-in: it is cleared, and neither locations nor page change.
  if (heldRequest) return setAppState({ heldRequest: undefined });

  void send(manageTemp.uploadInstallerLogs());
  const profile = readProfile(payload);
  // A payload that can't be read still has the locations reloaded, but leads nowhere.
  if (!profile) return reloadSites();
  const destination = afterSignIn(profile, appState(), IsWallController);
  if (destination.to === 'locked') {
    // Emptied before signing out, so that `forgetPerson` doesn't drop the message that tells why
    // the account is refused.
    setAppState({ loginUsrJSON: '' });
    return void go(destination);
  }

  // Asked before `loginStatus` is overwritten below: `justVerified` must get the state with the
  // former status.
  const isNew = destination.to === 'verify' || justVerified(profile, appState());
  if (!isNew && destination.to !== 'invitation') adoptInstaller(profile);
  if (isNew && isInstaller(profile) && !appState().installerCode) void getDefaultUserFn();
  setAppState({ loginStatus: profile.status });

  // Whether a location is chosen decides about the way home.
  await reloadSites();
  // Somebody may have signed out or in while the locations were loading. The payload then differs,
  // and this older sign-in must not move the page.
  if (appState().loginUsrJSON !== payload) return;
  go(destination);
  // An account that is new or just verified gets no user id and no recipes here.
  if (isNew) return;
  setAppState({ userId: profile.id });
  void refresh(['Recipes']);
}

/** The next person finds nothing of the one who leaves. */
function forgetPerson(): void {
  // Questions that are open now were asked of that person; an account that is refused is told why.
  if (appState().loginUsrJSON !== '') dropQuestions();
  // The order matters: the check above needs `loginUsrJSON` as it was, and the state is emptied
  // last.
  void dropNotices();
  dropAnsweredCall();
  forgetComponents();
  forgetScenes();
  // Emptying `loginUsrJSON` also stops an `onSignedIn` that still waits for its locations.
  setAppState({
    installerCode: '',
    loginStatus: undefined,
    userId: '',
    loginUsrJSON: '',
    callState: '',
    callerId: '',
    notificationPending: false,
    migrating: false,
  });
}

export function onSignedOut(): void {
  // Forgetting the person and the locations happens in each theme; the steps after that belong to
  // "life".
  forgetPerson();
  resetSiteList();
  if (appState().theme !== 'life') return;
  if (IsWallController) {
    // With an empty identity, `checkNetworkUpdates` takes the present network for another one, and
    // so looks for hubs again.
    setAppState({ networkIdentity: '' });
    void send(appCommand('helloDravel'));
    void checkNetworkUpdates();
  }
  // Looks again after three seconds: who has signed in by then isn't sent home.
  setTimeout(() => {
    if (appState().loginUsrJSON === '' && currentRoute() !== 'LifeHome') goHome();
  }, 3000);
}

/** Follows who is signed in, and goes where `signIn.ts` decides. */

import { leadToFirstHub, leadToRegister, openStep } from '../account/leadToRegister';
import { logout } from '../account/session';
import { ask, dropQuestions } from '../control/questions';
import { endReminders } from '../control/reminders';
import { closeSheet } from '../control/sheetMessages';
import { forgetComponents, forgetFailures, load, refresh, send } from '../data';
import { isClosed } from '../life/screens/isClosed';
import { IsWallController } from '../platform/device';
import { cancelNotices, dropNotices } from '../platform/push';
import { appCommand, hub, manageTemp } from '../protocol';
import { keys } from '../protocol/keys';
import { forgetScenes } from '../scenes/sceneStore';
import { prepareCalls } from '../security/callPermission';
import { appState, isShutOut, UNVERIFIED } from '../state/app';
import {
  awaitNotification,
  knowPerson,
  refuseSignIn,
  resetSiteList,
  searchOn,
  setInstallerCode,
  signIn,
  signOut,
} from '../state/events';
import { currentRoute, goHome, navigation, resetTo } from '../state/navigation';
import { isAtWork } from './atWork';
import { openDoorbellCall } from './doorbell';
import { checkNetworkUpdates } from './followNetwork';
import { goToNotification } from './notifications';
import { getDefaultUser, reloadSites } from './reloadAccount';
import { afterSignIn, type Destination, isInstaller, justVerified, type Profile, readProfile } from './signIn';

/** The pages of the registration, which only people without an account fill in. */
const registrationForms = [undefined, 'AccountBasic', 'AccountType', 'AccountInfo', 'AccountTerms'];

function leaveRegistration(): void {
  if (currentRoute() !== 'LifeRegister' || !registrationForms.includes(openStep())) return;
  if (appState().loginStatus === UNVERIFIED) leadToRegister('AccountVerify');
  else goHome();
}

/** Away from pages that aren't for who is signed in, or for nobody at all, such as those that a browser leads forward to. */
export function leadToSignIn(): void {
  if (appState().signedIn) leaveRegistration();
  const route = navigation.isReady() && navigation.getCurrentRoute();
  if (!route || !isClosed(route, appState())) return;
  if (isShutOut()) goHome();
  else resetTo({ name: 'LifeHome' }, { name: 'LifeAccount' });
}

async function offerLocation(): Promise<void> {
  const message = "You haven't created any location for your system, would you like to create one now?";
  const answer = await ask('Create A Location', ['Later', 'Yes'], { message, dismissable: true });
  if (answer === 'Yes') resetTo({ name: 'LifeSite' });
  else if (answer === 'Later' && currentRoute() !== 'LifeHome') goHome();
}

/** The road to each destination of a sign-in. */
function go(destination: Destination): unknown {
  switch (destination.to) {
    case 'locked':
      void logout();
      return ask('Your account is locked. Please contact support desk for details.');
    case 'verify':
      return leadToRegister('AccountVerify');
    case 'installHub':
      return leadToFirstHub();
    case 'invitation':
      return leadToRegister('HubInvitation', destination.invitation);
    case 'offerLocation':
      return offerLocation();
    case 'call':
      return setTimeout(() => openDoorbellCall(destination.callerId), 1000);
    case 'notifications':
      awaitNotification(false);
      return setTimeout(goToNotification, 1000);
    case 'home':
      return goHome();
    case 'homeIfFree':
      return !isAtWork() && goHome();
  }
}

async function keepLogo(logo: string | undefined): Promise<void> {
  const own = logo ?? (await import('../brand/installerLogo')).brandInstallerLogo;
  await send(appCommand('setMMKV', keys.installerPhoto, own));
}

/** Takes over the installer code, and the picture that the installer's own site shows. */
function adoptInstaller(profile: Profile): void {
  const { installerCode } = appState();
  if (isInstaller(profile)) {
    if (installerCode !== '1') {
      setInstallerCode(String(profile.type));
      void getDefaultUser();
    }
    void keepLogo(profile.logo);
  } else if (Number(installerCode) > 1_000_000) void getDefaultUser();
}

/**
 * Alarms wake whoever has set them, also while nobody is signed in, but not the next person, nor those whose hub another device
 * has unlinked since.
 */
async function silenceOthers({ id, linked }: Profile): Promise<void> {
  const rows = await load(['GetMMKV', keys.alarmsOf]);
  if (!rows || id === '') return;
  const held = rows[0]?.[0] ?? '';
  const now = [id, ...linked].join();
  if (held === now) return;
  const [before, ...hubs] = held.split(',');
  if (before && before !== id) await cancelNotices('').catch(() => {});
  else for (const uid of hubs) if (!linked.includes(uid)) await endReminders([uid, hub.group]);
  await send(appCommand('setMMKV', keys.alarmsOf, now));
}

export async function onSignedIn(payload: string): Promise<void> {
  const before = appState();
  signIn(payload);
  void send(manageTemp.uploadInstallerLogs());
  const profile = readProfile(payload);
  if (!profile) return reloadSites();
  const destination = afterSignIn(profile, before, IsWallController);
  if (destination.to === 'locked') {
    refuseSignIn();
    return void go(destination);
  }
  void silenceOthers(profile);

  const isVerified = justVerified(profile, before);
  if (isVerified) closeSheet(); // it may still tell to follow the link in the e-mail
  const isNew = destination.to === 'verify' || isVerified;
  if (!isNew && destination.to !== 'invitation') adoptInstaller(profile);
  if (isNew && isInstaller(profile) && !appState().installerCode) void getDefaultUser();
  knowPerson({ loginStatus: profile.status });

  await reloadSites();
  if (appState().loginUsrJSON !== payload) return;
  go(destination);
  if (isNew) return;
  knowPerson({ userId: profile.id });
  void refresh(['Recipes']);
  void prepareCalls();
}

/** The next person finds nothing of the one who leaves. */
function forgetPerson(): void {
  // Questions that are open now were asked of that person; an account that is refused is told why.
  if (appState().signedIn) dropQuestions();
  void dropNotices();
  forgetComponents();
  forgetFailures();
  forgetScenes();
  signOut();
}

export function onSignedOut(): void {
  forgetPerson();
  resetSiteList();
  goHome();
  if (!IsWallController) return;
  searchOn('');
  void send(appCommand('helloDravel'));
  void checkNetworkUpdates();
}

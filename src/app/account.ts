/** The account and its locations, as far as the whole app needs them. */
import { readDefaultUser } from '../account/session';
import { getSiteListFn, send, setInstallSiteList, setSelectedSiteIDFn } from '../data';
import { appCommand, defaultUser, INSTALLER_SITE, siteIdOf } from '../protocol';
import { appState, isInstallerCode, isInstallerMode, setAppState, stateWord } from '../state/app';
import { currentRoute, resetTo } from '../state/navigation';

/** Reads the stored account again: its installer code decides what the app offers. */
export async function getDefaultUserFn(): Promise<void> {
  const { installerCode } = defaultUser.read((await readDefaultUser()).split('|'));
  if (installerCode) setAppState({ installerCode });
}

/** Has hubs on the local network answer. */
export const askLocalHubs = () => send(appCommand('localServices'));

/** Reads the locations anew. An installer without any, or at work in somebody else's home, has a site of his own. */
export async function reloadSites(): Promise<void> {
  const wasInstallerMode = isInstallerMode(appState());
  await getSiteListFn(true);
  const app = appState();
  const lacksOwnSite = wasInstallerMode && !app.sitelist.some((row) => siteIdOf(row) === INSTALLER_SITE);
  if (!isInstallerCode(app.installerCode) || !(lacksOwnSite || stateWord(app) === 'NoneDeviceLinked')) return;
  setInstallSiteList();
  setSelectedSiteIDFn(INSTALLER_SITE);
}

/** What there is for who isn't signed in. */
const openPages = ['LifeHome', 'LifeAccount', 'LifeRegister'];

/** Away from pages of an account that nobody is signed in to any more, such as those that a browser leads forward to. */
export function leadToSignIn(): void {
  if (stateWord(appState()) === 'NotLogin' && !openPages.includes(currentRoute() ?? '')) resetTo({ name: 'LifeHome' });
}

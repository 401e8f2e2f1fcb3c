/** Reads anew what the whole app needs to know of the account. */

import { readDefaultUser } from '../account/session';
import { getSiteList, send } from '../data';
import { appCommand, defaultUser, INSTALLER_SITE, siteIdOf } from '../protocol';
import { appState, isInstallerCode, isInstallerMode } from '../state/app';
import { knowAccount, setInstallSiteList, setSelectedSiteId } from '../state/events';

/** The account that this device keeps: whether it is signed in, and the installer code that decides what the app offers. */
export async function getDefaultUser(): Promise<void> {
  const record = await readDefaultUser();
  if (!record) return;
  const { token, stored, installerCode } = defaultUser.read(record.split('|'));
  knowAccount(token !== '' && stored, installerCode);
}

/** Has hubs on the local network answer. */
export const askLocalHubs = () => send(appCommand('localServices'));

/** The locations. An installer without any, or at work in somebody else's home, has a site of his own. */
export async function reloadSites(): Promise<void> {
  const wasInstallerMode = isInstallerMode(appState());
  await getSiteList();
  const app = appState();
  const lacksOwnSite = wasInstallerMode && !app.sitelist.some((row) => siteIdOf(row) === INSTALLER_SITE);
  if (!isInstallerCode(app.installerCode) || !(lacksOwnSite || app.standing === 'noHub')) return;
  setInstallSiteList();
  setSelectedSiteId(INSTALLER_SITE);
}

/** The home needn't wait for the cloud: a hub answers, or nobody does. */
export async function openHome(): Promise<void> {
  if (appState().selectedsiteid === '') await reloadSites();
}

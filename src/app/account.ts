/** The account and its locations, as far as the whole app needs them. */
import { readDefaultUser } from '../account/session';
import { getSiteListFn, send, setInstallSiteList } from '../data';
import { appCommand, defaultUser } from '../protocol';
import { appState, isInstallerCode, setAppState, stateWord } from '../state/app';

/** Reads the stored account again: its installer code decides what the app offers. */
export async function getDefaultUserFn(): Promise<void> {
  const { installerCode } = defaultUser.read((await readDefaultUser()).split('|'));
  if (installerCode) setAppState({ installerCode });
}

/** Has hubs on the local network answer. */
export const askLocalHubs = () => send(appCommand('localServices'));

/** Reads the locations anew; `select` chooses one. An installer without any has the installer's own site. */
export async function reloadSites(select = true): Promise<void> {
  await getSiteListFn(true, select);
  const app = appState();
  if (isInstallerCode(app.installerCode) && stateWord(app) === 'NoneDeviceLinked') setInstallSiteList();
}

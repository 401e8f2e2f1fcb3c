/** The account that the native library keeps, as far as the whole app needs it. */
import { load, send } from '../data/library';
import { library } from '../native';
import { logFailure } from '../native/log';
import { defaultUser } from '../protocol';
import { appCommand } from '../protocol/commands';
import { appState, setAppState } from '../state/app';

/** Reads the stored account again: its installer code decides what the app offers. */
export async function getDefaultUserFn(): Promise<void> {
  try {
    const user = defaultUser.read((await library.getDefaultUser()).split('|'));
    if (user.installerCode) setAppState({ installerCode: user.installerCode });
  } catch (error) {
    logFailure(['getDefaultUser'], error);
  }
}

/** Signs the stored account in again. */
export const reloginFn = () => send(appCommand('autologin'));

/** The camera of a doorbell and the wall tablet are asked for by address; both need a fresh list of hubs. */
export const askLocalHubs = () => send(appCommand('localServices'));

export const isSignedIn = () => appState().loginUsrJSON !== '';

export const readKey = async (key: string): Promise<string> => (await load(['GetMMKV', key]))?.[0]?.[0] ?? '';

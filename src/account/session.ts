/** The account that the native library keeps for this device. */
import { send } from '../data';
import { library } from '../native';
import { logFailure } from '../native/log';
import { appCommand } from '../protocol';

/** The account's record as one text; empty when it can't be read. */
export async function readDefaultUser(): Promise<string> {
  try {
    return await library.getDefaultUser();
  } catch (error) {
    logFailure(['getDefaultUser'], error);
    return '';
  }
}

/** Signs the stored account in again. */
export const relogin = () => send(appCommand('autologin'));

/** The next start asks for the password again. */
export const logout = () => send(appCommand('logoutApp'));

/**
 * What an account can ask of the cloud once it is there: its profile, who shares its hubs, installer codes. Each resolves
 * to whether the request was taken; what comes of it is mostly told by an event. Nothing is sent for an invalid id or
 * code; `checks` tells of it.
 */

import { ask } from '../control/questions';
import { life, send, succeeds } from '../data';
import { cancelNotices } from '../platform/push';
import { buildSettings } from '../platform/settings';
import { acSystem, appCommand, manageLinkedDevices, manageShareAccounts, manageTemp, type Row } from '../protocol';
import type { User } from './heldAccount';
import { logout } from './session';

interface Checks {
  isACInstallerCodeValid(code: string): boolean;
  isUIDValid(uid: string): boolean;
}

/** What the native side makes of the code of an installer who is one no more. */
const NO_INSTALLER = '4';

export function accountOperations(
  user: User,
  { isACInstallerCodeValid, isUIDValid }: Checks,
  setInstallerCode: (code: string) => void,
) {
  /** Each invalid id is told of; so is that there is none. */
  const areUIDsValid = (uids: readonly string[]) => (uids.length > 0 ? uids : ['']).map(isUIDValid).every(Boolean);

  async function applyInstallerCode(code: string): Promise<string> {
    const reply = await send(appCommand('submitTemperalInstallerCode', code));
    if (reply === 'OK') setInstallerCode(code);
    return reply;
  }

  return {
    saveUserInfo: () =>
      succeeds(
        appCommand(
          'modifyUserInfo',
          user.email,
          user.firstName,
          user.lastName,
          user.address,
          user.suburb,
          user.state,
          user.country,
          user.token,
          user.further,
        ),
      ),
    /** Its end leaves this device signed in. */
    async deleteAccount(): Promise<boolean> {
      const isGone = user.email !== '' && (await succeeds(appCommand('deleteUserAccount', user.email)));
      if (isGone) {
        void cancelNotices('').catch(() => {});
        await logout();
      }
      return isGone;
    },
    resendVerificationEmail: () => succeeds(appCommand('resendVerifyEmail', user.token)),
    markWhatsNewSeen: () => succeeds(appCommand('setWhatsNew', life.ver)),

    viewShareAccounts: (uid: string) => succeeds(manageShareAccounts.view(uid)),
    addShareAccount: (uid: string, email: string) => succeeds(manageShareAccounts.add(uid, email)),
    delShareAccount: (uid: string, email: string) => succeeds(manageShareAccounts.remove(uid, email)),
    rejectShareAccount: (uid: string, email: string) => succeeds(manageShareAccounts.reject(uid, email)),
    requestDeviceAccess: (uid: string) => succeeds(appCommand('reqDeviceAccess', uid)),

    linkDevices: async (uids: readonly string[]) => areUIDsValid(uids) && succeeds(manageLinkedDevices.link(uids)),
    acceptLinkInvitation: async (uid: string) => isUIDValid(uid) && succeeds(manageLinkedDevices.accept(uid)),

    requestHomeKitCode: async (uid: string) =>
      isUIDValid(uid) && succeeds(appCommand('queryHomeKitCode', user.email, uid)),
    async unpairHomeKit(uid: string): Promise<boolean> {
      const hub = [uid, '0', '0', '2'];
      if (!isUIDValid(uid) || !(await succeeds(acSystem.command('setHomeKitUnpaired', hub)))) return false;
      const message = 'Please note the 8-digit code, go to iOS Home App to finish pairing.';
      await ask('Start Pairing HomeKit', ['OK'], { message });
      return true;
    },

    /** Resolves to "OK", "Invalid" or the native side's own reply. */
    submitInstallerCode: async (code: string) => (isACInstallerCodeValid(code) ? applyInstallerCode(code) : 'Invalid'),
    async revokeInstallerCode(): Promise<boolean> {
      const isRevoked = (await send(appCommand('revokeTemperalInstallerCode'))) === 'OK';
      if (isRevoked) setInstallerCode(NO_INSTALLER);
      return isRevoked;
    },
    /** Leaves lines about a component with the maker. Resolves to the reply to the installer code that this takes. */
    async addInstallerLog(component: Row, lines: readonly string[]): Promise<string> {
      const code = buildSettings.installerLogCode;
      if (!code) return 'Invalid';
      const reply = await applyInstallerCode(code);
      const plain = lines.map((line) => line.replace(/[|$]/g, ''));
      if (reply === 'OK') void send(manageTemp.addInstallerLog(component, code, plain));
      return reply;
    },
  };
}

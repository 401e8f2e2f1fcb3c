/**
 * What an account can ask of the cloud once it is there: its profile, who shares its hubs, installer codes.
 * Most answers come as events. Nothing is sent for an invalid id, code or e-mail; `checks` tells of it.
 */

import { ask } from '../control/questions';
import { life, send } from '../data';
import { settings } from '../platform/settings';
import {
  acSystem,
  appCommand,
  manageLinkedDevices,
  manageShareAccounts,
  manageSite,
  manageTemp,
  type Row,
} from '../protocol';
import type { User } from './heldAccount';

interface Checks {
  isEmailValid(email: string): boolean;
  isACInstallerCodeValid(code: string): boolean;
  isUIDValid(uid: string): boolean;
}

/** What the native side makes of the code of an installer who is one no more. */
const NO_INSTALLER = '4';

export function accountOperations(
  user: User,
  { isEmailValid, isACInstallerCodeValid, isUIDValid }: Checks,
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
      send(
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
    async deleteAccount() {
      if (user.email) await send(appCommand('deleteUserAccount', user.email));
    },
    setAutoLogin: (on: boolean) => send(appCommand('setUserAutoLogin', user.email, on)),
    resendVerificationEmail: () => send(appCommand('resendVerifyEmail', user.token)),
    markWhatsNewSeen: () => send(appCommand('setWhatsNew', life.ver)),

    viewShareAccounts: (uid: string) => send(manageShareAccounts.view(uid)),
    addShareAccount: (uid: string, email: string) => send(manageShareAccounts.add(uid, email)),
    delShareAccount: (uid: string, email: string) => send(manageShareAccounts.remove(uid, email)),
    rejectShareAccount: (uid: string, email: string) => send(manageShareAccounts.reject(uid, email)),
    requestDeviceAccess: (uid: string) => send(appCommand('reqDeviceAccess', uid)),

    async queryLinkedDevice(uid: string) {
      if (isUIDValid(uid)) await send(manageLinkedDevices.query(uid));
    },
    async linkDevices(uids: readonly string[]) {
      if (areUIDsValid(uids)) await send(manageLinkedDevices.link(uids));
    },
    async inviteToDevices(uids: readonly string[], email: string) {
      const areValid = areUIDsValid(uids);
      if (isEmailValid(email) && areValid) await send(manageLinkedDevices.invite(uids, email.toLowerCase()));
    },
    async acceptLinkInvitation(uid: string) {
      if (isUIDValid(uid)) await send(manageLinkedDevices.accept(uid));
    },
    async revokeLinkInvitation(uid: string, email: string) {
      if (isUIDValid(uid) && isEmailValid(email)) await send(manageLinkedDevices.revoke(uid, email));
    },
    async unlinkDevice(uid: string) {
      if (!isUIDValid(uid)) return;
      await send(manageLinkedDevices.unlink(uid));
      await send(manageSite.unlinkHub(uid));
    },

    async requestHomeKitCode(uid: string) {
      if (isUIDValid(uid)) await send(appCommand('queryHomeKitCode', user.email, uid));
    },
    async unpairHomeKit(uid: string) {
      if (!isUIDValid(uid)) return;
      await send(acSystem.command('setHomeKitUnpaired', [uid, '0', '0', '2']));
      await ask('Start Pairing HomeKit', ['OK'], {
        message: 'Please note the 8-digit code, go to iOS Home App to finish pairing.',
      });
    },

    /** Resolves to "OK", "Invalid" or the native side's own reply. */
    submitInstallerCode: async (code: string) => (isACInstallerCodeValid(code) ? applyInstallerCode(code) : 'Invalid'),
    async revokeInstallerCode() {
      if ((await send(appCommand('revokeTemperalInstallerCode'))) === 'OK') setInstallerCode(NO_INSTALLER);
    },
    /** Leaves lines about a component with the maker. Resolves to the reply to the installer code that this takes. */
    async addInstallerLog(component: Row, lines: readonly string[]): Promise<string> {
      const code = settings.installerLogCode;
      if (!code) return 'Invalid';
      const reply = await applyInstallerCode(code);
      const plain = lines.map((line) => line.replace(/[|$]/g, ''));
      void send(manageTemp.addInstallerLog(component, code, plain));
      return reply;
    },
  };
}

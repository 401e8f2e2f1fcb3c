/** The account's commands ("X"), and the account methods of the library, which are called the same way. */
import { defaultUser } from '../../protocol';
import { parseJson } from '../../values/parse';
import type { Home, Service } from '../home';
import { hubSharing } from './hubSharing';
import { loginProfile } from './loginProfile';
import {
  forget,
  isWallController,
  moveIn,
  type Refusal,
  refusalOf,
  resumeVerification,
  sendVerification,
} from './people';

/** Long enough to see that something is under way. */
const SIGN_IN = 600;

/**
 * Not over 100 000, so `loginProfile` gives the account the type of a home owner instead of
 * passing this number on.
 */
const NO_INSTALLER = '4';

/**
 * The profile is built from the rows at the moment of the call, so whatever it is to tell must be
 * patched before.
 */
const signedIn = (home: Home) => home.emit('onLoginSuccessfully', loginProfile(home));

/**
 * The refusal was worked out by the caller before the wait; without one the sign-in goes through.
 * `moveIn` has to come before the patch: for another account it overwrites every field of the
 * user's row, and a token set earlier would be lost. For the account that is already there
 * `moveIn` returns at once, and only the token is renewed.
 */
async function signIn(home: Home, email: string, refusal?: Refusal) {
  await home.clock.sleep(SIGN_IN);
  if (refusal === 'IncorrectPassword') return home.emit('onIncorrectPassword');
  if (refusal) return home.emit('onInvalidLoginAccount', refusal);
  moveIn(home, email);
  home.rows.patch(home.user, { token: `simulated-${home.clock.now()}`, stored: '1' });
  signedIn(home);
}

/** Takes up the session of an earlier run. */
export function resumeSession(home: Home): void {
  // Without a token there is no session to take up. Only "0" switches this off; a key that was
  // never set counts as on.
  if (!defaultUser.read(home.user).token || home.keys.get('autologin') === '0') return;
  resumeVerification(home);
  signedIn(home);
}

/**
 * The e-mail and the rows of the home stay. When the same account signs in again, `moveIn`
 * therefore replaces nothing, and the home is found as it was left.
 */
function signOut(home: Home) {
  home.rows.patch(home.user, { token: '', further: '', installerCode: '', stored: '0' });
  home.emit('onLogout');
}

/**
 * The arguments go by position: after the names come address, suburb, state and country. One that
 * is missing is written as "", so a caller must pass all of them to keep what was there.
 */
const changeProfile: Service = (home, _email = '', firstName = '', lastName = '', ...place) => {
  const [address = '', suburb = '', state = '', country = ''] = place;
  home.rows.patch(home.user, { firstName, lastName, address, suburb, state, country });
  home.emit('onUserProfileModified');
};

/**
 * Makes a command that stores its one argument under a fixed key; a missing argument is stored as
 * "".
 */
const keep =
  (key: string): Service =>
  (home, value = '') => {
    home.keys.set(key, value);
  };

/** Logs of installers, by the key under which they are kept: those that wait for their upload, and those that arrived. */
const WAITING_LOGS = 'waitingLogs';
const ARRIVED_LOGS = 'installerLogs';
interface InstallerLog {
  uid: string;
  Time: string;
  Text: string;
}
/**
 * A key that holds no list reads as no logs, so callers can append without a check. The entries
 * themselves are not checked.
 */
const logsOf = ({ keys }: Home, key: string): InstallerLog[] => {
  const logs = parseJson(keys.get(key));
  return Array.isArray(logs) ? logs : [];
};

const logOperations: Readonly<Record<string, Service>> = {
  // Moves the waiting logs behind those that arrived earlier. The event carries the whole list,
  // without the uids: with two arrived and one waiting it tells of three. When none waits, nothing
  // is written and no event comes.
  UploadInstLog(home) {
    const waiting = logsOf(home, WAITING_LOGS);
    if (waiting.length === 0) return;
    const arrived = [...logsOf(home, ARRIVED_LOGS), ...waiting];
    home.keys.delete(WAITING_LOGS);
    home.keys.set(ARRIVED_LOGS, JSON.stringify(arrived));
    home.emit('onRecvInstallerLogSuccessfully', JSON.stringify(arrived.map(({ Time, Text }) => ({ Time, Text }))));
  },
  // The log is put at the end of the waiting ones and stays there until `UploadInstLog`. Its uid
  // is the first nine characters of the component, and its time comes from the home's clock, not
  // from the system's.
  AddInstallerLog(home, component = '', _code, lines = '') {
    const log = { uid: component.slice(0, 9), Time: new Date(home.clock.now()).toLocaleString('en-AU'), Text: lines };
    home.keys.set(WAITING_LOGS, JSON.stringify([...logsOf(home, WAITING_LOGS), log]));
  },
};

const nothing: Service = () => {};

/**
 * Some commands answer with what they return, others through an event, which may come later, as
 * after a sign-in.
 */
export const account: Readonly<Record<string, Service>> = {
  getDefaultUser: (home) => home.user.join('|'),
  loginUserWithEmailpass: (home, email = '', password = '') => signIn(home, email, refusalOf(home, email, password)),
  setApi2devtyp: keep('devtyp'),
  /** Whoever asks: nobody learns here who has an account. */
  getResetPasswordEmail: (home) => home.emit('onSendResetPwdEmailSuccessfully'),

  // A wall controller has no password, so without a token it is signed in afresh. Every other
  // account needs the token of an earlier session; without one `resumeSession` does nothing.
  autologin(home) {
    const { email, token } = defaultUser.read(home.user);
    return !token && isWallController(email) ? signIn(home, email) : resumeSession(home);
  },
  logoutApp: signOut,
  initTabletDefaultUsr: (home, name = '') => signIn(home, name),
  modifyUserInfo: changeProfile,
  // `forget` only marks the account as gone. Unless it is a wall controller's, `refusalOf` then
  // answers "InvalidLoginAccount" until the e-mail signs up again.
  deleteUserAccount(home, email = '') {
    forget(home, email);
    home.rows.patch(home.user, { email: '', firstName: '' });
  },
  // The event comes at once, the verification itself 30 seconds later by the clock.
  resendVerifyEmail(home) {
    home.emit('onSentVerificationEmail');
    sendVerification(home, defaultUser.read(home.user).email);
  },
  submitTemperalInstallerCode(home, code = '') {
    // The lower limit is the one by which `loginProfile` tells an installer's code from other
    // values: "100001" is taken, "100000" and "099999" are not.
    if (!/^\d{6}$/.test(code) || Number(code) <= 100_000) return 'ERR';
    home.rows.patch(home.user, { installerCode: code });
  },
  revokeTemperalInstallerCode(home) {
    home.rows.patch(home.user, { installerCode: NO_INSTALLER });
    home.emit('onTempInstallercodeRemoved');
  },

  ...hubSharing,

  // Uids of the logs still waiting, "" when there are none. A component with two logs appears
  // twice.
  fetchTemporaryLogs: (home) =>
    logsOf(home, WAITING_LOGS)
      .map(({ uid }) => uid)
      .join(','),
  manageTemp: (home, operation = '', ...args) => logOperations[operation]?.(home, ...args),

  // `void` drops what `set` returns, so that the command gives no answer. `resumeSession` reads
  // the value.
  setUserAutoLogin: (home, _email, on = '1') => void home.keys.set('autologin', on),
  setUserDevTyp: keep('devtyp'),
  setWhatsNew: (home, _key, version = '') => void home.keys.set('whatsnew', version),
  resetDefautUsrLoginStatus: nothing,
  restartGeofenceService: nothing,
  buzzUserPhoneToFindIt: nothing,
  exportPwrLog: nothing, // it goes by e-mail
};

/** The account's commands ("X"), and the account methods of the library, which are called the same way. */
import { defaultUser } from '../../protocol';
import type { Home, Service } from '../home';
import { hubSharing } from './hubSharing';
import { loginProfile } from './loginProfile';
import { forget, isWallController, markVerified, moveIn, type Refusal, refusalOf } from './people';

/** Long enough to see that something is under way. */
const SIGN_IN = 600;
/** The e-mail is opened and its link followed. */
const VERIFICATION = 8000;

const NO_INSTALLER = '4';

const signedIn = (home: Home) => home.emit('onLoginSuccessfully', loginProfile(home));

async function signIn(home: Home, email: string, refusal?: Refusal) {
  await home.clock.sleep(SIGN_IN);
  if (refusal) {
    home.emit('onInvalidLoginAccount', refusal);
    return;
  }
  moveIn(home, email);
  home.rows.patch(home.user, { token: `simulated-${home.clock.now()}`, stored: '1' });
  signedIn(home);
}

/** Takes up the session of an earlier run. */
export function resumeSession(home: Home): void {
  if (defaultUser.read(home.user).token && home.keys.get('autologin') !== '0') signedIn(home);
}

function signOut(home: Home) {
  home.rows.patch(home.user, { token: '', further: '', installerCode: '', stored: '0' });
  home.emit('onLogout');
}

const changeProfile: Service = (home, _email = '', firstName = '', lastName = '', ...place) => {
  const [address = '', suburb = '', state = '', country = ''] = place;
  home.rows.patch(home.user, { firstName, lastName, address, suburb, state, country });
  home.emit('onUserProfileModified');
};

const keep =
  (key: string): Service =>
  (home, value = '') => {
    home.keys.set(key, value);
  };

/** Logs that wait for their upload, by system id. */
const WAITING_LOGS = 'waitingLogs';
const waitingLogs = ({ keys }: Home) => (keys.get(WAITING_LOGS) ?? '').split(',').filter(Boolean);

const logOperations: Readonly<Record<string, Service>> = {
  UploadInstLog: ({ keys }) => void keys.delete(WAITING_LOGS),
  AddInstallerLog: (home, component = '') =>
    void home.keys.set(WAITING_LOGS, [...new Set([...waitingLogs(home), component.slice(0, 9)])].join(',')),
};

const nothing: Service = () => {};

export const account: Readonly<Record<string, Service>> = {
  getDefaultUser: (home) => home.user.join('|'),
  loginUserWithEmailpass: (home, email = '', password = '') => signIn(home, email, refusalOf(home, email, password)),
  setApi2devtyp: keep('devtyp'),
  /** Whoever asks: nobody learns here who has an account. */
  getResetPasswordEmail: (home) => home.emit('onSendResetPwdEmailSuccessfully'),
  signupUser: nothing,
  modifyUserinfo: changeProfile,
  logoutDefaultUser: signOut,

  autologin(home) {
    const { email, token } = defaultUser.read(home.user);
    return !token && isWallController(email) ? signIn(home, email) : resumeSession(home);
  },
  logoutApp: signOut,
  initTabletDefaultUsr: (home, name = '') => signIn(home, name),
  modifyUserInfo: changeProfile,
  deleteUserAccount(home, email = '') {
    forget(home, email);
    home.rows.patch(home.user, { email: '', firstName: '' });
    signOut(home);
  },
  resendVerifyEmail(home) {
    home.emit('onSentVerificationEmail');
    home.clock.after(VERIFICATION, () => markVerified(home), 'verification');
  },
  submitTemperalInstallerCode(home, code = '') {
    if (!/^\d{6}$/.test(code) || Number(code) <= 100_000) return 'ERR';
    home.rows.patch(home.user, { installerCode: code });
  },
  revokeTemperalInstallerCode(home) {
    home.rows.patch(home.user, { installerCode: NO_INSTALLER });
    home.emit('onTempInstallercodeRemoved');
  },

  ...hubSharing,

  fetchTemporaryLogs: (home) => waitingLogs(home).join(','),
  manageTemp: (home, operation = '', ...args) => logOperations[operation]?.(home, ...args),

  setUserAutoLogin: (home, _email, on = '1') => void home.keys.set('autologin', on),
  setUserDevTyp: keep('devtyp'),
  setWhatsNew: (home, _key, version = '') => void home.keys.set('whatsnew', version),
  resetDefautUsrLoginStatus: nothing,
  restartGeofenceService: nothing,
  buzzUserPhoneToFindIt: nothing,
};

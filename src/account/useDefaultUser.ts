import { useState } from 'react';
import type { SheetMessage } from '../control/sheetMessages';
import { load, send } from '../data';
import { library } from '../native';
import { DEVICE_TYPE } from '../platform/device';
import { appCommand, defaultUser } from '../protocol';
import { useApp } from '../state/app';
import { validatorUID } from '../values/validators';
import { accountOperations } from './accountOperations';
import { isEmail, isSixDigits } from './checks';
import { nobody, type User, withChange, withRecord, withSystems } from './heldAccount';
import { messages, signUpRefused } from './messages';
import { logout, readDefaultUser } from './session';
import { type HomeUser, type Installer, signUpInstaller, signUpUser } from './signUp';

const hasGone = (request: Promise<unknown>): Promise<boolean> =>
  request.then(
    (reply) => reply !== 'ERR',
    () => false,
  );

/** Normally `showSheet`. */
type MessageFn = (...message: SheetMessage) => unknown;

/**
 * The account for one screen: a copy of what the native side keeps, checks of what people type, and everything that
 * can be asked of the cloud. Whether a request succeeded is told by events; call `loadDefaultUser` after them.
 * Without `tellProblem` nothing is told.
 */
export function useDefaultUser(tellProblem?: MessageFn) {
  const [held, setHeld] = useState(nobody);
  const user = defaultUser.read(held.record);
  const isSignedIn = useApp((app) => app.signedIn) === true;

  const passes = (isValid: boolean, problem: keyof typeof messages) => {
    if (!isValid) tellProblem?.(...messages[problem]);
    return isValid;
  };
  const isEmailValid = (email: string) => email !== '' && passes(isEmail(email), 'emailInvalid');
  const checks = {
    isACInstallerCodeValid: (code: string) => code.length === 6 && passes(isSixDigits(code), 'installerCodeInvalid'),
    isUIDValid: (uid: string) => passes(validatorUID(uid), 'systemIdInvalid'),
  };
  const isValid = (email: string, password: string) =>
    isEmailValid(email) && passes(password !== '', 'passwordMissing');

  /** Resolves to whether the request has got away. */
  async function login(email: string, password: string): Promise<boolean> {
    if (isSignedIn || !isValid(email, password)) return false;
    const request = library.loginUserWithEmailpass(email.toLowerCase(), password);
    void send(appCommand('setUserDevTyp', DEVICE_TYPE));
    void library.setApi2devtyp(DEVICE_TYPE).catch(() => {});
    return hasGone(request);
  }

  /** Resolves to whether there is an account now; it is signed in then. */
  async function register({ email, password }: HomeUser, request: ReturnType<typeof signUpUser>): Promise<boolean> {
    const answer = await request;
    if (answer?.success) {
      void login(email, password);
      tellProblem?.(...messages.verificationSent);
    } else tellProblem?.(...(answer ? signUpRefused(answer.reason) : messages.signUpFailed));
    return answer?.success ?? false;
  }

  return {
    /** E-mail, names, address, installer code … */
    user,
    /** What the user types into a profile; nothing is sent. */
    changeUser: (change: Partial<User>) => setHeld((now) => withChange(now, change)),
    isSignedIn,
    isInstaller: held.isInstaller,

    async loadDefaultUser() {
      const record = await readDefaultUser();
      if (record) setHeld((now) => withRecord(now, record));
    },

    login,
    logout,
    /** Resolves to whether the request has got away. */
    async getResetPasswordEmail(email: string): Promise<boolean> {
      const address = email || user.email;
      return isEmailValid(address) && hasGone(library.getResetPasswordEmail(address.toLowerCase()));
    },
    registerUser: (person: HomeUser) => register(person, signUpUser(person)),
    registerInstaller: (installer: Installer) => register(installer, signUpInstaller(installer)),

    accessibleSystems: held.accessibleSystems,
    async loadAccessibleDevices() {
      const rows = await load(['AccessibleDevices']);
      if (rows) setHeld((now) => withSystems(now, rows));
    },

    ...accountOperations(user, checks, (installerCode) => setHeld((now) => withChange(now, { installerCode }))),
  };
}

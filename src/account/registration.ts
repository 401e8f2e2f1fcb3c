/** What somebody who registers has told so far. Pages keep it here, for there is a password in it. */
import { create } from 'zustand';

import type { SheetMessage } from '../control/sheetMessages';
import { validatorEmail, validatorName127, validatorNewPassword } from '../values/validators';
import { messages } from './messages';
import type { Installer } from './signUp';

interface Registration extends Installer {
  isInstaller: boolean;
  /** An installer without a code tells of the company instead. */
  hasCode: boolean;
}

const nothing: Registration = {
  firstName: '',
  lastName: '',
  email: '',
  password: '',
  isInstaller: false,
  hasCode: true,
  installerCode: '',
  company: '',
  phone: '',
  supportEmail: '',
  supportPhone: '',
  purchasedFrom: '',
  address: '',
  suburb: '',
  state: '',
  country: '',
};

export const useRegistration = create<Registration>(() => nothing);

export const tellRegistration = (change: Partial<Registration>): void => useRegistration.setState(change);
export const forgetRegistration = (): void => useRegistration.setState(nothing);
export const isBegun = (person: Registration): boolean => person !== nothing;

const SHORTEST_PASSWORD = 7;

interface Problem {
  field: 'firstName' | 'lastName' | 'email' | 'password';
  message: SheetMessage;
}

type Named = Pick<Registration, 'firstName' | 'lastName'>;

export function nameProblemIn({ firstName, lastName }: Named): Problem | undefined {
  if (!validatorName127(firstName, '')) return { field: 'firstName', message: messages.firstNameInvalid };
  if (!validatorName127(lastName, '')) return { field: 'lastName', message: messages.lastNameInvalid };
  return undefined;
}

/** The first thing that won't do. */
export function problemIn({ email, password, ...named }: Registration): Problem | undefined {
  const problem = nameProblemIn(named);
  if (problem) return problem;
  if (!validatorEmail(email, '')) return { field: 'email', message: messages.newEmailInvalid };
  if (validatorNewPassword(password, '')) return undefined;
  const isShort = password.length < SHORTEST_PASSWORD;
  return { field: 'password', message: isShort ? messages.newPasswordShort : messages.newPasswordInvalid };
}

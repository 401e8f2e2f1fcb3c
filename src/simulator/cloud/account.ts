import type { Service } from '../home';

/** The account's commands ("X"), and the account methods of the library, which are called the same way. */
export const account: Readonly<Record<string, Service>> = {
  getDefaultUser: (home) => home.user.join('|'),
};

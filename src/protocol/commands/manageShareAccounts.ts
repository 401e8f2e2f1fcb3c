const manage = (operation: string, uid: string, email = '') => ['manageShareAccounts', 'X', operation, uid, email];

/** Commands for the people who share a hub. */
export const manageShareAccounts = {
  /** Answered by `onRecvSharedDevicesSuccessfully`. */
  view: (uid: string) => manage('View', uid),
  /** Invites somebody, or lets in who waits. */
  add: (uid: string, email: string) => manage('Add', uid, email),
  remove: (uid: string, email: string) => manage('Del', uid, email),
  reject: (uid: string, email: string) => manage('Rej', uid, email),
};

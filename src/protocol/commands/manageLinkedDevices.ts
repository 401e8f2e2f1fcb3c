const manage = (operation: string, subject: string) => ['manageLinkedDevices', 'X', operation, subject];

/** Commands that link hubs to the account, and share them. Most are answered by events. */
export const manageLinkedDevices = {
  link: (uids: readonly string[]) => manage('Link', uids.join(',')),
  unlink: (uid: string) => manage('Unlink', uid),
  /** Asks who owns the hubs found: `onRecvVerifiedScanDevices`. */
  check: (uids: readonly string[]) => manage('Check', uids.join('|')),
  query: (uid: string) => manage('Query', uid),
  invite: (uids: readonly string[], email: string) => manage('Invite', `${uids.join('|')},${email}`),
  accept: (uid: string) => manage('Accept', uid),
  revoke: (uid: string, email: string) => manage('Revoke', `${uid},${email}`),
  updateFirmwareList: (uid: string, firmwareList: string) => manage('UpdtHwList', `${uid}@@${firmwareList}`),
};

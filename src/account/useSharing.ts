import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';

import { agreesToLose, ask } from '../control/questions';
import { showSheet } from '../control/sheetMessages';
import { useAtFirst } from '../control/useAtFirst';
import { useBusy } from '../control/useBusy';
import { pollUntil, sleep, succeeds, useIntervalWhileShown, useNativeEvent, useWhileShown } from '../data';
import { accessibleSystem, appCommand } from '../protocol';
import type { EventValue } from '../protocol/events';
import { messages } from './messages';
import { type Sharer, sharersFor } from './sharing';
import { useDefaultUser } from './useDefaultUser';
import { useRequest } from './useRequest';

/** The cloud takes a moment until its list shows a change. */
const UNTIL_LISTED = 1500;
const LOOK_AGAIN = 5000;

async function untilListed(isTaken: boolean): Promise<boolean> {
  if (isTaken) await sleep(UNTIL_LISTED);
  return isTaken;
}

type Entries = EventValue<'onRecvSharedDevicesSuccessfully'>['DevShareAcct'];

/** A hub of the account, the people who share it, and what can be done about them. */
export function useSharing(uid: string) {
  const account = useDefaultUser(showSheet);
  const { user, accessibleSystems, loadDefaultUser, loadAccessibleDevices } = account;
  const [entries, setEntries] = useState<Entries>();
  const told = useRef<Entries>([]);
  const [hasFailed, setFailed] = useState(false);
  const [isBusy, during] = useBusy();
  const { isFocused } = useNavigation();
  const system = accessibleSystems?.map(accessibleSystem.read).find((each) => each.uid === uid);

  useNativeEvent('onRecvSharedDevicesSuccessfully', ({ DevShareAcct }) => {
    // A text that can't be read has no entries; a hub always has its owner.
    if (DevShareAcct.length > 0) {
      told.current = DevShareAcct;
      setEntries(DevShareAcct);
    }
    listing.end();
  });
  const listing = useRequest(() => setFailed(true));
  const list = () => {
    setFailed(false);
    void listing.ask(account.viewShareAccounts(uid));
  };
  useAtFirst(loadDefaultUser);
  const isShutOut = system?.access === 0;
  useWhileShown(() => {
    void loadAccessibleDevices();
    list();
  }, `${uid} ${isShutOut}`);
  // Its owner may let this account in at any time.
  useIntervalWhileShown(() => isShutOut && loadAccessibleDevices(), LOOK_AGAIN);

  /** Resolves to whether it was taken; else people are told. */
  async function change(request: Promise<boolean>): Promise<boolean> {
    const isTaken = await during(request.then(untilListed));
    if (!isTaken) void showSheet(...messages.unanswered);
    // The list doesn't tell which hub it is of: the page of another may be waiting for its own.
    else if (isFocused()) list();
    return isTaken;
  }
  /** Whoever was shut out must be gone from the list: else they still have the keys to the house. */
  async function shutOut({ email, isMe }: Sharer, request: Promise<boolean>): Promise<boolean> {
    if (!(await change(request))) return false;
    const look = async (before: number) => {
      const isGone = !told.current.some((each) => each.email === email);
      if (isMe || isGone || !isFocused()) return true; // who has left isn't told of the others any more
      if (before > 0) list();
      return undefined;
    };
    const isDone = await during(pollUntil({ every: UNTIL_LISTED, times: 5, probe: look }));
    if (!isDone) void showSheet(...messages.unanswered);
    return !!isDone;
  }
  const revoke = (sharer: Sharer) => shutOut(sharer, account.delShareAccount(uid, sharer.email));
  const invite = (email: string) => change(account.addShareAccount(uid, email));

  const actions = {
    async revoke(sharer: Sharer) {
      return (await agreesToLose('Revoke', 'Would you like to revoke?')) && revoke(sharer);
    },
    async resendOrRevoke(sharer: Sharer) {
      const { email } = sharer;
      // The list doesn't tell who was invited from who has asked. Both are let in by the same order.
      const message =
        'Would you like to resend the invitaion or revoke it? Who has asked to share the system can be let in, or turned down.';
      const options = ['Resend', 'Revoke', 'Let In', 'Turn Down'] as const;
      const answer = await ask('Resend Or Revoke', options, { message, dismissable: true });
      if (answer === 'Resend' || answer === 'Let In') await invite(email);
      if (answer === 'Turn Down') return shutOut(sharer, account.rejectShareAccount(uid, email));
      return answer === 'Revoke' && revoke(sharer);
    },
    async buzz({ email, firstName, lastName }: Sharer) {
      const message = `Would you like to buzz ${firstName} ${lastName}'s Phone?`;
      const answer = await ask('Find Device', ['Yes', 'Cancel'], { message, dismissable: true });
      if (answer === 'Yes') {
        const isTaken = await succeeds(appCommand('buzzUserPhoneToFindIt', { Email: email }));
        if (!isTaken) void showSheet(...messages.unanswered);
      }
      return false;
    },
  };

  return {
    system,
    /** It's no longer among the account's, nor in reach. */
    isMissing: !!accessibleSystems && !system,
    isOwner: system?.owned ?? false,
    isBusy,
    /** Undefined until the cloud has told them. */
    sharers: entries && sharersFor(user.email, system?.owned ?? false, entries),
    /** The cloud hasn't told them: `list` asks again. */
    hasFailed,
    list,
    invite,
    /** Does what can be done about them. Resolves to whether they were shut out. */
    act: async (sharer: Sharer): Promise<boolean> => (sharer.action ? actions[sharer.action](sharer) : false),
    requestAccess: () => change(account.requestDeviceAccess(uid)),
    async askHomeKitCode() {
      if (await during(account.requestHomeKitCode(uid).then(untilListed))) await loadAccessibleDevices();
      else void showSheet(...messages.unanswered);
    },
    async startHomeKit() {
      if (!(await during(account.unpairHomeKit(uid)))) void showSheet(...messages.unanswered);
    },
  };
}

/** The people who share a hub, as each of them sees the others. */
import { life } from '../data';
import type { accessibleSystem } from '../protocol';
import type { EventValue } from '../protocol/events';

type Entry = EventValue<'onRecvSharedDevicesSuccessfully'>['DevShareAcct'][number];

export interface Sharer {
  id: string;
  firstName: string;
  lastName: string;
  email: string;
  isOwner: boolean;
  isMe: boolean;
  /** Was invited, or has asked, and isn't in yet. */
  isPending: boolean;
  /** What can be done about them. */
  action?: 'revoke' | 'resendOrRevoke' | 'buzz';
}

const PENDING = '1';
const INVITED = -1;

/** The owner would like to share it with this account, which hasn't answered. */
export const isInvitation = ({ infoJson }: Pick<ReturnType<typeof accessibleSystem.read>, 'infoJson'>): boolean =>
  infoJson.Owner === INVITED;

export const isWallAccount = (email: string): boolean =>
  email.toUpperCase().includes(`@${life.wallcontrollerAccountSuffix}`);

/** The owner comes first and sees all; others see the owner and themselves. A wall controller can ring each one's phone. */
export function sharersFor(account: string, isOwner: boolean, entries: readonly Entry[]): readonly Sharer[] {
  const isWall = isWallAccount(account);
  return entries.flatMap(({ id, firstName, lastName, email, status }, place): readonly Sharer[] => {
    const isMe = email.toLowerCase() === account.toLowerCase();
    const isPending = status === PENDING;
    const person = { id, firstName, lastName, email, isMe };
    if (isWall) return [{ ...person, isOwner: false, isPending: false, action: 'buzz' }];
    if (isOwner) {
      const action = isPending ? 'resendOrRevoke' : 'revoke';
      return [{ ...person, isOwner: place === 0, isPending, ...(!isMe && { action }) }];
    }
    if (isPending || (place > 0 && !isMe)) return [];
    return [{ ...person, isOwner: place === 0, isPending: false, ...(isMe && { action: 'revoke' }) }];
  });
}

/** Whose the hubs are. */
import { defaultUser } from '../../protocol';
import type { Home } from '../home';
import { ownerNames, owners } from '../households/owners';

/** The key for who owns a hub, once that has changed; "" for nobody. */
const ownerKey = (uid: string) => `owner_${uid}`;

/** An e-mail, or "". */
export const ownerOf = ({ keys }: Home, uid: string): string => keys.get(ownerKey(uid)) ?? owners[uid] ?? '';
/** What the cloud calls them. */
export const ownerName = (email: string): string => ownerNames[email] ?? 'Somebody else';
export const setOwner = ({ keys }: Home, uid: string, email: string): unknown => keys.set(ownerKey(uid), email);

export const isOthers = (home: Home, uid: string): boolean =>
  !['', defaultUser.read(home.user).email].includes(ownerOf(home, uid));

/** Where a sign-in leads. Pure decisions over the login profile; `followSignIn.ts` carries them out. */

import { type AppState, UNVERIFIED } from '../state/app';
import { isObject, type JsonObject, parseJson } from '../values/parse';

type Hub = readonly [uid: string, name: string];

export interface Profile {
  status: number;
  /** Above 100000 the installer code of an installer. */
  type: number;
  id: string;
  logo: string | undefined;
  hasHubs: boolean;
  /** The uids of those that are linked with this account. */
  linked: readonly string[];
  /** Hubs that somebody shares with this account and that wait for its answer. */
  invitations: readonly Hub[];
  hasLocations: boolean;
}

const member = (value: unknown, name: string): unknown => (isObject(value) ? value[name] : undefined);
const asNumber = (value: unknown) => (Number.isFinite(Number(value)) ? Number(value) : 0);
const asText = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : '');

/** Undefined when the payload is no login profile. */
export function readProfile(payload: string): Profile | undefined {
  const login = member(parseJson(payload), 'LoginUsr');
  const user = member(login, 'GetUsrProf');
  if (!isObject(user)) return undefined;
  const entries = member(login, 'GetBrgProf');
  const hubs: readonly JsonObject[] = Array.isArray(entries) ? entries.filter(isObject) : [];
  const hub = (entry: JsonObject): Hub => [asText(entry.VorInthDeviceUId), asText(entry.DeviceName)];
  const isInvitation = (entry: JsonObject) => asNumber(entry.Owner) === -1;
  return {
    status: asNumber(user.Status),
    type: asNumber(user.Type),
    id: asText(user.ID),
    logo: asText(user.Logo) || undefined,
    hasHubs: Array.isArray(entries),
    linked: hubs.filter((entry) => !isInvitation(entry)).map((entry) => asText(entry.VorInthDeviceUId)),
    invitations: hubs.filter((entry) => entry.VorInthDeviceUId && isInvitation(entry)).map(hub),
    hasLocations: !!member(member(login, 'GetSpaceProf'), 'Me'),
  };
}

export type Destination =
  | { to: 'locked' }
  | { to: 'verify' }
  | { to: 'installHub' }
  | { to: 'invitation'; invitation: Hub }
  | { to: 'offerLocation' }
  | { to: 'call'; callerId: string }
  | { to: 'notifications' }
  | { to: 'home' }
  /** The home, unless somebody is registering meanwhile. */
  | { to: 'homeIfFree' }
  /** Whoever is at work goes on with it. */
  | { to: 'nowhere' };

const ACTIVE = 1;
const LOCKED = [5, 9];

export const isInstaller = ({ type }: Profile): boolean => type > 100_000;

/** The state before the sign-in. */
type Before = Pick<AppState, 'signedIn' | 'userId' | 'loginStatus' | 'callerId' | 'notificationPending'>;

/** The cloud renews a session whenever it likes. */
const isRenewed = ({ id }: Profile, { signedIn, userId }: Before): boolean => !!signedIn && userId === id;

export const justVerified = (profile: Profile, state: Before): boolean =>
  state.loginStatus === UNVERIFIED && profile.status === ACTIVE;

export function afterSignIn(profile: Profile, state: Before, wallController: boolean): Destination {
  const [invitation] = profile.invitations;

  if (LOCKED.includes(profile.status)) return { to: 'locked' };
  if (profile.status === UNVERIFIED) return { to: 'verify' };
  if (justVerified(profile, state)) {
    if (isInstaller(profile)) return { to: 'home' };
    if (!profile.hasHubs) return { to: 'installHub' };
    return invitation ? { to: 'invitation', invitation } : { to: 'home' };
  }
  if (state.callerId) return { to: 'call', callerId: state.callerId };
  if (state.notificationPending) return { to: 'notifications' };
  const needsLocation = !wallController && profile.hasHubs && !profile.hasLocations;
  if (isRenewed(profile, state)) return { to: 'nowhere' };
  if (invitation) return { to: 'invitation', invitation };
  if (needsLocation && !isInstaller(profile)) return { to: 'offerLocation' };
  return { to: state.signedIn === false ? 'homeIfFree' : 'nowhere' };
}

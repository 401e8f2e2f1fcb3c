/** What the cloud says of the hubs that were found on the local network. */
import { brand } from '../brand/brand';
import type { FoundHubs } from '../protocol/events';
import { validatorUID } from '../values/validators';

export interface FoundHub {
  uid: string;
  /** Only what is ready can be linked; what is preowned belongs to somebody else. */
  state: 'Ready' | 'Preowned' | 'Offline';
  says: string;
}

const UNKNOWN = ['NotExist', '404'];
const MINE = 'Me';

/** "kim@example.org" is "k*@e*": enough for who knows the owner, and no more. */
const masked = (email: string): string => {
  const [name = '', host = ''] = email.split('@');
  return `${name.slice(0, 1)}*@${host.slice(0, 1)}*`;
};

function read({ uid, status, name }: FoundHubs[number]): FoundHub {
  if (status === 'OK') return { uid, state: 'Ready', says: 'Ready' };
  if (UNKNOWN.includes(status)) return { uid, state: 'Offline', says: 'Offline' };
  return { uid, state: 'Preowned', says: `Reg. by: ${name}(${masked(status)})` };
}

const order = ['Ready', 'Preowned', 'Offline'];

/** The hubs that this account hasn't got yet; what can be linked comes first. */
export const hubsToLink = (found: FoundHubs): readonly FoundHub[] =>
  found
    .filter(({ uid, status }) => validatorUID(uid) && status !== MINE)
    .map(read)
    .sort((a, b) => order.indexOf(a.state) - order.indexOf(b.state));

export const ownHubs = (found: FoundHubs): readonly string[] =>
  found.filter(({ status }) => status === MINE).map(({ uid }) => uid);

const ASK_THE_OWNER = '\n\nIf you wish to link to that system, please contact the owner to invite you to that system.';

export function saysOf(found: FoundHubs): string {
  const hubs = hubsToLink(found);
  if (hubs.length === 0) {
    return ownHubs(found).length > 0
      ? 'All hubs on your network are linked to your account already.'
      : "We couldn't found any Hubs on your network. Please check if your hub is connected to the same network?";
  }
  const others = hubs.filter(({ state }) => state !== 'Ready').length;
  const start = `We found the following ${brand.brandName} hubs on your network. `;
  if (others === 0) return start;
  if (others < hubs.length) {
    return `${start}Some of them is available to be registered. Are you sure you want to link these to your account?`;
  }
  return `${start}But ${others === 1 ? "it isn't" : 'none of them is'} available for registration.${ASK_THE_OWNER}`;
}

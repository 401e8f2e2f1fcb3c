/** What hubs are and carry, and what they say of themselves on the local network. */
import { acSystem, defaultUser, hub } from '../../protocol';
import type { Source } from './query';

export const isSignedIn = ({ user }: Source): boolean => defaultUser.read(user).token !== '';

/** "12" locally and through the cloud, "11" locally, "1" through the cloud, "0" not at all. */
export function linkOf(home: Source, uid: string): string {
  const system = Object.values(modules)
    .map((group) => home.rows.find(uid, group))
    .find(Boolean);
  return home.linkNow(uid, system?.[4] ?? '12');
}
export const isLocal = (link: string): boolean => link === '12' || link === '11';
export const isOnline = (link: string): boolean => link === '12' || link === '1';

/** The groups whose system row tells that a hub carries a module, in the order of the hub's own list. */
const modules: Readonly<Record<string, string>> = {
  Halvio: '0',
  Lumbrel: '3',
  Sprell: '7',
  Voltrin: '10',
  Split: '28',
  HotWater: '38',
  VRF: '42',
};

export const modulesOf = ({ rows }: Source, uid: string): string[] =>
  Object.entries(modules).flatMap(([module, group]) => (rows.find(uid, group) ? module : []));

export const hubsOf = ({ rows }: Source): string[] => rows.list(hub.group).map(([uid = '']) => uid);

/** The hub with this IP address. */
export const hubWithAddress = (home: Source, address = ''): string | undefined =>
  hubsOf(home).find((uid) => home.rows.find(uid, hub.group)?.[hub.at.IP] === address);

/** A hub's answer to the search for hubs; "" when it isn't on the local network. */
export function serviceEntry(home: Source, uid: string): string {
  if (!isLocal(linkOf(home, uid))) return '';
  const address = home.rows.find(uid, hub.group)?.[hub.at.IP] ?? '';
  const controller = home.rows.find(uid, acSystem.group)?.[acSystem.at.proto];
  const first = controller === undefined ? 'X' : controller === '1' ? 'Halvio' : 'HalvioV2';
  const others = modulesOf(home, uid).filter((module) => module !== 'Halvio');
  return ['HUB_RESPONSE', `Mac_${uid}`, address, first, ...others, ''].join(',');
}

/** Board code to version, from the hub's firmware list ("QMVT 4.28 2f5,Q418 3.70 a1"). */
export const firmwareOf = ({ rows }: Source, uid: string): Readonly<Record<string, string>> =>
  Object.fromEntries(
    (rows.find(uid, hub.group)?.[hub.at.firmware] ?? '').split(',').map((board) => {
      const [code = '', version = ''] = board.split(' ');
      return [code, version];
    }),
  );

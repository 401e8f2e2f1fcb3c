/** The ids of the account, of its locations ("sites") and of their rooms. Locations go from "91" to "99". */
import { room } from './families/room';
import type { Row } from './family';

/** Stands for a hub's id in what belongs to the account itself. */
export const ACCOUNT = '999999999';

/** The installer's own. Other people who have it have chosen no location. */
export const INSTALLER_SITE = '90';
export const DEMO_SITE = '89';
/** Stands in the demo for a hub: the native side plays it. */
export const DEMO_HUB = '000000001';
/** Stands for all of them while the app starts, and while nobody is signed in. */
export const START_SITE = '80';

export const siteIdOf = (row: Row | undefined): string => `${row?.[0] ?? ''}${row?.[1] ?? ''}`;

/** The demo counts too; the others stand for a state of the app. */
export const isLocation = (row: Row): boolean => row[1] !== '0';

/** "9103" is room 3 of location "91". */
export const roomIdOf = (siteid = '', roomNo: string | number = ''): string =>
  String(Number(siteid) * 100 + Number(roomNo));
export const idOfRoom = (row: Row): string => roomIdOf(room.read(row).siteId, room.read(row).roomNo);

/** The site id and the room number in a room id; a site id stands for its room "0", which is none. */
export function splitRoomId(id: string | number): [siteid: string, roomNo: string] {
  const number = Number(id);
  return number < 100 ? [String(id), '0'] : [String(Math.floor(number / 100)), String(number % 100)];
}

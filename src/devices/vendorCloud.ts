/**
 * The cloud of the maker of garage doors. It knows a door by the token of the account that has linked it, and alone keeps
 * its holiday mode. Tokens go into the bodies of requests and nowhere else.
 */
import { fetchWithTimeout, refresh, type refreshTogether } from '../data';
import { buildSettings } from '../platform/settings';
import { type Row, vendorDoor } from '../protocol';
import { isObject, type JsonObject, parseJson } from '../values/parse';

interface CloudDoor {
  isOnline: boolean;
  /** While everybody is away it opens for nobody. */
  isOnHoliday: boolean;
}

async function ask(row: Row, request: string, more: JsonObject = {}): Promise<unknown> {
  const { Token } = vendorDoor.read(row);
  const response = await fetchWithTimeout(buildSettings.centurionAPIURL, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ '#': request, UserID: buildSettings.centurionUserID, UserToken: Token, ...more }),
  });
  if (!response.ok) throw new Error(`status ${response.status}`);
  return parseJson(await response.text());
}

const memberOf = (value: unknown, name: string): unknown =>
  isObject(value) && Object.hasOwn(value, name) ? value[name] : undefined;

/** Has a hub look for the doors that are linked to it. Some hubs do so on the one request, some on the other. */
export async function findVendorDoors(uid: string, renew: typeof refreshTogether = refresh): Promise<void> {
  await Promise.all([renew(['CenturionGarageDoor', uid, '2']), renew(['SecurityGarageDoors', uid, '2'])]);
}

/** Undefined while the cloud can't be reached, or doesn't know the door. */
export async function askCloudDoor(row: Row): Promise<CloudDoor | undefined> {
  const { DoorID, Token } = vendorDoor.read(row);
  if (!DoorID || Token.length < 2) return undefined;
  const door = memberOf(await ask(row, 'status').catch(() => undefined), DoorID);
  const opener = memberOf(door, 'opener');
  if (!isObject(opener)) return undefined;
  return { isOnline: memberOf(door, 'net') === 'online', isOnHoliday: Number(opener.Vacation) === 1 };
}

/** Resolves to whether the cloud has taken the order. */
export async function setHoliday(row: Row, on: boolean): Promise<boolean> {
  const { DoorID } = vendorDoor.read(row);
  const order = { opener: { [DoorID]: on ? 'holiday_on' : 'holiday_off' } };
  return ask(row, 'ctrl', order).then(
    () => true,
    () => false,
  );
}

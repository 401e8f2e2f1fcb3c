/** What hubs can do only from some firmware on. */
import { life, load } from '../data';
import { object, text } from '../protocol/codecs';
import { isObject, parseJson } from '../values/parse';
import { isNewer } from '../values/versions';

/** The board that must know it, and since when it does. */
const SINCE = String(life.fwvSupportDoorStrikeSwitchEvent);
const firmwareFeatureMap = { SwitchEvent: ['QMVT', SINCE], DoorStrike: ['QMVT', SINCE] } as const;

const answer = object({ FW: text });

/** Undefined when nobody knows the hub's firmware. */
export async function checkFeatureOnDevice(
  uid: string,
  feature: keyof typeof firmwareFeatureMap,
): Promise<boolean | undefined> {
  const rows = (await load(['DevicesFws', uid])) ?? [];
  const versions = rows.length === 1 ? parseJson(answer.read(rows[0]?.[1]).FW) : undefined;
  if (!isObject(versions)) return undefined;
  const [board, since] = firmwareFeatureMap[feature];
  const version = versions[board];
  return typeof version === 'string' && !isNewer(since, version);
}

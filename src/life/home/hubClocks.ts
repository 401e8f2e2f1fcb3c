/** Schedules run by the hub's own clock, which may lag: the phone's sets it right. */
import { loadCompRow, send } from '../../data';
import { deviceSystem } from '../../protocol';

const DAY = 86_400_000;
const TOLERANCE = 30_000;
const QUARTER = 900_000;

/** Somebody far away may have a clock of another time zone: those differ by whole quarter hours. */
function isOtherTimeZone(lag: number): boolean {
  const quarters = Math.round(lag / QUARTER);
  return quarters > 0 && Math.abs(lag - quarters * QUARTER) <= 60_000;
}

/** A clock that runs ahead is left alone. */
export function mustBeSet(hubTime: Date, isLocal: boolean, now = Date.now()): boolean {
  const lag = now - hubTime.getTime();
  return lag > TOLERANCE && (isLocal || !isOtherTimeZone(lag));
}

let checkedAt = Number.NEGATIVE_INFINITY;

/** Once a day, for the hub that the home shows then. */
export async function checkHubClock(uid: string, isLocal: boolean): Promise<void> {
  if (Date.now() - checkedAt <= DAY) return;
  const row = await loadCompRow([uid, deviceSystem.group, '0']);
  const { clock } = deviceSystem.read(row);
  if (!row || !clock) return;
  checkedAt = Date.now();
  if (mustBeSet(clock, isLocal)) void send(deviceSystem.command('setSystemTime', row, new Date()));
}

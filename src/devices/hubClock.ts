/** Schedules run by the hub's own clock, which may be wrong: this device's sets it right. */
import { loadCompRow, refreshCompGroup, saveAll, send, sleep } from '../data';
import { IsWallController } from '../platform/device';
import { deviceSystem, type Row } from '../protocol';

const DAY = 86_400_000;
const MINUTE = 60_000;
const TOLERANCE = 30_000;
const QUARTER = 15 * MINUTE;

/** Somebody far away may have a clock of another time zone: those differ by whole quarter hours. */
function isOtherTimeZone(lag: number): boolean {
  const quarters = Math.round(lag / QUARTER);
  return quarters > 0 && Math.abs(lag - quarters * QUARTER) <= MINUTE;
}

/** One that runs ahead is only set at home, and not for seconds. */
export function mustBeSet(hubTime: Date, isLocal: boolean, now = Date.now()): boolean {
  const lag = now - hubTime.getTime();
  return isLocal ? lag > TOLERANCE || lag < -MINUTE : lag > TOLERANCE && !isOtherTimeZone(lag);
}

const addressOf = ([uid = '']: Row): Row => [uid, deviceSystem.group, '0'];
const toNow = (row: Row) => deviceSystem.command('setSystemTime', row, new Date());

/** Resolves to whether its hub tells this device's time then. */
export async function setHubClock(hub: Row): Promise<boolean> {
  const missing = await saveAll([toNow(hub)], async () => {
    await refreshCompGroup(addressOf(hub));
    const row = await loadCompRow(addressOf(hub));
    const { clock } = deviceSystem.read(row);
    return row && (clock && mustBeSet(clock, true) ? [toNow(hub)] : []);
  });
  return missing.length === 0;
}

const checkedAt = new Map<string, number>();

/** The controller on the wall may have lost the time itself: it turns no clock back. */
const mayBeRight = (hubTime: Date) => IsWallController && hubTime.getTime() > Date.now();

/** What its row still says of the time from before would make any clock slow: some hubs take so long to tell it anew. */
const TOLD_AFTER = 4000;

/** Once a day for each hub. */
export async function checkHubClock(uid: string, isLocal: boolean): Promise<void> {
  if (Date.now() - (checkedAt.get(uid) ?? Number.NEGATIVE_INFINITY) <= DAY) return;
  checkedAt.set(uid, Date.now());
  const system = addressOf([uid]);
  await refreshCompGroup(system);
  await sleep(TOLD_AFTER);
  const { clock } = deviceSystem.read(await loadCompRow(system));
  if (!clock) checkedAt.delete(uid);
  else if (mustBeSet(clock, isLocal) && !mayBeRight(clock)) void send(toNow(system));
}

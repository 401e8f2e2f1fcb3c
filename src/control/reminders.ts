/** The notices by which this device reminds of a component, such as a light that wakes people. */
import { cancelNotices, repeatedNotices } from '../platform/push';
import { device, hub, type Row } from '../protocol';

/** How the names of a component's reminders begin, earlier versions' too. A hub's stand for all that hangs on it. */
export const remindersOf = ([uid = '', sub = '', idx = '']: Row): string =>
  sub === hub.group ? uid : `${uid}${sub}${idx}_`;

/** There is no such service in all builds. */
export const endReminders = (row: Row): Promise<void> => cancelNotices(remindersOf(row)).catch(() => {});

/** The addresses of a hub's lights that this device reminds of. */
export async function remindedLights(uid: string): Promise<Row[]> {
  const start = `${uid}${device.group}`;
  const ids = await repeatedNotices(start).catch(() => []);
  const indexes = new Set(ids.map((id) => id.slice(start.length).split('_', 1).join()));
  return [...indexes].map((idx) => [uid, device.group, idx]);
}

import { isGone, send, TAKEN } from '../data';
import { cancelNotices } from '../platform/push';
import { appCommand, hub, keyOf, SENSORS } from '../protocol';
import { closePages } from '../state/navigation';
import { nameOf } from './kind';
import type { Panel } from './panel';
import { agreesToLose } from './questions';
import type { Removal } from './settings';

export const DELETE = 'Delete Device';

/** Takes the panel's component off its hub if the user agrees. Only when the hub has done it, its pins and its pages go. */
export async function removeComponent({ row, kind, change }: Panel, removal: Removal, facts: unknown) {
  const { title = DELETE, command, after, gone = (one) => [one], note = '' } = removal;
  const question = removal.question?.(row, facts) ?? `Are you sure to delete "${nameOf(row, kind)}"?`;
  if (!(await agreesToLose(title, `${question} ${note}`.trim()))) return;
  const rows = gone(row);
  const keys = rows.map(keyOf);
  // With a hub all that hangs on it goes.
  const isHub = row[1] === hub.group;
  const forget = () => {
    // Nobody could end its reminders any more.
    for (const key of isHub ? [row[0]] : keys) cancelNotices(`${key}_`).catch(() => {});
    for (const [uid = '', sub = '', idx = ''] of rows) void send(appCommand('cleanPinned', uid, sub, idx));
    closePages((args) => (isHub ? args[0] === row[0] : keys.includes(keyOf(args))));
  };
  // Sensors have no place of their own.
  const places = isHub ? [] : rows.filter(([, sub]) => sub !== SENSORS);
  const until = async () => (await Promise.all(places.map(isGone))).every(Boolean);
  change(command(row), { ...TAKEN, after: after?.(row), until, onDone: forget });
}

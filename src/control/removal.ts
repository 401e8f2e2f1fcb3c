import { isGone, send, TAKEN } from '../data';
import { appCommand, hub, keyOf, SENSORS } from '../protocol';
import { closePages } from '../state/navigation';
import { nameOf } from './kind';
import type { Panel } from './panel';
import { agreesToLose } from './questions';
import { endReminders } from './reminders';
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
    for (const each of rows) {
      const [uid = '', sub = '', idx = ''] = each;
      void endReminders(each); // nobody could end them any more
      void send(appCommand('cleanPinned', uid, sub, idx));
    }
    closePages((args) => (isHub ? args[0] === row[0] : keys.includes(keyOf(args))));
  };
  // Sensors have no place of their own.
  const places = isHub ? [] : rows.filter(([, sub]) => sub !== SENSORS);
  const until = async () => (await Promise.all(places.map(isGone))).every(Boolean);
  change(command(row), { ...TAKEN, after: after?.(row), until, onDone: forget });
}

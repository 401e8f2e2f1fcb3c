import { send, TAKEN } from '../data';
import { appCommand, keyOf } from '../protocol';
import { closePages } from '../state/navigation';
import { nameOf } from './kind';
import type { Panel } from './panel';
import { agrees } from './questions';
import type { Removal } from './settings';

/** Takes the panel's component off its hub if the user agrees. Only when the hub has done it, its pins and its pages go. */
export async function removeComponent(
  { row, kind, change }: Panel,
  { command, gone = (one) => [one], note = '' }: Removal,
) {
  const rows = gone(row);
  const keys = rows.map(keyOf);
  const forget = () => {
    for (const [uid = '', sub = '', idx = ''] of rows) void send(appCommand('cleanPinned', uid, sub, idx));
    closePages((args) => keys.includes(keyOf(args)));
  };
  const question = `Are you sure to delete "${nameOf(row, kind)}"? ${note}`.trim();
  if (await agrees('Delete Device', question)) {
    change(command(row), { ...TAKEN, onDone: forget });
  }
}

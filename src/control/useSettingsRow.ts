import { useState } from 'react';

import { load, refresh, refreshCompGroup, saveAll, useRows } from '../data';
import { type Call, device, type Query, type Row } from '../protocol';
import { NOT_CONFIRMED, tell } from './infoMessage';

/** Commands for one thing differ only in their value, which stands last. */
const subjectOf = (command: Call) => command.slice(0, -1).join();

/** Devices have what only their settings rows tell read anew by a request of its own. */
async function refreshSettings([, uid = '', sub = '', idx = '']: Call): Promise<void> {
  await Promise.all([sub === device.group && refresh(['Device', uid, idx]), refreshCompGroup([uid, sub, idx])]);
}

/** What components' own rows don't tell: some settings stand in rows of their own, read when the page is shown. */
export function useSettingsRows(query: Query) {
  const { rows = [], isRead: isLoaded, read: reload } = useRows(query);
  const [waiting, setWaiting] = useState<readonly string[]>([]);
  return {
    rows,
    isLoaded,
    /** Whether such a command isn't confirmed yet, with whatever value. */
    waitsFor: (command: Call): boolean => waiting.includes(subjectOf(command)),
    /** Resolves to whether the rows show it, as `isShown` tells; if not, people are told. */
    async order(command: Call, isShown: (rows: readonly Row[]) => boolean): Promise<boolean> {
      const subject = subjectOf(command);
      setWaiting((held) => [...held, subject]);
      const missing = await saveAll([command], async () => {
        await refreshSettings(command);
        const now = await load(query);
        return now && (isShown(now) ? [] : [command]);
      });
      if (missing.length > 0) tell(NOT_CONFIRMED);
      await reload();
      setWaiting((held) => held.toSpliced(held.indexOf(subject), 1));
      return missing.length === 0;
    },
  };
}

/** The settings of a whole system. */
export function useSettingsRow([uid, sub]: Row) {
  const { rows, order, ...others } = useSettingsRows(['Settings']);
  const ownOf = (all: readonly Row[]) => all.find((each) => each[0] === uid && each[1] === sub);
  return {
    ...others,
    own: ownOf(rows),
    order: (command: Call, isShown: (own: Row | undefined) => boolean) => order(command, (now) => isShown(ownOf(now))),
  };
}
export type SettingsRow = ReturnType<typeof useSettingsRow>;

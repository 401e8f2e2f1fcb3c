import { useState } from 'react';

import { refreshCompGroup, useRows } from '../data';
import type { Call, Query, Row } from '../protocol';
import { sendOrTell } from './sendOrTell';

/** Of commands for the same thing only the value differs, which stands last. */
const subjectOf = (command: Call) => command.slice(0, -1).join();

/** What components' own rows don't tell: some settings stand in rows of their own, read when the page is shown. */
export function useSettingsRows(query: Query) {
  const { rows = [], isRead: isLoaded, read: reload } = useRows(query);
  const [waiting, setWaiting] = useState<readonly string[]>([]);
  return {
    rows,
    isLoaded,
    /** Whether such a command isn't confirmed yet, with whatever value. */
    waitsFor: (command: Call): boolean => waiting.includes(subjectOf(command)),
    /** Resolves to whether the hub has taken it; if not, people are told. */
    async order(command: Call): Promise<boolean> {
      const subject = subjectOf(command);
      setWaiting((held) => [...held, subject]);
      const isTaken = await sendOrTell(command);
      if (isTaken) await refreshCompGroup(command.slice(1, 4));
      await reload();
      setWaiting((held) => held.toSpliced(held.indexOf(subject), 1));
      return isTaken;
    },
  };
}

/** The settings of a whole system. */
export function useSettingsRow([uid, sub]: Row) {
  const { rows, ...orders } = useSettingsRows(['Settings']);
  return { own: rows.find((each) => each[0] === uid && each[1] === sub), ...orders };
}
export type SettingsRow = ReturnType<typeof useSettingsRow>;

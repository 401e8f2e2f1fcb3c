import { useState } from 'react';

import { succeeds, useLoadWhenShown } from '../data';
import type { Call, Row } from '../protocol';

/** What a system's own row doesn't tell: some settings stand in a row of their own, read when the page is shown. */
export function useSettingsRow([uid, sub]: Row) {
  const [systems, , reload] = useLoadWhenShown(['Settings']);
  const [waiting, setWaiting] = useState<string>();
  return {
    own: systems.find((each) => each[0] === uid && each[1] === sub),
    /** The name of a command that isn't confirmed yet. */
    waiting,
    /** Resolves to whether the hub has taken it. */
    async order(command: Call): Promise<boolean> {
      setWaiting(command[0]);
      const isTaken = await succeeds(command);
      await reload(['Settings']);
      setWaiting(undefined);
      return isTaken;
    },
  };
}
export type SettingsRow = ReturnType<typeof useSettingsRow>;

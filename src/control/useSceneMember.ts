import { useEffect, useEffectEvent, useState } from 'react';

import { type Control, loadCompRow } from '../data';
import { type Call, deviceSystem, type Row } from '../protocol';
import { expectationOf, rowAfter } from '../protocol/outcome';
import type { Draft } from '../state/handovers';
import type { Kind } from './kind';

/** Whether the hub keeps settings of a scene's members. Older hubs store what the devices show at the moment. */
async function keepsMemberSettings([uid = '']: Row): Promise<boolean> {
  return deviceSystem.read(await loadCompRow([uid, deviceSystem.group, '0'])).CpuDetected !== undefined;
}

/** Who chooses a mode or a speed once more takes it back: the scene then leaves it as it is. */
function withoutChoice(row: Row, command: Call): Row | undefined {
  const { field = -1, value } = expectationOf(command) ?? {};
  const isWord = Number.isNaN(Number(value));
  return isWord && row[field] === value ? row.with(field, 'Not Set') : undefined;
}

/**
 * Stands in for the live component while a scene's editor has its panel open: changes stay in the draft, which goes back
 * to the editor when the panel closes. Undefined without a draft.
 */
export function useSceneMember(
  draft: Draft | undefined,
  kind: Kind | undefined,
  live: Pick<Control, 'change'>,
): Control | undefined {
  const given = draft?.row;
  const [row, setRow] = useState(given);

  const handBack = useEffectEvent(() => {
    if (draft && row) draft.onDone(row);
  });
  useEffect(() => () => handBack(), []);

  if (!given || !row) return undefined;
  const sendInOldScenes = async (command: Call) => {
    if (kind?.sendsInOldScenes && !(await keepsMemberSettings(given))) live.change(command);
  };
  return {
    row,
    reported: row,
    ordered: row,
    isRead: true,
    isMissing: false,
    moving: 0,
    loading: false,
    waitsFor: () => false,
    change(command) {
      // As long as it was: what a kind keeps isn't in the rows of all controllers.
      setRow((held) => held && (withoutChoice(held, command) ?? rowAfter(held, command).slice(0, held.length)));
      void sendInOldScenes(command);
    },
  };
}

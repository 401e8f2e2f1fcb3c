import { useState } from 'react';

import { type Call, type Row, sendCommand } from '../native';
import { rowKey, useHeld, watch } from './components';
import { checkLoading, type Question } from './expectation';
import { sleep, useTimeout } from './timers';
import { useWhileShown } from './useWhileShown';

export interface ActionList {
  /** The first difference that the actions make: a component's row, and what it must show. */
  Target?: readonly [row: Row, field: number, operator: string, value: string | number];
  Actions?: readonly Call[];
  /** The keys of every component that the actions touch, joined and framed by ",". */
  Comps?: string;
}

/** Sends one after the other, with a pause that hubs need. False when none was accepted; one that fails ends the list. */
async function sendInTurn(actions: readonly Call[]): Promise<boolean> {
  let accepted = false;
  try {
    for (const action of actions) {
      if ((await sendCommand(action)) !== 'ERR') accepted = true;
      await sleep(1000);
    }
  } catch {
    // What was sent before may still show.
  }
  return accepted;
}

/** Runs lists of commands, such as scenes and favourites, and tells when the first difference has shown. */
export function useActionCheckReload(row: Row) {
  const [watched, setWatched] = useState(row);
  const [question, setQuestion] = useState<Question>();
  const [outcome, setOutcome] = useState<'confirmed' | 'timedOut'>();
  const later = useTimeout();
  const key = rowKey(watched);
  const held = useHeld(key);

  const check = (question: Question) => (read: Row) => {
    const found = checkLoading(question, read);
    if (found === 'waiting') return;
    setQuestion(undefined);
    setOutcome(found);
    later('outcome', found === 'timedOut' ? 7000 : 2000, () => setOutcome(undefined));
  };
  useWhileShown(
    () => (question ? watch(key, { fast: true, onRead: check(question) }) : () => {}),
    `${key} ${question?.since}`,
  );

  const sendAll = async (actions: readonly Call[], asked: Question | undefined) => {
    // Nothing can show when the hub has refused them all.
    if (!(await sendInTurn(actions))) setQuestion((open) => (open === asked ? undefined : open));
  };

  return {
    loading: question !== undefined,
    /** For 7 seconds after a wait without result. */
    timedOut: outcome === 'timedOut',
    /** For 2 seconds after the difference has shown. */
    finished: outcome === 'confirmed',
    /** The component that shows the difference. */
    row: held.row ?? watched,
    /** Without a usable target the actions are only sent. */
    actionCheckReload({ Target, Actions = [] }: ActionList): void {
      const [target, field, operator, value] = Target ?? [];
      let asked: Question | undefined;
      if (target && field !== undefined && operator !== undefined && value !== undefined) {
        asked = { since: Date.now(), field, operator, value };
        setWatched(target);
      }
      setQuestion(asked);
      if (Actions.length > 0) void sendAll(Actions, asked);
    },
    resetActionCheck: () => setQuestion(undefined),
  };
}

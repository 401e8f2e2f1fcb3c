import { useRef, useState } from 'react';
import { sendCommand } from '../native';
import type { Call, Row } from '../protocol';
import { rowKey, useHeld, watch } from './components';
import { checkLoading, type Question } from './expectation';
import { sleep, useTimeout } from './timers';
import { useWhileShown } from './useWhileShown';

export interface ActionList {
  /** The first difference that the actions make: a component's row, and what it must show. */
  Target?: readonly [row: Row, field: number, operator: string, value: string | number];
  Actions?: readonly Call[];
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

interface Run {
  /** Undefined: nothing tells but the replies. */
  question?: Question;
}

/** Runs lists of commands, such as scenes and favourites, and tells when the first difference has shown. */
export function useActionCheckReload(row: Row) {
  const [watched, setWatched] = useState(row);
  const [run, setRun] = useState<Run>();
  const newest = useRef<Run>(undefined);
  const [outcome, setOutcome] = useState<'done' | 'failed'>();
  const later = useTimeout();
  const key = rowKey(watched);
  const held = useHeld(key);

  const open = (next: Run | undefined) => {
    newest.current = next;
    setRun(next);
  };
  const end = (ended: Run, how: 'done' | 'failed') => {
    if (newest.current !== ended) return;
    open(undefined);
    setOutcome(how);
    later('outcome', how === 'done' ? 2000 : 7000, () => setOutcome(undefined));
  };

  const { question } = run ?? {};
  useWhileShown(() => {
    if (!run || !question) return () => {};
    const onRead = (read: Row) => {
      const found = checkLoading(question, read);
      if (found !== 'waiting') end(run, found === 'confirmed' ? 'done' : 'failed');
    };
    return watch(key, { fast: true, onRead });
  }, `${key} ${question?.since}`);

  return {
    loading: run !== undefined,
    /** For 7 seconds after a wait without result, or a refusal. */
    timedOut: outcome === 'failed',
    /** For 2 seconds after the difference has shown; where none is known, after the hub has accepted the actions. */
    finished: outcome === 'done',
    /** The component that shows the difference. */
    row: held.row ?? watched,
    actionCheckReload({ Target, Actions = [] }: ActionList): void {
      const [target, field, operator, value] = Target ?? [];
      const next: Run = {};
      if (target && field !== undefined && operator !== undefined && value !== undefined) {
        next.question = { since: Date.now(), field, operator, value };
        setWatched(target);
      }
      setOutcome(undefined);
      open(next.question || Actions.length > 0 ? next : undefined);
      if (Actions.length === 0) return;
      void sendInTurn(Actions).then((accepted) => {
        if (!accepted) end(next, 'failed');
        else if (!next.question) end(next, 'done');
      });
    },
    /** Ends the wait, or takes back what came of it. */
    resetActionCheck(): void {
      open(undefined);
      setOutcome(undefined);
    },
  };
}

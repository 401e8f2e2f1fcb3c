import { useRef, useState } from 'react';

import type { Call, Operator, Row } from '../protocol';
import { componentKey, sendAllKeptBack, watch } from './components';
import { life } from './constants';
import { TAKEN } from './expectation';
import { forgetFailure, isTold, reportFailure } from './failures';
import { giveOrder, tellFailed } from './orders';
import { pollUntil } from './pollUntil';
import { sendInTurn } from './several';
import { sleep, useTimeout } from './timers';
import { useWhileShown } from './useWhileShown';
import { subjectOf, type Wait } from './waits';

type Target = readonly [row: Row, field: number, operator: Operator, value: string | number];

export interface ActionList {
  /** The first difference that the actions make: a component's row, and what it must show. */
  Target?: Target;
  Actions?: readonly Call[];
  /** Looks at the end whether more was to happen than the first difference, and has. */
  isAllDone?(): Promise<boolean>;
}

/** Each does something of its own: none may be refused. */
async function run(actions: readonly Call[], isWanted: () => boolean): Promise<string> {
  const refused = await sendInTurn(actions, { goesOn: true, pace: 1000, isWanted });
  return refused.length > 0 ? 'ERR' : 'OK';
}

/** From a hub that is silent nothing comes. */
const inTime = (reply: Promise<string> | undefined) =>
  Promise.race([reply, sleep(life.timeoutMsecShort).then(() => 'ERR')]);

/** People are told that it has come to nothing, until all is as it was to be. */
async function tellUntil(isAllDone: () => Promise<boolean>, row: Row) {
  reportFailure(row);
  const probe = async () => !isTold(row) || (await isAllDone()) || undefined;
  await pollUntil({ every: life.updtMilliSecs, probe });
  forgetFailure(row);
}

function waitFor(target: Target | undefined, about: Row): readonly [Row, Wait] {
  const shows = (row: Row) => row;
  if (!target) return [about, { ...TAKEN, subject: 'actions', shows }];
  const [row, field, operator, value] = target;
  const expected = { field, operator, value };
  return [row, { ...expected, subject: subjectOf(expected), shows }];
}

/**
 * Runs lists of commands, such as scenes and favourites, and tells when all have gone out and the first difference has
 * shown. Where none is known, the replies tell. `row` is what people call it by when it fails. Lists of many say
 * `{ polls: false }`: only what runs is then kept fresh.
 */
export function useActionCheckReload(row: Row, { polls = true } = {}) {
  const [state, setState] = useState<'waits' | 'done'>();
  const newest = useRef<ActionList>(undefined);
  const later = useTimeout();
  const key = componentKey(row);
  const isFollowed = polls || state === 'waits';
  useWhileShown(() => (isFollowed ? watch(key) : () => {}), `${key} ${isFollowed}`);

  const actionCheckReload = async (list: ActionList, onDone?: () => void) => {
    const { Target, Actions = [], isAllDone } = list;
    if (!Target && Actions.length === 0) return;
    newest.current = list;
    forgetFailure(row);
    setState('waits');
    sendAllKeptBack(); // chosen before, it must not undo what the actions do
    const [target, wait] = waitFor(Target, row);
    let hasFailed = false;
    let reply: Promise<string> | undefined;
    const deliver = () => {
      reply = run(Actions, () => !hasFailed);
      return reply;
    };
    const ending = await giveOrder(componentKey(target), [wait], deliver);
    // What shows already may not be all.
    const isRefused = async () => (Actions.length > 1 || !!isAllDone) && (await inTime(reply)) === 'ERR';
    const isDone = ending === 'confirmed' && !(await isRefused()) && (!isAllDone || (await isAllDone()));
    hasFailed = !isDone && ending !== 'dropped';
    if (hasFailed && newest.current === list) {
      if (isAllDone) void tellUntil(isAllDone, row);
      else tellFailed(row, componentKey(target), [wait]);
    }
    if (newest.current !== list) return;
    setState(isDone ? 'done' : undefined);
    if (!isDone) return;
    later('done', 2000, () => setState((now) => (now === 'done' ? undefined : now))); // it may run again by then
    onDone?.();
  };

  return {
    loading: state === 'waits',
    /** For 2 seconds after the difference has shown. */
    finished: state === 'done',
    /** `onDone` is called once it's done. */
    actionCheckReload: (list: ActionList, onDone?: () => void) => void actionCheckReload(list, onDone),
  };
}

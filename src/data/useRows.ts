import { useRef } from 'react';

import { listsOfComponents, type OpenQuery, type Query, type Row, speaker } from '../protocol';
import { requestsForList } from '../protocol/memberQueries';
import { useApp } from '../state/app';
import { refreshTogether } from './askTogether';
import { onRenewed, refresh } from './calls';
import { keepRows } from './components';
import { life } from './constants';
import { load } from './load';
import { isWhole } from './loaders';
import { every } from './timers';
import { sameRows, usePolled } from './usePolled';
import { useWhileShown } from './useWhileShown';

/** Lists also hold free places, which have no type, and among speakers what only carries their signal. */
const isThere = ([, group, , , , , type]: Row) => (group === speaker.group ? type === speaker.types[0] : type !== '');

interface Held {
  question: string;
  rows?: readonly Row[];
  isSilent: boolean;
}

export interface Answer {
  /** Undefined until this very question has been answered: what was asked before says nothing about it. */
  rows: readonly Row[] | undefined;
  /** There are rows, or it's known that there are none. */
  isRead: boolean;
  /** Nobody answers, and nobody has. */
  isSilent: boolean;
  /** Asks once more, whatever is asked by then. */
  read: () => Promise<void>;
}

/**
 * What a query answers: read when the page comes to the front, when something of the account has changed, when hubs have
 * been asked for news, and with a `period` again and again meanwhile. A query that lacks a word waits for it.
 */
export function useRows(query: OpenQuery, { period }: { period?: number } = {}): Answer {
  const question = isWhole(query) ? JSON.stringify(query) : '';
  const [held, setHeld] = usePolled<Held>({ question: '', isSilent: false });
  const newest = useRef({ question: '', asked: 0, answered: 0 });
  const changes = useApp((app) => app.reloadTrigger);

  const read = async () => {
    const { question } = newest.current;
    if (question === '') return;
    const turn = ++newest.current.asked;
    const asked = JSON.parse(question) as Query;
    const isOfComponents = listsOfComponents.has(asked[0]);
    const askedAt = performance.now();
    const answer = await load(asked);
    const found = isOfComponents ? answer?.filter(isThere) : answer;
    // An answer that comes late must not replace a newer one.
    if (newest.current.question !== question || turn < newest.current.answered) return;
    if (found) newest.current.answered = turn;
    setHeld((before) => {
      const known = before.question === question ? before : undefined;
      if (!found) return known ?? { question, isSilent: true };
      // Where the list brings nothing new, its members may know more by now.
      if (known?.rows && sameRows(known.rows, found)) return known;
      return { question, rows: isOfComponents ? keepRows(found, askedAt) : found, isSilent: false };
    });
  };
  useWhileShown(() => {
    newest.current.question = question;
    const endLooks = onRenewed(read);
    const endPolling = period && every(period, read);
    if (!period) void read();
    return () => {
      endLooks();
      if (endPolling) endPolling();
    };
  }, `${changes} ${period} ${question}`);

  const { rows, isSilent = false } = held.question === question ? held : {};
  return { rows, isRead: rows !== undefined, isSilent, read };
}

/** As `useRows`, asked again and again while the page is in front. */
export const usePolledRows = (query: OpenQuery, period: number = life.updtMilliSecs): Answer =>
  useRows(query, { period });

/** Who has a list before them sees what others add and remove without opening it again. */
const NEWS = 30_000;

interface FreshOptions {
  period?: number;
  /** Where hubs are asked; by default all that the query looks at. */
  places?: readonly string[];
}

/**
 * As `useRows`, for lists that somebody else may have changed: hubs are asked for all that can stand there when it is
 * opened, and then again and again.
 */
export function useFreshRows(query: OpenQuery, { period = NEWS, places }: FreshOptions = {}): Answer {
  const answer = useRows(query, { period });
  const requests = isWhole(query) ? requestsForList(query as Query, answer.rows, places) : [];
  useWhileShown(() => {
    const open = () => {
      for (const request of requests) void refresh(request);
    };
    let isOpening = true;
    return every(period, async () => {
      if (isOpening) open();
      else await Promise.all(requests.map(refreshTogether)).then(answer.read); // no other list has to look
      isOpening = false;
    });
  }, requests.join(' '));
  return answer;
}

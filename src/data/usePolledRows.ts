import { useRef } from 'react';

import type { Query, Row } from '../protocol';
import { life } from './constants';
import { load } from './library';
import { sameRows, usePolled } from './usePolled';
import { useIntervalWhileShown } from './useWhileShown';

interface Answer {
  /** Undefined until there is one. */
  rows?: readonly Row[];
  /** Nobody answers, and nobody has. */
  isSilent: boolean;
}

/**
 * What a query answers, asked again and again while it is shown; `read` asks at once. For rows of components hand in
 * `keepRows`: all who show one then know it.
 */
export function usePolledRows(
  query: Query,
  keep = (rows: readonly Row[]) => rows,
  period: number = life.updtMilliSecs,
): Answer & { read: () => Promise<void> } {
  const [answer, setAnswer] = usePolled<Answer>({ isSilent: false });
  const words = query.join();
  const newest = useRef(words);
  const read = async () => {
    newest.current = words;
    const rows = await load(query);
    // An answer that comes late must not replace that of a newer question.
    if (newest.current !== words) return;
    setAnswer((held) => {
      if (!rows) return held.rows || held.isSilent ? held : { isSilent: true };
      return held.rows && sameRows(held.rows, rows) ? held : { rows: keep(rows), isSilent: false };
    });
  };
  useIntervalWhileShown(read, period, words);
  return { ...answer, read };
}

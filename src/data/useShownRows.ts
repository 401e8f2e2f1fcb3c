import { useSyncExternalStore } from 'react';

import type { Row } from '../protocol';
import { onOrder } from './orders';
import { shownNow } from './useControl';
import { sameRows } from './usePolled';

/** Lists of rows stay one object as long as nothing in them changes, as React wants it. */
const known = new WeakMap<readonly Row[], readonly Row[]>();

function shownRows(rows: readonly Row[]): readonly Row[] {
  const now = rows.map((row) => shownNow(row).row);
  const before = known.get(rows);
  if (before && sameRows(before, now)) return before;
  known.set(rows, now);
  return now;
}

function followOrders(listener: () => void) {
  return onOrder((_about, ending) => {
    listener();
    void ending.then(listener);
  });
}

/** The rows of a list with everything in place that people have just asked of its components. */
export const useShownRows = (rows: readonly Row[]): readonly Row[] =>
  useSyncExternalStore(followOrders, () => shownRows(rows));

import { useState } from 'react';

import { hub } from '../protocol';
import { readComponent, watch } from './components';
import { useWhileShown } from './useWhileShown';

/** Hubs say little that changes: they are read when they come into view, and left in peace. */
function follow(key: string): () => void {
  if (key.split('_')[1] !== hub.group) return watch(key);
  void readComponent(key);
  return () => {};
}

function createWatchedList() {
  let shown: readonly string[] = [];
  let inFront = false;
  const ends = new Map<string, () => void>();

  const settle = () => {
    const wanted = new Set(inFront ? shown : []);
    for (const [key, end] of ends) {
      if (wanted.has(key)) continue;
      end();
      ends.delete(key);
    }
    for (const key of wanted) if (!ends.has(key)) ends.set(key, follow(key));
  };

  return {
    show(keys: readonly string[]) {
      shown = keys;
      settle();
    },
    start() {
      inFront = true;
      settle();
      return () => {
        inFront = false;
        settle();
      };
    },
  };
}

/**
 * Keeps the visible cells of a list fresh while its screen is in front. The result takes their keys (`componentKey`)
 * and never changes: `<LongList onShown={usePolling()} …>`.
 */
export function usePolling(): (keys: readonly string[]) => void {
  const [list] = useState(createWatchedList);
  useWhileShown(list.start);
  return list.show;
}

import { useRef, useState } from 'react';

import type { Row } from '../protocol';
import { sameTexts } from '../values/lists';

export const sameRows = (a: readonly Row[], b: readonly Row[]): boolean =>
  a.length === b.length && a.every((row, index) => row === b[index] || sameTexts(row, b[index] ?? []));

/**
 * `useState` for what is read again and again: `change` gets what is held, and draws only when it returns something
 * else. React remembers every call of its own setters until the next drawing, also those that change nothing: on a
 * screen that stays open for months they would fill the memory.
 */
export function usePolled<T>(first: T) {
  const [held, setHeld] = useState(first);
  const newest = useRef(first);
  const change = (next: (held: T) => T) => {
    const after = next(newest.current);
    if (Object.is(after, newest.current)) return;
    newest.current = after;
    setHeld(() => after);
  };
  return [held, change] as const;
}

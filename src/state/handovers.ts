/**
 * What a page is given that no route can carry, such as a function. The route carries the name under which it is kept,
 * and it goes with its page. After a reload there is none any more.
 */
import { useEffect } from 'react';

import type { Row } from '../protocol';

/** A member of a scene or favourite, whose settings are edited on the component's own panel. */
export interface Draft {
  row: Row;
  /** Gets the edited row when the panel closes. */
  onDone: (row: Row) => void;
}

/** Stands in a route for what is handed over: `push('LifeComponent', { ...about(row), draft: handOver(draft) })`. */
export type NameOf<Thing> = string & { readonly stands?: Thing };

const kept = new Map<string, unknown>();
let count = 0;

export function handOver<Thing>(thing: Thing): NameOf<Thing> {
  const name = `page${++count}`;
  kept.set(name, thing);
  return name as NameOf<Thing>;
}

/** What the page was opened with. */
export function useHandedOver<Thing>(name: NameOf<Thing> | undefined): Thing | undefined {
  useEffect(() => () => void kept.delete(name ?? ''), [name]);
  return kept.get(name ?? '') as Thing | undefined;
}

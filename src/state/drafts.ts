/**
 * Members of scenes and favourites whose settings are edited on the component's own panel. A route can't carry
 * functions or edited rows: it carries the draft's name. After a reload there is no draft any more.
 */
import type { Row } from '../protocol';

interface Draft {
  row: Row;
  onDone: (row: Row) => void;
}

const drafts = new Map<string, Draft>();
let count = 0;

/** Keeps a row to edit; `onDone` gets it back when its panel closes. The result names it. */
export function openDraft(row: Row, onDone: (row: Row) => void): string {
  const name = `draft${++count}`;
  drafts.set(name, { row, onDone });
  return name;
}

export const draftRow = (name: string | undefined): Row | undefined => drafts.get(name ?? '')?.row;

export const forgetDrafts = (): void => drafts.clear();

export function closeDraft(name: string, row: Row): void {
  drafts.get(name)?.onDone(row);
}

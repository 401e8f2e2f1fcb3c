import { useState } from 'react';

/** Something that is stored, while it's edited. Only changes are held: of the rest people see what is stored now. */
export function useDraft<Draft extends object>(stored: Draft) {
  const [edits, setEdits] = useState<Partial<Draft>>({});
  const draft: Draft = { ...stored, ...edits };
  return {
    draft,
    isChanged: JSON.stringify(draft) !== JSON.stringify(stored),
    /** Several changes may come before the next drawing: what builds on the draft is given as a function of it. */
    change: (changes: Partial<Draft> | ((draft: Draft) => Partial<Draft>)) =>
      setEdits((held) => ({ ...held, ...(changes instanceof Function ? changes({ ...stored, ...held }) : changes) })),
    /** What is stored counts from now on. */
    forget: () => setEdits({}),
  };
}

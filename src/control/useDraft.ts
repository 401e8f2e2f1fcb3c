import { useState } from 'react';

/** Something that is stored, while it's edited. Only changes are held: of the rest people see what is stored now. */
export function useDraft<Draft extends object>(stored: Draft) {
  const [{ from, to }, setEdits] = useState<{ from: Partial<Draft>; to: Partial<Draft> }>({ from: {}, to: {} });
  const draft: Draft = { ...stored, ...to };
  return {
    draft,
    /** What the changes were made to. */
    before: { ...stored, ...from } as Draft,
    isChanged: JSON.stringify(draft) !== JSON.stringify(stored),
    /** Several changes may come before the next drawing: what builds on the draft is given as a function of it. */
    change: (changes: Partial<Draft> | ((draft: Draft) => Partial<Draft>)) =>
      setEdits((held) => {
        const next = changes instanceof Function ? changes({ ...stored, ...held.to }) : changes;
        const names = Object.keys(next) as (keyof Draft)[];
        const begun = Object.fromEntries(names.map((name) => [name, stored[name]])) as Partial<Draft>;
        return { from: { ...begun, ...held.from }, to: { ...held.to, ...next } };
      }),
    /** What is stored counts from now on. */
    forget: () => setEdits({ from: {}, to: {} }),
  };
}

/** The list without the entry, or with it at the end where it hasn't been there. */
export const toggled = <Entry>(list: readonly Entry[], entry: Entry): readonly Entry[] =>
  list.includes(entry) ? list.filter((each) => each !== entry) : [...list, entry];

/** The entry that follows this one round the circle; the first one where it isn't in the list. */
export const nextOf = <Entry>(list: readonly Entry[], entry: unknown): Entry | undefined =>
  list[(list.indexOf(entry as Entry) + 1) % list.length];

/** The list in pieces of this length; the last one may be shorter. */
export const inPieces = <Entry>(list: readonly Entry[], length: number): Entry[][] =>
  Array.from({ length: Math.ceil(list.length / length) }, (_, piece) =>
    list.slice(piece * length, (piece + 1) * length),
  );

export const sameTexts = (a: readonly string[], b: readonly string[]): boolean =>
  a.length === b.length && a.every((text, index) => text === b[index]);

/** The first `count` indexes, as hubs write them. */
export const indexes = (count: number): string[] =>
  Array.from({ length: Math.max(count, 0) }, (_, index) => String(index));

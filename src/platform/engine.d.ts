/** What the engine of phones knows of lists beyond ES2022. It has no `toSorted`. */
interface ReadonlyArray<T> {
  findLast<Found extends T>(matches: (value: T, index: number) => value is Found): Found | undefined;
  findLast(matches: (value: T, index: number) => unknown): T | undefined;
  findLastIndex(matches: (value: T, index: number) => unknown): number;
  toReversed(): T[];
  toSpliced(start: number, deleteCount?: number, ...items: T[]): T[];
  with(index: number, value: T): T[];
}
interface Array<T> extends ReadonlyArray<T> {}

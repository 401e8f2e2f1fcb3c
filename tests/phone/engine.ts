/** Runs within the app, and takes away what Node's engine knows and that of phones doesn't. */
export function forgetNews() {
  const iterators = Object.getPrototypeOf(Object.getPrototypeOf([].values()));
  const news: [object, string[]][] = [
    [globalThis, ['Atomics', 'FinalizationRegistry', 'Float16Array', 'Iterator', 'SharedArrayBuffer', 'Temporal']],
    [Array, ['fromAsync']],
    [Array.prototype, ['toSorted']],
    [Object.getPrototypeOf(Uint8Array.prototype), ['toReversed', 'toSorted', 'with']],
    [Object, ['groupBy']],
    [Map, ['groupBy']],
    [Map.prototype, ['getOrInsert', 'getOrInsertComputed']],
    [Math, ['f16round', 'sumPrecise']],
    [RegExp, ['escape']],
    [iterators, Object.getOwnPropertyNames(iterators)],
  ];
  for (const [owner, names] of news) for (const name of names) Reflect.deleteProperty(owner, name);
}

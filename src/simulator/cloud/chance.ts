/** A number from 0 up to 1 that looks random and is always the same for the same numbers. */
export function chance(...seed: readonly number[]): number {
  let mixed = 0x9e3779b9;
  for (const part of seed) {
    mixed = Math.imul(mixed ^ part, 0x85ebca6b);
    mixed = Math.imul(mixed ^ (mixed >>> 13), 0xc2b2ae35);
    mixed ^= mixed >>> 16;
  }
  return (mixed >>> 0) / 2 ** 32;
}

/** The number of a text, for `chance`. */
export const seedOf = (text: string): number =>
  [...text].reduce((seed, letter) => Math.imul(seed, 31) + (letter.codePointAt(0) ?? 0), 7) >>> 0;

/** Whether nobody knows what was: on some days the hubs were cut off for two hours. */
export const isUnknown = (time: Date): boolean => {
  const [year, month, day] = [time.getFullYear(), time.getMonth(), time.getDate()];
  return [13, 14].includes(time.getHours()) && chance(year, month, day) < 0.15;
};

/** The hill of a day: 0 outside `from` and `to`, 1 halfway; all in hours. */
export const hill = (hour: number, from: number, to: number): number =>
  hour <= from || hour >= to ? 0 : Math.sin((Math.PI * (hour - from)) / (to - from));

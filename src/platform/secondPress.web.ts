/** Browsers keep such presses from the whole page: see `strayPresses.ts`. */
export const isStray = (_event: unknown): boolean => false;

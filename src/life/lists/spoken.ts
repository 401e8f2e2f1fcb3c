/** What a warning's picture and colour tell. */
export const TROUBLE = 'needs attention';

/** What a screen reader says of a cell or a tile: its name, and the texts that stand with it. */
export const spoken = (name: string, ...texts: readonly unknown[]): string =>
  [name, ...texts.filter((text) => typeof text === 'string' && /\w/.test(text))].join(', ');

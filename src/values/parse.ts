/** Reads texts from outside: nothing here throws, and nothing yields NaN. */

/** Decimal numbers only: no blanks, no "1e3", no "0x10", no lone sign. */
const DECIMAL = /^-?\d{1,15}(\.\d{1,6})?$/;

export function readNumber(text: unknown): number | undefined {
  return typeof text === 'string' && DECIMAL.test(text) ? Number(text) : undefined;
}

/** JSON has numbers, or their texts. */
export const numberIn = (value: unknown): number | undefined => (typeof value === 'number' ? value : readNumber(value));

/** "+10%", "10%" and "10" are the same. */
export const readPercent = (text: unknown): number | undefined =>
  typeof text === 'string' ? readNumber(text.replace(/^\+|%$/g, '')) : undefined;

export function parseJson(value: unknown): unknown {
  if (typeof value !== 'string') return undefined;
  try {
    return JSON.parse(value);
  } catch {
    return undefined;
  }
}

export type JsonObject = Readonly<Record<string, unknown>>;

export const isObject = (value: unknown): value is JsonObject =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

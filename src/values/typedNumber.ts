/** A number that is typed key by key, as text. */

export interface Limits {
  min: number;
  max: number;
  /** It may have a decimal point. */
  decimal?: boolean;
}

export const DELETE = '-';

/** The text after one more key. Whatever could still become a number within the limits can be begun. */
export function typeKey(text: string, key: string, { min, max, decimal }: Limits): string {
  if (key === DELETE) return text.slice(0, -1);
  if (key === '.') return decimal && !text.includes('.') ? `${text || '0'}.` : text;
  if (!/^\d$/.test(key)) return text;
  const next = text === '0' ? key : text + key;
  const canStay = Number(next) <= max && (next !== '0' || decimal || min <= 0);
  return canStay ? next : text;
}

/** Undefined while the text is none, or beyond the limits. */
export function typedNumber(text: string, { min, max }: Limits): number | undefined {
  const number = text === '' ? Number.NaN : Number(text);
  return number >= min && number <= max ? number : undefined;
}

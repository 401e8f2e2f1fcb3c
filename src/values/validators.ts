/**
 * What people type. Each validator gives the tidied text, or the fallback when the text won't do. Hubs keep
 * several names in one text, so the signs that part them are no part of a name.
 */

const notInNames = /[^\p{L}\p{M}\p{N} .:;'’&()+/#!?@%*°-]/gu;
const notInPeoplesNames = /[^\p{L}\p{M} .'’-]/u;

const cut = (text: string, length: number) => Array.from(text).slice(0, length).join('');
const isName = (text: string, length: number) =>
  text !== '' && Array.from(text).length <= length && text.search(notInNames) < 0;
const tidied = (text: string) => text.trim().replace(/\s+/g, ' ');

const finished = (length: number) => (text: string, fallback: string) =>
  isName(tidied(text), length) ? tidied(text) : fallback;

/** For a name that is still being typed: it may end with a blank, and what doesn't fit is left out. */
const typed = (length: number) => (text: string, fallback: string) =>
  cut(text.replace(notInNames, '').replace(/\s+/g, ' ').trimStart(), length) || fallback;

export const validatorName15 = finished(15);
export const validatorInputName15 = typed(15);
export const validatorName30 = finished(30);
export const validatorName30Ease = typed(30);

/** First and last names of people. */
export function validatorName127(text: string, fallback: string): string {
  const name = tidied(text);
  return name !== '' && name.length <= 127 && !notInPeoplesNames.test(name) ? name : fallback;
}

export function validatorEmail(text: string, fallback: string): string {
  const address = text.trim();
  return address.length <= 254 && /^[^\s@,|"<>]+@[^\s@,|"<>.]+(\.[^\s@,|"<>.]+)+$/.test(address) ? address : fallback;
}

/** At least 7 characters, with a number or one of ! # % @ $ among them. */
export const validatorNewPassword = (text: string, fallback: string): string =>
  text.length >= 7 && /[\d!#%@$]/.test(text) && text.trim() === text ? text : fallback;

const isUid = (text: string) => /^[0-9a-z]{9}$/i.test(text);

/** The id of a hub or system: 9 characters. Without a fallback it only tells whether the text is one. */
export function validatorUID(text: string): boolean;
export function validatorUID(text: string, fallback: string): string;
export function validatorUID(text: string, fallback?: string): string | boolean {
  return fallback === undefined ? isUid(text) : isUid(text) ? text : fallback;
}

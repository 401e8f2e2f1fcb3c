import { type Contact, TROUBLE } from '../../control/contact';
import { titleOf } from '../../kinds';
import type { Row } from '../../protocol';

/** How a component stands with whom the app asks about it. */
export const contactWords: Readonly<Record<Contact, string>> = { good: '', trouble: TROUBLE, lost: 'no contact' };

/** What a screen reader says of a cell or a tile: its name, and the texts that stand with it. */
export const spoken = (name: string, ...texts: readonly unknown[]): string =>
  [name, ...texts.filter((text) => typeof text === 'string' && /\w/.test(text))].join(', ');

/** What a component is, where its name doesn't tell: "Light" of "Kitchen Bench". Others see its picture. */
export function unsaidKind(row: Row, name: string): string {
  const title = titleOf(row).replace(/ Control$/, '');
  const [kind, said] = [title.toLowerCase(), name.toLowerCase()];
  return kind.startsWith(said) || said.includes(kind.split(' ').at(-1) ?? '') ? '' : title;
}

/** How the rows of a site become a list with headings. */
import { componentKey } from '../../data';
import { component, type Row } from '../../protocol';

export interface Grouping {
  /** What holds rows together; the groups stand in the order of their first rows. */
  groupOf(row: Row): string;
  titleOf(group: string): string;
  /** Puts the groups into another order. */
  arrange?(groups: string[]): string[];
  /** False: the row belongs to the page but is no line of its list, as a system that only gives its name. */
  hasCell?(row: Row): boolean;
  /** The text that a search looks at; by default the name. */
  searched?(row: Row): string;
}

interface Section {
  title: string;
  keys: readonly string[];
}

const nameOf = (row: Row) => component.read(row).name;

/** The rows with `word` in their name, whatever the case, under their headings. */
export function buildSections(
  rows: readonly Row[],
  { groupOf, titleOf, arrange = (found) => found, hasCell = () => true, searched = nameOf }: Grouping,
  word = '',
): Section[] {
  const wanted = word.toLowerCase();
  const groups = new Map<string, string[]>();
  for (const row of rows) {
    if (!hasCell(row) || !searched(row).toLowerCase().includes(wanted)) continue;
    const keys = groups.get(groupOf(row)) ?? [];
    keys.push(componentKey(row));
    groups.set(groupOf(row), keys);
  }
  return arrange([...groups.keys()]).map((group) => ({ title: titleOf(group), keys: groups.get(group) ?? [] }));
}

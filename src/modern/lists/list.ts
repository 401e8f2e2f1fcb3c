/** What the lists under a card are made of. */
import type { ComponentType } from 'react';

import type { SystemList } from '../../kinds/systemLists';
import type { Row } from '../../protocol';

export interface Column {
  /** Stands over it. */
  title?: string;
  /** On a phone; tablets have larger ones. */
  width: number;
}

export interface LineProps {
  args: Row;
  /** All rows of the list, and where among them this one stands. */
  rows: readonly Row[];
  place: number;
  /** Whose card it is. */
  system: Row;
}

export interface CardList extends SystemList {
  Line: ComponentType<LineProps>;
  /** What stands over the columns, from the left. */
  columns?: readonly Column[] | ((system: Row) => readonly Column[]);
  /** Its rows are no components: nobody follows them. */
  isLoose?: true;
}

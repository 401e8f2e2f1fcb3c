/** What the lists under a card are made of. */
import type { ComponentType } from 'react';

import { life, useFreshRows } from '../../data';
import type { SystemList } from '../../kinds/systemLists';
import type { Row } from '../../protocol';

export interface Column {
  /** Stands over it. */
  title?: string;
  /** On a phone; tablets have larger ones. */
  width: number;
  /** It holds no texts: larger letters don't widen it. */
  isPicture?: boolean;
  /** Wider where what stands there needs it. */
  grows?: boolean;
}

export interface LineProps {
  args: Row;
  /** All rows of the list, and where among them this one stands. */
  rows: readonly Row[];
  place: number;
  /** Whose card it is. */
  system: Row;
  /** Only the older link reaches its hub: that takes orders, but neither names nor what favourites do. */
  isOldLink?: boolean;
}

/** Leads to what can be added to a list, or chosen for it. */
export interface Way {
  title: string;
  /** What takes its time resolves when it is done. */
  open: (system: Row) => unknown;
}

export interface ListRows {
  /** Undefined until they are read. */
  rows?: readonly Row[];
  /** Nobody answers, and nobody has. */
  isSilent: boolean;
  /** Something else must be there before the list can have rows. */
  lacks?: { empty: string; ways: readonly Way[] };
}

export interface CardList extends SystemList {
  Line: ComponentType<LineProps>;
  /** A hook, where other things decide what the list shows besides its query's answer. */
  useMore?: (answer: ListRows, system: Row) => ListRows;
  /** Where hubs are asked for what may have joined it, by default wherever its query looks. */
  places?: (system: Row) => readonly string[];
  /** Stands over the names, by default the title. */
  heading?: string;
  /** What stands over the columns, from the left. */
  columns?: readonly Column[] | ((system: Row) => readonly Column[]);
  /** A heading stands over each run of rows that have the same. */
  headingOf?: (row: Row, today: Date) => string;
  /** Its rows are no components: nobody follows them. */
  isLoose?: true;
  /** They stand above the rows. */
  ways?: readonly Way[];
}

/** Has no rows: it only leads on. */
interface WayList {
  title: string;
  ways: readonly Way[];
  query?: undefined;
}

/** What a button of the card opens. */
export type OpenedList = CardList | WayList;

const asItIs = (answer: ListRows) => answer;

export function useListRows({ query, places, useMore = asItIs }: CardList, system: Row): ListRows {
  return useMore(useFreshRows(query(system), { period: life.updtMilliSecs, places: places?.(system) }), system);
}

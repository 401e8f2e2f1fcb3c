import type { ReactElement } from 'react';
import { usePolling } from '../../data';
import type { CellProps } from '../../frames/lists/cell';
import { SearchedList } from '../../frames/lists/SearchedList';
import { linesInSight } from '../../frames/lists/SearchedSections';
import type { Grouping } from '../../frames/lists/sections';
import { CategoryCell } from '../../looks/CategoryCell';
import type { Row } from '../../protocol';
import { useLife } from '../../theme/LifeTheme';
import type { EmptyPageProps } from '../../widgets/EmptyPage';

interface Props {
  /** Undefined until they have been read. */
  rows: readonly Row[] | undefined;
  grouping: Grouping;
  empty?: EmptyPageProps;
  wayOn?: ReactElement;
  /** Each line has the whole width, and more to set. */
  isRoomy?: boolean;
  /** What the cells get besides their rows. */
  cellProps?: (row: Row) => Omit<CellProps, 'args'>;
}

/** Components as live cells: the visible ones are kept fresh. */
export function ListPage({ rows, cellProps, ...list }: Props) {
  const theme = useLife();
  const poll = usePolling();
  if (!rows) return null;
  return (
    <SearchedList
      {...list}
      rows={rows}
      inSight={linesInSight(theme)}
      onShown={poll}
      renderRow={(row) => <CategoryCell args={row} isRoomy={list.isRoomy} {...cellProps?.(row)} />}
    />
  );
}

import { type CellProps, listCell } from '../frames/lists/cell';
import { IconWarning } from '../icons/life';
import type { Row } from '../protocol';
import { Boundary } from '../widgets/Boundary';
import { lookOf } from '.';

/** For a line that can't be drawn. */
const BrokenCell = listCell({ icon: IconWarning, opensSettings: () => true });

/** Some rows, as those of device systems, have no line of their own. */
export const hasCategoryCell = (row: Row): boolean => lookOf(row)?.Cell !== undefined;

/** A component as a line of a list. Nothing for a type code that no kind has. */
export function CategoryCell(props: CellProps) {
  const Cell = lookOf(props.args)?.Cell;
  if (!Cell) return null;
  return (
    <Boundary subject={props.args} instead={<BrokenCell {...props} />}>
      <Cell {...props} />
    </Boundary>
  );
}

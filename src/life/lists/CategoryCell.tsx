import type { ComponentType } from 'react';

import { IconBell, IconWarning } from '../../icons/life';
import { type Row, securityEvent } from '../../protocol';
import { Boundary } from '../../widgets/Boundary';
import { lookOf } from '../kinds';
import { type CellProps, listCell } from './cell';

/** A component that needs somebody's attention. */
const Warning = listCell({ icon: IconWarning, opensSettings: () => true });

/** What a camera or a door has noticed. */
const SecurityEvent = listCell({
  icon: IconBell,
  name: (row) => securityEvent.read(row).source,
  note: (row) => securityEvent.read(row).info,
});

/** Lines that tell something about a component, by its type code and what it's about. */
const special: readonly (readonly [cell: ComponentType<CellProps>, codes: readonly string[]])[] = [
  [
    Warning,
    [
      'AirconInstLogs',
      'AirconACError',
      'AirconFilter',
      'ZONEDmpFlt',
      'ZONEBattVolt',
      'SWITCHBatt1',
      'SWITCHBatt2',
      'STATIONError',
      'PWRCHBatt',
    ],
  ],
  [SecurityEvent, ['SECEVENTShuman', 'SECEVENTSmessage', 'SECEVENTSwindoor', 'SECEVENTSreed']],
];
const specialCells = new Map(special.flatMap(([Cell, codes]) => codes.map((code) => [code, Cell] as const)));

/** Some rows, as those of device systems, have no line of their own. */
export const hasCategoryCell = (row: Row): boolean => lookOf(row)?.Cell !== undefined;

interface Props extends CellProps {
  /** By default the row's type code. */
  cell?: string;
}

/** A component as a line of a list. Nothing for a code that no kind has. */
export function CategoryCell({ cell = '', ...props }: Props) {
  const Cell = specialCells.get(cell) ?? lookOf(props.args)?.Cell;
  if (!Cell) return null;
  return (
    <Boundary subject={props.args} instead={<Warning {...props} />}>
      <Cell {...props} />
    </Boundary>
  );
}

/** How the life theme draws a kind of component: as a line of lists, as a tile, and on a page of its own. */
import type { ComponentType } from 'react';

import type { Kind } from '../control/kind';
import { type CellLook, type CellProps, listCell } from '../frames/lists/cell';
import { homeTile, type TileLook, type TileProps } from '../frames/lists/tile';
import type { RowIconProps } from '../icons/life';
import type { Row } from '../protocol';

interface Look<P = string | false> {
  /** Gets the active colour while the component is on; most icons are named as they are. */
  icon: ComponentType<RowIconProps>;
  /** What its line in a list shows besides what is known of the kind; or a line of its own making. */
  cell: CellLook | ComponentType<CellProps> | false;
  tile: TileLook | ComponentType<TileProps> | false;
  /** By name, so that the home doesn't bring it along: `life/component/controlPanels.ts` has them all. */
  panel: P;
  /** Small signs in the header of its page. */
  status?: ComponentType<{ row: Row }>;
}

export interface Drawn<T extends string = string, P = string | false> {
  kind: Kind<T>;
  icon: Look['icon'];
  Cell?: ComponentType<CellProps>;
  /** What its line says behind the name, for lists that draw their own. */
  reading?: CellLook['reading'];
  Tile?: ComponentType<TileProps>;
  panel: P;
  status?: Look['status'];
}

export const drawn = <T extends string, P extends string | false>(
  kind: Kind<T>,
  { icon, cell, tile, panel, status }: Look<P>,
): Drawn<T, P> => ({
  kind,
  icon,
  Cell: typeof cell === 'object' ? listCell({ ...kind, icon, ...cell }) : cell || undefined,
  reading: typeof cell === 'object' ? cell.reading : undefined,
  Tile: typeof tile === 'object' ? homeTile({ ...kind, icon, ...tile }) : tile || undefined,
  panel,
  status,
});

/** How the life theme draws a kind of component: as a line of lists, as a tile, and on a page of its own. */
import type { ComponentType } from 'react';

import type { Kind } from '../control/kind';
import { type CellLook, type CellProps, listCell } from '../frames/lists/cell';
import { deviceBtn, type TileLook, type TileProps } from '../frames/lists/tile';
import type { IconStyle } from '../icons/life';
import type { Row } from '../protocol';
import type { PanelName } from './panelNames';

interface Look {
  /** Gets the active colour while the component is on; most icons are named as they are. */
  icon: ComponentType<{ row: Row; style: IconStyle }>;
  /** What its line in a list shows besides what is known of the kind; or a line of its own making. */
  cell: CellLook | ComponentType<CellProps> | false;
  tile: TileLook | ComponentType<TileProps> | false;
  panel: PanelName | false;
  /** Small signs in the header of its page. */
  status?: ComponentType<{ row: Row }>;
}

export interface Drawn<T extends string = string> {
  kind: Kind<T>;
  icon: Look['icon'];
  Cell?: ComponentType<CellProps>;
  Tile?: ComponentType<TileProps>;
  panel?: PanelName;
  status?: Look['status'];
}

export const drawn = <T extends string>(kind: Kind<T>, { icon, cell, tile, panel, status }: Look): Drawn<T> => ({
  kind,
  icon,
  Cell: typeof cell === 'object' ? listCell({ ...kind, icon, ...cell }) : cell || undefined,
  Tile: typeof tile === 'object' ? deviceBtn({ ...kind, icon, ...tile }) : tile || undefined,
  panel: panel || undefined,
  status,
});

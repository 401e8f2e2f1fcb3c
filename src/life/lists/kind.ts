import type { ComponentType } from 'react';

import type { IconStyle } from '../../icons/life';
import { component, type Row } from '../../protocol';

/** What a cell and a tile both say of their kind of component. */
export interface Kind {
  /** Gets the active colour while the component is on; most icons are named as they are. */
  icon: ComponentType<{ row: Row; style: IconStyle }>;
  /** Field 7 unless told otherwise. */
  name?(row: Row): string;
  isOn?(row: Row): boolean;
  /** For people who don't see it: what the pictures tell. */
  says?(row: Row): string;
  /** False: it's out of contact or in trouble, and looks so. Its switch in a list rests. */
  answers?(row: Row): boolean;
}

/** What people call the component. Some hubs let a name be empty. */
export const nameOf = ({ name }: Pick<Kind, 'name'>, row: Row): string =>
  (name?.(row) ?? component.read(row).name).trim() || 'No Name';

export interface RoomNames {
  /** Gives a room's name, or "". */
  getRoomNameFn?: (roomId: string) => string;
}

/** The name of the component's room, where the screen knows the rooms. */
export const roomOf = (row: Row, { getRoomNameFn }: RoomNames): string =>
  getRoomNameFn?.(component.read(row).roomId) ?? '';

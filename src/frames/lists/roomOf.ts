import { component, type Row } from '../../protocol';

export interface RoomNames {
  /** Gives a room's name, or "". */
  getRoomNameFn?: (roomId: string) => string;
}

/** The name of the component's room, where the screen knows the rooms. */
export const roomOf = (row: Row, { getRoomNameFn }: RoomNames): string =>
  getRoomNameFn?.(component.read(row).roomId) ?? '';

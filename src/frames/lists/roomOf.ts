import { component, type Row } from '../../protocol';

export interface RoomNames {
  /** Gives a room's name, or "". */
  getRoomName?: (roomId: string) => string;
}

/** The name of the component's room, where the screen knows the rooms. */
export const roomOf = (row: Row, { getRoomName }: RoomNames): string => getRoomName?.(component.read(row).roomId) ?? '';

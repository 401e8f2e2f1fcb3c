import { roomNames } from '../../data';
import { component, type Row } from '../../protocol';
import type { Grouping } from './sections';

const isRoom = (id: string) => id.length > 2;
/** Without a room, components hold the id of their location, or nothing. */
const NOWHERE = '';

/** Components under the names of their rooms; those of no room come last. `rooms` are the location's. */
export function byRoom(rooms: readonly Row[], elsewhere = 'No Room'): Grouping {
  const nameOf = roomNames(rooms);
  return {
    groupOf(row) {
      const { roomId } = component.read(row);
      return isRoom(roomId) ? roomId : NOWHERE;
    },
    titleOf: (id) => (id === NOWHERE ? elsewhere : nameOf(id)),
    arrange: (ids) => [...ids.filter((id) => id !== NOWHERE).reverse(), ...ids.filter((id) => id === NOWHERE)],
  };
}

import { roomNames } from '../../data';
import { component, type Row } from '../../protocol';
import type { Grouping } from './sections';

const isRoom = (id: string) => id.length > 2;

/** Components under the names of their rooms; those of no room come last. `rooms` are the location's. */
export function byRoom(rooms: readonly Row[], elsewhere = 'No Room'): Grouping {
  const nameOf = roomNames(rooms);
  return {
    groupOf: (row) => component.read(row).roomId,
    titleOf: (id) => (isRoom(id) ? nameOf(id) : elsewhere),
    arrange: (ids) => [...ids.filter(isRoom).reverse(), ...ids.filter((id) => !isRoom(id))],
  };
}

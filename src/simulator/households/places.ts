/** Locations with their rooms, and other rows that hold the keys of components. */
import type { Row } from '../../protocol';
import { keyOf } from '../../protocol';
import { room, site } from '../../protocol/families';
import { rowOf } from './parts';

interface Place {
  id: string;
  name: string;
  systems: readonly string[];
  /** In the order of their numbers, which count from 1. */
  rooms: readonly string[];
  pinnedRooms?: readonly string[];
  /** Names of the components on the home screen. */
  pinned?: readonly string[];
}

const SCENES = ['2', '6', '9', '11', '13', '29', '33', '44'];

/** Rooms hold the components and scenes that name them, and a place the scenes that name it: see field 5 of the rows. */
export function place(rows: readonly Row[], { id, name, systems, rooms, pinnedRooms = [], pinned = [] }: Place): Row[] {
  const inside = (roomId: string, scenes: boolean) =>
    rows.filter((row) => row[5] === roomId && SCENES.includes(row[1] ?? '') === scenes).map(keyOf);
  const roomId = (number: number) => id + String(number).padStart(2, '0');

  const location = rowOf(
    site,
    {
      name,
      systems,
      pinnedRooms: pinnedRooms.map((pin) => roomId(rooms.indexOf(pin) + 1)),
      pinnedComps: pinned.map((pin) => keyOf(find(rows, pin))),
      pinnedScenes: inside(id, true),
      hideScenes: false,
      onlySelected: false,
    },
    [id.slice(0, 1), id.slice(1), '0', '0'],
  );
  const contents = ['', ...rooms].map((roomName, number) =>
    rowOf(
      room,
      {
        name: roomName,
        devices: number ? inside(roomId(number), false) : [],
        scenes: number ? inside(roomId(number), true) : [],
      },
      [id, String(number), '0', '0'],
    ),
  );
  return [location, ...contents];
}

/** The component of this name. */
export function find(rows: readonly Row[], name: string): Row {
  const row = rows.find((part) => part[part[1] === '21' ? 9 : 7] === name);
  if (!row) throw new Error(`No "${name}" in this home`);
  return row;
}

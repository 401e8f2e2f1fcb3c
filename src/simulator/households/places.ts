import {
  acFavourite,
  camera,
  device,
  deviceFavourite,
  globalScene,
  keyOf,
  localScene,
  program,
  type Row,
  room,
  solarDiverter,
  splitFavourite,
  vrfFavourite,
} from '../../protocol';
import { storedSite } from '../storedSite';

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

const SCENES = [
  acFavourite.group,
  deviceFavourite.group,
  program.group,
  solarDiverter.group,
  localScene.group,
  splitFavourite.group,
  globalScene.group,
  vrfFavourite.group,
];

/** A location and its rooms. They hold the components and scenes that name them in their field 5. */
export function place(rows: readonly Row[], { id, name, systems, rooms, pinnedRooms = [], pinned = [] }: Place): Row[] {
  const inside = (roomId: string, scenes: boolean) =>
    rows.filter((row) => row[5] === roomId && SCENES.includes(row[1] ?? '') === scenes).map(keyOf);
  const roomId = (number: number) => id + String(number).padStart(2, '0');

  const location = storedSite.write(
    {
      name,
      systems,
      pinnedRooms: pinnedRooms.map((pin) => roomId(rooms.indexOf(pin) + 1)),
      pinnedComps: pinned.map((pin) => keyOf(find(rows, pin))),
      pinnedScenes: inside(id, true),
      hideScenes: false,
      onlySelected: false,
    },
    [...id, '0', '0'],
  );
  const contents = ['', ...rooms].map((roomName, number) => {
    const [devices, scenes] = number ? [inside(roomId(number), false), inside(roomId(number), true)] : [];
    return room.write({ name: roomName, devices, scenes }, [id, String(number), '0', '0']);
  });
  return [location, ...contents];
}

/** The component of this name. */
function find(rows: readonly Row[], name: string): Row {
  const row = rows.find((part) => part[part[1] === camera.group ? camera.at.name : device.at.name] === name);
  if (!row) throw new Error(`No "${name}" in this home`);
  return row;
}

import { getSiteList, load, makeOnce, type Search, saveAll } from '../data';
import {
  type Call,
  component,
  idOfRoom,
  keyOf,
  manageRoom,
  manageSite,
  type Row,
  room,
  site,
  unpinScene,
} from '../protocol';
import { reloadLists } from '../state/events';
import { withChanges } from '../values/withChanges';
import { loadSite } from './saveSite';

interface RoomDraft {
  name: string;
  /** A new picture, as a data address. */
  photo?: string;
  /** It has a button on the home. */
  isPinned: boolean;
  /** Keys of what stands in it, and of the scenes that have a button there. */
  devices: readonly string[];
  scenes: readonly string[];
}

export const emptyRoom: RoomDraft = { name: '', isPinned: false, devices: [], scenes: [] };

export function readRoom(row: Row, pinnedRooms: readonly string[]): RoomDraft {
  const { name, devices, scenes } = room.read(row);
  return { name, devices, scenes, isPinned: pinnedRooms.includes(idOfRoom(row)) };
}

const isSame = (one: readonly string[], other: readonly string[]) =>
  [...one].sort().join() === [...other].sort().join();

/** A scene has its button in one place: it leaves the one where it was. */
const unpinned = (scenes: readonly Row[], added: readonly string[]): Call[] =>
  scenes
    .filter((scene) => added.includes(keyOf(scene)))
    .flatMap((scene) => unpinScene(component.read(scene).roomId, scene));

/** What must be sent so that the room is as its editor shows it. `scenes` are the location's. */
export function roomChanges(row: Row, before: RoomDraft, draft: RoomDraft, scenes: readonly Row[]): Call[] {
  const { siteId } = room.read(row);
  const id = idOfRoom(row);
  const hasOthers = !isSame(before.devices, draft.devices) || !isSame(before.scenes, draft.scenes);
  const added = draft.scenes.filter((key) => !before.scenes.includes(key));
  const pin = draft.isPinned ? manageSite.pinRoom : manageSite.unpinRoom;
  return [
    ...unpinned(scenes, added),
    ...(hasOthers ? [manageRoom.setMembers(id, draft.devices, draft.scenes)] : []),
    ...(draft.isPinned === before.isPinned ? [] : [pin(siteId, id)]),
    ...(draft.photo ? [manageRoom.setPhoto(id, draft.photo)] : []),
    // Hubs may know this one by another name: its refusal keeps nothing else back.
    ...(draft.name === before.name ? [] : [manageRoom.rename(id, draft.name)]),
  ];
}

const addRoom = (siteid: string, { name, isPinned }: RoomDraft, awaited?: Search<Row>) =>
  makeOnce(
    manageRoom.add(siteid, name, isPinned),
    async () => {
      const before = (await load(['PinnedRooms', siteid]))?.map((row) => room.read(row).roomNo);
      const isNew = (row: Row) => !before?.includes(room.read(row).roomNo);
      return before && (async () => (await load(['PinnedRooms', siteid]))?.find(isNew));
    },
    awaited,
  );

const storedRoom = async (siteid: string, row: Row) => readRoom(row, site.read(await loadSite(siteid)).pinnedRooms);

interface Outcome {
  /** The room as it then is, if there is one. */
  row?: Row;
  /** A new one that isn't shown yet: the next attempt needs it. */
  awaited?: Search<Row>;
  isSaved: boolean;
}

/** `row` is the stored room; without it a new one is made. What differs between `before` and the draft is saved. */
export async function saveRoom(
  siteid: string,
  row: Row | undefined,
  before: RoomDraft,
  draft: RoomDraft,
  scenes: readonly Row[],
  ordered?: Search<Row>,
): Promise<Outcome> {
  const { made: target = row, awaited } = row ? {} : await addRoom(siteid, draft, ordered);
  if (!target) return { awaited, isSaved: false };
  const { roomNo } = room.read(target);
  const missing = async (isFirst = false) => {
    const now = (await load(['PinnedRooms', siteid]))?.find((each) => room.read(each).roomNo === roomNo);
    if (!now) return undefined;
    const stored = await storedRoom(siteid, now);
    // Whether there is a picture can be told, but not which one it is.
    const photo = isFirst || room.read(now).photo === '' ? draft.photo : undefined;
    return roomChanges(now, stored, { ...withChanges(stored, before, draft), photo }, scenes);
  };
  const first = await missing(true);
  const left = first && (await saveAll(first, () => missing()));
  await getSiteList();
  reloadLists();
  return { row: target, isSaved: left?.length === 0 };
}

/** Resolves to whether the location shows its rooms in this order. Those that come or go meanwhile don't matter. */
export async function orderRooms(siteid: string, rooms: readonly Row[]): Promise<boolean> {
  const wanted = rooms.map(idOfRoom);
  const order = manageSite.orderRooms(siteid, wanted);
  const missing = await saveAll([order], async () => {
    const now = (await load(['PinnedRooms', siteid]))?.map(idOfRoom);
    if (!now) return undefined;
    const isShown = now.filter((id) => wanted.includes(id)).join() === wanted.filter((id) => now.includes(id)).join();
    return isShown ? [] : [order];
  });
  return missing.length === 0;
}

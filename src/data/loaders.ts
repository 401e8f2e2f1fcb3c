/** Rows that are read when asked for and not followed. */
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { type OpenQuery, type Query, type Row, room, splitRoomId } from '../protocol';
import { useApp } from '../state/app';
import { componentQuery, keepRows } from './components';
import { load } from './library';
import { sameRows, usePolled } from './usePolled';
import { useWhileShown } from './useWhileShown';

type Words = readonly (string | number | undefined)[];

/** A word that is missing isn't one that is empty. */
const wordsOf = (query: OpenQuery): string => JSON.stringify(query);
const isWhole = (words: Words): boolean => words.length > 0 && !words.includes(undefined);

/** Queries whose rows are those of the components themselves. */
const componentLists = ['CategoryDevices', 'PinnedComps', 'PinnedScenes', 'RoomComps', 'Scenes', 'GroupDevs'];

/** Sends the query when first shown and whenever it changes; one with a missing word waits. */
export function useLoadComponents(query: OpenQuery) {
  const [answer, setAnswer] = usePolled<{ rows: readonly Row[]; loaded: boolean }>({ rows: [], loaded: false });
  const newest = useRef<OpenQuery>([]);

  const loadComponents = async (asked: OpenQuery) => {
    if (!isWhole(asked)) return;
    newest.current = asked;
    const rows = await load(asked as Query);
    // An answer that comes late must not replace that of a newer question.
    if (!rows || newest.current !== asked) return;
    const kept = componentLists.includes(asked[0] ?? '') ? keepRows(rows) : rows;
    // The same rows once more draw nothing anew.
    setAnswer((held) => (held.loaded && sameRows(held.rows, kept) ? held : { rows: kept, loaded: true }));
  };

  const loadGiven = useEffectEvent(() => void loadComponents(query));
  // biome-ignore lint/correctness/useExhaustiveDependencies: the words count, not the array
  useEffect(() => loadGiven(), [wordsOf(query)]);

  return [answer.rows, answer.loaded, loadComponents] as const;
}

/** As `useLoadComponents`, read anew when the screen comes to the front, and when what it lists may have changed. */
export function useLoadWhenShown(query: OpenQuery) {
  const [rows, loaded, loadComponents] = useLoadComponents([]);
  const changes = useApp((app) => app.reloadTrigger);
  useWhileShown(
    () => {
      void loadComponents(query);
    },
    `${changes} ${wordsOf(query)}`,
  );
  return [rows, loaded, loadComponents] as const;
}

const loadComp = async (address: Words): Promise<readonly Row[] | undefined> =>
  isWhole(address) ? load(componentQuery(address.map(String))) : undefined;

/** The row of the component [uid, group, index, further word]; undefined when there is none. */
export const loadCompRow = async (address: Words): Promise<Row | undefined> => (await loadComp(address))?.[0];

/** One field: `loadCompField([uid, '42', '0', vrfSystem.at.NoOfFCUs])`. */
export const loadCompField = async (address: Words): Promise<string | undefined> =>
  (await loadCompRow(address))?.[Number(address[3])];

/** Finds the name of a room among the rooms of its site; "" for none. */
export const roomNames = (rooms: readonly Row[]) => (id: string) => {
  const [siteid, roomNo] = splitRoomId(id);
  const { at } = room;
  return rooms.findLast((row) => row[at.siteId] === siteid && row[at.roomNo] === roomNo)?.[at.name] ?? '';
};

const noRoom = { roomNo: '', roomName: 'No Room', photo: '', devices: '', scenes: '', rooms: [] as readonly Row[] };

/** The room with this id, or a site's components without a room when it's a site id, and all rooms of the site. */
export function useLoadRoom(id: string | number | undefined) {
  const [held, setHeld] = useState(noRoom);

  const loadRoom = async (roomId = id) => {
    if (!roomId) return;
    const [siteid, roomNo] = splitRoomId(roomId);
    const rooms = await load(['PinnedRooms', siteid]);
    if (!rooms?.length) return;
    const [, , , , name = '', photo = '', devices = '', scenes = ''] =
      rooms.findLast((row) => row[room.at.roomNo] === roomNo) ?? [];
    setHeld({ roomNo, roomName: roomNo === '0' ? noRoom.roomName : name, photo, devices, scenes, rooms });
  };

  const loadGiven = useEffectEvent(() => void loadRoom());
  // biome-ignore lint/correctness/useExhaustiveDependencies: another id, another room
  useEffect(() => loadGiven(), [id]);

  return { ...held, loadRoom };
}

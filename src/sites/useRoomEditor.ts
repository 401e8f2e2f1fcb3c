import { useRef, useState } from 'react';

import { notShownYet, tell, tellUntil } from '../control/infoMessage';
import { useBusy } from '../control/useBusy';
import { useDraft } from '../control/useDraft';
import { life, type Search, useRows, useWhileShown } from '../data';
import { type Row, room, site } from '../protocol';
import { readScenes, useKnownScenes } from '../scenes/sceneStore';
import { useSite } from '../state/site';
import { toggled } from '../values/lists';
import { emptyRoom, readRoom, saveRoom } from './saveRoom';

/** All that a page holds while it edits a room. `opened` names the stored one; without it a new one begins. */
export function useRoomEditor(siteid: string, opened: string | undefined) {
  const [roomNo, setRoomNo] = useState(opened);
  const { rows: rooms = [], isRead: isLoaded, read: loadRooms } = useRows(['PinnedRooms', siteid]);
  const { pinnedRooms } = site.read(useSite(siteid));
  const known = useKnownScenes(siteid);
  useWhileShown(() => void readScenes(siteid), siteid);

  const row: Row | undefined = rooms.find((each) => room.read(each).roomNo === roomNo);
  const stored = row ? readRoom(row, pinnedRooms) : emptyRoom;
  const { draft, before, isChanged, change } = useDraft(stored);
  const [isSaving, during] = useBusy();

  const awaited = useRef<Search<Row>>(undefined);
  const store = async (name: string): Promise<boolean> => {
    const saving = saveRoom(siteid, row, before, { ...draft, name }, known?.scenes ?? [], awaited.current);
    const { row: made, isSaved, ...outcome } = await saving;
    awaited.current = outcome.awaited;
    // Saved once more, it must not become a second room.
    if (made) setRoomNo(room.read(made).roomNo);
    await loadRooms();
    return isSaved;
  };

  return {
    row,
    draft,
    known,
    isLoaded,
    isFull: !roomNo && rooms.length > life.maxNumOfRooms, // one of them is none
    isSaving,
    isChanged,
    change,
    toggleDevice: (key: string) => change(({ devices }) => ({ devices: toggled(devices, key) })),
    toggleScene: (key: string) => change(({ scenes }) => ({ scenes: toggled(scenes, key) })),
    /** Resolves to whether it's stored. */
    async save(): Promise<boolean> {
      const name = draft.name.trim();
      if (name === '') {
        tell('warning|Please input a room name');
        return false;
      }
      const isTaken = await during(store(name));
      if (!isTaken && awaited.current) void tellUntil(notShownYet('room'), awaited.current);
      else if (!isTaken) tell('warning|The room was not saved. Please try again.');
      return isTaken;
    },
  };
}

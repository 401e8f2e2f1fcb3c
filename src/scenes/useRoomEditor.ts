import { useState } from 'react';

import { tell } from '../control/infoMessage';
import { life, useLoadWhenShown, useWhileShown } from '../data';
import { type Row, room, site } from '../protocol';
import { selectedSite, useApp } from '../state/app';
import { emptyRoom, type RoomDraft, readRoom, saveRoom } from './saveRoom';
import { readScenes, useKnownScenes } from './sceneStore';

/** All that a page holds while it edits a room. `opened` names the stored one; without it a new one begins. */
export function useRoomEditor(siteid: string, opened: string | undefined) {
  const [roomNo, setRoomNo] = useState(opened);
  const [rooms, isLoaded, loadRooms] = useLoadWhenShown(['PinnedRooms', siteid]);
  const { pinnedRooms } = site.read(useApp(selectedSite));
  const known = useKnownScenes(siteid);
  useWhileShown(() => void readScenes(siteid), siteid);

  const row: Row | undefined = rooms.find((each) => room.read(each).roomNo === roomNo);
  const stored = row ? readRoom(row, pinnedRooms) : emptyRoom;
  const [edits, setEdits] = useState<Partial<RoomDraft>>({});
  const [isSaving, setSaving] = useState(false);
  const draft = { ...stored, ...edits };
  const change = (changes: Partial<RoomDraft>) => setEdits((held) => ({ ...held, ...changes }));
  const toggled = (keys: readonly string[], key: string) =>
    keys.includes(key) ? keys.filter((each) => each !== key) : [...keys, key];

  return {
    row,
    draft,
    known,
    isLoaded,
    isFull: !roomNo && rooms.length > life.maxNumOfRooms, // one of them is none
    isSaving,
    isChanged: JSON.stringify(draft) !== JSON.stringify(stored),
    change,
    toggleDevice: (key: string) => change({ devices: toggled(draft.devices, key) }),
    toggleScene: (key: string) => change({ scenes: toggled(draft.scenes, key) }),
    /** Resolves to whether it's stored. */
    async save(): Promise<boolean> {
      const name = draft.name.trim();
      if (name === '') {
        tell('warning|Please input a room name');
        return false;
      }
      setSaving(true);
      const [made, isTaken] = await saveRoom(siteid, row, stored, { ...draft, name }, known?.scenes ?? []);
      // Saved once more, it must not become a second room.
      if (made) setRoomNo(room.read(made).roomNo);
      await loadRooms(['PinnedRooms', siteid]);
      setSaving(false);
      if (!isTaken) tell('warning|The room was not saved. Please try again.');
      return isTaken;
    },
  };
}

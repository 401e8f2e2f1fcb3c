import { usePanel } from '../control/panel';
import { roomNames, useRows } from '../data';
import { component, familyOf, manageRoom, roomIdOf, START_SITE, splitRoomId, wallSwitch } from '../protocol';
import { openSelection } from '../state/navigation';
import { useSiteOf } from '../state/site';
import { deviceRoom } from './choices';

const NO_ROOM = '0';

/** The room that the panel's component stands in, and the way to another. */
export function useRoom() {
  const { row, waitsFor, change } = usePanel();
  const home = useSiteOf(row);
  const { roomId } = component.read(row);
  const place = Number(roomId) > 0 ? roomId : home;
  const [siteid, roomNo] = splitRoomId(place);
  const { rows: rooms = [], isRead } = useRows(['PinnedRooms', siteid]);
  const field = component.at.roomId;

  // The sensors in a wall switch stand where it does.
  const standing = familyOf(row) === wallSwitch ? wallSwitch.write({ sub: wallSwitch.group }, row) : row;

  const move = (to: string) => {
    const leave = manageRoom.takeOut(roomId, standing);
    const next = roomIdOf(siteid, to);
    if (to === NO_ROOM) change(leave, { field, operator: '!=', value: roomId, shown: { [field]: NO_ROOM } });
    else change(manageRoom.putIn(next, standing), { field, value: next, after: roomNo === NO_ROOM ? [] : [leave] });
  };
  return {
    /** Empty until it is known, and where there are none: they are an account's. */
    name: roomNames(rooms)(place) || (isRead && home !== START_SITE ? 'No Room' : ''),
    waits: waitsFor(field),
    choose: () => openSelection({ title: 'Room', choice: deviceRoom(rooms), value: roomNo, onChoose: move }),
  };
}

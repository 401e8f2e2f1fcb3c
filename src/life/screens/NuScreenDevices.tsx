/*
 * Lists a site's devices in groups by room, with an add button in the frame where the page for
 * adding exists. Devices and rooms are loaded separately: the list gets undefined rows until the
 * devices are there, while the rooms serve only to name the groups. Tablets and rows without a
 * category cell are left out.
 */
import { roomNames, useLoadWhenShown } from '../../data';
import { component, type Row } from '../../protocol';
import { useApp } from '../../state/app';
import { hasPage, useLifeNavigation } from '../../state/navigation';
import { hasCategoryCell } from '../lists/CategoryCell';
import { ListPage } from '../lists/ListPage';
import { ScreenFrame } from './ScreenFrame';

const roomIdOf = (row: Row) => component.read(row).roomId;
/**
 * An id of two characters or fewer, the empty one included, counts as no room.
 */
const isRoom = (id: string) => id.length > 2;

/** Everything that the site has, room by room. */
export function NuScreenDevices() {
  const { navigate } = useLifeNavigation();
  const siteid = useApp((app) => app.selectedsiteid);
  const [all, isLoaded] = useLoadWhenShown(['CategoryDevices', siteid, 'globaldevices']);
  const [rooms] = useLoadWhenShown(['PinnedRooms', siteid]);
  const nameOf = roomNames(rooms);
  const add = { righticon: 'add', rightfn: () => navigate('LifeAdds') } as const;

  return (
    <ScreenFrame title="Devices" {...(hasPage('LifeAdds') && add)}>
      <ListPage
        rows={isLoaded ? all.filter((row) => hasCategoryCell(row) && component.read(row).Type !== 'Tablet') : undefined}
        grouping={{
          groupOf: roomIdOf,
          titleOf: (id) => (isRoom(id) ? nameOf(id) : 'No Room'),
          // Rooms come in reverse order and the roomless groups last: ['', 'abc', 'def'] becomes
          // ['def', 'abc', '']. The filter makes a new array, so reversing it leaves `ids` as it
          // was.
          arrange: (ids) => [...ids.filter(isRoom).reverse(), ...ids.filter((id) => !isRoom(id))],
        }}
      />
    </ScreenFrame>
  );
}

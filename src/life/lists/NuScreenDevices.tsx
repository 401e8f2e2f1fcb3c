import { useFreshRows, useRows } from '../../data';
import { byRoom } from '../../frames/lists/byRoom';
import { ScreenFrame } from '../../frames/ScreenFrame';
import { isDevice } from '../../kinds/categories';
import { hasCategoryCell } from '../../looks/CategoryCell';
import { useLifeNavigation } from '../../state/navigation';
import { useChosenSite } from '../../state/site';
import { ListPage } from './ListPage';

/** Everything that the site has, room by room. */
export function NuScreenDevices() {
  const { navigate } = useLifeNavigation();
  const siteid = useChosenSite();
  const { rows: all = [], isRead: isLoaded } = useFreshRows(['CategoryDevices', siteid, 'globaldevices']);
  const { rows: rooms = [], isRead: knowsRooms, isSilent: hasNoRooms } = useRows(['PinnedRooms', siteid]);
  // Headings that come later would move the lines away under a finger.
  const isComplete = isLoaded && (knowsRooms || hasNoRooms);

  return (
    <ScreenFrame title="Devices" action={{ icon: 'add', onPress: () => navigate('LifeAdds') }}>
      <ListPage
        rows={isComplete ? all.filter((row) => hasCategoryCell(row) && isDevice(row)) : undefined}
        grouping={byRoom(rooms)}
      />
    </ScreenFrame>
  );
}

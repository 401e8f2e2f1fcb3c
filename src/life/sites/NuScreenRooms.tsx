import { useState } from 'react';
import { View } from 'react-native';

import { LOCATION_NEEDED, tell } from '../../control/infoMessage';
import { useBusy } from '../../control/useBusy';
import { asksToLeave, useLeaveGuard } from '../../control/useLeaveGuard';
import { send, useRows } from '../../data';
import { ScreenFrame } from '../../frames/ScreenFrame';
import { INSTALLER_SITE, manageSite, type Row, room, roomIdOf } from '../../protocol';
import { useApp } from '../../state/app';
import { useLifeNavigation } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { reorderArr } from '../../values/numbers';
import { PageButton } from '../../widgets/Touch';
import { RoomList } from './RoomList';

const isRoom = (row: Row) => Number(room.read(row).roomNo) > 0;
const idOf = (row: Row) => roomIdOf(room.read(row).siteId, room.read(row).roomNo);

/** The rooms of the location, and the way to put them into another order. */
export function NuScreenRooms() {
  const { styles } = useLife();
  const { push } = useLifeNavigation();
  const chosen = useApp((app) => app.selectedsiteid);
  /** Undefined: they aren't being put in order. */
  const [ordered, setOrdered] = useState<{ siteid: string; order: readonly Row[] }>();
  const { siteid = chosen, order } = ordered ?? {};
  const { rows: all = [], isRead: isLoaded, read: loadRooms } = useRows(['PinnedRooms', siteid]);
  const setOrder = (next: readonly Row[] | undefined) => setOrdered(next && { siteid, order: next });
  const [isSaving, during] = useBusy();
  const rooms = all.filter(isRoom);
  const isChanged = !!order && order.map(idOf).join() !== rooms.map(idOf).join();
  const endOrder = async () => (!isChanged || (await asksToLeave())) && setOrder(undefined);
  useLeaveGuard(isChanged, order && (() => void endOrder()));

  const store = async () => {
    const reply = await send(manageSite.orderRooms(siteid, (order ?? rooms).map(idOf)));
    await loadRooms();
    return reply;
  };
  const save = async () => {
    if ((await during(store())) === 'ERR') tell('warning|The new order was not taken.');
    else setOrder(undefined);
  };
  const create = () => {
    if (siteid === INSTALLER_SITE) tell(LOCATION_NEEDED);
    else push('LifeRoom', { siteid });
  };
  const canOrder = !order && rooms.length > 1;
  return (
    <ScreenFrame title="Rooms" {...(canOrder && { righticon: 'order', rightfn: () => setOrder(rooms) })}>
      <View style={styles.fill}>
        <RoomList
          rooms={isLoaded ? (order ?? rooms) : undefined}
          onOpen={(row) => push('LifeRoom', { entrypage: 'Room', args: row.slice(0, 5), siteid })}
          onMove={order && ((index, step) => setOrder(reorderArr(order, index, index + step)[1]))}
        />
      </View>
      {(!order || isChanged) && (
        <PageButton
          title={order ? 'Save Changes' : 'Create Room'}
          loading={isSaving}
          onPress={order ? () => void save() : create}
        />
      )}
    </ScreenFrame>
  );
}

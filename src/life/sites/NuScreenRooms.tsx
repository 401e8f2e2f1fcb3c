import { useState } from 'react';

import { LOCATION_NEEDED, tell } from '../../control/infoMessage';
import { useBusy } from '../../control/useBusy';
import { asksToLeave, useLeaveGuard } from '../../control/useLeaveGuard';
import { useRows } from '../../data';
import { ScreenFrame } from '../../frames/ScreenFrame';
import { Inert } from '../../platform/Inert';
import { INSTALLER_SITE, idOfRoom, type Row, room } from '../../protocol';
import { orderRooms } from '../../sites/saveRoom';
import { useLifeNavigation } from '../../state/navigation';
import { useChosenSite } from '../../state/site';
import { reorderArr } from '../../values/numbers';
import { PageButton } from '../../widgets/Touch';
import { RoomList } from './RoomList';

const isRoom = (row: Row) => Number(room.read(row).roomNo) > 0;

/** The rooms of the location, and the way to put them into another order. */
export function NuScreenRooms() {
  const { push } = useLifeNavigation();
  const chosen = useChosenSite();
  /** Undefined: they aren't being put in order. */
  const [ordered, setOrdered] = useState<{ siteid: string; order: readonly Row[] }>();
  const { siteid = chosen, order } = ordered ?? {};
  const { rows: all = [], isRead: isLoaded, read: loadRooms } = useRows(['PinnedRooms', siteid]);
  const setOrder = (next: readonly Row[] | undefined) => setOrdered(next && { siteid, order: next });
  const [isSaving, during] = useBusy();
  const rooms = all.filter(isRoom);
  const isChanged = !!order && order.map(idOfRoom).join() !== rooms.map(idOfRoom).join();
  const endOrder = async () => (!isChanged || (await asksToLeave())) && setOrder(undefined);
  useLeaveGuard(isChanged, order && (() => void endOrder()));

  const store = async (wanted: readonly Row[]) => {
    const isStored = await orderRooms(siteid, wanted);
    await loadRooms();
    return isStored;
  };
  const save = async (wanted: readonly Row[]) => {
    if (await during(store(wanted))) setOrder(undefined);
    else tell('warning|The new order was not taken.');
  };
  const create = () => {
    if (siteid === INSTALLER_SITE) tell(LOCATION_NEEDED);
    else push('LifeRoom', { siteid });
  };
  const canOrder = !order && rooms.length > 1;
  return (
    <ScreenFrame title="Rooms" action={canOrder ? { icon: 'order', onPress: () => setOrder(rooms) } : undefined}>
      <Inert isInert={isSaving}>
        <RoomList
          rooms={isLoaded ? (order ?? rooms) : undefined}
          onOpen={(row) => push('LifeRoom', { entrypage: 'Room', args: row.slice(0, 5), siteid })}
          onMove={order && ((index, step) => setOrder(reorderArr(order, index, index + step)[1]))}
        />
      </Inert>
      {(!order || isChanged) && (
        <PageButton
          title={order ? 'Save Changes' : 'Create Room'}
          loading={isSaving}
          onPress={order ? () => void save(order) : create}
        />
      )}
    </ScreenFrame>
  );
}

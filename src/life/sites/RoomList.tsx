import { Text, View } from 'react-native';

import { PageScroll } from '../../frames/PageScroll';
import { IconNoRoomAndPlus, IconRight } from '../../icons/life';
import { type Row, room } from '../../protocol';
import { useLife } from '../../theme/LifeTheme';
import { EmptyPage } from '../../widgets/EmptyPage';
import { Lines } from '../../widgets/Lines';
import { ListHeading } from '../../widgets/ListHeading';
import { OrderBtns } from '../../widgets/OrderBtns';
import { Touch } from '../../widgets/Touch';
import { RoomPhoto } from './RoomListPhoto';

interface Props {
  /** Undefined until they have been read. */
  rooms: readonly Row[] | undefined;
  onOpen: (row: Row) => void;
  /** Given while they are put into another order. */
  onMove?: (index: number, step: -1 | 1) => void;
}

/** The rooms of a location, in the order that people like. */
export function RoomList({ rooms, onOpen, onMove }: Props) {
  const { styles, constants } = useLife();
  if (rooms?.length === 0) return <EmptyPage icon={<IconNoRoomAndPlus />} text="No room has been created." />;
  const side = Math.round(64 * constants.zoomfactor);
  const line = [styles.listRow, { width: '100%' as const, height: side + constants.space.m, gap: constants.space.m }];
  const lines = rooms?.map((row, index) => {
    const { roomNo, name } = room.read(row);
    const picture = (
      <RoomPhoto row={row} style={{ width: side * 1.4, height: side, borderRadius: constants.space.s }} />
    );
    const title = (
      <Text numberOfLines={2} style={[styles.strong, styles.fill]}>
        {name}
      </Text>
    );
    if (!onMove) {
      return (
        <Touch key={roomNo} label={name} onPress={() => onOpen(row)} style={line}>
          {picture}
          {title}
          <IconRight style={styles.icon} />
        </Touch>
      );
    }
    const place = index === 0 ? 'top' : index === rooms.length - 1 ? 'bottom' : 'mid';
    return (
      <View key={roomNo} style={line}>
        {picture}
        {title}
        {rooms.length > 1 && <OrderBtns label={name} currentidx={index} topbottom={place} onMove={onMove} />}
      </View>
    );
  });
  return (
    <PageScroll>
      {onMove ? (
        <>
          <ListHeading title="Set Room Order" />
          {lines}
        </>
      ) : (
        <Lines>{lines}</Lines>
      )}
    </PageScroll>
  );
}

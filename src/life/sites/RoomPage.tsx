import { View } from 'react-native';

import { useRows } from '../../data';
import { AddTile } from '../../frames/lists/AddTile';
import { Block, Strip } from '../../frames/lists/Block';
import { Frame } from '../../frames/ScreenFrame';
import { DeviceBtn } from '../../looks/DeviceBtn';
import { NewSceneBtn, SceneBtn } from '../../looks/SceneBtn';
import { keyOf, type Row, room, roomIdOf, site } from '../../protocol';
import { useLifeNavigation } from '../../state/navigation';
import { useSite } from '../../state/site';
import { useLife } from '../../theme/LifeTheme';
import { ControlsScroll } from '../../widgets/ControlsScroll';
import { useSwipe } from '../../widgets/useSwipe';
import { RoomHeader } from './RoomHeader';

interface Props {
  /** The room's row, as far as it's known. */
  args: Row;
}

/** One room: its scenes, and its devices as tiles. A swipe leads to the next one. */
export function RoomPage({ args }: Props) {
  const { styles, constants } = useLife();
  const { navigate, push, canGoBack, goBack } = useLifeNavigation();
  const { siteId, roomNo } = room.read(args);
  const roomId = roomIdOf(siteId, roomNo);
  const { rows: rooms = [], isRead: knowsRooms } = useRows(['PinnedRooms', siteId]);
  const index = rooms.findIndex((row) => room.read(row).roomNo === roomNo);
  const row = rooms[index];
  const { name, devices } = room.read(row ?? args);
  const { rows: scenes = [], isRead: knowsScenes, read: loadScenes } = useRows(['PinnedScenes', roomId]);
  const { rows: tiles = [], isRead: knowsTiles } = useRows(['RoomComps', siteId, roomNo, row && devices.join(',')]);
  const { hideScenes } = site.read(useSite(siteId));

  const isRoom = Number(roomNo) > 0;
  const shownName = name || (isRoom && !knowsRooms ? '' : 'No Room');
  const openSettings = () => push('LifeRoom', { args: args.slice(0, 5), siteid: siteId });
  const next = rooms[index + 1];
  const swipe = useSwipe((to) => {
    if (to === 'right') return void (canGoBack() && goBack());
    if (next) navigate('LifeRoom', { entrypage: 'Room', args: next.slice(0, 5), siteid: siteId });
  });
  return (
    <Frame header={<RoomHeader row={row ?? args} name={shownName} onSettings={isRoom ? openSettings : undefined} />}>
      <ControlsScroll
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ flexGrow: 1, paddingVertical: constants.space.s }}
      >
        {isRoom && !hideScenes && (
          <Block title="Scenes">
            <Strip>
              {scenes.map((scene) => (
                <SceneBtn key={keyOf(scene)} args={scene} place={roomId} onUnpinned={() => void loadScenes()} />
              ))}
              {knowsScenes && scenes.length === 0 && <NewSceneBtn onPress={openSettings} />}
            </Strip>
          </Block>
        )}
        <View {...swipe} style={[styles.fill, swipe.style]}>
          <Block title="Devices">
            <View style={styles.main_body_devices_block}>
              {tiles.map((tile) => (
                <DeviceBtn key={keyOf(tile)} data={tile} getRoomName={() => shownName} hideRoomName />
              ))}
              {knowsTiles && tiles.length === 0 && isRoom && <AddTile label="Add devices" onPress={openSettings} />}
            </View>
          </Block>
        </View>
      </ControlsScroll>
    </Frame>
  );
}

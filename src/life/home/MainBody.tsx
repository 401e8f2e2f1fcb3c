import { Text, View } from 'react-native';
import { LOCATION_NEEDED, tell } from '../../control/infoMessage';
import { useBusy } from '../../control/useBusy';
import { getSiteList, refresh, roomNames, useRows } from '../../data';
import { AddTile } from '../../frames/lists/AddTile';
import { Block, Strip } from '../../frames/lists/Block';
import { IconPinPlus, IconRight } from '../../icons/life';
import { DeviceBtn } from '../../looks/DeviceBtn';
import { NewSceneBtn, SceneBtn } from '../../looks/SceneBtn';
import { RefreshControl } from '../../platform/RefreshControl';
import { INSTALLER_SITE, idOfRoom, keyOf, type Row, room, site, usableSystem } from '../../protocol';
import { selectedSite, useApp } from '../../state/app';
import { reloadLists } from '../../state/events';
import { useLifeNavigation } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { ControlsScroll } from '../../widgets/ControlsScroll';
import { Touch } from '../../widgets/Touch';
import { useSwipe } from '../../widgets/useSwipe';

function PinButton({ label, onPress }: { label: string; onPress: () => void }) {
  const { styles, constants } = useLife();
  return (
    // Its picture ends where the tiles do.
    <Touch label={label} onPress={onPress} style={[styles.touch, { marginRight: -constants.space.s }]}>
      <IconPinPlus style={styles.icon_large} />
    </Touch>
  );
}

/** What the people of a location have pinned to its home: scenes, devices and rooms. */
export function MainBody({ selectedSys }: { selectedSys?: Row }) {
  const { styles, constants } = useLife();
  const { navigate } = useLifeNavigation();
  const siteid = useApp((app) => app.selectedsiteid);
  const { hideScenes, onlySelected, pinnedRooms } = site.read(useApp(selectedSite));
  const { rows: scenes = [], isRead: knowsScenes, read: loadScenes } = useRows(['PinnedScenes', siteid]);
  const { rows: pinned = [], isRead: knowsPinned } = useRows(['PinnedComps', siteid]);
  const { rows: allRooms = [] } = useRows(['PinnedRooms', siteid]);
  const [isRefreshing, during] = useBusy();

  const devices = pinned.filter(([uid]) => !onlySelected || !selectedSys || uid === selectedSys[0]);
  const rooms = allRooms.filter((row) => pinnedRooms.includes(idOfRoom(row)));
  const { rows: systems = [], isRead: knowsSystems } = useRows(['SiteUsableSys', '']);
  // Whoever has shared the last one may have taken it back.
  const hasNoSystem =
    knowsSystems && Number(siteid) > 90 && systems.every((row) => usableSystem.read(row).siteId !== siteid);
  const hasNoScenes = knowsScenes && scenes.length === 0;
  const hasNoDevices = knowsPinned && devices.length === 0;

  const pinScene = () =>
    siteid === INSTALLER_SITE ? tell(LOCATION_NEEDED) : navigate('LifeScenes', { ctx: 'pinscene' });
  const pinDevice = () => navigate('LifeCategories', { ctx: 'pindev' });
  const selectSystems = () => navigate('LifeSite', { siteid });
  const openRoom = (row: Row | undefined) =>
    row ? navigate('LifeRoom', { entrypage: 'Room', args: row.slice(0, 5), siteid }) : navigate('LifeRooms');
  const swipe = useSwipe((to) => to === 'left' && openRoom(rooms[0]));

  const refreshAll = async () => {
    await refresh(['AllLocal']);
    await getSiteList();
    reloadLists();
  };

  return (
    <ControlsScroll
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ flexGrow: 1, paddingVertical: constants.space.s }}
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={() => void during(refreshAll())} />}
    >
      {!hideScenes && (
        <Block title="Scenes" action={!hasNoScenes && <PinButton label="Pin a scene" onPress={pinScene} />}>
          <Strip>
            {scenes.map((row) => (
              <SceneBtn key={keyOf(row)} args={row} place={siteid} onUnpinned={() => void loadScenes()} />
            ))}
            {hasNoScenes && <NewSceneBtn onPress={pinScene} />}
          </Strip>
        </Block>
      )}
      <View {...swipe}>
        <Block
          title="Pinned Devices"
          action={!hasNoDevices && !hasNoSystem && <PinButton label="Pin a device" onPress={pinDevice} />}
        >
          <View style={styles.main_body_devices_block}>
            {devices.map((row) => (
              <DeviceBtn key={keyOf(row)} data={row} getRoomName={roomNames(allRooms)} />
            ))}
            {hasNoDevices && !hasNoSystem && <AddTile label="Pin a device" onPress={pinDevice} />}
            {hasNoSystem && <AddTile label="Select systems" onPress={selectSystems} />}
          </View>
          {hasNoSystem && (
            <Text style={[styles.value, { padding: constants.space.m }]}>No system belongs to this location.</Text>
          )}
        </Block>
      </View>
      {rooms.length > 0 && (
        <Block title="Rooms">
          <Strip>
            {rooms.map((row) => (
              <Touch
                key={idOfRoom(row)}
                label={room.read(row).name}
                onPress={() => openRoom(row)}
                style={styles.main_body_scenes_btn}
              >
                <Text style={[styles.strong, styles.fill]}>{room.read(row).name}</Text>
                <IconRight style={styles.icon_small} />
              </Touch>
            ))}
          </Strip>
        </Block>
      )}
      <View {...swipe} style={[styles.fill, swipe.style]} />
    </ControlsScroll>
  );
}

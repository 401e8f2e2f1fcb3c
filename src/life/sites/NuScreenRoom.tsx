import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Text } from 'react-native';

import { useLeaveGuard } from '../../control/useLeaveGuard';
import { FormName } from '../../frames/form/FormName';
import { FormPage, FormSection } from '../../frames/form/FormPage';
import { FormPhoto } from '../../frames/form/FormPhoto';
import { LineFrame } from '../../frames/form/LineFrame';
import { NoSuchPage } from '../../frames/NoSuchPage';
import { IconNoSceneAndPlus } from '../../icons/life';
import { lookOf } from '../../looks';
import { DeviceChooser } from '../../looks/DeviceChooser';
import { MemberLine } from '../../looks/MemberLine';
import { component, familyOf, keyOf, type Row, room, SENSORS } from '../../protocol';
import { ownerOf } from '../../scenes/families';
import { sortScenes } from '../../scenes/sortScenes';
import { useRoomEditor } from '../../sites/useRoomEditor';
import type { LifeRoutes } from '../../state/navigation';
import { useOpenedSite } from '../../state/site';
import { useLife } from '../../theme/LifeTheme';
import { validatorName30Ease } from '../../values/validators';
import { ROOM_NAMES } from '../../widgets/choices';
import { LoadingPage } from '../../widgets/LoadingPage';
import { RichSwitch } from '../../widgets/RichSwitch';
import { RoomListPhoto, RoomPhoto } from './RoomListPhoto';
import { RoomPage } from './RoomPage';

type Editor = ReturnType<typeof useRoomEditor>;

/** A room, its settings, or a new one. */
export function NuScreenRoom() {
  const { args = [], entrypage } = useRoute().params as LifeRoutes['LifeRoom'];
  if (entrypage === 'Room' && args.length > 0) return <RoomPage key={args[1]} args={args} />;
  return <RoomForm opened={args.length > 0 ? room.read(args).roomNo : undefined} />;
}

/** What rooms show as a tile. Other faces of a component stand wherever its own row does. */
const standsInRooms = (row: Row) => {
  const { group, inRooms } = familyOf(row) ?? {};
  return !!lookOf(row)?.Tile && !!inRooms && group === component.read(row).sub;
};

function RoomForm({ opened }: { opened: string | undefined }) {
  const siteid = useOpenedSite();
  const editor = useRoomEditor(siteid, opened);
  const { row, draft, isChanged, isLoaded, change } = editor;
  const [choosing, setChoosing] = useState<'devices' | 'scenes'>();
  const close = () => setChoosing(undefined);
  const leave = useLeaveGuard(isChanged, choosing && close);
  // What is typed before its name is there would be written behind that.
  if (opened && !row) {
    return (
      <FormPage title="Room Setting">{isLoaded ? <NoSuchPage text="This room is gone." /> : <LoadingPage />}</FormPage>
    );
  }
  const title = 'Pin to home screen';
  return (
    <FormPage
      title={opened ? 'Room Setting' : 'Add Room'}
      save={{
        title: 'Save Room',
        isOffered: isChanged && isLoaded && !editor.isFull,
        isSaving: editor.isSaving,
        run: async () => (await editor.save()) && leave(),
      }}
      over={
        choosing && {
          title: choosing === 'devices' ? 'Devices' : 'Scenes',
          onClose: close,
          children: <Chooser editor={editor} what={choosing} />,
        }
      }
    >
      {editor.isFull && <Full />}
      <FormPhoto picked={draft.photo} onPick={(photo) => change({ photo })}>
        {row ? <RoomPhoto row={row} style={photoStyle} /> : <RoomListPhoto name={draft.name} style={photoStyle} />}
      </FormPhoto>
      <FormName
        value={draft.name}
        tidy={validatorName30Ease}
        onChange={(name) => change({ name })}
        placeholder="New Room Name"
        maxLength={30}
        suggestions={ROOM_NAMES}
      />
      <LineFrame title={title}>
        <RichSwitch label={title} value={draft.isPinned} onChange={() => change({ isPinned: !draft.isPinned })} />
      </LineFrame>
      <Members editor={editor} what="devices" onAdd={() => setChoosing('devices')} />
      <Members editor={editor} what="scenes" onAdd={() => setChoosing('scenes')} />
    </FormPage>
  );
}

const photoStyle = { width: '100%', height: '100%' } as const;

function Full() {
  const { styles, constants } = useLife();
  return (
    <Text role="alert" style={[styles.strong, { color: constants.dangerColor, padding: constants.space.m }]}>
      Max number of rooms reached
    </Text>
  );
}

interface PartProps {
  editor: Editor;
  what: 'devices' | 'scenes';
}

function Chooser({ editor: { draft, known, toggleDevice, toggleScene }, what }: PartProps) {
  if (!known) return null;
  if (what === 'devices') {
    const rows = [...known.house.values()].filter(standsInRooms);
    return <DeviceChooser rows={rows} chosen={draft.devices} onChoose={(row) => toggleDevice(keyOf(row))} />;
  }
  const rows = sortScenes(known.scenes).usable.filter((row) => ownerOf(row) === undefined);
  const empty = { icon: <IconNoSceneAndPlus />, text: 'No scene has been created.' };
  return (
    <DeviceChooser
      rows={rows}
      chosen={draft.scenes}
      onChoose={(row) => toggleScene(keyOf(row))}
      empty={empty}
      elsewhere="In no room"
    />
  );
}

/** What stands in the room, or has a button there. */
function Members({
  editor: { draft, known, toggleDevice, toggleScene },
  what,
  onAdd,
}: PartProps & { onAdd: () => void }) {
  const isDevices = what === 'devices';
  const toggle = isDevices ? toggleDevice : toggleScene;
  const rowAt = (key: string) => (isDevices ? known?.house.get(key) : known?.scenes.find((row) => keyOf(row) === key));
  return (
    <FormSection
      title={isDevices ? 'Devices' : 'Scenes'}
      add={{ label: isDevices ? 'Choose devices' : 'Choose scenes', onPress: onAdd }}
    >
      {known &&
        draft[what].map((key) => {
          const row = rowAt(key);
          // Sensors stand in the room of what they belong to, and aren't chosen by themselves.
          if (!row || component.read(row).sub === SENSORS) return null;
          return <MemberLine key={key} row={row} says="" onRemove={() => toggle(key)} />;
        })}
    </FormSection>
  );
}

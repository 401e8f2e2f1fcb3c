/** The security system, cameras and what belongs to them. */
import {
  IconBell,
  IconCouch,
  IconDoor,
  IconFace,
  IconIndoorCam,
  IconLock,
  IconSecurity,
  IconVideoDoorbell,
} from '../../../icons/life';
import { accessory, camera, face, securityEvent, wallTabletCamera } from '../../../protocol';
import { isArmed, toggleArmed } from '../../../security/securitySystem';
import { useFreshSnapshot } from '../../../security/useFreshSnapshot';
import { listCell } from '../cell';
import { type Kind, roomOf } from '../kind';
import { deviceBtn, type TileProps } from '../tile';

/**
 * Given neither isOn nor toggle: the cell only names the system, and arming belongs to the tile
 * below.
 */
export const CategoryCellSecuritySys = listCell({
  icon: IconLock,
  isSystem: true,
  picked: (row) => row,
});

/** At home, or armed while everybody is away. */
export const DeviceBtnSecuritySys = deviceBtn({
  icon: ({ row, style }) =>
    isArmed(row) ? <IconLock style={[style, { color: 'orange' }]} /> : <IconCouch style={style} />,
  isOn: isArmed,
  toggle: toggleArmed,
  word: 'Security Sys',
  // An explicit empty text, so that the line isn't left to deviceBtn.
  line: () => '',
});

const cameraIcons = { CAM: IconIndoorCam, DBL: IconVideoDoorbell };

const cameraIcon: Kind['icon'] = ({ row, style }) => {
  // The first three letters of the model decide, in capitals: a model starting with "DBL" gets the
  // doorbell. The cast lets any text be used as a key, so the lookup can come out undefined, and
  // the fallback icon catches that, also for an empty or shorter model.
  const Icon = cameraIcons[camera.read(row).model.slice(0, 3) as keyof typeof cameraIcons] ?? IconSecurity;
  return <Icon style={style} />;
};

export const CategoryCellCamera = listCell({
  icon: cameraIcon,
  name: (row) => camera.read(row).name,
  note: roomOf,
});

const CameraTile = deviceBtn({ icon: cameraIcon, name: (row) => camera.read(row).name, word: 'Camera' });

export function DeviceBtnSecurityCamera(props: TileProps) {
  // A hook needs a component to run in, hence this wrapper. CameraTile is made once outside it;
  // made in here, it would be a new component type at each drawing and lose its state.
  useFreshSnapshot(props.data);
  return <CameraTile {...props} />;
}

export const CategoryCellPellarCamera = listCell({
  icon: IconIndoorCam,
  // Uses || so that an empty name gets the fallback as well as a missing one. The tile's fallback
  // is worded differently.
  name: (row) => wallTabletCamera.read(row).Name || 'Camera',
  note: roomOf,
});

const PellarCameraTile = deviceBtn({
  icon: IconIndoorCam,
  name: (row) => wallTabletCamera.read(row).Name || 'Pellar Camera',
  word: 'Camera',
});

export function DeviceBtnPellarCamera(props: TileProps) {
  useFreshSnapshot(props.data);
  return <PellarCameraTile {...props} />;
}

export const CategoryCellSensorBosma = listCell({
  // One cell serves two kinds of accessory: only the exact model 'BTNDB' gets the bell, and
  // whatever else comes gets the door.
  icon: ({ row, style }) =>
    accessory.read(row).model === 'BTNDB' ? <IconBell style={style} /> : <IconDoor style={style} />,
  name: (row) => accessory.read(row).name,
  opensSettings: () => true,
});

export const CategoryCellSecurityFaceProfile = listCell({
  icon: IconFace,
  name: (row) => face.read(row).name,
});

/** What a camera or a door has noticed. */
const eventCell = listCell({
  icon: IconBell,
  // An event has no name of its own to show, so its source stands in the name's place.
  name: (row) => securityEvent.read(row).source,
  note: (row) => securityEvent.read(row).info,
});

/**
 * These four names are one and the same component; a change to eventCell changes them all.
 */
export const CategoryCellSecurityEventHuman = eventCell;
export const CategoryCellSecurityEventVoiceMessage = eventCell;
export const CategoryCellSecurityEventWindoor = eventCell;
export const CategoryCellSecurityEventReed = eventCell;

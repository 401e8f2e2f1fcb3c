/** The security system, cameras and what belongs to them. */
import {
  IconBell,
  IconDoor,
  IconFace,
  IconIndoorCam,
  IconLock,
  IconSecurity,
  type IconStyle,
  IconVideoDoorbell,
} from '../../icons/life';
import type { Row } from '../../native';
import { accessory, camera, face, securityEvent, securitySystem, wallTabletCamera } from '../../protocol';
import { type CellProps, listCell } from '../cell';

const inRoom = (row: Row, { getRoomNameFn }: CellProps) => getRoomNameFn?.(row[5] ?? '') ?? '';

export const CategoryCellSecuritySys = listCell({
  icon: (_, style) => <IconLock style={style} />,
  name: (row, { isGrouped }) => (isGrouped ? 'System' : securitySystem.read(row).Tag2),
  picked: (row) => row,
});

const cameraIcons = { CAM: IconIndoorCam, DBL: IconVideoDoorbell };

export function cameraIcon(row: Row, style: IconStyle) {
  const Icon = cameraIcons[camera.read(row).model.slice(0, 3) as keyof typeof cameraIcons] ?? IconSecurity;
  return <Icon style={style} />;
}

export const CategoryCellCamera = listCell({
  icon: cameraIcon,
  name: (row) => camera.read(row).name,
  note: inRoom,
});

export const CategoryCellPellarCamera = listCell({
  icon: (_, style) => <IconIndoorCam style={style} />,
  name: (row) => wallTabletCamera.read(row).Name || 'Camera',
  note: inRoom,
});

export const CategoryCellSensorBosma = listCell({
  icon: (row, style) =>
    accessory.read(row).model === 'BTNDB' ? <IconBell style={style} /> : <IconDoor style={style} />,
  name: (row) => accessory.read(row).name,
  opensSettings: () => true,
});

export const CategoryCellSecurityFaceProfile = listCell({
  icon: (_, style) => <IconFace style={style} />,
  name: (row) => face.read(row).name,
});

/** What a camera or a door has noticed. */
const eventCell = listCell({
  icon: (_, style) => <IconBell style={style} />,
  name: (row) => securityEvent.read(row).source,
  note: (row) => securityEvent.read(row).info,
});

export const CategoryCellSecurityEventHuman = eventCell;
export const CategoryCellSecurityEventVoiceMessage = eventCell;
export const CategoryCellSecurityEventWindoor = eventCell;
export const CategoryCellSecurityEventReed = eventCell;

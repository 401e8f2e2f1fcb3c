/** The security system, cameras and what belongs to them. */

import { type CellProps, listCell } from '../frames/lists/cell';
import { roomOf } from '../frames/lists/roomOf';
import { homeTile, type TileProps } from '../frames/lists/tile';
import {
  IconBell,
  IconCouch,
  IconDoor,
  IconFace,
  IconIndoorCam,
  IconLock,
  IconMotion,
  IconSecurity,
  IconVideoDoorbell,
  type RowIconProps,
} from '../icons/life';
import { camera, wallTabletCamera } from '../protocol';
import { accessoryCode } from '../security/accessoryCode';
import { accessoryKind, cameraKind, faceKind, reedSensorKind, wallCameraKind } from '../security/cameras';
import { isArmed, securitySystemKind } from '../security/securitySystem';
import { useFreshSnapshot } from '../security/useFreshSnapshot';
import { useLife } from '../theme/LifeTheme';
import { drawn } from './drawn';

/** Shows whether somebody is at home, or the system is armed. */
function ArmedIcon({ row, style }: RowIconProps) {
  const { warnColor } = useLife().constants;
  // The warning colour comes last in the array, so it wins over a colour in the style passed in.
  // The couch keeps that style as it is.
  return isArmed(row) ? <IconLock style={[style, { color: warnColor }]} /> : <IconCouch style={style} />;
}

export const securitySystem = drawn(securitySystemKind, {
  icon: IconLock,
  cell: {
    switchLook: {
      icons: { true: IconLock, false: IconCouch },
      colors: { true: 'orangered', false: 'mediumseagreen' },
    },
  },
  tile: { icon: ArmedIcon, line: () => '' },
  panel: 'ControlPanelSecurity',
});

/**
 * Keyed by the first three characters of the model, in capitals.
 */
const cameraIcons = { CAM: IconIndoorCam, DBL: IconVideoDoorbell };

function CameraIcon({ row, style }: RowIconProps) {
  // A model such as "DBL2" is cut to "DBL" and gets the doorbell. Any other beginning falls back
  // to IconSecurity, as does a model shorter than three characters.
  const Icon = cameraIcons[camera.read(row).model.slice(0, 3) as keyof typeof cameraIcons] ?? IconSecurity;
  return <Icon style={style} />;
}

/**
 * Built once, outside the component below. Built during rendering, it would be a new component
 * type each time, and React would mount the tile afresh.
 */
const CameraTile = homeTile({ ...cameraKind, icon: CameraIcon });

/**
 * Wraps the ordinary tile only to call the snapshot hook for its row; the props go through
 * unchanged.
 */
function FreshCameraTile(props: TileProps) {
  useFreshSnapshot(props.data);
  return <CameraTile {...props} />;
}

/**
 * Kind, icon and note are all given here, because drawn passes a finished component on without
 * adding anything to it.
 */
const CameraCell = listCell({ ...cameraKind, icon: CameraIcon, note: roomOf });

/**
 * The counterpart of FreshCameraTile for lists, where the row arrives as args and not as data.
 */
function FreshCameraCell(props: CellProps) {
  useFreshSnapshot(props.args);
  return <CameraCell {...props} />;
}

export const securityCamera = drawn(cameraKind, {
  icon: CameraIcon,
  cell: FreshCameraCell,
  tile: FreshCameraTile,
  panel: 'ControlPanelSecurityCamera',
});

const WallCameraTile = homeTile({
  ...wallCameraKind,
  icon: IconIndoorCam,
  // An empty Name gets the fallback too, not only a missing one.
  name: (row) => wallTabletCamera.read(row).Name || 'Pellar Camera',
});

function FreshWallCameraTile(props: TileProps) {
  useFreshSnapshot(props.data);
  return <WallCameraTile {...props} />;
}

/**
 * Only the tile calls useFreshSnapshot. The line in lists is an ordinary one, with the result of
 * roomOf as its note.
 */
export const wallCamera = drawn(wallCameraKind, {
  icon: IconIndoorCam,
  cell: { note: roomOf },
  tile: FreshWallCameraTile,
  panel: 'ControlPanelWallCamera',
});

const accessoryIcons: Readonly<Record<string, typeof IconDoor>> = { BTNDB: IconBell, SENPI: IconMotion };

function AccessoryIcon({ row, style }: RowIconProps) {
  // A code that isn't in the table gets the door, so a new sort of accessory needs an entry to
  // look different.
  const Icon = accessoryIcons[accessoryCode(row)] ?? IconDoor;
  return <Icon style={style} />;
}

/**
 * With panel set to false no component page is registered for these types, and with tile set to
 * false they have no tile; they appear as lines in lists.
 */
const accessoryLook = {
  icon: AccessoryIcon,
  cell: {},
  tile: false,
  panel: false,
} as const;
export const cameraAccessory = drawn(accessoryKind, accessoryLook);
export const reedSensor = drawn(reedSensorKind, accessoryLook);

/**
 * Has a page of its own but no tile.
 */
export const faceProfile = drawn(faceKind, { icon: IconFace, cell: {}, tile: false, panel: 'ControlPanelFace' });

/** Lights, plugs, doors, blinds and whatever else is switched, opened or locked. */
import type { ComponentType } from 'react';

import { isBlindOpen, toggleBlind } from '../../devices/blind';
import { isLocked, lockAnswers, lockStatus, toggleLock } from '../../devices/doorLock';
import { isGarageDoorOpen, toggleGarageDoor } from '../../devices/garageDoor';
import { heaterAnswers, heatsForKitchen, isHeaterOn, toggleHeater } from '../../devices/hotWater';
import { deviceAnswers, isPowered, togglePower } from '../../devices/switched';
import {
  IconFaucet,
  IconGarageDoor,
  IconLight,
  IconLockGainsborough,
  IconPlug,
  IconRollerBlind,
  type IconStyle,
  IconThermometer,
  IconTub,
  type LifeIconProps,
} from '../../icons/life';
import type { Row } from '../../native';
import { device } from '../../protocol';
import { listCell } from '../cell';

/** A picture that lights up while the device is on. */
const lit =
  (Icon: ComponentType<LifeIconProps>, isOn = isPowered) =>
  (row: Row, style: IconStyle) => <Icon style={style} devArgs={[isOn(row) ? '1' : '0']} />;

const switched = { isOn: isPowered, toggle: togglePower, answers: deviceAnswers };

export const CategoryCellLight = listCell({ ...switched, icon: lit(IconLight) });
export const CategoryCellPlug = listCell({ ...switched, icon: lit(IconPlug) });
export const CategoryCellTempCtrl = listCell({ ...switched, icon: lit(IconThermometer) });

/** Its power says nothing about the door. */
export const CategoryCellDoorStrike = listCell({
  ...switched,
  icon: (_, style) => <IconLockGainsborough style={style} status="LOCKED_PRIVACY" />,
});

export const CategoryCellBlind = listCell({
  icon: (_, style) => <IconRollerBlind style={style} />,
  isOn: isBlindOpen,
  toggle: toggleBlind,
  answers: deviceAnswers,
});

export const CategoryCellGarageDoor = listCell({
  icon: (row, style) => <IconGarageDoor style={style} devArgs={[device.read(row).Reed]} />,
  isOn: isGarageDoorOpen,
  toggle: toggleGarageDoor,
  answers: deviceAnswers,
  picked: (row) => row,
});

export const CategoryCellDoorLockGainsborough = listCell({
  icon: (row, style) => <IconLockGainsborough style={style} status={lockStatus(row)} />,
  isOn: isLocked,
  toggle: toggleLock,
  answers: lockAnswers,
});

export const CategoryCellHotWaterHeater = listCell({
  icon: (row, style) => lit(heatsForKitchen(row) ? IconFaucet : IconTub, isHeaterOn)(row, style),
  isOn: isHeaterOn,
  toggle: toggleHeater,
  answers: heaterAnswers,
});

/** Irrigation controllers and stations. */
import { isIrrigationOn, toggleIrrigation } from '../../devices/irrigation';
import { IconFlower, IconSprinkler } from '../../icons/life';
import { irrigationSystem, station } from '../../protocol';
import { listCell, NOT_CONFIGURED } from '../cell';

export const CategoryCellReticSys = listCell({
  icon: (_, style) => <IconFlower style={style} />,
  name: (row, { isGrouped }) => (isGrouped ? 'System' : irrigationSystem.read(row).Tag2),
  isOn: isIrrigationOn,
  toggle: toggleIrrigation,
  answers: (row) => irrigationSystem.read(row).fault === '0',
  picked: (row) => row,
});

const DISABLED = 2;

export const CategoryCellReticStn = listCell({
  icon: (_, style) => <IconSprinkler style={style} status={2} />,
  answers: (row) => !station.read(row).Error,
  opensSettings: (row) => station.read(row).Mode === DISABLED,
  picked: (row) => [...row, NOT_CONFIGURED],
});

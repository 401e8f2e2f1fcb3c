/** Irrigation controllers and their stations, as cells and as tiles. */
import { isIrrigationOn, isWatering, runsByHand, toggleIrrigation, toggleManualRun } from '../../devices/irrigation';
import { IconFlower, IconSprinkler } from '../../icons/life';
import { irrigationSystem, station } from '../../protocol';
import { listCell, NOT_CONFIGURED } from '../cell';
import { deviceBtn } from '../tile';

const controller = { isOn: isIrrigationOn, toggle: toggleIrrigation };

export const CategoryCellReticSys = listCell({
  ...controller,
  icon: IconFlower,
  isSystem: true,
  answers: (row) => irrigationSystem.read(row).fault === '0',
  picked: (row) => row,
});

const WATERING = 2;

export const DeviceBtnIrrigation = deviceBtn({
  ...controller,
  icon: ({ row, style }) =>
    isWatering(row) ? <IconSprinkler style={style} status={WATERING} /> : <IconFlower style={style} />,
  word: 'Irrigation',
});

const DISABLED = 2;

export const CategoryCellReticStn = listCell({
  icon: ({ style }) => <IconSprinkler style={style} status={WATERING} />,
  answers: (row) => !station.read(row).Error,
  opensSettings: (row) => station.read(row).Mode === DISABLED,
  picked: (row) => [...row, NOT_CONFIGURED],
});

export const DeviceBtnSprinkler = deviceBtn({
  icon: ({ row, style }) => <IconSprinkler style={style} status={station.read(row).State} />,
  word: 'Sprinkler',
  isOn: runsByHand,
  hasTrouble: (row) => !!station.read(row).Error,
  toggle: toggleManualRun,
});

/** Irrigation controllers and their stations, as cells and as tiles. */
import { isIrrigationOn, isWatering, runsByHand, toggleIrrigation, toggleManualRun } from '../../../devices/irrigation';
import { IconFlower, IconSprinkler } from '../../../icons/life';
import { irrigationSystem, type Row, station } from '../../../protocol';
import { listCell, NOT_CONFIGURED } from '../cell';
import { deviceBtn } from '../tile';

const controller = {
  isOn: isIrrigationOn,
  toggle: toggleIrrigation,
  // Compared with the text '0', so a missing or empty fault also counts as not answering.
  answers: (row: Row) => irrigationSystem.read(row).fault === '0',
};

export const CategoryCellReticSys = listCell({
  ...controller,
  icon: IconFlower,
  isSystem: true,
  picked: (row) => row,
});

const WATERING = 2;

export const DeviceBtnIrrigation = deviceBtn({
  ...controller,
  // The picture follows isWatering, while the tile's on state follows isIrrigationOn, so a
  // controller can be on and still show the flower.
  icon: ({ row, style }) =>
    isWatering(row) ? <IconSprinkler style={style} status={WATERING} /> : <IconFlower style={style} />,
  word: 'Irrigation',
});

/**
 * A value of the station's Mode. It equals WATERING only by number: that one is a status for the
 * icon, so the two must stay separate.
 */
const DISABLED = 2;
const stationIsFine = (row: Row) => !station.read(row).Error;

export const CategoryCellReticStn = listCell({
  // The cell draws the same status whatever the station is doing; only the tile below passes on
  // the real State.
  icon: ({ style }) => <IconSprinkler style={style} status={WATERING} />,
  answers: stationIsFine,
  opensSettings: (row) => station.read(row).Mode === DISABLED,
  // Keeps all fields as they are and adds the mark at the end, so existing field positions don't
  // shift.
  picked: (row) => [...row, NOT_CONFIGURED],
});

export const DeviceBtnSprinkler = deviceBtn({
  icon: ({ row, style }) => <IconSprinkler style={style} status={station.read(row).State} />,
  word: 'Sprinkler',
  isOn: runsByHand,
  answers: stationIsFine,
  toggle: toggleManualRun,
});

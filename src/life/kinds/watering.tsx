/** Irrigation controllers and their stations. */
import { irrigationKind, isWatering, stationKind } from '../../devices/irrigation';
import { isStationUsed, stationState } from '../../devices/irrigationStation';
import { IconFlower, IconSprinkler } from '../../icons/life';
import { station } from '../../protocol';
import { NOT_CONFIGURED } from '../lists/cell';
import { drawn } from './drawn';

const WATERING = 2;

export const irrigation = drawn(irrigationKind, {
  icon: IconFlower,
  cell: { picked: (row) => row },
  tile: {
    icon: ({ row, style }) =>
      isWatering(row) ? <IconSprinkler style={style} status={WATERING} /> : <IconFlower style={style} />,
  },
  panel: 'ControlPanelIrrigation',
});

export const sprinkler = drawn(stationKind, {
  icon: ({ style }) => <IconSprinkler style={style} status={WATERING} />,
  cell: {
    reading: stationState,
    hasSwitch: isStationUsed,
    opensSettings: (row) => !isStationUsed(row),
    picked: (row) => [...row, NOT_CONFIGURED],
  },
  tile: {
    icon: ({ row, style }) => <IconSprinkler style={style} status={station.read(row).State} />,
    says: stationState,
  },
  panel: 'ControlPanelStation',
});

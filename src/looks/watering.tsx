/** Irrigation controllers and their stations. */
import { irrigationKind, isWatering, stationKind } from '../devices/irrigation';
import { isStationUsed, stationState } from '../devices/irrigationStation';
import { IconFlower, IconSprinkler } from '../icons/life';
import { station } from '../protocol';
import { drawn } from './drawn';

const WATERING = 2;

export const irrigation = drawn(irrigationKind, {
  icon: IconFlower,
  cell: {},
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
  },
  tile: {
    icon: ({ row, style }) => <IconSprinkler style={style} status={station.read(row).State} />,
    says: stationState,
  },
  panel: 'ControlPanelStation',
});

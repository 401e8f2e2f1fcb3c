/** Irrigation controllers and their stations. */
import { useControl } from '../data';
import { gardenOf, heldUntil, irrigationKind, isWatering, stationKind } from '../devices/irrigation';
import { isRunning, isStationUsed, ON_HOLD, stationState } from '../devices/irrigationStation';
import { type CellProps, listCell } from '../frames/lists/cell';
import { homeTile, type TileProps } from '../frames/lists/tile';
import { IconFlower, IconRain, IconSprinkler, type RowIconProps } from '../icons/life';
import { type Row, station } from '../protocol';
import { useLife } from '../theme/LifeTheme';
import { drawn } from './drawn';

/**
 * Goes into the same status prop that StationIcon fills from a station's State.
 */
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

/** Only the row of the garden's controller tells that it waits for the rain to be over. */
function useIsOnHold(row: Row): boolean {
  // The station's row leads to its garden's row, and a hold time above zero there counts as on
  // hold. Being a hook, this must run on each render of whatever calls it.
  const { row: garden } = useControl(gardenOf(row));
  return heldUntil(garden) > 0;
}

/** A station rests, soaks, waters, or waits. */
function StationIcon({ row, style }: RowIconProps) {
  const { constants } = useLife();
  // The hold is asked first, so the rain icon wins over the lit sprinkler.
  if (stationState(row, useIsOnHold(row)) === ON_HOLD) return <IconRain style={style} />;
  const lit = isRunning(row) && { color: constants.activeTextColor };
  return <IconSprinkler style={[style, lit]} status={station.read(row).State} />;
}

/**
 * Builds a cell and a tile for one answer to the hold question, because their texts come from
 * plain functions of the row, which can't call the hook themselves.
 */
const stationLook = (isOnHold: boolean) => {
  const says = (row: Row) => stationState(row, isOnHold);
  const look = { ...stationKind, icon: StationIcon };
  return {
    Cell: listCell({
      ...look,
      reading: says,
      hasSwitch: isStationUsed,
      // The opposite of hasSwitch: a station in use gets a switch, an unused one leads to its
      // settings.
      opensSettings: (row) => !isStationUsed(row),
    }),
    Tile: homeTile({ ...look, says }),
  };
};
/**
 * Both looks are built once, outside rendering. Built inside StationCell or StationTile, they
 * would be new component types on each render, and React would remount them each time.
 */
const usual = stationLook(false);
const onHold = stationLook(true);

function StationCell(props: CellProps) {
  const { Cell } = useIsOnHold(props.args) ? onHold : usual;
  return <Cell {...props} />;
}

function StationTile(props: TileProps) {
  const { Tile } = useIsOnHold(props.data) ? onHold : usual;
  return <Tile {...props} />;
}

export const sprinkler = drawn(stationKind, {
  icon: StationIcon,
  cell: StationCell,
  tile: StationTile,
  panel: 'ControlPanelStation',
});

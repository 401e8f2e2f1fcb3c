import { nameOf } from '../control/kind';
import { homeTile, type TileProps } from '../frames/lists/tile';
import { IconWarning, type RowIconProps } from '../icons/life';
import { kindOf } from '../kinds';
import { Boundary } from '../widgets/Boundary';
import { lookOf } from '.';

function KnownIcon({ row, style }: RowIconProps) {
  const Icon = lookOf(row)?.icon ?? IconWarning;
  return <Icon row={row} style={style} />;
}

/** For a component that has no tile: a wall switch can stand in a room, too. */
const PlainTile = homeTile({ icon: KnownIcon, name: (row) => nameOf(row, kindOf(row)), opensSettings: true });

/** For a component that can't be drawn. */
const FaultyTile = homeTile({ icon: IconWarning, opensSettings: true });

/** A component as a tile of the home or of a room: a tap switches it, a long press opens it. */
export function DeviceBtn(props: TileProps) {
  const Tile = lookOf(props.data)?.Tile ?? PlainTile;
  return (
    <Boundary subject={props.data} instead={<FaultyTile {...props} />}>
      <Tile {...props} />
    </Boundary>
  );
}

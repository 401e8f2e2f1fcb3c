import { deviceBtn, type TileProps } from '../frames/lists/tile';
import { IconWarning } from '../icons/life';
import { Boundary } from '../widgets/Boundary';
import { lookOf } from '.';

/** For a component that has no tile, or can't be drawn. */
const UnknownTile = deviceBtn({ icon: IconWarning, opensSettings: true });

/** A component as a tile of the home or of a room: a tap switches it, a long press opens it. */
export function DeviceBtn(props: TileProps) {
  const Tile = lookOf(props.data)?.Tile ?? UnknownTile;
  return (
    <Boundary subject={props.data} instead={<UnknownTile {...props} />}>
      <Tile {...props} />
    </Boundary>
  );
}

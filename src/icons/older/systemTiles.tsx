/** What stands for the systems in the settings: the brand's mark, and in a coloured corner the system's sign. */
import { brandSvgs } from '../../brand/artwork';
import type { Paint, VectorImage } from '../drawing/Picture';
import { PlacedPicture } from '../drawing/Picture';
import { Circle, Image, Rect, Svg } from '../drawing/svg';
import { vectorImages as images } from './vectorImages';

/**
 * Measures are shares of the tile's side instead of fixed lengths, so one entry serves tiles of
 * every size.
 */
interface Corner {
  color: string;
  /**
   * Pairs of a picture and its paint. They are all placed at the same spot and size, with later
   * ones drawn over earlier ones: for security, a padlock over a window.
   */
  signs: readonly (readonly [VectorImage, Paint])[];
  /** How large the signs are, as shares of the tile's side. */
  size: number;
  /** From the right and upper edge to where they begin. */
  right: number;
  top: number;
}

const white = (layers = 'd'): Paint => ({ [layers]: 'white' });
/**
 * A paint with an outline instead of a plain colour. It keeps the two white boxes of the evap sign
 * apart where they meet.
 */
const border = { stroke: 'saddlebrown', strokeWidth: 1, fill: 'white' };

/**
 * On a tile with a side of 210, the aircon sign is 210 / 7 = 30 large and begins at x = 210 * (1 -
 * 1/5) = 168 and y = 210 / 15 = 14. With satisfies the entries are checked as Corner while their
 * names stay known, which SystemTileName relies on.
 */
const corners = {
  aircon: { color: 'skyblue', signs: [[images.snowflake, white()]], size: 1 / 7, right: 1 / 5, top: 1 / 15 },
  evap: {
    color: 'saddlebrown',
    signs: [[images.evap, { 'dbase+dext': border, dbar: 'saddlebrown' }]],
    size: 1 / 5.8,
    right: 1 / 4.5,
    top: 1 / 17,
  },
  split: { color: 'lightskyblue', signs: [[images.split, white()]], size: 1 / 5.8, right: 1 / 5, top: 1 / 15 },
  devices: {
    color: 'black',
    signs: [[images.bulb, white('d+d1+d2+d3+d4+d5')]],
    size: 1 / 5.5,
    right: 1 / 4.5,
    top: 1 / 20,
  },
  irrigation: { color: 'green', signs: [[images.sprinkler, white('d0+d')]], size: 1 / 4, right: 1 / 3.7, top: 0 },
  power: { color: 'darkorange', signs: [[images.monitor, white()]], size: 1 / 5.8, right: 1 / 4.3, top: 1 / 20 },
  security: {
    color: 'dimgrey',
    signs: [
      [images.windoor, white()],
      [images.homeaway, white('daway1+daway2')],
    ],
    size: 1 / 5.8,
    right: 1 / 4.3,
    top: 1 / 20,
  },
  entertainment: { color: 'rosybrown', signs: [[images.music, white()]], size: 1 / 5.8, right: 1 / 4.3, top: 1 / 20 },
} satisfies Record<string, Corner>;

export type SystemTileName = keyof typeof corners;

interface Props {
  name: SystemTileName;
  side: number;
  /** Another brand's, for the systems that are sold under its name. */
  logo?: string;
}

/**
 * Only these systems show a logo that is passed in; for the others it is ignored.
 */
const branded: readonly SystemTileName[] = ['aircon', 'split'];

function Mark({ name, side, logo }: Props) {
  if (name === 'evap')
    return (
      <PlacedPicture image={brandSvgs.tileLogo} paint={white('d+d1')} size={side / 2} x={side / 4} y={side / 3.4} />
    );
  // Without a logo even these systems fall through to the word mark below. The image leaves a
  // margin of a twentieth on each side: from 5 to 95 on a tile of 100.
  if (logo && branded.includes(name))
    return <Image href={logo} x={0.05 * side} y={0.05 * side} width={0.9 * side} height={0.9 * side} />;
  return (
    <PlacedPicture image={images.halvio} paint={white('d+d1+d2')} size={0.8 * side} x={0.1 * side} y={0.1 * side} />
  );
}

/**
 * Draws from back to front: the ground, the coloured corner, the mark, then the signs. The viewBox
 * equals the size, so one unit is one unit of side. The circle is centred on the upper right
 * corner, so just a quarter of it falls inside the tile. Signs are keyed by their layer names, so
 * two signs in one corner must not be painted with the same set of layers.
 */
export function SystemTile(props: Props) {
  const { name, side } = props;
  const { color, signs, size, right, top }: Corner = corners[name];
  return (
    <Svg style={{ width: side, height: side, borderRadius: 5, overflow: 'hidden' }} viewBox={`0 0 ${side} ${side}`}>
      <Rect width={side} height={side} fill="cadetblue" />
      <Circle cx={side} cy={0} r={side / 3} fill={color} />
      <Mark {...props} />
      {signs.map(([image, paint]) => (
        <PlacedPicture
          key={Object.keys(paint).join()}
          image={image}
          paint={paint}
          size={side * size}
          x={side * (1 - right)}
          y={side * top}
        />
      ))}
    </Svg>
  );
}

/** A puzzle for a colour light: tiles between four corner colours, to be put back in order. Corners stay in place. */
import { device, type Row } from '../protocol';
import type { RGB } from '../values/colour';
import { rgbIntToSpectrumRGB } from '../values/colour';

interface Grid {
  rows: number;
  columns: number;
}

/** The tile that lies at each place. A tile's number is the place where it belongs. */
type Arrangement = readonly number[];

type Corner = readonly [red: number, green: number, blue: number];
interface Level {
  praise: string;
  /** Top left, top right, bottom left, bottom right. */
  corners: readonly [Corner, Corner, Corner, Corner];
}
const easy: Level = {
  praise: 'Well done! 🎉',
  corners: [
    [255, 239, 213],
    [255, 203, 0],
    [255, 0, 0],
    [240, 255, 255],
  ],
};
const levels: readonly Level[] = [
  easy,
  {
    praise: 'Artistic! 🎉',
    corners: [
      [224, 255, 255],
      [0, 139, 139],
      [0, 191, 255],
      [240, 255, 255],
    ],
  },
  {
    praise: 'Color Master! 🎉',
    corners: [
      [84, 210, 210],
      [7, 36, 255],
      [255, 203, 0],
      [255, 27, 8],
    ],
  },
];
export const levelOf = (hardness: number): Level => levels[hardness] ?? easy;

export const gridOf = (hardness: number, isLandscape: boolean): Grid => {
  const [long, short] = [9 + hardness, 5 + hardness];
  return isLandscape ? { rows: short, columns: long } : { rows: long, columns: short };
};

export const isCorner = ({ rows, columns }: Grid, place: number): boolean =>
  [0, columns - 1, (rows - 1) * columns, rows * columns - 1].includes(place);

const exchanged = (tiles: Arrangement, one: number, other: number): Arrangement =>
  tiles.with(one, tiles[other] ?? other).with(other, tiles[one] ?? one);

export function shuffled(grid: Grid, random = Math.random): Arrangement {
  let tiles: Arrangement = Array.from({ length: grid.rows * grid.columns }, (_, place) => place);
  for (let last = tiles.length - 1; last >= 0; last--) {
    const other = Math.floor(random() * (last + 1));
    if (!isCorner(grid, last) && !isCorner(grid, other)) tiles = exchanged(tiles, last, other);
  }
  return tiles;
}

/** The place at a point of the grid, both from 0 to 1; undefined beside it. */
export function placeAt({ rows, columns }: Grid, x: number, y: number): number | undefined {
  const isBeside = x < 0 || x >= 1 || y < 0 || y >= 1;
  return isBeside ? undefined : Math.floor(y * rows) * columns + Math.floor(x * columns);
}

/** Two tiles change places. The same arrangement when they can't. */
export function swapped(grid: Grid, tiles: Arrangement, from?: number, to?: number): Arrangement {
  if (from === undefined || to === undefined || from === to) return tiles;
  return isCorner(grid, from) || isCorner(grid, to) ? tiles : exchanged(tiles, from, to);
}

export const isSolved = (tiles: Arrangement): boolean => tiles.every((tile, place) => tile === place);

/** The colour of a tile: between those of the corners, by where it belongs. */
export function colourOf({ rows, columns }: Grid, { corners }: Level, tile: number): RGB {
  const right = (tile % columns) / (columns - 1);
  const down = Math.floor(tile / columns) / (rows - 1);
  const shares = [(1 - right) * (1 - down), right * (1 - down), (1 - right) * down, right * down];
  const channel = (index: 0 | 1 | 2) =>
    Math.round(corners.reduce((sum, corner, place) => sum + corner[index] * (shares[place] ?? 0), 0));
  return { r: channel(0), g: channel(1), b: channel(2) };
}

export const showColour = (row: Row, { r, g, b }: RGB) =>
  device.command('setLightColorRGB', row, rgbIntToSpectrumRGB(r, g, b));

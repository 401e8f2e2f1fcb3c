/** Tiles that always look the same, or in the colour that they are given. */
import type { VectorImage } from '../../drawing/Picture';
import { Circle, SvgText } from '../../drawing/svg';
import { border, disc, sheet } from '../backs';
import { type Inset, measure, type OlderIconProps, Tile, tile } from '../kinds';
import { exhaust, pump } from '../looks';
import { vectorImages as images } from '../vectorImages';
import { kitImages } from './images';

/**
 * The colour comes from `iconColor`, black if missing, and not from the style. An `undefined` size
 * falls back to the tile's 58 percent. The side counts when the style gives none.
 */
const tinted = (image: VectorImage, size?: number, layer = 'd', side = 32) =>
  tile(({ iconColor = 'black' }) => ({ pictures: [{ image, paint: { [layer]: iconColor }, size }] }), side);

export const IconDetectFriend = tinted(images.who);
/**
 * At size 100 the star's box fills the tile.
 */
export const IconFavStar = tinted(images.star, 100, 'd', 30);
export const IconMotion = tinted(kitImages.motion, 70);
export const IconTimemachine = tinted(images.timemachine, 70);
export const IconVoiceMessage = tinted(kitImages.voicemsg);
/**
 * Here the colour goes to the layer `d1` instead of `d`.
 */
export const IconWinDoor = tinted(images.windoor, 100, 'd1');

/**
 * Needs a second, white layer for the question mark, which `tinted` can't give.
 */
export const IconDetectVisitor = tile(
  ({ iconColor = 'black' }) => ({ pictures: [{ image: kitImages.visitor, paint: { d: iconColor, d1: 'white' } }] }),
  32,
);

/**
 * Without a side, the default of `Tile`, 30, applies.
 */
const fixed = (inset: Inset, side?: number) => tile({ pictures: [inset] }, side);

/**
 * The shared look has no size of its own, so it is enlarged here without changing it elsewhere.
 */
export const IconExhaust = fixed({ ...exhaust, size: 90 });
export const IconInfrared = fixed({ image: images.infrared, paint: { dw: 'dimgrey', de: 'red' }, size: 50 }, 32);
export const IconPump = fixed({ ...pump, size: 90 });
export const IconTouchBtn = fixed({ image: images.touchbtn, paint: { db: 'orange', df: 'wheat' }, size: 70 }, 32);

/**
 * One wave drawn three times, a sixth of the tile apart: the tops lie at about -0.017, 0.15 and
 * 0.317, so the middle one is centred.
 */
export const IconAirflow = tile({
  back: border('deepskyblue'),
  pictures: [-1, 0, 1].map((row) => ({
    image: images.wave,
    paint: 'deepskyblue',
    size: 70,
    x: 0.15,
    y: 0.15 + row / 6,
  })),
});

export const IconGarageDoorStop = tile({
  back: disc('aliceblue'),
  pictures: [{ image: kitImages.hand, paint: 'gold' }],
});

export const IconMusicNote = tile(
  { back: sheet('gainsboro'), pictures: [{ image: images.music, paint: 'silver', size: 75 }] },
  45,
);

/**
 * Border and picture share one colour, which doesn't follow the style.
 */
export const IconReticRatio = tile({
  back: border('dodgerblue'),
  pictures: [{ image: kitImages.controlPanel, paint: 'dodgerblue', size: 70 }],
});

/** Stands where a speaker has no album cover. */
export const IconSonosNoArtCover = tile(
  {
    back: sheet('burlywood'),
    // The letters scale with the tile: at a height of 45 they are 10 high, on a baseline at 26.1.
    front: (width, height) => (
      <SvgText x={width / 2} y={0.58 * height} fontSize={height / 4.5} fontWeight="bold" textAnchor="middle">
        SONOS
      </SvgText>
    ),
  },
  45,
);

/**
 * `dup` has the disc's own colour and so blends into the ground.
 */
export const IconWallSwitch = tile(
  {
    back: disc('darkorange'),
    pictures: [
      {
        image: images.switch,
        paint: { dup: 'darkorange', ddown: 'orangered', don: 'white', doff: 'gainsboro' },
        size: 75,
      },
    ],
  },
  20,
);

/** A house on a hill in the sun. */
export function IconScenes({ style }: OlderIconProps) {
  // Hill, house and sun share this one colour. The hill is a circle as wide in radius as the tile,
  // centred below it: at a width of 20 its centre is at 33.6 and its top at 13.6. The house, from
  // 5 to about 16.1 down, therefore stands with its foot in the hill.
  const color = measure(style, 20)[2];
  return (
    <Tile
      style={style}
      side={20}
      back={(width) => <Circle cx={0.6 * width} cy={1.68 * width} r={width} fill={color} />}
      pictures={[
        { image: images.home, paint: color, size: 100 / 1.8, x: 1.5 / 3.5, y: 0.25 },
        { image: images.heat, paint: color, size: 100 / 2.8, x: 0, y: 0.1 },
      ]}
    />
  );
}

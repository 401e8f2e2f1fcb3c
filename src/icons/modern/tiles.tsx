/** Tiles of the device lists and screens: what a device or an action is, always looking the same. */
import type { VectorImage } from '../drawing/Picture';
import { SvgText } from '../drawing/svg';
import { border, disc, sheet } from './backs';
import { tile } from './kinds';
import { exhaust, pump, zoneModes } from './looks';
import { vectorImages as images } from './vectorImages';

/** A picture in the colour that the tile is given. */
const tinted = (image: VectorImage, size: number, layer = 'd', side = 32) =>
  tile(({ iconColor = 'black' }) => ({ pictures: [{ image, paint: { [layer]: iconColor }, size }] }), side);

export const IconDetectFriend = tinted(images.who, 58);
export const IconMotion = tinted(images.motion, 70);
/**
 * The layer is the usual one and is named only to reach the argument after it, the side of 30
 * instead of 32.
 */
export const IconPencil = tinted(images.pencil, 58, 'd', 30);
export const IconTimemachine = tinted(images.timemachine, 70);
export const IconVoiceMessage = tinted(images.voicemsg, 58);
/**
 * The given colour goes to `d1` here, not to `d`.
 */
export const IconWinDoor = tinted(images.windoor, 100, 'd1');

/**
 * Not made by `tinted`, which paints a single layer: `d1` stays white here whatever colour the
 * tile is given.
 */
export const IconDetectVisitor = tile(
  ({ iconColor = 'black' }) => ({ pictures: [{ image: images.visitor, paint: { d: iconColor, d1: 'white' } }] }),
  32,
);

/**
 * The look is a plain object and not a function of the props, so `iconColor` changes nothing in
 * its paint.
 */
export const IconInfrared = tile(
  { pictures: [{ image: images.infrared, paint: { dw: 'dimgrey', de: 'red' }, size: 50 }] },
  32,
);

export const IconTouchBtn = tile(
  { pictures: [{ image: images.touchbtn, paint: { db: 'orange', df: 'wheat' }, size: 70 }] },
  32,
);

/**
 * The look takes no state, so the switch is drawn the same whether it is on or off.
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

/**
 * Three copies of the wave, one below the other and a sixth apart: `y` comes to about -0.017, 0.15
 * and 0.317.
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

export const IconReticRatio = tile({
  back: border('dodgerblue'),
  pictures: [{ image: images.controlPanel, paint: 'dodgerblue', size: 70 }],
});

/**
 * The size stands after the spread, so it wins over one that the shared look may bring. The same
 * goes for the pump.
 */
export const IconExhaust = tile({ pictures: [{ ...exhaust, size: 90 }] });
export const IconPump = tile({ pictures: [{ ...pump, size: 90 }] });

export const IconGarageDoorStop = tile({
  back: disc('aliceblue'),
  pictures: [{ image: images.hand, paint: 'gold' }],
});

/**
 * The keys of `zoneModes` differ in case: `constant` and `qelsor` are written small, the other
 * three with a capital. Keep them as they are, since a lookup in another case finds nothing.
 */
export const IconZoneClimate = tile(zoneModes.Climate);
export const IconZoneClosed = tile(zoneModes.Closed);
export const IconZoneConstant = tile(zoneModes.constant);
export const IconZoneOpen = tile(zoneModes.Open);
export const IconZoneQelsor = tile(zoneModes.qelsor);

export const IconMusicNote = tile(
  { back: sheet('gainsboro'), pictures: [{ image: images.music, paint: 'silver', size: 75 }] },
  45,
);

/** Stands where a speaker has no album cover. */
export const IconSonosNoArtCover = tile(
  {
    back: sheet('burlywood'),
    // The `y` of a text is its baseline, so the word needs a value somewhat below the middle to
    // look centred. At a height of 45 the baseline is at 26.1 and the letters have a size of 10.
    front: (width, height) => (
      <SvgText x={width / 2} y={0.58 * height} fontSize={height / 4.5} fontWeight="bold" textAnchor="middle">
        SONOS
      </SvgText>
    ),
  },
  45,
);

/** The buttons of cameras and music. */
import { ActivityIndicator, Text, View, type ViewStyle } from 'react-native';

import { Equalizer } from '../../drawing/Equalizer';
import type { IconProps } from '../../drawing/iconStyle';
import { Picture, type VectorImage } from '../../drawing/Picture';
import { Spinner } from '../../drawing/Spinner';
import { Image, Rect } from '../../drawing/svg';
import { disc } from '../backs';
import { type Inset, measure, Tile, tile } from '../kinds';
import { vectorImages as images } from '../vectorImages';
import { kitImages } from './images';

/**
 * Any text is accepted; a missing status is treated as an empty one, and so takes the fallback
 * colours.
 */
interface StatusProps {
  status?: string;
}

/** A picture on a disc; either may follow the state. */
const button = (ground: (status: string) => string, pictureOf: (status: string) => Inset) =>
  tile<StatusProps>(({ status = '' }) => ({ back: disc(ground(status)), pictures: [pictureOf(status)] }));

/**
 * Wraps a fixed colour as a function that ignores the status, because `button` expects one for its
 * ground.
 */
const always = (color: string) => () => color;
/**
 * Matches the status exactly; one that isn't in the table gets the `otherwise` colour.
 */
const byStatus = (colors: Readonly<Record<string, string>>, otherwise: string) => (status: string) =>
  colors[status] ?? otherwise;

const pale = always('lightgrey');
/**
 * The disc stays pale and only the picture turns grey while loading. No size is given, so the
 * picture takes the tile's default of 58 percent.
 */
const action = (image: VectorImage) => {
  const color = byStatus({ loading: 'grey' }, 'cadetblue');
  return button(pale, (status) => ({ image, paint: color(status) }));
};
/**
 * Tomato while the camera plays, green when it is ready, grey for every other status.
 */
const recording = byStatus({ playing: 'tomato', ok: 'mediumseagreen' }, 'grey');
/**
 * Only "on" colours the light; other statuses than these two get a grey body from the button
 * below.
 */
const sirens: Readonly<Record<string, Record<string, string>>> = {
  on: { dbody: 'orange', dlight: 'tomato' },
  off: { dbody: 'mediumseagreen' },
};

/**
 * Here the disc tells the state and the picture stays the same.
 */
export const IconCall = button(byStatus({ incall: 'orangered', notincall: 'mediumseagreen' }, 'grey'), () => ({
  image: images.phone,
  paint: 'azure',
  size: 50,
}));
export const IconCloseFullScreen = action(images.crossCicle);
/**
 * At size 100 the default place is (100 - 100) / 200 = 0, so the picture's box covers the whole
 * tile.
 */
export const IconPause = button(always('mediumseagreen'), () => ({ image: images.pause, paint: 'azure', size: 100 }));
/**
 * Loading and a failed camera connection look alike; any other status, or none, shows the button
 * ready.
 */
export const IconPlay = button(byStatus({ loading: 'grey', camconnerror: 'grey' }, 'dodgerblue'), () => ({
  image: images.triangleRight,
  paint: 'azure',
  size: 100,
}));
export const IconSave = action(kitImages.floppydisk);
/**
 * The base is the same for every status; the body, and for "on" the light, are spread in after it.
 */
export const IconSiren = button(pale, (status) => ({
  image: images.siren,
  paint: { dbase: 'dimgrey', ...(sirens[status] ?? { dbody: 'grey' }) },
}));
/**
 * Unlike the `action` buttons, it shows loading on the disc, not in the picture.
 */
export const IconSnapshot = button(byStatus({ loading: 'grey' }, 'lightgrey'), () => ({
  image: kitImages.camera,
  paint: 'dimgrey',
}));

/**
 * Just the disc with its picture; the exported icon below adds the name.
 */
const VideoRec = button(pale, (status) => ({ image: kitImages.videorec, paint: recording(status), size: 70 }));

/** The camera's name stands below the disc, where it can be read whatever the state. */
export function IconVideoRec({ style, status, name }: IconProps & StatusProps & { name?: string }) {
  // Azure goes in as a first style, not as the colour argument, because `measure` replaces that
  // argument with black once a style is given. A colour in the caller's own style still wins. The
  // measured size goes to the disc, while the outer box is set to `auto` so that the name finds
  // room.
  const [width, height, color] = measure([{ color: 'azure' }, style], 30);
  return (
    <View style={[style as ViewStyle, { width: 'auto', height: 'auto', alignItems: 'center' }]}>
      <VideoRec style={{ width, height }} status={status} />
      {name && <Text style={{ fontSize: 12, fontWeight: 'bold', color }}>{name}</Text>}
    </View>
  );
}

/** A play button whose picture is on its way. */
export function IconPlayLoading({ style }: IconProps) {
  // The disc is taken out of the layout so that the indicator, drawn after it, lies centred on
  // top. The indicator keeps its own size whatever the style says.
  return (
    <View style={[style as ViewStyle, { alignItems: 'center', justifyContent: 'center' }]}>
      <View style={{ position: 'absolute' }}>
        <Tile style={style} back={disc('lightcyan')} />
      </View>
      <ActivityIndicator size="large" color="#AAAAAA" />
    </View>
  );
}

/** An arrow against a bar, turned away from the right by some degrees. */
const arrow = (turn: number, colors: Readonly<Record<string, string>>) => {
  // Made once for each icon and then asked with the status at every drawing.
  const color = byStatus(colors, 'darkgrey');
  // A size of 115 gives the place (100 - 115) / 200 = -0.075, so the picture's box stays centred
  // and reaches 7.5 percent past each edge.
  return tile<StatusProps>(({ status = '' }) => ({
    pictures: [{ image: kitImages.skip, paint: color(status), size: 115, turn }],
  }));
};

/**
 * Next and previous use this table alone, so "dummy" would leave them darkgrey, not hidden.
 */
const tracks = { loading: 'grey' };
/** "dummy" keeps the place of an arrow that a camera doesn't have. */
const turns = { ...tracks, dummy: 'transparent' };

export const IconNextTrack = arrow(0, tracks);
export const IconPreviousTrack = arrow(180, tracks);
export const IconTurnDown = arrow(90, turns);
export const IconTurnUp = arrow(270, turns);

/**
 * The list fills 90 percent from the left edge, which leaves the last tenth of the width to the
 * bar.
 */
export const IconPlaylist = tile({
  pictures: [{ image: kitImages.playlist, paint: 'darkgrey', size: 90, x: 0, y: 0.05 }],
  front: (width, height) => (
    <Rect x={0.9 * width} y={0.21 * height} width={0.1 * width} height={0.58 * height} fill="darkgrey" />
  ),
});

/**
 * A square with the height as its side; `on` sets both the colour and whether the bars move.
 */
export function IconMusicEqualizer({ style, on = false }: IconProps & { on?: boolean }) {
  const [, height] = measure(style, 45);
  return (
    <View style={{ width: height, height, borderRadius: 1, backgroundColor: 'lightgrey' }}>
      <Equalizer style={{ width: height, height }} color={on ? 'seagreen' : 'grey'} plays={on} />
    </View>
  );
}

/** Turns the other way than the spinner of the life theme. */
export function IconSpinning({ style }: IconProps) {
  // Blue holds only without a style; a style that names no colour gives black.
  const [, height, color] = measure(style, 20, 'blue');
  return (
    <View style={[style as ViewStyle, { width: height, height, transform: [{ scaleX: -1 }] }]}>
      <Spinner style={{ width: height, height }} color={color} />
    </View>
  );
}

/**
 * The style is for the box alone. The text keeps its own look and is cut off after one line.
 */
export function IconLoading({ style }: IconProps) {
  return (
    <View style={style as ViewStyle}>
      <Text numberOfLines={1} style={{ color: 'azure', fontWeight: 'bold', fontSize: 24, textAlign: 'center' }}>
        Loading updates...
      </Text>
    </View>
  );
}

interface ClipboardProps extends IconProps {
  /**
   * An address or a data URI; without one the clipboard stays empty.
   */
  href?: string;
  /**
   * Multiplies the measured width and height: 30 at 1.5 becomes 45.
   */
  scale?: number;
}

/**
 * Puts the scaled size after the caller's style so that it wins. The snapshot, 12 by 10 at (6, 8),
 * leaves a rim of one unit on the sheet of 14 by 12 at (5, 7), and it is fitted in whole, without
 * cropping.
 */
function Clipboard({ style, href, scale = 1 }: ClipboardProps) {
  const [width, height] = measure(style, 30);
  return (
    <Picture
      style={[style, { width: width * scale, height: height * scale }]}
      image={kitImages.clipboard}
      paint={{ dc: 'wheat', db: 'azure' }}
    >
      {href && <Image href={href} x={6} y={8} width={12} height={10} preserveAspectRatio="xMidYMid" />}
    </Picture>
  );
}

/** A snapshot from an address. */
export function IconClipboard({ style, imgurl }: IconProps & { imgurl?: string }) {
  return <Clipboard style={style} href={imgurl} />;
}

/** A PNG picture, half as large again as the style says. */
export function IconClipboardB64({ style, strb64 }: IconProps & { strb64?: string }) {
  // The check keeps a missing string from being written into the URI as the word "undefined".
  return <Clipboard style={style} scale={1.5} href={strb64 && `data:image/png;base64,${strb64}`} />;
}

/** Icons that are put together in a way of their own. */
import { ActivityIndicator, Text, View, type ViewStyle } from 'react-native';

import { Equalizer } from '../drawing/Equalizer';
import type { IconProps } from '../drawing/iconStyle';
import { Picture } from '../drawing/Picture';
import { Spinner } from '../drawing/Spinner';
import { Circle, Image, Rect } from '../drawing/svg';
import { disc } from './backs';
import { measure, Tile } from './kinds';
import { vectorImages as images } from './vectorImages';

/** A house on a hill in the sun. */
export function IconScenes({ style }: IconProps) {
  // House, sun and hill share this one colour. The hill is a circle whose radius is the tile's
  // width: at a width of 20 its centre lies at 12, 33.6 and its top at 13.6, so in a square tile
  // most of it falls below the lower edge.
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

interface ClipboardProps extends IconProps {
  /**
   * Goes to the image as it is, so a web address and a data URI both do.
   */
  href?: string;
  scale?: number;
}

/**
 * The computed size follows `style` in the list, so it wins over the style's own width and height.
 * Without an `href` the board stays empty.
 */
function Clipboard({ style, href, scale = 1 }: ClipboardProps) {
  const [width, height] = measure(style, 30);
  return (
    <Picture
      style={[style, { width: width * scale, height: height * scale }]}
      image={images.clipboard}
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
  // The check keeps a missing `strb64` from becoming a data URI that ends in "undefined". A style
  // of 30 by 30 gives a board of 45 by 45.
  return <Clipboard style={style} scale={1.5} href={strb64 && `data:image/png;base64,${strb64}`} />;
}

/**
 * The style shapes only the box. The words keep their size and colour whatever it says.
 */
export function IconLoading({ style }: IconProps) {
  return (
    <View style={style as ViewStyle}>
      <Text style={{ color: 'azure', fontWeight: 'bold', fontSize: 24, textAlign: 'center' }}>Loading updates...</Text>
    </View>
  );
}

export function IconSpinning({ style }: IconProps) {
  // The height serves for both sides, so a style of 40 by 20 gives a square spinner of 20.
  const [, height, color] = measure(style, 20, 'blue');
  return <Spinner counterclockwise style={[style, { width: height, height }]} color={color} />;
}

/**
 * A missing `on` counts as off: grey, and `plays` is false rather than undefined.
 */
export function IconMusicEqualizer({ style, on }: IconProps & { on?: boolean }) {
  const [, height] = measure(style, 45);
  return (
    <Equalizer style={[style, { width: height, height }]} color={on ? 'seagreen' : 'grey'} plays={on === true}>
      <Rect x={-17} y={-17} width={134} height={134} rx={3} fill="lightgrey" />
    </Equalizer>
  );
}

/** A play button whose picture is on its way. */
export function IconPlayLoading({ style }: IconProps) {
  // The absolute position takes the disc out of the layout, so that the indicator lies on it and
  // not below it. The disc comes first because later views are drawn on top.
  return (
    <View style={[style as ViewStyle, { alignItems: 'center', justifyContent: 'center' }]}>
      <View style={{ position: 'absolute' }}>
        <Tile style={style} back={disc('lightcyan')} />
      </View>
      <ActivityIndicator size="large" color="#AAAAAA" />
    </View>
  );
}

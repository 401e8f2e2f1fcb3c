/** The few kinds of icon that the life theme is made of: each function makes an icon out of pictures and a rule. */
import type { Row } from '../../protocol';
import type { LifeColors } from '../../theme/colors';
import { useLife } from '../../theme/LifeTheme';
import { getIconWidthHeightColor, type IconProps } from '../drawing/iconStyle';
import { type Paint, Picture, type VectorImage } from '../drawing/Picture';

/** The state of a device as its icon wants it, position by position; absent: no state. */
export type DevArgs = readonly (string | undefined)[];

/** All life icons take these, so that a table of icons can be drawn without asking which is which. */
export interface LifeIconProps extends IconProps {
  devArgs?: DevArgs;
  /** The icon stands on a filled, selected button. */
  selected?: boolean;
  /** Wins over every other colour. */
  forceColor?: string;
}

/** The icon of a component, which may show how that is. */
export interface RowIconProps extends IconProps {
  row: Row;
}

export const isOn = (devArgs?: DevArgs) => devArgs?.[0] === '1';

const RUNNING = ['On', 'Open', 'Climate'];
export const isUnitOn = (devArgs?: DevArgs) => RUNNING.includes(devArgs?.[0] ?? '');

/** A colour in a table of icons: one of the theme's names or any other colour. */
export type Tint = keyof LifeColors | (string & {});

export const tinted = (colors: LifeColors, tint: Tint): string => colors[tint as keyof LifeColors] ?? tint;

interface PictureIconProps extends LifeIconProps {
  image: VectorImage;
  layers?: string;
  square?: boolean;
}

function PlainIcon({ style, image, layers = 'd', square }: PictureIconProps) {
  return (
    <Picture style={style} square={square} image={image} paint={{ [layers]: getIconWidthHeightColor(style)[2] }} />
  );
}

/** A picture in the style's colour. */
export const plain =
  (image: VectorImage, layers = 'd', square = false) =>
  (props: LifeIconProps) => <PlainIcon {...props} image={image} layers={layers} square={square} />;

/** A picture in colours of its own, whatever the style's. */
export const coloured = (image: VectorImage, paint: Paint) => (props: LifeIconProps) => (
  <Picture style={props.style} image={image} paint={paint} />
);

/** A picture that turns white on a selected button. */
export const selectable =
  (image: VectorImage) =>
  ({ style, selected }: LifeIconProps) => (
    <PlainIcon style={selected ? [style, { color: 'white' }] : style} image={image} />
  );

interface DeviceIconProps extends PictureIconProps {
  isActive: (devArgs?: DevArgs) => boolean;
}

function DeviceIcon({ style, devArgs, isActive, ...picture }: DeviceIconProps) {
  const { activeTextColor } = useLife().constants;
  return <PlainIcon {...picture} style={isActive(devArgs) ? [style, { color: activeTextColor }] : style} />;
}

/** A picture in the theme's active colour while the device is on. */
export const lightsUp =
  (image: VectorImage, layers = 'd', isActive = isOn) =>
  (props: LifeIconProps) => <DeviceIcon {...props} image={image} layers={layers} isActive={isActive} />;

/** What an icon shows in its present state: a picture, its layers (`d`; none: an empty box) and their colour. */
export type IconLook = readonly [image: VectorImage, layers?: string, color?: string];

function StateIcon({ style, look, square }: LifeIconProps & { look: IconLook; square: boolean }) {
  const [image, layers = 'd', color = getIconWidthHeightColor(style)[2]] = look;
  return <Picture square={square} style={style} image={image} paint={layers ? { [layers]: color } : {}} />;
}

/** An icon whose picture follows its properties. A state without a look draws nothing at all. */
export const byState =
  <P,>(lookOf: (props: P & LifeIconProps) => IconLook | undefined, square = false) =>
  (props: P & LifeIconProps) => {
    const look = lookOf(props);
    return look ? <StateIcon style={props.style} look={look} square={square} /> : null;
  };

/** Drawn signs that show power and connection in the home's header. */
import { StyleSheet, View } from 'react-native';

import { PlacedPicture, type VectorImage } from '../icons/drawing/Picture';
import { Circle, Svg } from '../icons/drawing/svg';
import { IconSandTimer, type IconStyle } from '../icons/life';
import { vectorImages as images } from '../icons/life/vectorImages';
import { useLife } from '../theme/LifeTheme';

type Size = { width?: number; height?: number; color?: string };
const read = (style: IconStyle) => (StyleSheet.flatten(style) ?? {}) as Size;

interface OnOffProps {
  style?: IconStyle;
  onoff?: string;
}

const usePowerColor = (onoff?: string) => {
  const { btnEnabledColor, faultColor } = useLife().constants;
  return onoff === 'On' ? btnEnabledColor : faultColor;
};

/** A glyph at half size on a disc of 24 units, and perhaps a red dot over it. */
function Badge({ size, disc, glyph, color = 'white', dot }: BadgeProps) {
  const { faultColor } = useLife().constants;
  return (
    <Svg style={{ width: size, height: size }} viewBox="0 0 24 24">
      {disc && <Circle cx={12} cy={12} r={12} fill={disc} />}
      {glyph && <PlacedPicture image={glyph} paint={{ d: color }} size={12} x={6} y={6} />}
      {dot && <Circle cx={24 * dot.x} cy={24 * dot.y} r={24 * dot.r} fill={faultColor} />}
    </Svg>
  );
}

interface BadgeProps {
  size: number;
  disc?: string;
  glyph?: VectorImage;
  color?: string;
  /** In shares of the size. */
  dot?: { x: number; y: number; r: number } | false;
}

export function BtnRichHeaderPower({ style, onoff }: OnOffProps) {
  const { height = 20, color = 'grey' } = read(style);
  return <Badge size={height} disc={color} glyph={images.powerbold} color={usePowerColor(onoff)} />;
}

interface ACUnitProps {
  style?: IconStyle;
  /** The unit's error text. */
  acerr?: string;
  aclocked?: string;
}

/** Whether the unit wants a look: an error other than lost contact, which the connection's button shows, or a lock. */
export const needsLook = (acerr?: string, aclocked?: string) =>
  aclocked === 'true' || (!!acerr && !acerr.includes('OK') && acerr !== 'No Comms');

export function BtnRichHeaderACUnit({ style, acerr, aclocked }: ACUnitProps) {
  const { height = 20, color = 'transparent' } = read(style);
  return (
    <Badge
      size={height}
      disc={color}
      glyph={images.aircon}
      dot={needsLook(acerr, aclocked) && { x: 0.8, y: 0.2, r: 0.1 }}
    />
  );
}

export type ComStatus = 'comok' | 'lochiccup' | 'hubcomerr' | 'cpucomerr' | 'awaited';

/** Tens of `online`: reached on the local network; units: through the cloud. */
export function connectionLook(online: number, comstatus: ComStatus) {
  const isLocal = online >= 10;
  if (comstatus === 'awaited' || (isLocal && comstatus === 'lochiccup'))
    return { picture: 'waiting', fault: false } as const;
  return { picture: isLocal ? 'link' : 'globe', fault: online === 0 || comstatus.includes('err') } as const;
}

/** How a hub is reached, in words. */
export function connectionWords(online: number, comstatus: ComStatus): string {
  const { picture, fault } = connectionLook(online, comstatus);
  if (online === 0 && picture !== 'waiting') return 'no contact';
  const way = { waiting: 'waiting for an answer', link: 'local network', globe: 'through the cloud' }[picture];
  return fault ? `${way}, fault` : way;
}

interface CommProps {
  style?: IconStyle;
  online: number;
  comstatus: ComStatus;
}

export function BtnRichHeaderComm({ style, online, comstatus }: CommProps) {
  const { height = 30 } = read(style);
  const { picture, fault } = connectionLook(online, comstatus);
  if (picture === 'waiting') {
    return (
      <View style={{ width: height, height, alignItems: 'center', justifyContent: 'center' }}>
        <IconSandTimer style={{ width: height, height }} />
      </View>
    );
  }
  const glyph = picture === 'link' ? images.comms : images.global;
  return <Badge size={height} glyph={glyph} dot={fault && { x: 3 / 4, y: 1 / 4, r: 1 / 7 }} />;
}

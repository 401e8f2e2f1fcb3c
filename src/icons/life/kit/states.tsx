/** Icons whose picture, colour or number follows the state of what they stand for. */
import { getIconWidthHeightColor } from '../../drawing/iconStyle';
import { Picture } from '../../drawing/Picture';
import { SvgText } from '../../drawing/svg';
import { Dotted } from '../badgeKinds';
import { byState, type LifeIconProps } from '../kinds';
import { type Face, Square } from '../Square';
import { vectorImages as images } from '../vectorImages';
import { kitImages } from './images';

/** Closed unless told otherwise. */
export const IconGarage = byState<{ status?: string | number }>(({ status }) => {
  // Object keys are strings, so 1 and "1" find the same entry. Mind the direction: 1 is closed and
  // 0 is open, while for `IconBlind` 0 is the closed end.
  const layers: Record<string, string> = { '': 'd+dClosed', 1: 'd+dClosed', 0: 'd+dOpen' };
  return [images.garage, layers[status ?? ''] ?? ''];
});

/** A zone that may be faulty: `devArgs` then holds "true". */
const faultyZone = (layer: string) => (props: LifeIconProps) => (
  <Dotted {...props} image={images.zonedamper} layer={layer} hasDot={props.devArgs?.[0] === 'true'} />
);

/**
 * `dc` and `d` are layers of one picture, the same two that tell `IconConstantZone` from
 * `IconZone`.
 */
export const IconConstantZoneWithRedDot = faultyZone('dc');
export const IconZoneWithRedDot = faultyZone('d');

/** Three bars, filled as far as the fan's level goes. */
export function IconFanspeedWithLv({ style, devArgs }: LifeIconProps) {
  const stroke = getIconWidthHeightColor(style)[2];
  // The outline stays whether or not a bar is filled, so the levels not reached remain visible as
  // hollow frames.
  const bar = (isFilled: boolean) => ({ stroke, strokeWidth: 2, fill: isFilled ? stroke : 'none' });
  const level = devArgs?.[0];
  // Levels add up from the lowest bar: "Medium" fills `d2` and `d1`, "High" all three. Any other
  // word, or no `devArgs` at all, leaves just `d2` filled.
  const paint = { d2: bar(true), d1: bar(level === 'Medium' || level === 'High'), d0: bar(level === 'High') };
  return <Picture style={style} image={kitImages.fanspeed} paint={paint} />;
}

/**
 * The number is placed on the picture's 24 by 24 grid. The dial's centre is at y 13.5, but `y`
 * sets the baseline of the text, so 16.2 is what brings digits of size 7.5 to the middle.
 */
export function IconStopWatchWithNum({ style, num }: LifeIconProps & { num?: string | number }) {
  return (
    <Picture style={style} image={kitImages.stopwatch}>
      <SvgText
        x={12}
        y={16.2}
        fontSize={7.5}
        fontWeight="bold"
        textAnchor="middle"
        fill={getIconWidthHeightColor(style)[2]}
      >
        {num}
      </SvgText>
    </Picture>
  );
}

/** The pictures by what is controlled, then by its value; '' is any other. */
const controls: Readonly<Record<string, Readonly<Record<string, Face>>>> = {
  Power: { On: ['mediumseagreen', images.power], '': ['red', images.power] },
  Mode: {
    Cool: ['dodgerblue', images.snowflake],
    Heat: ['orangered', images.fire],
    Dry: ['gold', images.dry],
    '': ['skyblue', images.wind],
  },
  Fanspeed: { '': ['skyblue', images.fan] },
  Plus: { '': ['orange', images.plus] },
  Minus: { '': ['orange', images.minus] },
  ZoneMode: {
    Climate: ['mediumseagreen', images.power],
    Closed: ['red', images.power],
    '': ['steelblue', images.power],
  },
};

/**
 * The order within `opt` matters: first the key into `controls`, then whether to fade, then the
 * value within that kind.
 */
interface QuickControlProps extends LifeIconProps {
  opt?: readonly [kind: string, faded?: boolean, value?: string];
}

export function IconQuickControl({ style, opt = [''] }: QuickControlProps) {
  const [kind, faded, value = ''] = opt;
  const control = controls[kind];
  // An exact value wins, then the kind's general entry: Mode with "Vent" has no entry of its own
  // and gets the skyblue wind. An unknown kind gives undefined here.
  const face = control?.[value] ?? control?.[''];
  // The stand-by face for an unknown kind is never faded, whatever `opt` asks for.
  return <Square style={style} face={face ?? ['btnActiveBgColor', images.power]} faded={!!face && faded} />;
}

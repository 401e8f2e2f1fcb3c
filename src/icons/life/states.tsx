/** Icons whose picture or colour follows the state of what they stand for. */
import { useLife } from '../../theme/LifeTheme';
import { getIconWidthHeightColor } from '../drawing/iconStyle';
import { Picture, type VectorImage } from '../drawing/Picture';
import { IconLoading } from './IconLoading';
import { byState, isOn, isUnitOn, type LifeIconProps, lightsUp, selectable } from './kinds';
import { vectorImages as images } from './vectorImages';

export const IconAirQuality = lightsUp(images.leaf);
export const IconCoffee = lightsUp(images.coffee);
export const IconFaucet = lightsUp(images.faucet);
export const IconFireplace = lightsUp(images.fireplace);
/**
 * Recipes show the same picture for humidity, indoors and outdoors.
 */
export const IconHumidity = lightsUp(images.water);
export const IconPendant = lightsUp(images.pendant);
export const IconPlug = lightsUp(images.plug);
export const IconPump = lightsUp(images.pump);
export const IconRadio = lightsUp(images.radio);
export const IconThermometer = lightsUp(images.thermometer);
export const IconTub = lightsUp(images.tub);
export const IconXmasTree = lightsUp(images.xmas);

/**
 * An air conditioner is judged by `isUnitOn`, its own test, where the icons above leave the choice
 * to `lightsUp`.
 */
export const IconAircon = lightsUp(images.aircon, 'd', isUnitOn);

// The light effects
export const IconCandle = selectable(images.candle);
export const IconCircadian = selectable(images.yinyang);
export const IconCouch = selectable(images.couch);
export const IconGame = selectable(images.chess);
export const IconHoliday = selectable(images.holiday);
export const IconMusic = selectable(images.music);
export const IconReading = selectable(images.reading);
export const IconSensor = selectable(images.sensor);
export const IconSync = selectable(images.sync);

/** The bulb is drawn lit whenever it has the active colour, be it by its state or by its style. */
export function IconLight({ style, devArgs }: LifeIconProps) {
  const { activeTextColor } = useLife().constants;
  // Being on beats the colour of the style; that one counts only while the light is off.
  const color = isOn(devArgs) ? activeTextColor : getIconWidthHeightColor(style)[2];
  // The comparison is between strings, so a style lights the bulb only if it writes the colour
  // exactly as the theme does. An unlit lamp whose style has `activeTextColor` is thus drawn with
  // `d1`, one in another colour with `d`.
  return <Picture style={style} image={images.bulb} paint={{ [color === activeTextColor ? 'd1' : 'd']: color }} />;
}

/**
 * The colour of the style is passed over for the theme's, so only its size and placing matter.
 */
export function IconWarning({ style }: LifeIconProps) {
  return <Picture style={style} image={images.warning} paint={{ d: useLife().constants.dangerColor }} />;
}

/** Marks a device that still needs configuring. */
export function IconNeedConfigured({ style }: LifeIconProps) {
  // `useLife` is a hook; here it runs on every render, as React requires. Putting a condition in
  // front of it would break that.
  return <Picture style={style} image={images.needconfigure} paint={{ d: useLife().constants.btnWarningColor }} />;
}

/**
 * Keyed by mode. Each picture needs a layer `d`, the only one that `ModeIcon` paints.
 */
type Pictures = Record<string, VectorImage>;

interface ModeIconProps extends LifeIconProps {
  mode?: string | number;
  /** Shows the spinner instead: the mode is being changed. */
  loading?: boolean;
}

function ModeIcon({ mode, loading, style, selected, forceColor, pictures }: ModeIconProps & { pictures: Pictures }) {
  // Leaving early is possible because this component calls no hooks itself; one added further down
  // would be skipped while loading.
  if (loading) return <IconLoading style={style} />;
  // The order decides: a forced colour wins over the white of a selected icon, and that over the
  // style.
  const color = forceColor ?? (selected ? 'white' : getIconWidthHeightColor(style)[2]);
  // `String` lets 0 and "0" find the same picture. A missing mode becomes "undefined", finds
  // nothing and ends at the two lines, like any unknown word.
  return <Picture style={style} image={pictures[String(mode)] ?? images.twolines} paint={{ d: color }} />;
}

/**
 * Call it once for each icon, outside of components: every call makes a new component type, which
 * React would mount afresh on each render.
 */
const modeIcon = (pictures: Pictures) => (props: ModeIconProps) => <ModeIcon {...props} pictures={pictures} />;

/**
 * Keys have to match the mode letter for letter; "cool" would show the two lines.
 */
export const IconACMode = modeIcon({
  Cool: images.snowflake,
  Heat: images.fire,
  'Gas Heat': images.fire,
  'Elec Heat': images.elecheat,
  Vent: images.wind,
  Dry: images.dry,
  Auto: images.fan,
  Exhaust: images.exhaust,
  Pump: images.pump,
});

export const IconHotWaterMode = modeIcon({ 0: images.tub, 1: images.dining });

/**
 * The result lists picture, layer and colour, in this order.
 */
export const IconFanspeed = byState(({ forceColor }) => [images.fan, 'd', forceColor]);

interface StatusProps {
  status?: string | number;
}

export const IconSprinkler = byState<StatusProps>(({ status }) => {
  // Number(null) is 0, which would show the automatic sprinkler for a missing status; NaN fails
  // every comparison below instead.
  const state = status == null ? Number.NaN : Number(status);
  // Everything above 1 counts as running, so "2" and 3 look alike.
  if (state > 1) return [images.sprinkler];
  if (state === 1) return [images.soak];
  // A missing status, a word or a negative number ends here without a picture.
  return state === 0 ? [images.sprinklerauto] : undefined;
});

/** Open unless told otherwise; a blind in between shows an empty box. */
export const IconBlind = byState<StatusProps>(({ status }) => {
  // Positions are matched exactly, as text: 100 and "100" are open, 0 is closed, and 50 finds no
  // layer.
  const layers: Record<string, string> = { '': 'do', 100: 'do', 0: 'dc100' };
  return [images.blind, layers[status ?? ''] ?? ''];
});

/** A speed level, "0" to "3". */
export const IconAccelerator = byState<{ acce?: string | number }>(({ acce }) => {
  const needles: Record<string, string> = { 1: 'low', 2: 'med', 3: 'high' };
  // Level 2, as number or text, gives "med" and so the layers `d+med`: the dial with its needle.
  const needle = needles[acce ?? ''];
  if (needle) return [images.gauge, `d+${needle}`];
  // Level 0 has no needle but a picture of its own. Comparing as text keeps a missing level apart
  // from 0, and levels such as 4 get no picture.
  return String(acce) === '0' ? [images.sunrise] : undefined;
});

/** An economy unit; the air that it moves may have a colour of its own. */
export function IconWendex({ style, aircolor }: LifeIconProps & { aircolor?: string }) {
  const color = getIconWidthHeightColor(style)[2];
  // Without `aircolor` the air takes the colour of the unit, so the whole icon has one colour.
  return <Picture style={style} image={images.wendex} paint={{ d: color, da: aircolor ?? color }} />;
}

export const IconSiren = byState<{ siren?: boolean }>(({ siren }) => [images.siren, siren ? 'd+d1' : 'd']);

/**
 * A missing mode counts as 0, which is not swinging, and "0" does too; 1 or any other number adds
 * the layer `d1`.
 */
export const IconSwing = byState<{ swingmode?: string | number }>(({ swingmode }) => [
  images.swing,
  Number(swingmode ?? 0) === 0 ? 'd' : 'd+d1',
]);

/**
 * `isconst` matters only for an open or closed zone; "Climate" shows the thermometer either way.
 */
export const IconZoneMode = byState<StatusProps & { isconst?: boolean }>(({ status, isconst }) => {
  if (status === 'Climate') return [images.thermometer];
  if (status === 'Open') return [images.zonedamper, isconst ? 'dc' : 'd'];
  // "Climate" and "Open" have returned by now. A status that is neither of them nor "Closed" gets
  // `dx`, constant zone or not.
  return [images.zonedamper, status === 'Closed' && isconst ? '' : 'dx'];
});

/** The three states of a connected door lock. */
export const IconLockGainsborough = byState<StatusProps>(({ status, forceColor }) => {
  // Both locked states share a colour and differ in their picture. A status not listed returns
  // nothing, and `forceColor` replaces the colour in all three cases.
  switch (status) {
    case 'LOCKED_DEADLOCK':
      return [images.gainsborough_deadlocked, 'd', forceColor || 'orangered'];
    case 'LOCKED_PRIVACY':
      return [images.gainsborough_locked, 'd', forceColor || 'orangered'];
    case 'UNLOCKED':
      return [images.gainsborough_unlocked, 'd', forceColor || 'mediumseagreen'];
  }
});

/**
 * The solid heart takes the place of the outline; nothing is joined with a plus as it is for the
 * siren.
 */
export const IconLike = byState<{ solid?: boolean }>(({ solid }) => [images.heart, solid ? 'd0' : 'd'], true);

/** A battery's charge in words. */
export const IconBatt = byState<{ lv?: string }>(({ lv }) => {
  // "flat" comes first because it changes the whole picture; the other words only add a filling to
  // the same battery.
  if (lv === 'flat') return [images.battwarn];
  // "half" gives `d+d50`, the case together with its half filling. Words outside this list find no
  // layers.
  const charges: Record<string, string> = { low: 'd+d0', half: 'd+d50', normal: 'd+d100' };
  return [images.batt, charges[lv ?? ''] ?? ''];
});

/** What recipes are made of. Each part has a picture that tells its value too: a lamp that goes off is dark. */
import type { ActionKey } from '../../rules/actions';
import type { Category } from '../../rules/members';
import type { TriggerKey } from '../../rules/triggers';
import type { IconProps } from '../drawing/iconStyle';
import type { VectorImage } from '../drawing/Picture';
import { sheet } from './backs';
import { type Inset, Tile } from './kinds';
import { vectorImages as images } from './vectorImages';

/**
 * Takes the picture first and the colour later, so one picture can serve many options in different
 * colours. rain('darkgrey') gives the paint { 'd+d1': 'darkgrey' } on wxRainy. The default 'd'
 * suits pictures with a single layer; others must name each layer that should be seen.
 */
const shape =
  (image: VectorImage, layers = 'd') =>
  (color: string): Inset => ({ image, paint: { [layers]: color }, size: 70 });

const cloud = shape(images.cloud);
const rain = shape(images.wxRainy, 'd+d1');
const sun = shape(images.wxSunny);
/**
 * This picture has no layer called 'd', so its four layers have to be named here.
 */
const thermometer = shape(images.thermometer, 'dbase+dcool+dhot+dlv');
const drop = shape(images.waterdrop);
const leaf = shape(images.leaf);
const snowflake = shape(images.snowflake);
const power = shape(images.power);
const fan = shape(images.fan);
const battery = shape(images.battery);
const gear = shape(images.settingGear);
/**
 * Both this and bulb draw the same image. Only here are the rays d1 to d5 painted, and that is
 * what tells a lit lamp from a dark one.
 */
const litBulb = shape(images.bulb, 'd+d1+d2+d3+d4+d5');
const bulb = shape(images.bulb);
const sprinkler = shape(images.sprinkler, 'd+d0+d1');
const person = shape(images.who);
const monitor = shape(images.monitor);

/**
 * Either a finished picture, for options whose value makes no difference, or a function that picks
 * one by the value. IconRecipeBlock tells them apart with typeof.
 */
type Look = Inset | ((value: string) => Inset);

/**
 * Looks at the start of the text only and ignores case, so "Off" and "Stopped" both count. An
 * empty value doesn't match and is therefore shown as on.
 */
const isOff = (value: string) => /^(off|stop)/i.test(value);
/**
 * "Close" and "Closed" match in either case, but "Closing" doesn't, as the e is part of the
 * pattern.
 */
const isClosed = (value: string) => /^close/i.test(value);
const switched: Look = (value) => power(isOff(value) ? 'orangered' : 'mediumseagreen');
/**
 * 'fine' must be the whole value, while rain, storm and hail may stand anywhere in it:
 * "thunderstorm" gets the rain picture. Case counts here. Whatever is left, snow or an empty value
 * included, becomes a cloud.
 */
const weather: Look = (value) =>
  value === 'fine' ? sun('orange') : /rain|storm|hail/.test(value) ? rain('darkgrey') : cloud('azure');
const light: Look = (value) => (isOff(value) ? bulb('darkgrey') : litBulb('yellow'));
/**
 * The value chooses the layers, not the colour, so shape is called anew for each value. "Half
 * open" gives 'd+d50' and "Closed" gives 'd+d0'; every other value, an empty one too, is drawn as
 * open.
 */
const blind: Look = (value) =>
  shape(images.blind, /^half/i.test(value) ? 'd+d50' : isClosed(value) ? 'd+d0' : 'd+d100')('peru');
const garageDoor: Look = (value) => shape(images.garagedoor, isClosed(value) ? 'd+d1' : 'd+d0+d1')('dodgerblue');
/**
 * One picture shared by the error, fault and filter options of both air conditioning and
 * irrigation, so a change here shows in all of them.
 */
const notice = gear('darkgrey');
const wallButton = shape(images.touchbtn, 'db+df')('palegoldenrod');

/**
 * Options may be left out, but '' is required, so that a listed category has a picture for each
 * option it doesn't name.
 */
type Blocks = Readonly<Partial<Record<TriggerKey | ActionKey, Look>>> & { readonly '': Look };

/** The pictures by what a recipe has to do with, then by its option; '' is all others. */
const blocks: Readonly<Record<Category | 'Device', Blocks>> = {
  Time: {
    Sunrise: shape(images.wxAstronomy, 'd+d1')('orange'),
    Sunset: shape(images.wxAstronomy, 'd+d2')('orange'),
    '': shape(images.timemachine)('orange'),
  },
  Duror: { '': person('goldenrod') },
  Weather: {
    Condition: weather,
    'Forecast Weather': weather,
    Precipitation: rain('darkgrey'),
    'Outdoor Humidity': (value) => (value === 'humid' ? drop('deepskyblue') : cloud('azure')),
    'Outdoor Air Quality': (value) => (/^(un|haz)/.test(value) ? leaf('purple') : cloud('azure')),
    'UV Index': shape(images.umbrella)('orange'),
    Tide: shape(images.tide)('aqua'),
    '': thermometer('skyblue'),
  },
  Aircon: {
    Power: switched,
    Temp: thermometer('lightskyblue'),
    Setpoint: thermometer('lightskyblue'),
    'Fan Speed': fan('paleturquoise'),
    'Split Fan Speed': fan('paleturquoise'),
    'Sleep Timer': shape(images.sleep)('darkgrey'),
    Wendex: (value) => (isOff(value) ? shape(images.wendex, 'do')('tomato') : shape(images.wendex, 'd1')('palegreen')),
    'Air Purifier': shape(images.purifier, 'd+donair+dondust')('darkturquoise'),
    Humidity: drop('deepskyblue'),
    'Indoor Humidity': drop('deepskyblue'),
    'Indoor Air Quality': leaf('mediumseagreen'),
    'Sensor Battery': battery('orange'),
    'Error Code': notice,
    'Filter Clean': notice,
    'Damper Fault': notice,
    'Sensor Fault': notice,
    '': snowflake('dodgerblue'),
  },
  Lighting: {
    Brightness: shape(images.brightness, 'd+d1+d2+d3+d4+d5+d6+d7+d8')('silver'),
    Color: shape(images.color)('lightsalmon'),
    'Color Temperature': sun('darkorange'),
    'Holiday Mode': shape(images.plane)('lightskyblue'),
    'Effect Speed': bulb('darkorange'),
    '': light,
  },
  'Smart Power': { '': switched },
  'Temp Control Switch': { '': shape(images.thermostat, 'd+d1')('orangered') },
  'Garage Door': { '': garageDoor },
  Blind: { '': blind },
  'Wall Switch': { '': wallButton },
  Irrigation: {
    // Uses the same off test as switched, but with grey and orange in place of red and green.
    Power: (value) => power(isOff(value) ? 'darkgrey' : 'orange'),
    'Rain Wait': rain('lightgrey'),
    'Water Ratio': sprinkler('deepskyblue'),
    'Controller Error': notice,
    'Error Code': notice,
    '': sprinkler('mediumseagreen'),
  },
  Security: {
    Arm: shape(images.homeaway, 'd+dhome')('deepskyblue'),
    Armed: shape(images.homeaway, 'd+dhome')('deepskyblue'),
    Ring: shape(images.phone)('mediumseagreen'),
    'Detect Human': person('goldenrod'),
    'Detect Motion': shape(images.infrared, 'de+dw')('darkgrey'),
    Alarm: shape(images.siren, 'dbase+dbody+dlight')('tomato'),
    'Alarm All': shape(images.siren, 'dbase+dbody+dlight')('tomato'),
    Light: litBulb('yellow'),
    '': shape(images.windoor, 'd+d1')('grey'),
  },
  'Power Monitor': { 'Device Battery': battery('orangered'), '': monitor('orangered') },
  Schedule: { '': shape(images.star)('orange') },
  Farreach: { Notification: shape(images.bell, 'd+d1')('silver'), '': shape(images.info)('dodgerblue') },
  Entertainment: {
    Play: shape(images.triangleRight)('mediumseagreen'),
    Pause: shape(images.pause)('orange'),
    '': shape(images.volume, 'd+d0+d1')('lightgrey'),
  },
  Device: { '': shape(images.switch, 'don+ddown')('darkorange') },
};

interface Props extends IconProps {
  /**
   * A plain string instead of the Category type, since a value that isn't in blocks is accepted
   * and gets the general gear.
   */
  category?: string;
  /** What the option is called. */
  title?: string;
  /** What it's set to, in words: "off", "Half open". */
  value?: string;
}

/**
 * Finds the look by category and title, then settles it with the value. Omitted props become empty
 * strings, so a function in blocks can run its patterns without checking for undefined.
 */
export function IconRecipeBlock({ category = '', title = '', value = '', style }: Props) {
  // The cast lets any string be used as a key. Its type hides that an unlisted category yields
  // undefined, which is why the next step reads looks with '?.'.
  const looks = (blocks as Readonly<Record<string, Readonly<Record<string, Look>>>>)[category];
  // Goes from the exact option to the category's '' entry and then to a grey gear. 'Blind' with
  // any title ends at the blind picture, as that category holds nothing but ''; an unknown
  // category ends at the gear.
  const look = looks?.[title] ?? looks?.[''] ?? gear('lightgrey');
  return (
    <Tile
      style={style}
      back={sheet('rgba(0,0,0,0.5)', 5)}
      pictures={[typeof look === 'function' ? look(value) : look]}
    />
  );
}

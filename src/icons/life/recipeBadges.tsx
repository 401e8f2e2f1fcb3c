/** What recipes are made of: a picture, and on badges a colour, for each word. */
import type { ActionKey } from '../../rules/actions';
import type { Badge } from '../../rules/members';
import type { TriggerKey } from '../../rules/triggers';
import { byState, type LifeIconProps } from './kinds';
import { titlePicture } from './recipePictures';
import { type Face, Square } from './Square';
import { vectorImages as images } from './vectorImages';

const warning: Face = ['dangerColor', images.warning];
const battery: Face = ['dangerColor', images.batt];
const wind: Face = ['lightskyblue', images.wind];
const weather: Face = ['deepskyblue', images.wx];
const temperature: Face = ['lightskyblue', images.thermometer];
const water: Face = ['turquoise', images.water];
const strongSun: Face = ['sandybrown', images.beach];
const plug: Face = ['orange', images.plug];
const scene: Face = ['btnActiveBgColor', images.scene];
const power: Face = ['steelblue', images.bolt];

/** What rules are about, and the options that have a picture of their own. */
const faces: Readonly<Record<Badge, Face> & Partial<Record<TriggerKey | ActionKey, Face>>> = {
  Time: ['steelblue', images.clock],
  Sunrise: ['orange', images.sunrise],
  Sunset: ['orange', images.sunset],
  Duror: ['sandybrown', images.location],
  'Arrive at a place': ['mediumseagreen', images.enter],
  'Leave a place': ['mediumseagreen', images.exit],

  Weather: weather,
  Condition: weather,
  'Forecast Weather': weather,
  'Current Temp': temperature,
  'Max Temp': temperature,
  'Min Temp': temperature,
  'Forecast Max Temp': temperature,
  'Forecast Min Temp': temperature,
  'Outdoor Humidity': water,
  'Outdoor Air Quality': water,
  'UV Index': strongSun,
  'Max UV Index': strongSun,
  Tide: ['lightseagreen', images.tide],
  Precipitation: ['lightseagreen', images.rainy],

  'AC Unit': ['dodgerblue', images.aircon],
  Zone: ['dodgerblue', images.zonedamper],
  Temp: temperature,
  'Supply Temp': temperature,
  Humidity: water,
  'Indoor Humidity': water,
  'Indoor Air Quality': water,
  Wendex: wind,
  'Free Air': wind,
  'Air Purifier': wind,
  'All On': scene,
  'All Off': scene,

  'Error Code': warning,
  'Filter Clean': warning,
  'Damper Fault': warning,
  'Sensor Fault': warning,
  'Controller Error': warning,
  'Sensor Battery': battery,
  'Device Battery': battery,

  Device: ['dimgrey', images.device],
  Light: ['orange', images.bulb],
  Plug: plug,
  'Temp Control Switch': plug,
  'Wall Switch': ['steelblue', images.wallswitch],
  Garage: ['tomato', images.garageopen],
  Blind: ['tomato', images.blind],
  Retic: ['limegreen', images.sprinkler],
  Camera: ['dimgrey', images.indoorcam],
  Ring: ['mediumseagreen', images.videodoorbell],
  Speaker: ['sandybrown', images.speaker],
  Powermonitor: ['tomato', images.monitor],
  'Daily Power': power,
  'Daily Power Change': power,
  'Instant Power': power,

  Scene: scene,
  Notification: ['tomato', images.notif],
  Email: ['orangered', images.email],
};
const faceOf = (word = '') => (faces as Readonly<Record<string, Face>>)[word];

interface SettingProps extends LifeIconProps {
  /** An option's key, or what a rule is about. */
  opt?: string;
  /** For an option without a picture of its own: what it belongs to. */
  about?: Badge;
}

/** A trigger, condition or action of a recipe. */
export const IconRecipeSetting = ({ style, opt, about }: SettingProps) => (
  <Square style={style} face={faceOf(opt) ?? faceOf(about) ?? ['btnActiveBgColor', images.recipe]} />
);

/** The title of a trigger, a condition or an action. */
export const IconRecipeTitle = byState<{ title?: string }>(({ title }) => [titlePicture(title)], true);

/** What recipes are made of: a picture, and on badges a colour, for each word. */
import { useLife } from '../../theme/LifeTheme';
import { boxStyle, joined, PlacedPicture, type VectorImage } from '../drawing/Picture';
import { Rect, Svg } from '../drawing/svg';
import { byState, type LifeIconProps, type Tint, tinted } from './kinds';
import { vectorImages as images } from './vectorImages';

type Face = readonly [tint: Tint, image: VectorImage];

interface BadgeProps extends LifeIconProps {
  face: Face;
}

function Badge({ style, face: [tint, image] }: BadgeProps) {
  const { constants, styles } = useLife();
  return (
    <Svg style={boxStyle([styles.touch, style], true)} viewBox="0 0 24 24">
      <Rect width={24} height={24} rx={4.4} fill={tinted(constants, tint)} />
      <PlacedPicture image={image} paint={{ d: 'white' }} size={15} x={4.5} y={4.5} />
    </Svg>
  );
}

/** Tells by a word what to show; several words may share a row. */
function chooser<T>(rows: readonly (readonly [words: string, shown: T])[], otherwise: T) {
  const table = new Map(rows.flatMap(([words, shown]) => words.split(', ').map((word) => [word, shown] as const)));
  return (word?: string) => table.get(word ?? '') ?? otherwise;
}

const optionFace = chooser<Face>(
  [
    ['Airflow, Wendex', ['lightskyblue', images.wind]],
    ['Warning', ['dangerColor', images.warning]],
    ['Battery', ['dangerColor', images.batt]],
    ['Notification', ['tomato', images.notif]],
    ['Email', ['orangered', images.email]],
    ['Weather, Condition, Forecast Weather', ['deepskyblue', images.wx]],
    ['Humidity, Outdoor Humidity, Indoor Humidity, Outdoor Air Quality', ['turquoise', images.water]],
    ['UV Index', ['sandybrown', images.beach]],
    ['Temp, Current Temp, Max Temp, Min Temp, Forecast Max Temp', ['lightskyblue', images.thermometer]],
    ['Tide', ['lightseagreen', images.tide]],
    ['Precipitation', ['lightseagreen', images.rainy]],
    ['Doorbell', ['mediumseagreen', images.videodoorbell]],
    ['Camera', ['dimgrey', images.indoorcam]],
    ['Powermonitor', ['tomato', images.monitor]],
    ['Garage', ['tomato', images.garageopen]],
    ['Blind', ['tomato', images.blind]],
    ['Sunrise', ['orange', images.sunrise]],
    ['Sunset', ['orange', images.sunset]],
    ['Time, Time of day, Clock', ['steelblue', images.clock]],
    ['Duror', ['sandybrown', images.location]],
    ['Arrive at a place', ['mediumseagreen', images.enter]],
    ['Leave a place', ['mediumseagreen', images.exit]],
    ['Light', ['orange', images.bulb]],
    ['Plug, Temp Control Switch', ['orange', images.plug]],
    ['Retic', ['limegreen', images.sprinkler]],
    ['Aircon, AC Unit', ['dodgerblue', images.aircon]],
    ['Zone', ['dodgerblue', images.zonedamper]],
    ['Device', ['dimgrey', images.device]],
    ['Scene', ['btnActiveBgColor', images.scene]],
    ['Wall Switch', ['steelblue', images.wallswitch]],
    ['Speaker', ['sandybrown', images.speaker]],
    ['Daily Power, Instant Power', ['steelblue', images.bolt]],
  ],
  ['btnActiveBgColor', images.recipe],
);

/** A trigger, condition or action of a recipe. */
export function IconRecipeSetting({ style, opt }: LifeIconProps & { opt?: string }) {
  return <Badge style={style} face={optionFace(opt)} />;
}

const titlePicture = chooser<VectorImage>(
  [
    ['Sunrise', images.sunrise],
    ['Sunset', images.sunset],
    ['Clock, Time of day, Time', images.clock],
    ['Arrive at a place', images.enter],
    ['Leave a place', images.exit],
    ['Repeat, Delay', images.repeat],
    ['Counts', images.sandtimer],
    ['Condition, Forecast Weather, Weather', images.wx],
    ['Power, Enable', images.power],
    ['Mode', images.snowflake],
    ['Temp, Current Temp', images.thermometer],
    ['Setpoint, Max Temp, Forecast Max Temp', images.tempup],
    ['Min Temp', images.tempdown],
    ['Forecast Condition, Rain Wait, Precipitation', images.rainy],
    ['Outdoor Air Quality, Indoor Air Quality', images.leaf],
    ['Humidity, Outdoor Humidity, Indoor Humidity', images.water],
    ['UV Index', images.beach],
    ['Tide', images.tide],
    ['Warning, Error Code, Damper Fault, Sensor Fault, Left Unclosed, Detect Motion, Controller Error', images.warning],
    ['Filter Clean', images.zones],
    ['Zone Mode', images.zonedamper],
    ['Sensor Battery, Device Battery, Battery', images.battwarn],
    ['Blind, Open-Close', images.blind],
    ['Garage, Open/Close', images.garageopen],
    ['Airflow, Wendex, Fan Speed, Split Fan Speed, Swing, Zone max airflow%, Air Purifier', images.wind],
    ['Notification, Ask every time', images.notif],
    ['Email', images.email],
    ['Doorbell', images.videodoorbell],
    ['Camera', images.indoorcam],
    ['Powermonitor', images.monitor],
    ['Light, On/Off, Color Temperature', images.bulb],
    ['Retic, Station State, Water Ratio', images.sprinkler],
    ['Aircon, AC Unit', images.aircon],
    ['Device', images.device],
    ['Plug, Temp Control Switch, On-Off', images.plug],
    ['Scene, Program Running', images.scene],
    ['Ring', images.call],
    ['Detect Human', images.motion],
    ['Detect Sound', images.soundwave],
    ['Brightness', images.bright],
    ['Effect Speed', images.colorplate],
    ['Button 1, Button 2, Button 3', images.wallswitch],
    ['Pause', images.pause],
    ['Volume', images.speaker],
    ['Color', images.colorplate],
    ['Holiday Mode', images.holiday],
    ['Immediate', images.immediate],
    ['Always Ask', images.askme],
    ['Arm, Armed', images.lock],
    ['Alarm, Alarm All', joined(images.siren, 'd+d1')],
    ['Chime', images.bell],
    ['Daily Power, Daily Power Change, Instant Power', images.bolt],
    ['Activate, Play', images.play],
    ['Schedule', images.calendar],
    ['Sleep Timer', images.sleeptimer],
  ],
  images.recipe,
);

/** The title of a trigger, a condition or an action. */
export const IconRecipeTitle = byState<{ title?: string }>(({ title }) => [titlePicture(title)], true);

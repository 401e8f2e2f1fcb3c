/** What recipes are made of: a picture, and on badges a colour, for each word. */
import { useLife } from '../../theme/LifeTheme';
import { boxStyle, PlacedPicture, type VectorImage } from '../drawing/Picture';
import { Rect, Svg } from '../drawing/svg';
import { byState, type LifeIconProps, type Tint, tinted } from './kinds';
import { chooser, titlePicture } from './recipePictures';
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

/** The title of a trigger, a condition or an action. */
export const IconRecipeTitle = byState<{ title?: string }>(({ title }) => [titlePicture(title)], true);

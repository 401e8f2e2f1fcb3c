/** How cells and tiles write what they measure and what they keep. */
import { type IconStyle, IconThermometerWithTemp } from '../icons/life';
import { tempToDisp1F } from '../values/temperature';

export const degrees = (temperature: number | undefined, none = '  -'): string =>
  temperature && temperature > 0 ? `${tempToDisp1F(temperature)}°C` : none;

export const percent = (value: number | undefined, none = '-'): string => (value === undefined ? none : `${value}%`);

/** The temperature in a room, beside the one that is wanted. */
export const measured = (temperature: number | undefined, style: IconStyle) =>
  temperature && temperature > 0 ? <IconThermometerWithTemp style={style} temp={degrees(temperature)} /> : undefined;

/** A temperature as a screen reader says it. */
export const saysMeasured = (temperature: number | undefined): string => {
  const text = degrees(temperature, '');
  return text && `now ${text}`;
};

/** A setpoint for the digits on a tile. */
export function setpointDigits(setpoint: number | undefined): string {
  const text = tempToDisp1F(setpoint);
  return Number(text) > 0 && Number(text) < 50 ? text.replace('.0', '') : '-';
}

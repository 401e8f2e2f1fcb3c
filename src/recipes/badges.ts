/** The word by which the picture of a trigger or an action is chosen. */
import type { Rule } from '../protocol/texts/rule';

/** By what of a component is meant, else by what kind it is, else by its system. */
const words: Readonly<Record<string, string>> = {
  notification: 'Notification',
  email: 'Email',
  ring: 'Doorbell',
  icon: 'Weather',
  tide: 'Tide',
  ppt2: 'Precipitation',
  uv: 'UV Index',
  rh: 'Humidity',
  aqi: 'Air Quality',
  allon: 'Scene',
  alloff: 'Scene',
  temp: 'Temp',
  freeair: 'Wendex',
  wendexon: 'Wendex',
  acerror: 'Warning',
  warnings: 'Warning',
  dmpflt: 'Warning',
  sensorfault: 'Warning',
  battvolt: 'Battery',
  pwrdevbatt: 'Battery',
  instantpower: 'Instant Power',
  dailypower: 'Daily Power',
  plugs: 'Plug',
  tempctrls: 'Temp Control Switch',
  lamps: 'Light',
  doors: 'Garage',
  blinds: 'Blind',
  cameras: 'Camera',
  sunset: 'Sunset',
  sunrise: 'Sunrise',
  systemsettings: 'AC Unit',
  zones: 'Zone',
  fcus: 'AC Unit',
  clock: 'Time',
  duror: 'Duror',
  halvio: 'Aircon',
  lumbrel: 'Device',
  sprell: 'Retic',
  powermonitor: 'Powermonitor',
};

export const badgeOf = ({ key: [, system = '', kind = '', , field = ''] }: Rule): string =>
  words[field.toLowerCase()] ?? words[kind] ?? words[system] ?? 'unknown';

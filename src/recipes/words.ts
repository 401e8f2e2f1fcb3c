/** How rules name what they are about: a word for the system and one for the kind, by what people know it as. */
import type { Row } from '../protocol';
import { component } from '../protocol';
import { type DeviceKind, deviceKind } from '../protocol/words/deviceKinds';

/** What recipes divide the home into. */
export type Category =
  | 'Time'
  | 'Duror'
  | 'Weather'
  | 'Farreach'
  | 'Aircon'
  | 'Lighting'
  | 'Garage Door'
  | 'Blind'
  | 'Smart Power'
  | 'Temp Control Switch'
  | 'Wall Switch'
  | 'Irrigation'
  | 'Schedule'
  | 'Security'
  | 'Power Monitor'
  | 'Entertainment';

/** By system word and kind word; the class is a short name by which icons and texts are chosen. */
const members: Readonly<Record<string, readonly [category: Category, group: string, className: string]>> = {
  clock_time: ['Time', '26', 'CLK'],
  clock_sunrise: ['Time', '26', 'CLK'],
  clock_sunset: ['Time', '26', 'CLK'],
  duror_enter: ['Duror', '32', 'GEO'],
  duror_exit: ['Duror', '32', 'GEO'],
  weather_wx: ['Weather', '12', 'WX'],
  farreach_posts: ['Farreach', '27', 'WWW'],
  halvio_systemsettings: ['Aircon', '0', 'AC'],
  halvio2_systemsettings: ['Aircon', '0', 'AC'],
  halvio_zones: ['Aircon', '1', 'AC'],
  halvio2_zones: ['Aircon', '1', 'AC'],
  split_system: ['Aircon', '28', 'AC'],
  split_units: ['Aircon', '30', 'AC'],
  vrf_fcus: ['Aircon', '43', 'AC'],
  lumbrel_system: ['Lighting', '3', 'DEVS'],
  lumbrel_lamps: ['Lighting', '4', 'DEVS'],
  lumbrel_doors: ['Garage Door', '4', 'DEVS'],
  lumbrel_blinds: ['Blind', '4', 'DEVS'],
  lumbrel_plugs: ['Smart Power', '4', 'DEVS'],
  lumbrel_tempctrls: ['Temp Control Switch', '4', 'DEVS'],
  lumbrel_switches: ['Wall Switch', '5', 'SWS'],
  sprell_system: ['Irrigation', '7', 'RETIC'],
  sprell_stations: ['Irrigation', '8', 'RETIC'],
  security_system: ['Security', '20', 'SEC'],
  security_cameras: ['Security', '21', 'SEC'],
  security_sensors: ['Security', '22', 'SEC'],
  powermonitor_system: ['Power Monitor', '10', 'PWM'],
  powermonitor_channels: ['Power Monitor', '15', 'PWM'],
  entertainment_speakers: ['Entertainment', '19', 'ENT'],
  halvio_schedules: ['Schedule', '2', 'FAVS'],
  halvio2_schedules: ['Schedule', '2', 'FAVS'],
  lumbrel_favs: ['Schedule', '6', 'FAVS'],
  sprell_programs: ['Schedule', '9', 'FAVS'],
  scene_locaux: ['Schedule', '13', 'FAVS'],
  split_faves: ['Schedule', '29', 'FAVS'],
  scene_globaux: ['Schedule', '33', 'FAVS'],
  vrf_favors: ['Schedule', '44', 'FAVS'],
};

interface Place {
  category: Category;
  /** "": not a component but a service. */
  group: string;
  className: string;
}

const ECONOMY = '32';

/** What a member key is about; undefined for words that nobody knows. */
export function placeOf([, system, kind, , field]: readonly string[]): Place | undefined {
  const [category, group, className] = members[`${system}_${kind}`] ?? [];
  if (!category || group === undefined || className === undefined) return undefined;
  // The economy device of an AC system has a row of its own.
  return { category, group: /^wendexon$/i.test(field ?? '') ? ECONOMY : group, className };
}

const services: readonly Category[] = ['Time', 'Weather', 'Duror', 'Farreach'];

/** The address of the component that a member key is about; undefined for services, and for words that nobody knows. */
export function componentOf(key: readonly string[]): readonly [uid: string, group: string, idx: string] | undefined {
  const [uid = '', , , idx = ''] = key;
  const { category, group } = placeOf(key) ?? {};
  return category && group && !services.includes(category) ? [uid, group, idx] : undefined;
}

type Words = readonly [system: string, kind: string];

/** By type code. AC systems of the newer kind have a word of their own. */
const wordsByType: Readonly<Record<string, Words>> = {
  Aircon: ['halvio', 'systemsettings'],
  Wendex: ['halvio', 'systemsettings'],
  ZONE: ['halvio', 'zones'],
  SCHEDULE: ['halvio', 'schedules'],
  SPLITUNIT: ['split', 'units'],
  SPLITFAV: ['split', 'faves'],
  VRFFCU: ['vrf', 'fcus'],
  VRFFAVOR: ['vrf', 'favors'],
  SWITCH: ['lumbrel', 'switches'],
  FAV: ['lumbrel', 'favs'],
  Irrigation: ['sprell', 'system'],
  STATION: ['sprell', 'stations'],
  PROG: ['sprell', 'programs'],
  Security: ['security', 'system'],
  SECCAMS: ['security', 'cameras'],
  Monitor: ['powermonitor', 'system'],
  PWRCH: ['powermonitor', 'channels'],
  SPEAKER: ['entertainment', 'speakers'],
  SCENELOCAL: ['scene', 'locaux'],
  SCENEGLOBAUX: ['scene', 'globaux'],
};

const deviceWords: Readonly<Partial<Record<DeviceKind, string>>> = {
  colourLight: 'lamps',
  dimmer: 'lamps',
  fireplace: 'lamps',
  switched: 'plugs',
  garageDoor: 'doors',
  blind: 'blinds',
  heaterControl: 'tempctrls',
  coolerControl: 'tempctrls',
};

function wordsOf(type: string): Partial<Words> {
  const kind = deviceKind(type);
  return wordsByType[type] ?? (kind ? ['lumbrel', deviceWords[kind]] : []);
}

/** The member key of a component, without a field; undefined when recipes can't name it. */
export function keyOfComponent(row: Row): readonly string[] | undefined {
  const { uid, idx, proto, Type } = component.read(row);
  const [system, kind] = wordsOf(Type);
  if (!system || !kind) return undefined;
  return [uid, system === 'halvio' && proto !== '1' ? 'halvio2' : system, kind, idx];
}

/** Whether the rule is about this component. */
export function isAbout(key: readonly string[], row: Row): boolean {
  const own = keyOfComponent(row) ?? ['?'];
  return own.every((part, i) => part === key[i]) && placeOf(key)?.group === row[1];
}

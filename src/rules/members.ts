/** How rules name what they are about: a word for the system and one for the kind, by what people know it as. */
import type { Row } from '../protocol';
import { component } from '../protocol';
import { recSubTyp2IntMap, vrfMembers } from '../protocol/texts/memberKeys';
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

/** The pictures of what rules are about. */
export type Badge =
  | 'Time'
  | 'Sunrise'
  | 'Sunset'
  | 'Duror'
  | 'Weather'
  | 'Notification'
  | 'AC Unit'
  | 'Zone'
  | 'Device'
  | 'Light'
  | 'Garage'
  | 'Blind'
  | 'Plug'
  | 'Temp Control Switch'
  | 'Wall Switch'
  | 'Retic'
  | 'Camera'
  | 'Powermonitor'
  | 'Speaker'
  | 'Scene';

interface Place {
  category: Category;
  /** "": not a component but a service. */
  group: string;
  badge: Badge;
}

/** The places by system word and kind word. */
const places: Readonly<Record<string, readonly [category: Category, badge: Badge]>> = {
  clock_time: ['Time', 'Time'],
  clock_sunrise: ['Time', 'Sunrise'],
  clock_sunset: ['Time', 'Sunset'],
  duror_enter: ['Duror', 'Duror'],
  duror_exit: ['Duror', 'Duror'],
  weather_wx: ['Weather', 'Weather'],
  farreach_posts: ['Farreach', 'Notification'],
  halvio_systemsettings: ['Aircon', 'AC Unit'],
  halvio2_systemsettings: ['Aircon', 'AC Unit'],
  halvio_zones: ['Aircon', 'Zone'],
  halvio2_zones: ['Aircon', 'Zone'],
  split_system: ['Aircon', 'AC Unit'],
  split_units: ['Aircon', 'AC Unit'],
  vrf_fcus: ['Aircon', 'AC Unit'],
  lumbrel_system: ['Lighting', 'Device'],
  lumbrel_lamps: ['Lighting', 'Light'],
  lumbrel_doors: ['Garage Door', 'Garage'],
  lumbrel_blinds: ['Blind', 'Blind'],
  lumbrel_plugs: ['Smart Power', 'Plug'],
  lumbrel_tempctrls: ['Temp Control Switch', 'Temp Control Switch'],
  lumbrel_switches: ['Wall Switch', 'Wall Switch'],
  sprell_system: ['Irrigation', 'Retic'],
  sprell_stations: ['Irrigation', 'Retic'],
  security_system: ['Security', 'Camera'],
  security_cameras: ['Security', 'Camera'],
  security_sensors: ['Security', 'Camera'],
  powermonitor_system: ['Power Monitor', 'Powermonitor'],
  powermonitor_channels: ['Power Monitor', 'Powermonitor'],
  entertainment_speakers: ['Entertainment', 'Speaker'],
  halvio_schedules: ['Schedule', 'Scene'],
  halvio2_schedules: ['Schedule', 'Scene'],
  lumbrel_favs: ['Schedule', 'Scene'],
  sprell_programs: ['Schedule', 'Scene'],
  scene_locaux: ['Schedule', 'Scene'],
  split_faves: ['Schedule', 'Scene'],
  scene_globaux: ['Schedule', 'Scene'],
  vrf_favors: ['Schedule', 'Scene'],
};

const ECONOMY = '32';

/** What a member key is about; undefined for words that nobody knows. */
export function placeOfMember([, system, kind, , field = '']: readonly string[]): Place | undefined {
  const words = `${system}_${kind}`;
  const [category, badge] = places[words] ?? [];
  if (!category || !badge) return undefined;
  // The economy device of an AC system has a row of its own.
  const group = /^wendexon$/i.test(field) ? ECONOMY : (recSubTyp2IntMap[words] ?? vrfMembers[words] ?? '');
  return { category, group, badge };
}

const services: readonly Category[] = ['Time', 'Weather', 'Duror', 'Farreach'];

/** The address of the component that a member key is about; undefined for services, and for words that nobody knows. */
export function componentOf(key: readonly string[]): readonly [uid: string, group: string, idx: string] | undefined {
  const [uid = '', , , idx = ''] = key;
  const { category, group } = placeOfMember(key) ?? {};
  return category && group && !services.includes(category) ? [uid, group, idx] : undefined;
}

export type Words = readonly [system: string, kind: string];

/** The words by type code. AC systems of the newer kind have a word of their own. */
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
  return own.every((part, i) => part === key[i]) && placeOfMember(key)?.group === row[1];
}

/**
 * What a scene of the account does, a text for each thing that it sets or runs:
 * `a1b2c3d4e_lumbrel_lamps_3_brightness_%0|||["%0",["40"]]`. The account may give the value back in words of its own: then
 * only the key before it is understood.
 */
import { parseJson } from '../../values/parse';
import { type Codec, flag, int, setpoint } from '../codecs';
import { readMember, recSubTyp2IntMap, vrfMembers } from './memberKeys';

/** What a scene sets of one component. What is missing stays as it is. */
export interface SceneSettings {
  on?: boolean;
  mode?: number; // of an AC unit: `acunitModeMap`; of a zone: `sceneZoneModes`
  fan?: number; // `acunitFanMap`; of a split unit: `splitFanSpeeds`
  fanPercent?: number; // of an evaporative cooler
  setpoint?: number;
  swing?: number;
  sleep?: number; // minutes until it switches off
  maxAir?: number;
  brightness?: number;
  colourTemp?: number;
  colour?: readonly [red: number, green: number, blue: number];
  effect?: number;
  effectSpeed?: number;
  position?: number; // of a blind
  minutes?: number; // of an irrigation station
}

/** Favourites have the same codes, and higher ones for constant zones. */
export const zoneModeCodes = { open: 1, closed: 2, climate: 3 } as const;
export const sceneZoneModes = {
  [zoneModeCodes.open]: 'Open',
  [zoneModeCodes.closed]: 'Closed',
  [zoneModeCodes.climate]: 'Climate',
} as const;

interface Values<Value> {
  read(values: readonly unknown[]): Value | undefined;
  write(value: Value): readonly unknown[];
}

const one = <Value>({ read, write }: Codec<Value>): Values<NonNullable<Value>> => ({
  read: ([value]) => read(String(value)) ?? undefined,
  write: (value) => [write(value)],
});
const number = one(int());

/** Other signs than "=" change the temperature by so much: no panel sets that. */
const exactly: Values<number> = {
  read: ([sign, degrees]) => (sign === '=' ? setpoint.read(String(degrees)) : undefined),
  write: (degrees) => ['=', setpoint.write(degrees)],
};

const COLOUR = '1';
const colour: Values<readonly [number, number, number]> = {
  read([value]) {
    if (!Array.isArray(value) || String(value[3]) !== COLOUR) return undefined;
    const [red = 0, green = 0, blue = 0] = value.map(Number);
    return [red, green, blue];
  },
  write: (channels) => [[...channels.map(String), COLOUR]],
};

const codecs: { readonly [Name in keyof SceneSettings]-?: Values<NonNullable<SceneSettings[Name]>> } = {
  on: one(flag),
  mode: number,
  fan: number,
  fanPercent: number,
  setpoint: exactly,
  swing: number,
  sleep: number,
  maxAir: number,
  brightness: number,
  colourTemp: number,
  colour,
  effect: number,
  effectSpeed: number,
  position: number,
  minutes: number,
};

const unit = { on: 'power', mode: 'mode', fan: 'fanspeed', setpoint: 'setpoint', sleep: 'sleeptimer' };

/** What can be set of each kind of component, and under which word. */
const kinds = {
  halvio2_systemsettings: unit,
  halvio2_zones: { mode: 'zoneMode', setpoint: 'setpoint', maxAir: 'maxAir' },
  lumbrel_lamps: {
    on: 'power',
    brightness: 'brightness',
    colourTemp: 'colorTemperature',
    colour: 'color',
    effect: 'fx',
    effectSpeed: 'acceleration',
  },
  lumbrel_plugs: { on: 'power' },
  lumbrel_blinds: { position: 'openClose' },
  split_units: { ...unit, swing: 'swing' },
  vrf_fcus: unit,
} satisfies Record<string, Partial<Record<keyof SceneSettings, string>>>;

export type SceneWords = keyof typeof kinds;

const wordsOf = (words: string): Readonly<Partial<Record<keyof SceneSettings, string>>> | undefined =>
  (kinds as Readonly<Record<string, Partial<Record<keyof SceneSettings, string>>>>)[words];

/** Favourites, programs and scenes that it runs, by their group. Those of older AC controllers have another word. */
const run: Readonly<Record<string, string>> = {
  '2': 'halvio2_schedules',
  '6': 'lumbrel_favs',
  '9': 'sprell_programs',
  '13': 'scene_locaux',
  '29': 'split_faves',
  '44': 'vrf_favors',
};

export interface SceneEntry {
  uid: string;
  /** "" when nobody knows such a component. */
  group: string;
  idx: string;
  /** It is run; else `settings` says what is set. With neither it's something that no panel sets. */
  isRun: boolean;
  settings?: SceneSettings;
}

export function readSceneEntry(text: string): SceneEntry {
  const [key = '', json] = text.split('|||');
  const { uid, words, idx, field } = readMember(key);
  const group = recSubTyp2IntMap[words] ?? vrfMembers[words] ?? '';
  if (group in run) return { uid, group, idx, isRun: true };
  const [name] = Object.entries(wordsOf(words) ?? {}).find(([, word]) => word === field) ?? [];
  const parsed = parseJson(json);
  const values: unknown = Array.isArray(parsed) ? parsed[1] : undefined;
  const value = name && Array.isArray(values) ? codecs[name as keyof SceneSettings].read(values) : undefined;
  return { uid, group, idx, isRun: false, ...(name && value !== undefined && { settings: { [name]: value } }) };
}

const valueIn = (text: string): unknown => parseJson(text.split('|||')[1]);

/** Whether its value can be written back. */
export const isReadable = (text: string): boolean => valueIn(text) !== undefined;

/** Whether both are about the same and, as far as anybody can tell, say the same. */
export function saysSame(one: string, other: string): boolean {
  const [first, second] = [one, other].map((text) =>
    JSON.stringify(valueIn(text), (_, value) => (typeof value === 'number' ? String(value) : value)),
  );
  const isUnknown = first === undefined || second === undefined;
  return one.split('|||')[0] === other.split('|||')[0] && (isUnknown || first === second);
}

const entry = (uid: string, words: string, idx: string, field: string, values: readonly unknown[]) =>
  `${uid}_${words}_${idx}_${field}_%0|||${JSON.stringify(['%0', values])}`;

export const writeSceneRun = (uid: string, group: string, idx: string): string =>
  entry(uid, run[group] ?? '', idx, 'favActivate', ['1']);

/** A text for each setting. What the kind of component has no word for is left out. */
export function writeSceneSettings(uid: string, words: SceneWords, idx: string, settings: SceneSettings): string[] {
  return Object.entries(wordsOf(words) ?? {}).flatMap(([name, word]) => {
    const value = settings[name as keyof SceneSettings];
    if (value === undefined) return [];
    const { write } = codecs[name as keyof SceneSettings] as Values<unknown>;
    return entry(uid, words, idx, word, write(value));
  });
}

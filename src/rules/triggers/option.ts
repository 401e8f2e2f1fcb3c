/** What a trigger's option is, and what many of them have in common. */
import type { Row } from '../../protocol';
import { readNumber } from '../../values/parse';
import {
  type Comparisons,
  choice,
  degreesOf,
  onOff,
  type Picker,
  pictured,
  type RuleChoice,
  type RuleOption,
  type Told,
} from '../option';

/** Condition, operator, value; of times also days and two further fields. */
type Fields = readonly string[];

/** What no row tells. */
export interface Surroundings {
  /** Used by a channel on a whole day. */
  wattHours(row: Row, daysAgo: number): number;
  /** Whether it has just happened: a button pressed, a doorbell rung. */
  hasHappened(what: string): boolean;
  /** Whether a camera has just seen something of these kinds. */
  sees(row: Row, ...kinds: readonly string[]): boolean;
  /** The weakest sensor's: 0 is flat, 3 is well. */
  battery(monitor: Row): number;
  /** In centimetres. */
  tide(): number;
}

export type Reading = number | string | boolean | undefined;
/** What the simulated home compares, in the unit of the trigger's value. */
export type Reads = (row: Row, home: Surroundings) => Reading;

export interface TriggerOption extends RuleOption {
  /** By the kind word of its member key: the key's last word, and what counts there. */
  of: Readonly<Record<string, readonly [field: string, reads: Reads]>>;
  /** What a new trigger starts with; at most one trigger of a recipe may be an event. */
  event?: Fields;
  state?: Fields;
  /** Whether these fields are of this option, where the member key says the same for two. */
  owns?(condition: string, operator: string): boolean;
  says(value: string, operator: string, condition: string): Told;
  /** A fault lasts: a message about it comes once a week, not each minute. */
  isFault?: true;
}

export const EVENT = '%2i';
export const STATE = '%i';
export const becomes = (condition: string) => condition.startsWith('%2');

/** The value may become so, which is an event, or be so. */
export const either = (operator: string, value: string) => ({
  event: [EVENT, operator, value],
  state: [STATE, operator, value],
});
export const always = (...fields: Fields) => ({ event: fields, state: fields });

/** "[Light] turned on", "[Light] is on". */
export const switched = (name: string) => ({
  ...either('=', '1'),
  picker: {
    choices: [
      choice('turned on', EVENT, '=', '1'),
      choice('turned off', EVENT, '=', '0'),
      choice('is on', STATE, '=', '1'),
      choice('is off', STATE, '=', '0'),
    ],
  },
  says: (value: string, _operator: string, condition: string): Told => [
    `${name} ${becomes(condition) ? 'turned' : 'is'} $`,
    onOff(value),
  ],
});

/** An event without a value. */
export const happening = (text: string) => ({ picker: { choices: [] } as const, says: (): Told => [text] });
export const fault = (text: string) => ({ ...happening(text), isFault: true as const });
export const flatBattery = fault('Battery level[| of ~] is critical');

const words: Readonly<Record<string, string>> = {
  '>=': 'at least',
  '>': 'above',
  '<=': 'at most',
  '<': 'below',
  '!': 'not',
  '=': 'is',
};

/** "temp above 23.5°C". What is no number stands for the temperature outside. */
export const temperatureIs =
  (name: string) =>
  (value: string, operator: string): Told => {
    const degrees = readNumber(value);
    return [
      [name, words[operator], degrees === undefined ? '$' : '$°C'].filter(Boolean).join(' '),
      degrees === undefined ? 'outdoor temp' : degreesOf(degrees),
    ];
  };

/** Temperatures are compared in hundredths. */
export const hundredths = (degrees: number | undefined) => degrees && Math.round(100 * degrees);

const warm = ['rgba(255,37,37,1)', 'yellowgreen', 'rgba(103,215,226,1)'];
export const temperature = (min: number, max: number, comparisons: Comparisons): Picker => ({
  range: { min, max, step: 100, perDegree: 100, comparisons, colours: warm, shows: (value) => `${degreesOf(value)}°C` },
});

const humidityLevels = [
  ['Dry', 'dry', 'Dry'],
  ['Comfy', 'comfortable', 'Comfy'],
  ['Humid', 'humid', 'Humid'],
] as const;
export const dampness = (percent = 50) => (percent < 30 ? 'dry' : percent > 60 ? 'humid' : 'comfortable');

/** Only the air indoors is watched for the moment when it turns. */
export const humidity = (name: string, canTurn: boolean) => ({
  ...(canTurn && { event: ['%2rh', '=', 'comfortable'] }),
  state: ['%rh', '=', 'comfortable'],
  picker: {
    choices: humidityLevels.flatMap(([label, level, picture]): readonly RuleChoice[] => [
      ...(canTurn ? [pictured(`Turns ${label.toLowerCase()}`, picture, '%2rh', '=', level)] : []),
      pictured(label, picture, '%rh', '=', level),
      pictured(`Not ${label.toLowerCase()}`, picture, '%rh', '!', level),
    ]),
  },
  says: (level: string, operator: string, condition: string): Told => [
    `${name} ${becomes(condition) ? 'turns' : operator === '!' ? "isn't" : 'is'} $`,
    level,
  ],
});

const airLevels: Readonly<Record<string, number>> = { great: 0, good: 1, fair: 2, poor: 3, unhealthy: 3, hazadous: 4 };
/** How bad the air is: the worse, the higher. A measurement by the limits that it has passed, or a level by its name. */
export const badness = (air: number | string, limits: readonly number[] = []): number =>
  typeof air === 'string' ? (airLevels[air.toLowerCase()] ?? 0) : limits.filter((limit) => air > limit).length;

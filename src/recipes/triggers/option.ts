/** What a trigger's option is, and what many of them have in common. */
import { readNumber } from '../../values/parse';
import { type Choice, type Comparisons, choice, degreesOf, onOff, type Picker, type Told } from '../options';
import type { Category } from '../words';

/** Condition, operator, value; of times also days and two further fields. */
type Fields = readonly string[];

export interface TriggerOption {
  category: Category;
  title: string;
  /** The last word of its member key. Some kinds of component have another one for the same. */
  field: string;
  fieldOf?: Readonly<Record<string, string>>;
  /** What a new trigger starts with; at most one trigger of a recipe may be an event. */
  event?: Fields;
  state?: Fields;
  picker: Picker;
  says(value: string, operator: string, condition: string): Told;
  /** Whether these fields are of this option, where the member key says the same for two. */
  owns?(condition: string, operator: string): boolean;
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

/** "Light turned on", "Light is on". */
export const switched = (name: string) => ({
  picker: {
    choices: [
      choice('turned on', EVENT, '=', '1'),
      choice('turned off', EVENT, '=', '0'),
      choice('is on', STATE, '=', '1'),
      choice('is off', STATE, '=', '0'),
    ],
  },
  says: (value: string, _operator: string, condition: string): Told => [
    becomes(condition) ? `${name} turned $` : `${name} is $`,
    onOff(value),
  ],
});

/** A fault or an event without a value. */
export const happening = (text: string) => ({ picker: { choices: [] } as const, says: (): Told => [text] });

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

export const aboveOrBelow = [
  ['Above', '>='],
  ['Below', '<='],
] as const;

const warm = ['rgba(255,37,37,1)', 'yellowgreen', 'rgba(103,215,226,1)'];
export const temperature = (min: number, max: number, comparisons: Comparisons): Picker => ({
  range: { min, max, step: 100, perDegree: 100, comparisons, colours: warm, shows: (value) => `${degreesOf(value)}°C` },
});

const humidityLevels = [
  ['Dry', 'dry'],
  ['Comfy', 'comfortable'],
  ['Humid', 'humid'],
] as const;
export const humidity = (name: string) => ({
  picker: {
    choices: humidityLevels.flatMap(([label, level]): readonly Choice[] => [
      choice(label, '', '=', level),
      choice(`Not ${label.toLowerCase()}`, '', '!', level),
    ]),
  },
  says: (level: string, operator: string): Told => [operator === '!' ? `${name} isn't $` : `${name} is $`, level],
});

/** What an action's option is, and what many of them have in common. */
import { choice, inWords, type Picker, type RuleOption, type Told } from '../option';

type Values = readonly string[];

/** How a picker's value stands among an action's values. */
export interface Form {
  read(values: Values): string;
  write(value: string, before: Values): Values;
}

export interface ActionOption extends RuleOption {
  /** The last word of its member key. */
  field: string;
  /** For these kinds only, by their word. */
  kinds?: readonly string[];
  /** What a new action sets. */
  starts: Values;
  /** Its first value unless told otherwise. */
  form?: Form;
  says(values: Values): Told;
  /** Behind what it sets stands the component's name. */
  isNamed?: true;
  /** Doors move at once or not at all; messages go out at once. */
  hasNoDelay?: true;
}

export const switchWords = (what: string) => ({
  starts: ['1'],
  picker: { choices: [choice('On', '1'), choice('Off', '0')] },
  says: ([value]: Values): Told => [`Turn $ ${what}`, value === '0' ? 'off' : 'on'],
});

export const done = (text: string) => ({ starts: ['1'], picker: { choices: [] } as const, says: (): Told => [text] });

export const either = (yes: string, no: string) => ({
  picker: { choices: [choice(inWords([yes]), '1'), choice(inWords([no]), '0')] },
  says: ([value]: Values): Told => [value === '0' ? no : yes],
});

export const percent = (colours: readonly string[]): Picker => ({
  range: { min: 0, max: 100, step: 1, colours, shows: (value) => `${value}%` },
});

/** How a setpoint is set: to a temperature, or up or down. */
export const wayOf = ([value = '']: Values): string => (value.includes(',') ? value.slice(0, 1) : '=');
const setpointTexts: Readonly<Record<string, string>> = { '=': 'to', '+': 'up by', '-': 'down by' };
/** What a setpoint begins with, by how it's set. */
export const firstSetpoints: Readonly<Record<string, string>> = { '=': '23', '+': '3', '-': '3' };
const setpointColours = ['tomato', 'gainsboro', 'dodgerblue'];
export const setpointText = (degrees: string, way = '='): Told => [
  `Set temperature[| of ~] ${setpointTexts[way] ?? 'to'} $°C`,
  degrees,
];

export const setpoint = {
  key: 'Setpoint' as const,
  starts: ['=,23'],
  // The limits come from the component.
  picker: {
    range: {
      min: 15,
      max: 30,
      step: 1,
      comparisons: [
        ['Up by', '+'],
        ['To', '='],
        ['Down by', '-'],
      ] as const,
      colours: setpointColours,
      shows: (degrees: number) => `${degrees.toFixed(1)}°C`,
    },
  },
  form: {
    read: ([value = '']: Values) => value.split(',').at(-1) ?? '',
    write: (value: string, before: Values) => [`${wayOf(before)},${value}`],
  },
  says([value = '']: Values): Told {
    const [way = '=', degrees = value] = value.includes(',') ? value.split(',') : [];
    return setpointText(degrees, way);
  },
};

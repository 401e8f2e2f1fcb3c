/** What an action's option is, and what many of them have in common. */
import { choice, type Picker, type Told } from '../options';
import type { Category } from '../words';

export interface ActionOption {
  category: Category;
  title: string;
  /** The last word of its member key. */
  field: string;
  /** For these kinds only, by their word. */
  kinds?: readonly string[];
  /** What a new action sets. */
  starts: readonly string[];
  picker: Picker;
  says(values: readonly string[]): Told;
  /** Behind what it sets stands the component's name. */
  isNamed?: true;
  /** Doors move at once or not at all. */
  hasNoDelay?: true;
}

export const switchWords = (what: string) => ({
  starts: ['1'],
  picker: { choices: [choice('On', '1'), choice('Off', '0')] },
  says: ([value]: readonly string[]): Told => ['Turn $', `${value === '0' ? 'off' : 'on'} ${what}`],
});

export const done = (text: string) => ({ starts: ['1'], picker: { choices: [] } as const, says: (): Told => [text] });

export const either = (yes: string, no: string) => ({
  picker: { choices: [choice(yes, '1'), choice(no, '0')] },
  says: ([value]: readonly string[]): Told => [value === '0' ? no : yes],
});

export const percent = (colours: readonly string[]): Picker => ({
  range: { min: 0, max: 100, step: 1, colours, shows: (value) => `${value}%` },
});

const setpointTexts: Readonly<Record<string, string>> = { '=': 'to', '+': 'up by', '-': 'down by' };
/** What a setpoint begins with, by how it's set. */
export const firstSetpoints: Readonly<Record<string, string>> = { '=': '23', '+': '3', '-': '3' };
export const setpoint = {
  title: 'Setpoint' as const,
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
      colours: ['tomato', 'gainsboro', 'dodgerblue'],
      shows: (degrees: number) => `${degrees.toFixed(1)}°C`,
    },
  },
  says([value = '']: readonly string[]): Told {
    const [way = '=', degrees = value] = value.includes(',') ? value.split(',') : [];
    return [`Set temperature ${setpointTexts[way] ?? 'to'} $°C`, degrees];
  },
};

/** What a recipe's options have in common, whether they trigger or act: how a value is chosen and what it is called. */

/** One of a few values. */
export interface Choice {
  label: string;
  /** Of a trigger: condition, operator, value; "" leaves what is there. Of an action: the value. */
  sets: readonly string[];
}

export type Comparisons = readonly (readonly [label: string, operator: string])[];

/** A number on a dial. */
export interface Range {
  min: number;
  max: number;
  step: number;
  /** How many of these make a degree. */
  perDegree?: number;
  /** What is shown for a value. */
  shows(value: number): string;
  /** How the threshold counts, as [label, operator]. */
  comparisons?: Comparisons;
  /** Its dial goes all the way round, and not only along the left side. */
  isRing?: true;
  /** The dial's colours, from its highest value to its lowest. */
  colours: readonly string[];
}

/** How a value is chosen. */
export type Picker =
  | { choices: readonly Choice[] }
  | { range: Range }
  /** Levels in order, with names for values. */
  | { levels: readonly (readonly [label: string, value: string])[]; comparisons: Comparisons }
  | { page: 'time' | 'days' | 'delay' | 'sun' | 'place' | 'message' | 'colour' | 'fanSpeed' }
  /** It either happens or not. */
  | { choices: readonly [] };

/** Readable words for a rule: "Light turned $" and "on". */
export type Told = readonly [template: string, value?: string];

/** The template with its value in place. A value may hold any sign, as a person's text does. */
export const fillIn = ([template, value = '']: Told): string => template.replace('$', () => value);

/** The text within a sentence: "UV index" keeps its capitals. */
export const withinSentence = (text: string): string => text.replace(/^[A-Z](?![A-Z])/, (first) => first.toLowerCase());

export const choice = (label: string, ...sets: readonly string[]): Choice => ({ label, sets });

/** "23" or "23.5" for "2350". */
export const degreesOf = (hundredths: string | number): string => String(Number(hundredths) / 100);

export const onOff = (value: string) => (value === '1' ? 'on' : 'off');

const named =
  <V extends string>(names: Readonly<Record<V, string>>, otherwise: string) =>
  (value: string): string =>
    (names as Readonly<Record<string, string>>)[value] ?? otherwise;

/** Recipes of earlier times have words where newer ones have codes. */
export const acModeName = named(
  { 1: 'Cool', 2: 'Heat', 3: 'Vent', 4: 'Dry', cool: 'Cool', heat: 'Heat', vent: 'Vent', dry: 'Dry' },
  'Auto',
);
export const zoneModeName = named({ 1: 'open', 2: 'closed' }, 'in climate mode');

export const acModes = ['Cool', 'Heat', 'Vent', 'Dry', 'Auto'] as const;

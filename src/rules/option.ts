/** What the options of recipes have in common, whether they trigger or act: how a value is chosen and how it reads. */
import type { Category } from './members';

/** The picture that a choice has beside its name. */
export type ChoicePicture =
  | 'Cool'
  | 'Heat'
  | 'Vent'
  | 'Dry'
  | 'Auto'
  | 'Comfy'
  | 'Humid'
  | 'Zone open'
  | 'Zone closed'
  | 'Zone climate'
  | 'Fine'
  | 'Rain'
  | 'Clock'
  | 'Repeat';

/** One of a few values. */
export interface RuleChoice {
  label: string;
  /** A trigger's condition, operator and value, where "" leaves what is there; an action's value. */
  sets: readonly string[];
  picture?: ChoicePicture;
}

/** How a threshold counts. Some ways only last: nothing happens at the moment when it becomes so. */
export type Comparisons = readonly (readonly [label: string, operator: string, onlyLasts?: true])[];

/** A number on a dial. */
export interface Range {
  min: number;
  max: number;
  step: number;
  /** How many of these make a degree. */
  perDegree?: number;
  /** What is shown for a value. */
  shows(value: number): string;
  comparisons?: Comparisons;
  /** Its dial goes all the way round, and not only along the left side. */
  isRing?: true;
  /** The dial's colours, from its highest value to its lowest. */
  colours: readonly string[];
}

/** How a value is chosen. */
export type Picker =
  | { choices: readonly RuleChoice[] }
  | { range: Range }
  /** Levels in order, with names for values. */
  | { levels: readonly (readonly [label: string, value: string])[]; comparisons: Comparisons }
  | { page: 'time' | 'days' | 'delay' | 'sun' | 'place' | 'message' | 'colour' | 'fanSpeed' }
  /** It either happens or not. */
  | { choices: readonly [] };

/** One thing that recipes can react to, or do. */
export interface RuleOption {
  category: Category;
  /** What the cloud calls it. */
  key: string;
  /** What people read; the key unless told otherwise. */
  title?: string;
  picker: Picker;
  /** Other apps have stored it; no new one begins. */
  isOld?: true;
}

export const titleOf = ({ key, title = key }: RuleOption): string => title;

/**
 * Words for a rule, and the value that stands at "$": "[Light] turned $" and "on". Brackets hold what stands for the
 * component. "[Light]" gives way to its name; of "[its schedule|the schedule of ~]" the second half is for a name.
 */
export type Told = readonly [template: string, value?: string];

/** Names and values may hold any sign, as a person's text does. What has no name but its kind isn't "the Wendex of Wendex". */
export const inWords = ([template, value = '']: Told, name = ''): string =>
  template.replace(/\$|\[([^|\]]*)\|?([^\]]*)\]/g, (sign, unnamed: string, named: string, place: number) => {
    if (sign === '$') return value;
    const isSaid = name === '' || (place > 0 && template.slice(0, place).trim() === name);
    return isSaid ? unnamed : (named || '~').replace('~', () => name);
  });

/** "UV index" and "Wendex" keep their capitals. */
const lowered = (text: string): string =>
  text.replace(/^(\[?)([A-Z])(?![A-Z]|endex)/, (_, bracket: string, first: string) => bracket + first.toLowerCase());

export const withinSentence = ([template, value]: Told): Told => [
  lowered(template),
  template.startsWith('$') ? value && lowered(value) : value,
];

/** The text for a line of its own. */
export const standingAlone = ([template, value]: Told): Told => [
  template.replace(/^[a-z]/, (letter) => letter.toUpperCase()),
  value,
];

export const choice = (label: string, ...sets: readonly string[]): RuleChoice => ({ label, sets });
export const pictured = (label: string, picture: ChoicePicture, ...sets: readonly string[]): RuleChoice => ({
  label,
  picture,
  sets,
});

/** "23" or "23.5" for "2350". */
export const degreesOf = (hundredths: string | number): string => String(Number(hundredths) / 100);

export const onOff = (value: string) => (value === '1' ? 'on' : 'off');

/** The modes by their codes, which count from 1. */
export const acModes = ['Cool', 'Heat', 'Vent', 'Dry', 'Auto'] as const;
/** Recipes of earlier times have words where newer ones have codes. */
export const acModeName = (code: string): string =>
  acModes.find((mode, i) => code === String(i + 1) || code === mode.toLowerCase()) ?? 'Auto';
export const zoneModes = [
  ['Open', 'Zone open'],
  ['Closed', 'Zone closed'],
  ['Climate', 'Zone climate'],
] as const;

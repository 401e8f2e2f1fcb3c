/** One value to choose on a page of its own: what it offers, and who hears the answer. */
import type { Row } from '../protocol';

export interface Option<Value> {
  value: Value;
  label: string;
  /** For places with less room than the page itself. */
  brief?: string;
  /** A second line. */
  hint?: string;
  /** Why it can't be had: a tap tells only that. */
  refused?: string;
  /** The component that it stands for. */
  row?: Row;
  /** Stands above the first of those that share it. */
  heading?: string;
  /** To choose it again does something, too. */
  repeats?: true;
}

export type Options<Value> = readonly Option<Value>[];

export interface Choice<Value> {
  /** Over its page, where the line that leads there is called otherwise. */
  title?: string;
  /** One sentence above the options. */
  intro: string;
  options: Options<Value>;
  /** What only a hub can tell; takes the place of `options`. */
  load?(): Promise<Options<Value>>;
  /** What values are called that can be set, but not chosen here. */
  names?: Options<unknown>;
  /** Stands for a value without a name. By default "Unknown". */
  otherwise?: string;
  /** Ticked as long as nothing is known to be set. */
  start?: NoInfer<Value>;
  /** The link to the maker's help pages. */
  help?: { title: string; topic: string };
  /** When the answer comes: with each tap, with the only tap, or with a button. By default as the page closes. */
  answers?: 'each' | 'once' | { button: string };
}

export interface Selection<Value> {
  title: string;
  choice: Choice<Value>;
  /** What is set now. */
  value?: Value;
  /** The component whose row shows what is set by now, also when something came to nothing. */
  seenIn?: { row: Row; read(row: Row): Value | undefined };
  /** Hears of a value that the user has tapped and that isn't set already. */
  onChoose(value: Value): void;
}

/** Keeps which values there are: `choice({ intro, options })`. */
export const choice = <Value>(given: Choice<Value>): Choice<Value> => given;

/** Options whose codes count from 0, or from `first`. */
export const numbered = (labels: readonly string[], first = 0): Options<number> =>
  labels.map((label, index) => ({ value: index + first, label }));

/** Options whose values are words. */
export const named = <Word extends string>(labels: Readonly<Record<Word, string>>): Options<Word> =>
  Object.entries<string>(labels).map(([value, label]) => ({ value: value as Word, label }));

/** What people read for a value; undefined for one that isn't among the options. */
export function labelOf<Value>(options: Options<Value>, value: Value | undefined): string | undefined {
  const option = options.find((each) => each.value === value);
  return option?.brief ?? option?.label;
}

/** What people read for what is set, whether it can be chosen or not. */
export const wordsFor = <Value>({ options, names = [], otherwise = 'Unknown' }: Choice<Value>, value?: Value): string =>
  labelOf<unknown>([...options, ...names], value) ?? otherwise;

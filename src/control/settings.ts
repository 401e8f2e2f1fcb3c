/**
 * What can be set of a kind of component, as records without any look: the settings pages of both themes show them. A
 * setting is its command; how far it goes, the vocabulary says:
 *
 *   settings(zone, {
 *     name: 'renameAirconZone',
 *     about: { Category: 'Airconditioning' },
 *     sections: [{ lines: [
 *       { kind: 'switch', set: 'setDamperSkip', title: 'Damper Skip' },
 *       { kind: 'stepper', set: 'setZoneCalib', title: 'Calibration', unit: '°C', step: 0.1 },
 *     ] }],
 *   })
 */

import type { Control as Controlled } from '../data';
import type { Call, Row } from '../protocol';
import { type ExtraPageName, openExtra } from '../state/navigation';
import { type Choice, wordsFor } from '../state/selection';
import { clamp, stepWithin } from '../values/numbers';
import type { Message } from './infoMessage';
import { type ArgsOf, type FieldsOf, type Settable, type Setters, settingOf } from './settingOf';

/** The component, as a setting gets at it. */
export interface Subject extends Controlled {
  /** Shows "info|…" or "warning|…" over the screen until it's dismissed. */
  tell(message: Message): void;
}

/** A part of a long page, which can be spread over several. */
export type PagePart = 'general' | 'washing' | 'zones' | 'unit' | 'controllers' | 'service';

/** What all lines of a page have in common. `facts` are what the page knows besides the row. */
interface Line<Facts> {
  title: string;
  /** What people hear in its place, where others on the page are called the same. */
  spoken?: string;
  /** Stands above the first of those that share it. */
  heading?: string;
  /** By default that of its section. */
  part?: PagePart;
  /** A detail of the line above. */
  isDetail?: true;
  /** Others see it, and can't change it. */
  changedBy?: 'installer';
  /** Where only some of the kind have it. */
  if?(row: Row, facts: Facts): boolean;
  /** Something about it needs to be looked at. */
  warns?(row: Row, facts: Facts): boolean;
}

export interface ChangeableLine<Facts> extends Line<Facts> {
  /** It can also be changed from afar, unlike the rest of its page. */
  fromAfar?: true;
  /** Why it can't be changed now: "info|…". */
  refuses?(row: Row, facts: Facts): Message | false | undefined;
}
export interface Held<Value, Facts> extends ChangeableLine<Facts> {
  /** Undefined: it isn't known, or there is none. */
  value(row: Row, facts: Facts): Value | undefined;
  /** A change waits for its confirmation. To be told only of what the row doesn't show. */
  waits?(row: Row, facts: Facts): boolean;
  /** False, or a promise of it: nothing was changed. */
  set(panel: Subject, value: Value, facts: Facts): unknown;
}
/** Something that is only told. */
export interface Fact<Facts> extends ChangeableLine<Facts> {
  kind: 'fact';
  says?(row: Row, facts: Facts): string;
  /** What a touch leads to. What takes its time resolves when it is done. */
  open?(panel: Subject, facts: Facts): unknown;
  /** Leads to a list of all that belongs to the component. */
  isList?: true;
}

interface Measured<Facts> {
  /** What one tap adds or takes. */
  step: number;
  /** The only values there are. */
  among?: readonly number[];
  /** Stands behind the number; one or many of it, where they differ. */
  unit?: string | readonly [one: string, many: string];
  /** Says it otherwise than with number and unit. */
  text?(value: number): string;
  range(row: Row, facts: Facts): readonly [low: number, high: number];
}
export interface Switch<Facts> extends Held<boolean, Facts> {
  kind: 'switch';
}
export interface Stepper<Facts> extends Held<number, Facts>, Measured<Facts> {
  kind: 'stepper';
}
/** A number that is typed. */
export interface Typed<Facts> extends Held<number, Facts>, Omit<Measured<Facts>, 'among'> {
  kind: 'typed';
}
export interface Name<Facts> extends Held<string, Facts> {
  kind: 'name';
}
type Offered<Value, Facts> = Choice<Value> | ((row: Row, facts: Facts) => Choice<Value>);
/** A value to choose on a page of its own. */
// biome-ignore lint/suspicious/noExplicitAny: line and choice agree on it
export interface Picker<Facts, Value = any> extends Held<Value, Facts> {
  kind: 'picker';
  choice: Offered<Value, Facts>;
  /** In place of what the choice calls the value. */
  says?(row: Row, facts: Facts): string | undefined;
}
export type SettingsLine<Facts = unknown> =
  Fact<Facts> | Switch<Facts> | Stepper<Facts> | Typed<Facts> | Name<Facts> | Picker<Facts>;

/** What takes a value of this type. */
type Plain<Value> =
  | (boolean extends Value ? 'switch' : never)
  | (number extends Value ? 'stepper' | 'typed' : never) // typed are those that are too far apart for steps
  | (string extends Value ? 'name' : never);

type Control<Value, Facts> =
  | Pick<Picker<Facts, Value>, 'kind' | 'choice' | 'says'>
  /** Between two values. */
  | { kind: 'switch'; states: readonly [off: Value, on: Value] }
  | ({ kind: Plain<Value>; states?: undefined } & Partial<Measured<Facts>>);

/** A setting by its command. */
type Given<F extends Settable, N extends Setters<F>, Facts> = ChangeableLine<Facts> &
  Control<ArgsOf<F['commands'][N]>[number], Facts> & {
    set: N;
    /** The one that is set, of a command that carries several values. */
    field?: FieldsOf<F['commands'][N]>;
    /** What people must know once it is set: "info|…". */
    afterwards?: Message;
  };
export type GivenLine<F extends Settable, Facts = undefined> =
  { [N in Setters<F>]: Given<F, N, Facts> }[Setters<F>] | SettingsLine<Facts>;

export interface Section<L, Facts = unknown> {
  title?: string;
  part?: PagePart;
  /** What it is good for. */
  note?: string;
  if?(row: Row, facts: Facts): boolean;
  /** Stands apart: folded up until somebody asks for it. */
  folds?: true;
  /** Folded as well, and only installers can change what it holds. */
  changedBy?: 'installer';
  lines: readonly L[];
}

interface Page<L, Facts> {
  /** A hook: what the lines want to know besides the row. It gets this as the hub has told it. */
  useFacts?(row: Row): Facts;
  /** Hubs take these settings only from their own network. */
  isLocal?: true;
  /** It stands in a room, and can be pinned to the home: by default what its family says. */
  hasPlace?: boolean;
  /** False for what nobody looks for on the home. */
  canBePinned?(row: Row): boolean;
  /** What it does. */
  sections?: readonly Section<L, Facts>[];
  remove?: Removal<Facts>;
}
export interface Removal<Facts = unknown> {
  /** By default "Delete Device". */
  title?: string;
  /** By default whether it should be deleted. */
  question?(row: Row, facts: Facts): string;
  /** What people must know before. */
  note?: string;
  command(row: Row): Call;
  /** Guests of the hub may, too: that is how they leave it. */
  isForGuests?: true;
  /** Commands that its hub must have taken before. */
  after?(row: Row): readonly Call[];
  /** All that goes with it; by default itself. */
  gone?(row: Row): readonly Row[];
}

interface GivenPage<F extends Settable, Facts> extends Page<GivenLine<F, Facts>, Facts> {
  /** The command that names it; or what does, where that isn't one of the family. */
  name?: Setters<F> | Omit<Name<Facts>, 'kind' | 'title'>;
  /** What it is. */
  about?: Readonly<Record<string, string | ((row: Row, facts: Facts) => string)>>;
}

/**
 * A page as both themes show it, and in this order on every page: what it is called and what it is, where it is, what it
 * does, what it is connected to, what removes it.
 */
// biome-ignore lint/suspicious/noExplicitAny: the facts are between a page's hook and its lines
export interface SettingsPage<Facts = any> extends Page<SettingsLine<Facts>, Facts> {
  head: readonly SettingsLine<Facts>[];
}

/** The pause between the taps of a stepper on a settings page; in milliseconds. */
export const STEPPER_PAUSE = 1000;

const decimalsOf = (...numbers: readonly number[]) =>
  Math.max(...numbers.map((number) => String(Number(number.toFixed(2))).split('.')[1]?.length ?? 0));

/** The value that a tap, or a held button, leads to. */
export function valueAfter(
  { step, among }: Omit<Measured<unknown>, 'range'>,
  [low, high]: readonly [number, number],
  value: number,
  change: number,
): number {
  if (among) {
    const below = among.filter((each) => each < value).length;
    // From a value that isn't among them, the next one is half a step away.
    const place = among.includes(value) || change < 0 ? below : below - 1;
    return among[clamp(place + change, 0, among.length - 1)] ?? value;
  }
  return Number(stepWithin(value, change, low, high).toFixed(decimalsOf(step, value)));
}

/** "21.5 °C" */
export function measured({ step, unit = '', text }: Omit<Measured<unknown>, 'range'>, value: number): string {
  const [one, many = one] = [unit].flat();
  return text?.(value) ?? `${value.toFixed(decimalsOf(step, value))} ${value > 1 ? many : one}`.trim();
}

const NOT_KNOWN = 'warning|The hub has not told all of these settings yet. Please try again.';

/** What `Given` comes to, whatever the family. */
interface Ordered<Facts> extends ChangeableLine<Facts> {
  kind: Exclude<SettingsLine['kind'], 'fact'>;
  set: string;
  field?: string;
  states?: readonly [off: unknown, on: unknown];
  afterwards?: Message;
}

function lineOf<Facts>(family: Settable, given: SettingsLine<Facts> | Ordered<Facts>): SettingsLine<Facts> {
  if (given.kind === 'fact' || typeof given.set !== 'string') return given as SettingsLine<Facts>;
  const { set: name, field, states, afterwards, ...line } = given as Ordered<Facts>;
  const { range = [0, 0], isMember, expects, read, command } = settingOf(family, name, field);
  // Not all components have each of them.
  const isOptional = isMember || (line.kind === 'switch' && !states);
  return {
    ...((line.kind === 'stepper' || line.kind === 'typed') && { step: 1, range: () => range }),
    ...line,
    if: (row: Row, facts: Facts) => (!isOptional || read(row) !== undefined) && (line.if?.(row, facts) ?? true),
    value: (row: Row) => (states ? read(row) === states[1] : read(row)),
    set({ row, change, tell }: Subject, value: unknown) {
      const sent = states ? states[Number(value)] : value;
      const order = command(row, sent);
      const options = {
        pause: line.kind === 'stepper' ? STEPPER_PAUSE : undefined,
        onDone: () => afterwards && tell(afterwards),
      };
      if (order) return change(order, { ...expects(sent), ...options });
      tell(NOT_KNOWN);
      return false;
    },
  } as SettingsLine<Facts>;
}

/** A switch that also stands elsewhere than on its page. */
export const switchLine = <F extends Settable, Facts>(family: F, given: GivenLine<F, Facts> & { kind: 'switch' }) =>
  lineOf(family, given) as Switch<Facts>;

/** What a line with a choice tells. */
export function chosenText<Facts>({ choice, says, value }: Picker<Facts>, row: Row, facts: Facts): string {
  const offered = typeof choice === 'function' ? choice(row, facts) : choice;
  return says?.(row, facts) ?? wordsFor(offered, value(row, facts));
}

/** Leads to a further page of the component. */
export const leadsTo = (title: string, extra: ExtraPageName): Fact<unknown> => ({
  kind: 'fact',
  title,
  fromAfar: true,
  open: ({ row }) => openExtra(row, extra),
});
/** All that belongs to a system. */
export const members = (title: string): Fact<unknown> => ({ ...leadsTo(title, 'Members'), isList: true });
export const configPassword = leadsTo('Configuration Password', 'ConfigPassword');

/** Shows lines only where the condition holds. */
export const where = <L extends { if?(row: Row, facts: never): boolean }>(
  holds: (row: Row) => boolean,
  lines: readonly L[],
): readonly L[] =>
  lines.map((line) => ({ ...line, if: (row, facts) => holds(row) && (line.if?.(row, facts) ?? true) }));

/** The settings page of a kind of component. A setting that its family doesn't know doesn't compile. */
export function settings<F extends Settable, Facts = undefined>(
  family: F,
  { name, about = {}, sections = [], ...page }: GivenPage<F, Facts>,
): SettingsPage<Facts> {
  const named = { ...(typeof name === 'string' ? { set: name } : name), title: 'Name', kind: 'name' };
  const rename = name && lineOf(family, named as Ordered<Facts>);
  const facts = Object.entries(about).map(
    ([title, says]): Fact<Facts> => ({ kind: 'fact', title, says: typeof says === 'string' ? () => says : says }),
  );
  return {
    hasPlace: family.inRooms,
    ...page,
    head: rename ? [rename, ...facts] : facts,
    sections: sections.map(({ lines, ...section }) => ({
      ...section,
      lines: lines.map((line) => lineOf(family, section.changedBy ? { ...line, changedBy: section.changedBy } : line)),
    })),
  };
}

/**
 * What of a page belongs to some of its parts, for where it is spread over several. Whoever gets there may set it all, and
 * finds the lists beside it.
 */
export function partOf(page: SettingsPage, parts?: readonly PagePart[]): SettingsPage {
  const { head, hasPlace, remove: _, sections = [], ...rest } = page;
  const isWanted = (part: PagePart = 'general') => parts?.includes(part) ?? true;
  return {
    ...rest,
    head: isWanted() ? head : [],
    hasPlace: isWanted() ? hasPlace : undefined,
    sections: sections.flatMap(({ changedBy: _who, folds: _folds, ...section }) => {
      const lines = section.lines.filter(
        (line) => isWanted(line.part ?? section.part) && !(line.kind === 'fact' && line.isList),
      );
      return lines.length > 0 ? [{ ...section, lines }] : [];
    }),
  };
}

/**
 * What is known of one kind of component, whatever it looks like: lists, tiles, panels, settings, scenes and pickers of
 * both themes are views of these records. All of them stand in `kinds/index.ts`.
 */

import type { Control, Shown } from '../data';
import { component, type Row, type TypeCode } from '../protocol';
import type { Message } from './infoMessage';
import type { SettingsPage } from './settings';

/** The pages of devices, and those that other pages lead to. */
export type CategoryKey =
  | 'Airconditioning'
  | 'HotWater'
  | 'Lights'
  | 'Irrigation'
  | 'Garage'
  | 'Plugs'
  | 'Blinds'
  | 'Doors'
  | 'TempCtrl'
  | 'Security'
  | 'Power'
  | 'Switch'
  | 'Sensor'
  | 'Bridge'
  | 'Tablet'
  | 'FMRadio'
  | 'SecurityFace';

/** How something that opens and closes stands, and where it is going. */
export interface Motion {
  /** In words: "Open", "Closing", "35% open". */
  state: string;
  /** The end that it's on its way to. */
  heading?: 'Open' | 'Closed';
  /** From 0 (shut) to 1; undefined while nobody knows. */
  openness?: number;
}

type Told = string | ((row: Row) => string);

export interface Kind<T extends string = string> {
  /** The type codes of its rows. */
  types: readonly T[];
  /** The page that lists it. */
  category: CategoryKey | false;
  /** Others belong to it: headings have its name. */
  isSystem?: true;
  /** False for a row that stands for nothing, such as a free place, or for something of another kind. */
  isThere?(row: Row): boolean;
  /** False for a row without a line of its own. */
  isListed?(row: Row): boolean;
  /** Over its page; where types of one kind are told apart, by type code. */
  title: Told | Readonly<Record<T, string>>;
  /** Under the title; by default its name. */
  subtitle?: Told;
  /** Field 7 unless told otherwise. */
  name?(row: Row): string;
  /** Stands on a tile for a name that only repeats the room's. */
  word?: string;
  isOn?(row: Row): boolean;
  /** For people who don't see it: what the pictures tell. */
  says?(row: Row): string;
  /** Where it is, and where it's going: panel, tile, line and spoken name ask here alike. */
  motion?(shown: Shown): Motion;
  /** False: its hub has lost it, or it's in trouble. */
  answers?(row: Row): boolean;
  /** What is wrong then, if the component itself tells. Of others nobody knows more than that they don't answer. */
  fault?(row: Row): string;
  /** The address of the system that can forbid changes. */
  system?(row: Row): Row;
  /** A hook: the row as lines and tiles show it, where another component decides some of it. */
  useShown?(row: Row): Row;
  /** Why nothing of it may be changed at present, as the message bar tells it. Whatever changes it asks here. */
  refusal?(row: Row, system?: Row): Message | undefined;
  /** What a press on it does. Without it, it is opened. */
  toggle?(control: Control): unknown;
  /** What can be set of it; as a function, the lines of its page are made once somebody opens one. */
  settings?: SettingsPage | ((row: Row) => SettingsPage);
  /** Hubs that keep no settings of scene members take the component's present state: its panel then also sends. */
  sendsInOldScenes?: boolean;
}

/** For kinds that show their row as it is. */
export const asItIs = (row: Row): Row => row;

/** A type code that no family has doesn't compile. */
export const kind = <const T extends TypeCode>(known: Kind<T>): Kind<T> => known;

/** What can be set of the component: some of a kind have a page of their own. */
export const settingsOf = (row: Row, known?: Pick<Kind, 'settings'>): SettingsPage | undefined =>
  typeof known?.settings === 'function' ? known.settings(row) : known?.settings;

/** What people call the component. Some hubs let a name be empty. */
export const nameOf = (row: Row, known?: Pick<Kind, 'name'>): string =>
  (known?.name?.(row) ?? component.read(row).name).trim() || 'No Name';

import type { Call, Row } from '../../protocol';
import { rowAfter } from '../../protocol/outcome';
import type { SceneSettings } from '../../protocol/texts/sceneRecord';
import type { House, Settings } from '../house';

/** One kind of favourite, or a program: what a hub keeps there of its components. */
export interface Favourite {
  /** Whether it's the kind for this component. */
  takes(key: string, house: House): boolean;
  read(row: Row, house: House): Settings;
  /** The part of the settings that commands can put into this row; without one, into a free place. */
  fitting(settings: Settings, house: House, row?: Row): Settings;
  /** The inverse of `read`: the commands that are missing until the favourite sets this, and nothing else. */
  write(row: Row, settings: Settings, house: House): Call[];
  /** Free slots of some kinds say something too. By default one is empty that sets nothing. */
  isEmpty?(row: Row): boolean;
  /** What people have chosen for a component, less what isn't up to a favourite. `stored`: as it was. */
  chosen?(key: string, settings: SceneSettings, house: House, stored?: SceneSettings): SceneSettings;
}

const isEqual = (one: SceneSettings | undefined, other: SceneSettings | undefined): boolean => {
  const [first, second] = [one, other].map((settings) => JSON.stringify(Object.entries(settings ?? {}).sort()));
  return first === second;
};

/** The keys of what is set otherwise, or only on one side. */
export const differences = (one: Settings, other: Settings): string[] =>
  [...new Set([...Object.keys(one), ...Object.keys(other)])].filter((key) => !isEqual(one[key], other[key]));

/** What the row can keep of the settings: also what no command could put there, when it holds just that. */
export const keptBy = (favourite: Favourite, settings: Settings, house: House, row?: Row): Settings =>
  row && differences(favourite.read(row, house), settings).length === 0
    ? settings
    : favourite.fitting(settings, house, row);

/** The settings as they are after `change`, without those that it takes away. */
export const changed = (
  settings: Settings,
  change: (settings: SceneSettings, key: string) => SceneSettings | undefined,
): Settings =>
  Object.fromEntries(
    Object.entries(settings).flatMap(([key, each]) => {
      const next = change(each, key);
      return next ? [[key, next] as const] : [];
    }),
  );

/** The commands that change the row, of these. */
export const needed = (row: Row, ...commands: Call[]): Call[] =>
  commands.filter((command) => rowAfter(row, command).some((text, index) => text !== (row[index] ?? '')));

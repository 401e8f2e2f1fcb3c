import {
  acFavourite,
  deviceFavourite,
  globalScene,
  keyOf,
  localScene,
  program,
  type Row,
  solarDiverter,
  splitFavourite,
  vrfFavourite,
} from '../protocol';
import { looksFree, runsByItself } from './families';
import { partsOf } from './parts';

const favourites = [acFavourite.group, deviceFavourite.group, program.group, splitFavourite.group];

interface SortedScenes {
  /** What people run: everything that isn't only a part of another scene. */
  usable: readonly Row[];
  /** Solar diverters that switch something. */
  diverters: readonly Row[];
  /** Every favourite and program that somebody has set up, parts of scenes too. */
  favourites: readonly Row[];
  /** Keys of the parts. */
  members: ReadonlySet<string>;
}

const runsOthers = ([, group]: Row) => group === localScene.group || group === globalScene.group;

/** Hubs have a fixed number of slots, and answer the free ones as well. */
export function sortScenes(rows: readonly Row[]): SortedScenes {
  const usable = new Map<string, Row>();
  const diverters: Row[] = [];
  const configured: Row[] = [];
  const members = new Set(rows.flatMap((row) => (runsOthers(row) ? partsOf(row).map(keyOf) : [])));

  for (const row of rows) {
    const group = row[1] ?? '';
    const key = keyOf(row);
    const isFavourite = favourites.includes(group);
    if (isFavourite || group === vrfFavourite.group) {
      if (looksFree(row) && !runsByItself(row)) continue;
      if (!isFavourite && vrfFavourite.read(row).unitSettings.length === 0) continue;
      if (isFavourite) configured.push(row);
      if (!members.has(key)) usable.set(key, row);
    } else if (group === solarDiverter.group) {
      if (partsOf(row).length > 0) diverters.push(row);
    } else if (group === globalScene.group || (group === localScene.group && partsOf(row).length > 0)) {
      if (!members.has(key)) usable.set(key, row);
    }
  }
  return { usable: [...usable.values()], diverters, favourites: configured, members };
}

/** The scenes of a location, and the components that they set: read once for all lists, buttons and editors. */
import { create } from 'zustand';

import { isComplete, keepRows, load, loadCompRow, sameRows } from '../data';
import { acFavourite, type Row, splitSystem, splitUnit } from '../protocol';
import { looksFree, runsByItself } from './families';
import { type House, houseOf } from './house';
import type { Known } from './readScene';

const useKnown = create<Readonly<Record<string, Known | undefined>>>(() => ({}));

/** Undefined until they have been read. */
export const useKnownScenes = (siteid: string): Known | undefined => useKnown((all) => all[siteid]);
const knownScenes = (siteid: string): Known | undefined => useKnown.getState()[siteid];

/** Somebody else is about to sign in. */
export function forgetScenes(): void {
  useKnown.setState({}, true);
  fromTheStart.clear();
}

const sameHouse = (house: House, rows: readonly Row[]) => sameRows([...house.values()], [...houseOf(rows).values()]);

/** The systems of split units stand in no list, and tell how many units there can be. */
async function splitSystemsOf(components: readonly Row[]): Promise<Row[]> {
  const uids = new Set(components.flatMap(([uid, group]) => (group === splitUnit.group ? [uid] : [])));
  const rows = await Promise.all([...uids].map((uid) => loadCompRow([uid, splitSystem.group, '0'])));
  return rows.filter((row) => row !== undefined);
}

const { setpoint } = acFavourite.at;
/** What hubs tell as the setpoint of free places, by uid. */
const fromTheStart = new Map<string, string>();

/** The setpoint that free places of a hub share is none that anybody has chosen, wherever it stands. */
export function onlyChosen(scenes: readonly Row[]): readonly Row[] {
  const own = scenes.filter(([, group]) => group === acFavourite.group);
  for (const uid of new Set(own.map(([uid = '']) => uid))) {
    const free = own.filter((row) => row[0] === uid && looksFree(row) && !runsByItself(row));
    const told = free.map((row) => row[setpoint] ?? '').sort();
    // What only one has may come from whoever gave the place back.
    const shared = told.filter((text, index) => text === told[index + 1]);
    const most = shared[Math.floor(shared.length / 2)];
    if (most !== undefined) fromTheStart.set(uid, most);
  }
  const isChosen = (row: Row) => row[1] !== acFavourite.group || row[setpoint] !== fromTheStart.get(row[0] ?? '');
  return scenes.map((row) => (isChosen(row) ? row : row.map((text, index) => (index === setpoint ? '' : text))));
}

/** Reads them anew. Undefined when the library had no answer: then nobody knows which slots are free. */
export async function readScenes(siteid: string): Promise<Known | undefined> {
  const askedAt = performance.now();
  const [scenes, components] = await Promise.all([
    load(['Scenes', siteid]),
    load(['CategoryDevices', siteid, 'globaldevices']),
  ]);
  if (!scenes || !components) return undefined;
  const kept = onlyChosen(keepRows(scenes.filter(isComplete), askedAt));
  const all = [...components, ...(await splitSystemsOf(components))];
  const before = knownScenes(siteid);
  const house = before && sameHouse(before.house, all) ? before.house : houseOf(all);
  // Rows that are as before draw nothing anew.
  if (before && house === before.house && sameRows(before.scenes, kept)) return before;
  const known = { scenes: kept, house };
  useKnown.setState({ [siteid]: known });
  return known;
}

/** The scenes of a location, and the components that they set: read once for all lists, buttons and editors. */
import { create } from 'zustand';

import { isComplete, keepRows, load, sameRows } from '../data';
import type { Row } from '../protocol';
import { type House, houseOf } from './house';
import type { Known } from './readScene';

const useKnown = create<Readonly<Record<string, Known | undefined>>>(() => ({}));

/** Undefined until they have been read. */
export const useKnownScenes = (siteid: string): Known | undefined => useKnown((all) => all[siteid]);
const knownScenes = (siteid: string): Known | undefined => useKnown.getState()[siteid];

/** Somebody else is about to sign in. */
export const forgetScenes = (): void => useKnown.setState({}, true);

const sameHouse = (house: House, rows: readonly Row[]) => sameRows([...house.values()], [...houseOf(rows).values()]);

/** Reads them anew. Undefined when the library had no answer: then nobody knows which slots are free. */
export async function readScenes(siteid: string): Promise<Known | undefined> {
  const [scenes, components] = await Promise.all([
    load(['Scenes', siteid]),
    load(['CategoryDevices', siteid, 'globaldevices']),
  ]);
  if (!scenes || !components) return undefined;
  const kept = keepRows(scenes.filter(isComplete));
  const before = knownScenes(siteid);
  const house = before && sameHouse(before.house, components) ? before.house : houseOf(components);
  // The same rows once more draw nothing anew.
  if (before && house === before.house && sameRows(before.scenes, kept)) return before;
  const known = { scenes: kept, house };
  useKnown.setState({ [siteid]: known });
  return known;
}

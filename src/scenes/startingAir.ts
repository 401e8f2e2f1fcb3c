import { acFavourite, acSystem, type Row } from '../protocol';
import { airFavourite } from './favourites/air';
import { differences } from './favourites/favourite';
import { addressIn, keyAt, type Settings } from './house';
import { only } from './hubShare';
import type { Known } from './readScene';
import { ownParts, storedParts } from './slots';

/**
 * Favourites start their AC system without saying so. What a changed scene sets of it may leave them: from then on the scene
 * says it itself.
 */
export function startingAir(settings: Settings, scene: Row, known: Known): Settings {
  const { house } = known;
  const own = ownParts(scene, known);
  const started = storedParts(scene, known).flatMap((row) => {
    const [uid = '', group] = row;
    const key = keyAt(uid, acSystem.group, 0);
    const unit = settings[key];
    if (group !== acFavourite.group || !unit || unit.on !== undefined) return [];
    const air = only(settings, (each) => addressIn(each)[0] === uid && airFavourite.takes(each, house));
    const isAsBefore = differences(airFavourite.read(row, house), air).length === 0;
    const stays = isAsBefore || (own.includes(row) && key in airFavourite.fitting(air, house, row));
    return stays ? [] : [[key, { ...unit, on: true }] as const];
  });
  return { ...settings, ...Object.fromEntries(started) };
}

/** What hubs keep in their favourites and programs, by group. A scene is made of these. */
import { acFavourite, deviceFavourite, program, splitFavourite, vrfFavourite } from '../../protocol';
import { airFavourite } from './air';
import { devicesFavourite } from './devices';
import type { Favourite } from './favourite';
import { fanCoilsFavourite, splitUnitsFavourite } from './units';
import { wateringProgram } from './watering';

export const favourites: Readonly<Record<string, Favourite>> = {
  [acFavourite.group]: airFavourite,
  [vrfFavourite.group]: fanCoilsFavourite,
  [deviceFavourite.group]: devicesFavourite,
  [program.group]: wateringProgram,
  [splitFavourite.group]: splitUnitsFavourite,
};

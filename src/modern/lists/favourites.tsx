/** What runs several components at once: favourites, programs. */
import { lastDevice } from '../../kinds/systemLists';
import { SceneCell } from '../../life/scenes/SceneCell';
import { irrigationSystem, splitSystem } from '../../protocol';
import { about, useLifeNavigation } from '../../state/navigation';
import type { CardList, LineProps } from './list';

/**
 * A favourite opens its scene settings by push, so going back returns to the home.
 */
function FavouriteLine({ args }: LineProps) {
  const { push } = useLifeNavigation();
  return <SceneCell row={args} onOpen={() => push('LifeScene', { entrypage: 'Scene Setting', ...about(args) })} />;
}

/**
 * The favourites of each kind differ only in their query; title, empty text and line are shared.
 */
const favourites = (query: CardList['query']): CardList => ({
  title: 'Favourites',
  query,
  empty: 'No favourite has been set up.',
  Line: FavouriteLine,
});

export const acFavourites = favourites(([uid = '']) => ['AirconSchedules', uid]);
export const splitFavourites = favourites((row) => {
  // Without MaxFavs in the row 9 is asked for, which gives ['SplitFave', uid, '9'].
  const { uid, MaxFavs = 9 } = splitSystem.read(row);
  return ['SplitFave', uid, String(MaxFavs)];
});
/**
 * The last part, from lastDevice, depends on the system's row.
 */
export const deviceFavourites = favourites((row) => ['DevicesFavs', row[0] ?? '', lastDevice(row)]);

export const programs: CardList = {
  title: 'Programs',
  query(row) {
    // Query parts are strings, so the count is converted; a missing one becomes '0'.
    const { uid, NoOfStations = 0 } = irrigationSystem.read(row);
    return ['ReticPrograms', uid, String(NoOfStations)];
  },
  empty: 'No program has been set up.',
  Line: FavouriteLine,
};

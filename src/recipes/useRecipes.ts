import { useFreshRows, useRows } from '../data';
import { ACCOUNT, headerSystem, type Row } from '../protocol';
import { type Recipe, readRecipe } from './recipe';
import { isCloud, readUsable } from './services';

/** Whether a recipe has to do with a location: with one of its hubs, or with nothing but what the cloud itself has. */
function concerns({ triggers, actions }: Recipe, hubs: readonly string[]): boolean {
  const uids = [...triggers, ...actions].map(({ key: [uid = ''] }) => uid);
  return uids.some((uid) => hubs.includes(uid)) || uids.every(isCloud);
}

/** The recipes of a location, the account's own ones first, and what new ones can be made of. */
export function useRecipes(siteid: string) {
  const { rows = [], isRead: isLoaded, read } = useFreshRows(['Recipes']);
  const { rows: systems = [], isRead: hasSystems } = useRows(['HeaderSystems', siteid]);
  const members = useRows(['RecipeDevices', siteid]);
  const { rows: speakers = [] } = useRows(['Speakers', ACCOUNT]);
  const services = useRows(['UsableTriggersActions']);

  const hubs = systems.map((row) => headerSystem.read(row).uid);
  const places = systems.map((row) => headerSystem.read(row).environmentJson?.wx?.placeKey ?? '');
  const recipes = rows.map((row: Row) => readRecipe(row)).filter((recipe) => concerns(recipe, hubs));
  return {
    recipes,
    isLoaded: isLoaded && hasSystems,
    reload: read,
    /** Undefined until they have been read. */
    devices: members.rows && [...members.rows, ...speakers.filter(([uid = '']) => hubs.includes(uid))],
    usable: readUsable(services.rows ?? [], { hubs, places }),
    /** What new ones can be made of has been told, or nobody tells it. */
    isOffered: [members, services].every(({ isRead, isSilent }) => isRead || isSilent),
  };
}

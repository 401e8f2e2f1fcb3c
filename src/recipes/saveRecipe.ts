/** Changes the account's recipes. Each resolves once the rows show it, or when they go on not to. */
import { load, makeOnce, refresh, type Search, saveAll } from '../data';
import { type Call, keyOf, manageRecipe, recipe } from '../protocol';
import { isEnabled, type Recipe, readRecipe, writeRecipe } from './recipe';

type Recipes = readonly Recipe[];

async function readAnew(): Promise<Recipes | undefined> {
  await refresh(['Recipes']);
  return (await load(['Recipes']))?.map(readRecipe);
}

const indexOf = ({ head }: Recipe) => recipe.read(head).index;
const storedAs = ({ head }: Recipe, recipes: Recipes) => recipes.find((each) => keyOf(each.head) === keyOf(head));

/** What people have made; the rest is the account's own. */
export const contentOf = (given: Recipe): string => {
  const row = writeRecipe(given);
  return JSON.stringify([recipe.read(row).name, row.slice(recipe.at.rules)]);
};

async function order(command: Call, isDone: (recipes: Recipes) => boolean): Promise<boolean> {
  const missing = await saveAll([command], async () => {
    const recipes = await readAnew();
    return recipes && (isDone(recipes) ? [] : [command]);
  });
  return missing.length === 0;
}

/** Made is the recipe as the account has it: what was changed since it was ordered is still to be saved. */
export const addRecipe = (given: Recipe, awaited?: Search<Recipe>) =>
  makeOnce(
    manageRecipe.add(writeRecipe(given)),
    async () => {
      const before = await readAnew();
      const isNew = (each: Recipe) => !storedAs(each, before ?? []) && contentOf(each) === contentOf(given);
      return before && (async () => (await readAnew())?.find(isNew));
    },
    awaited,
  );

export const updateRecipe = (given: Recipe): Promise<boolean> =>
  order(manageRecipe.update(indexOf(given), writeRecipe(given)), (recipes) => {
    const stored = storedAs(given, recipes);
    return !!stored && contentOf(stored) === contentOf(given);
  });

export const enableRecipe = (given: Recipe, on: boolean): Promise<boolean> =>
  order(manageRecipe.enable(indexOf(given), on), (recipes) => {
    const stored = storedAs(given, recipes);
    return !!stored && isEnabled(stored) === on;
  });

export const removeRecipe = (given: Recipe): Promise<boolean> =>
  order(manageRecipe.remove(indexOf(given)), (recipes) => !storedAs(given, recipes));

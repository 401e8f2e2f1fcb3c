import { useRef, useState } from 'react';

import { NOT_CONFIRMED, notShownYet, takeBack, tell } from '../control/infoMessage';
import { agrees, agreesToDelete } from '../control/questions';
import { useBusy } from '../control/useBusy';
import type { Search } from '../data';
import { keyOf, type Row, recipe as recipeRow } from '../protocol';
import { reloadLists } from '../state/events';
import { problemOf } from './problems';
import {
  eventOf,
  isEnabled,
  newRecipe,
  type Recipe,
  recipeName,
  renamed,
  withMessages,
  withTidyName,
  writeRecipe,
} from './recipe';
import { addRecipe, contentOf, enableRecipe, removeRecipe, updateRecipe } from './saveRecipe';
import { useRecipes } from './useRecipes';

/** What only lasts is looked at again and again. */
const agreesToRepeat = (recipe: Recipe): Promise<boolean> =>
  eventOf(recipe)
    ? Promise.resolve(true)
    : agrees(
        'Warning!',
        'It looks like the recipe you just created could trigger every 60 seconds. Are you sure you want to proceed?',
      );

const asText = (recipe: Recipe | undefined) => (recipe ? JSON.stringify(writeRecipe(recipe)) : '');

/** All that a page holds while it edits a recipe. `args` names the stored one; without it a new one begins. */
export function useRecipeEditor(siteid: string, args: Row | undefined) {
  const { recipes, isLoaded, reload, devices, usable, isOffered } = useRecipes(siteid);
  const [edited, setEdited] = useState<Recipe>();
  const [isSaving, whileSaving] = useBusy();
  const [isGoing, whileGoing] = useBusy();
  const [isSwitching, whileSwitching] = useBusy();
  /** Saved once more, a new one must not become a second recipe. */
  const [place, setPlace] = useState(args);
  const awaited = useRef<Search<Recipe>>(undefined);
  const stored = place ? recipes.find(({ head }) => keyOf(head) === keyOf(place)) : newRecipe;
  const draft = edited ?? (isOffered ? stored : undefined);

  /** Tells when the account hasn't done it. */
  const known = async (work: Promise<boolean>): Promise<boolean> => {
    const isDone = await work;
    reloadLists(); // people may have gone back to the recipes meanwhile
    await reload();
    if (!isDone) tell(awaited.current ? notShownYet('recipe') : NOT_CONFIRMED);
    return isDone;
  };
  const store = async (given: Recipe): Promise<boolean> => {
    if (place) return updateRecipe(given);
    const making = await addRecipe(given, awaited.current);
    awaited.current = making.awaited;
    const { made } = making;
    if (!made) return false;
    const own = { ...given, head: renamed(made, recipeName(given)).head };
    setPlace(made.head);
    setEdited(own);
    return contentOf(made) === contentOf(own) || updateRecipe(own);
  };

  return {
    /** Undefined until it has been read, with what can be added to it, and when it's gone. */
    draft,
    isGone: isLoaded && !stored,
    isChanged: edited !== undefined && asText(edited) !== asText(stored),
    change(next: Recipe) {
      const problem = draft && problemOf(draft);
      if (problem !== problemOf(next)) takeBack(`warning|${problem}`);
      setEdited(next);
    },
    devices,
    usable,
    isSaving,
    isGoing,
    isSwitching,
    /** Messages without words get this one. */
    async save(message: string): Promise<boolean> {
      if (!draft) return false;
      const problem = problemOf(draft);
      if (problem) {
        tell(`warning|${problem}`);
        return false;
      }
      if (!(await agreesToRepeat(draft))) return false;
      const isStored = await whileSaving(known(store(withTidyName(withMessages(draft, message)))));
      if (isStored) setEdited(undefined);
      return isStored;
    },
    /** Takes effect at once, whatever else has been changed. */
    async enable(on: boolean): Promise<boolean> {
      if (!draft || !(await whileSwitching(known(enableRecipe(draft, on))))) return false;
      setEdited((held) => held && { ...held, head: recipeRow.write({ enabled: on }, held.head) });
      return true;
    },
    /** Asks first. */
    async remove(name: string): Promise<boolean> {
      if (!stored || !(await agreesToDelete('Recipe', name))) return false;
      return whileGoing(known(removeRecipe(stored)));
    },
    isOn: !!draft && isEnabled(draft),
  };
}

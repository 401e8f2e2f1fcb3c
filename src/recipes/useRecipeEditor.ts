import { useState } from 'react';

import { tell } from '../control/infoMessage';
import { agrees, agreesToDelete } from '../control/questions';
import { sendOrTell } from '../control/sendOrTell';
import { useBusy } from '../control/useBusy';
import { refresh } from '../data';
import { type Call, manageRecipe, type Row, recipe as recipeRow } from '../protocol';
import { problemOf } from './problems';
import { eventOf, isEnabled, keyOf, newRecipe, type Recipe, withMessages, writeRecipe } from './recipe';
import { useRecipes } from './useRecipes';

/** What only lasts is looked at again and again. */
const agreesToRepeat = (recipe: Recipe): Promise<boolean> =>
  eventOf(recipe)
    ? Promise.resolve(true)
    : agrees(
        'Warning!',
        'It looks like the recipe you just created could trigger every 60 seconds. Are you sure you want to proceed?',
      );

const indexOf = ({ head }: Recipe) => recipeRow.read(head).index;
const asText = (recipe: Recipe | undefined) => (recipe ? JSON.stringify(writeRecipe(recipe)) : '');

/** All that a page holds while it edits a recipe. `args` names the stored one; without it a new one begins. */
export function useRecipeEditor(siteid: string, args: Row | undefined) {
  const { recipes, isLoaded, reload, devices, usable } = useRecipes(siteid);
  const [edited, setEdited] = useState<Recipe>();
  const [isSaving, whileSaving] = useBusy();
  const [isGoing, whileGoing] = useBusy();
  const [isSwitching, whileSwitching] = useBusy();
  const stored = args ? recipes.find(({ head }) => keyOf(head) === keyOf(args)) : newRecipe;
  const draft = edited ?? stored;

  /** Resolves to whether the cloud has done it. */
  const order = async (command: Call): Promise<boolean> => {
    if (!(await sendOrTell(command))) return false;
    await refresh(['Recipes']);
    await reload();
    return true;
  };

  return {
    /** Undefined until it has been read, and when it's gone. */
    draft,
    isGone: isLoaded && !stored,
    isChanged: edited !== undefined && asText(edited) !== asText(stored),
    change: setEdited,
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
      const row = writeRecipe(withMessages(draft, message));
      return whileSaving(order(args ? manageRecipe.update(indexOf(draft), row) : manageRecipe.add(row)));
    },
    /** Takes effect at once, whatever else has been changed. */
    async enable(on: boolean): Promise<boolean> {
      if (!draft || !(await whileSwitching(order(manageRecipe.enable(indexOf(draft), on))))) return false;
      setEdited((held) => held && { ...held, head: recipeRow.write({ enabled: on }, held.head) });
      return true;
    },
    /** Asks first. */
    async remove(name: string): Promise<boolean> {
      if (!stored || !(await agreesToDelete('Recipe', name))) return false;
      return whileGoing(order(manageRecipe.remove(indexOf(stored))));
    },
    isOn: !!draft && isEnabled(draft),
  };
}

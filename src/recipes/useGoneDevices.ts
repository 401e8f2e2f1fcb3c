import { useState } from 'react';

import { load, useWhileShown } from '../data';
import { isShared, type Recipe } from './recipe';
import { componentOf } from './words';

/** The components that a recipe is about. What somebody else's are, this account may not know. */
const addressesOf = (recipe: Recipe): readonly string[] =>
  isShared(recipe) ? [] : [...recipe.triggers, ...recipe.actions].flatMap(({ key }) => componentOf(key)?.join() ?? []);

async function isGone(address: string): Promise<boolean> {
  const [uid = '', group = '', idx = ''] = address.split(',');
  const rows = await load(['GetCompKV', uid, group, idx]);
  return rows?.length === 0;
}

/** Tells of a recipe whether something that it needs has been removed: it can't work any more. */
export function useGoneDevices(recipes: readonly Recipe[]): (recipe: Recipe) => boolean {
  const [gone, setGone] = useState<readonly string[]>([]);
  const addresses = [...new Set(recipes.flatMap(addressesOf))];
  useWhileShown(() => {
    void Promise.all(addresses.map(isGone)).then((answers) => setGone(addresses.filter((_, i) => answers[i])));
  }, addresses.join());
  return (recipe) => addressesOf(recipe).some((address) => gone.includes(address));
}

import { brand } from '../brand/brand';
import { tell } from '../control/infoMessage';
import { shareText } from '../platform/share';
import { type Recipe, summaryOf } from './recipe';

/** Hands the idea of a recipe to other apps, with a link to it. The home behind it stays untold. */
export async function shareRecipe(recipe: Recipe): Promise<void> {
  const summary = summaryOf(recipe);
  const link = `${brand.brandWebsite}/share/recipe/${encodeURIComponent(summary)}`;
  const text = `I create an ${brand.brandName} recipe | ${summary}. Make one like it: ${link}`;
  if ((await shareText(text, `Awesome ${brand.brandName} Recipe`)) === 'copied')
    tell('info|The recipe has been copied.');
}

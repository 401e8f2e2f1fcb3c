/*
 * Lists the recipes of the chosen site as cards and opens the recipe page, for a card or for a new
 * one. `useRecipes` brings the recipes, and `useMembers` puts their rules in words and tells which
 * of them have lost their component. An interface with a head picture of its own shows that in
 * place of the note for an empty list. The button below stands there in each of these cases, even
 * while loading.
 */
import { LOCATION_NEEDED, tell } from '../../control/infoMessage';
import { PageScroll } from '../../frames/PageScroll';
import { useOwnPicture } from '../../frames/panels/ownPanels';
import { ScreenFrame } from '../../frames/ScreenFrame';
import { IconNoRecipeAndPlus } from '../../icons/life';
import { INSTALLER_SITE, keyOf } from '../../protocol';
import { isShared, type Recipe } from '../../recipes/recipe';
import { useRecipes } from '../../recipes/useRecipes';
import { about, useLifeNavigation } from '../../state/navigation';
import { useChosenSite } from '../../state/site';
import { useLife } from '../../theme/LifeTheme';
import { EmptyPage } from '../../widgets/EmptyPage';
import { LoadingPage } from '../../widgets/LoadingPage';
import { PageButton } from '../../widgets/Touch';
import { RecipeCard } from './RecipeCard';
import { useMembers } from './useMembers';

export const ACCOUNT_NEEDED = 'info|This feature requires Internet connection and farreach registration';

/** What the house does by itself: one's own recipes first, then those that others share. */
export function NuScreenRecipes() {
  const { constants } = useLife();
  const { push } = useLifeNavigation();
  const siteid = useChosenSite();
  const { recipes, isLoaded, devices, usable } = useRecipes(siteid);
  const memberOf = useMembers(siteid, recipes, usable);
  const Head = useOwnPicture('recipesHead');
  // Filtering twice keeps the order within both groups and leaves the hook's own list as it is.
  const inOrder = [...recipes.filter((each) => !isShared(each)), ...recipes.filter(isShared)];

  const open = (recipe?: Recipe) => {
    // Only a list that is known to be empty stops a new recipe; undefined devices don't. An
    // existing recipe passes, so it can still be looked at.
    if (!recipe && devices?.length === 0) return tell(ACCOUNT_NEEDED);
    if (siteid === INSTALLER_SITE) return tell(LOCATION_NEEDED);
    // Empty parameters have no `args`, which is how the recipe page knows that it shall make a new
    // one.
    push('LifeRecipe', recipe ? about(recipe.head) : {});
  };
  return (
    <ScreenFrame title="Recipes">
      {!isLoaded && <LoadingPage />}
      {isLoaded && !Head && inOrder.length === 0 && (
        <EmptyPage icon={<IconNoRecipeAndPlus />} text="No recipe has been created." />
      )}
      {isLoaded && (Head || inOrder.length > 0) && (
        <PageScroll contentContainerStyle={{ paddingBottom: constants.space.m }}>
          {Head && <Head isEmpty={inOrder.length === 0} hasFeature={devices?.length !== 0} />}
          {inOrder.map((recipe) => (
            <RecipeCard
              key={keyOf(recipe.head)}
              recipe={recipe}
              nameOfRule={(rule) => memberOf(rule).said}
              isBroken={[...recipe.triggers, ...recipe.actions].some((rule) => memberOf(rule).isGone)}
              onOpen={() => open(recipe)}
            />
          ))}
        </PageScroll>
      )}
      <PageButton title={Head ? 'Create New Recipe' : 'Add Recipe'} onPress={() => open()} />
    </ScreenFrame>
  );
}

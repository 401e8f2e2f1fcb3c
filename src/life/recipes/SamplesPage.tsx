/*
 * Shows ready-made recipes in titled groups and hands the chosen one to the caller, without
 * storing anything itself. Each sample is turned into a recipe, and `useMembers` finds names and
 * rows for what its rules are about. Those decide whether a sample becomes a card to open or just
 * a line of text. Until the groups are there a waiting page is shown, and an empty list of groups
 * offers another try.
 */
import { Text } from 'react-native';

import { HelpLink } from '../../frames/form/HelpLink';
import { MakersPicture } from '../../frames/MakersPicture';
import { PageScroll } from '../../frames/PageScroll';
import { IconLoading, IconWarning } from '../../icons/life';
import { newRecipe, type Recipe, renamed } from '../../recipes/recipe';
import type { Sample } from '../../recipes/samples';
import type { UsableRows } from '../../recipes/services';
import { isPossible } from '../../recipes/sides';
import { useSamples } from '../../recipes/useSamples';
import { useLife } from '../../theme/LifeTheme';
import { EmptyPage } from '../../widgets/EmptyPage';
import { ListHeading } from '../../widgets/ListHeading';
import { Button } from '../../widgets/Touch';
import { RecipeCard } from './RecipeCard';
import { useMembers } from './useMembers';

interface Props {
  siteid: string;
  usable: UsableRows;
  onChoose: (recipe: Recipe) => void;
}

/**
 * Begins with `newRecipe`, so that fields which a sample doesn't bring are filled as in any new
 * recipe.
 */
const asRecipe = ({ name, triggers, actions }: Sample): Recipe => ({
  ...renamed(newRecipe, name),
  triggers,
  actions,
});

/**
 * The picture is cropped to a fixed shape: 100 wide makes it 62 high. A title that only repeats
 * the recipe's name, in whatever case, is left out.
 */
function Praise({ title, picture, name }: NonNullable<Sample['praise']> & { name: string }) {
  const { styles } = useLife();
  return (
    <>
      <MakersPicture path={picture} fit="cover" style={{ width: '100%', aspectRatio: 1 / 0.62, borderRadius: 8 }} />
      {title.toLowerCase() !== name.toLowerCase() && <Text style={styles.title}>{title}</Text>}
    </>
  );
}

/** Recipes that others find useful, made for this home. What it has no devices for is only named. */
export function SamplesPage({ siteid, usable, onChoose }: Props) {
  const { styles, constants } = useLife();
  const { groups, again } = useSamples(usable);
  // Empty until the groups have come. `useMembers` is a hook and has to be called at each render,
  // so both lines stay ahead of the early returns.
  const samples = groups?.flatMap((group) => group.samples) ?? [];
  const memberOf = useMembers(siteid, samples.map(asRecipe), usable);
  if (!groups) return <EmptyPage icon={<IconLoading />} text="Looking for recipes…" />;
  if (groups.length === 0) {
    return (
      <EmptyPage icon={<IconWarning />} text="The samples can't be had at the moment.">
        <Button title="Try Again" onPress={again} />
      </EmptyPage>
    );
  }
  return (
    <>
      <PageScroll>
        {groups.flatMap(({ title, samples }) => [
          <ListHeading key={title} title={title} />,
          ...samples.map((sample) => {
            const { name, fits, praise } = sample;
            const recipe = asRecipe(sample);
            // The sample has to fit, and each of its actions must be possible with its row. Rows
            // are read after the first render, so this is judged anew whenever one arrives.
            return fits && sample.actions.every((rule) => isPossible(rule, memberOf(rule).row)) ? (
              <RecipeCard
                key={`${title} ${name}`}
                recipe={recipe}
                nameOfRule={(rule) => memberOf(rule).said}
                head={praise && <Praise {...praise} name={name} />}
                onOpen={() => onChoose(recipe)}
              />
            ) : (
              <Text key={`${title} ${name}`} style={[styles.note, { padding: constants.space.m }]}>
                {name}: your home has no device for it
              </Text>
            );
          }),
        ])}
      </PageScroll>
      <HelpLink title="What recipes can do" />
    </>
  );
}

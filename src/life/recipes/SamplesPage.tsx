import { Text } from 'react-native';

import { IconLoading, IconWarning } from '../../icons/life';
import { newRecipe, type Recipe, renamed } from '../../recipes/recipe';
import type { UsableRows } from '../../recipes/services';
import { useSamples } from '../../recipes/useSamples';
import { useLife } from '../../theme/LifeTheme';
import { ControlsScroll } from '../../widgets/ControlsScroll';
import { EmptyPage } from '../../widgets/EmptyPage';
import { ListHeading } from '../../widgets/ListHeading';
import { Button } from '../../widgets/Touch';
import { RecipeCard } from './RecipeCard';

interface Props {
  usable: UsableRows;
  onChoose: (recipe: Recipe) => void;
}

/** Recipes that others find useful, made for this home. What it has no devices for is only named. */
export function SamplesPage({ usable, onChoose }: Props) {
  const { styles, constants } = useLife();
  const { groups, again } = useSamples(usable);
  if (!groups) return <EmptyPage icon={IconLoading} text="Looking for recipes…" />;
  if (groups.length === 0) {
    return (
      <EmptyPage icon={IconWarning} text="The samples can't be had at the moment.">
        <Button title="Try Again" onPress={again} />
      </EmptyPage>
    );
  }
  return (
    <ControlsScroll showsVerticalScrollIndicator={false}>
      {groups.flatMap(({ title, samples }) => [
        <ListHeading key={title} title={title} />,
        ...samples.map(({ name, triggers, actions, fits }) => {
          const recipe = { ...renamed(newRecipe, name), triggers, actions };
          return fits ? (
            <RecipeCard key={`${title} ${name}`} recipe={recipe} onOpen={() => onChoose(recipe)} />
          ) : (
            <Text key={`${title} ${name}`} style={[styles.note, { padding: constants.space.m }]}>
              {name}: your home has no device for it
            </Text>
          );
        }),
      ])}
    </ControlsScroll>
  );
}

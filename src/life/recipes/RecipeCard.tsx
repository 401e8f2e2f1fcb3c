import { Text, View } from 'react-native';

import { IconPause, IconRecipeSetting, IconRight, IconUser } from '../../icons/life';
import { recipe as recipeRow } from '../../protocol';
import type { Rule } from '../../protocol/texts/rule';
import { badgeOf } from '../../recipes/badges';
import { isEnabled, isShared, nameOf, type Recipe, sentenceOf, titleOf } from '../../recipes/recipe';
import { useLife } from '../../theme/LifeTheme';
import { Touch } from '../../widgets/Touch';

function Badges({ rules }: { rules: readonly Rule[] }) {
  const { styles, constants } = useLife();
  const size = constants.touch * 0.7;
  return (
    <View style={[styles.row, { gap: constants.space.xs }]}>
      {rules.map((rule) => (
        <IconRecipeSetting
          key={[...rule.key, ...rule.fields].join()}
          opt={badgeOf(rule)}
          style={{ width: size, height: size }}
        />
      ))}
    </View>
  );
}

/** Why a recipe isn't simply one's own that runs. */
function stateOf(recipe: Recipe) {
  if (isShared(recipe)) return { Icon: IconUser, text: recipeRow.read(recipe.head).owner.split(' ')[0] ?? '' };
  return isEnabled(recipe) ? undefined : { Icon: IconPause, text: 'Disabled' };
}

/** A recipe as a sentence, with a picture for each of its parts. */
export function RecipeCard({ recipe, onOpen }: { recipe: Recipe; onOpen: () => void }) {
  const { styles, constants } = useLife();
  const name = nameOf(recipe);
  const sentence = sentenceOf(recipe) ?? titleOf(recipe);
  const state = stateOf(recipe);
  const dim = state && { color: constants.secondaryTextColor };
  return (
    <Touch
      label={[name, sentence, state?.text].filter(Boolean).join(', ')}
      onPress={onOpen}
      style={[
        styles.raised,
        { margin: constants.space.m, marginBottom: 0, padding: constants.space.m, gap: constants.space.s },
      ]}
    >
      <View style={[styles.row, { gap: constants.space.s }]}>
        <View style={styles.fill}>
          {!!name && <Text style={[styles.strong, dim]}>{name}</Text>}
          <Text style={[name ? styles.value : styles.text, dim]}>{sentence}</Text>
        </View>
        {state && (
          <View style={styles.centred}>
            <state.Icon style={[styles.icon, dim]} />
            <Text style={styles.note}>{state.text}</Text>
          </View>
        )}
      </View>
      <View style={[styles.row, { gap: constants.space.s, opacity: state ? 0.5 : 1 }]}>
        <Badges rules={recipe.triggers} />
        <IconRight style={styles.icon} />
        <Badges rules={recipe.actions} />
      </View>
    </Touch>
  );
}

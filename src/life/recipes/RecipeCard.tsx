import { Text, View } from 'react-native';

import { IconPause, IconRecipeSetting, IconRight, IconUser, IconWarning } from '../../icons/life';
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
function stateOf(recipe: Recipe, isBroken: boolean) {
  if (isBroken) return { Icon: IconWarning, text: 'Device is gone', warns: true };
  if (isShared(recipe)) return { Icon: IconUser, text: recipeRow.read(recipe.head).owner.split(' ')[0] ?? '' };
  return isEnabled(recipe) ? undefined : { Icon: IconPause, text: 'Disabled' };
}

interface Props {
  recipe: Recipe;
  /** Something that it needs has been removed. */
  isBroken?: boolean;
  onOpen: () => void;
}

/** A recipe as a sentence, with a picture for each of its parts. */
export function RecipeCard({ recipe, isBroken = false, onOpen }: Props) {
  const { styles, constants } = useLife();
  const name = nameOf(recipe);
  const sentence = sentenceOf(recipe) ?? titleOf(recipe);
  const { description } = recipeRow.read(recipe.head);
  const state = stateOf(recipe, isBroken);
  const dim = state && { color: constants.secondaryTextColor };
  return (
    <Touch
      label={[name, sentence, description, state?.text].filter(Boolean).join(', ')}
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
          {!!description && <Text style={styles.note}>{description}</Text>}
        </View>
        {state && (
          <View style={styles.centred}>
            <state.Icon style={[styles.icon, state.warns ? { color: constants.dangerColor } : dim]} />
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

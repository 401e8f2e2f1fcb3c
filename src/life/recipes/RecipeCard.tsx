/*
 * Draws a recipe as one pressable card: words above, and below them the pictures of its triggers,
 * an arrow and the pictures of its actions. It changes nothing. Names for the rules come in
 * through `nameOfRule`, and a press goes out through `onOpen`. `stateOf` finds at most one state,
 * which brings an icon with its text and dims the rest of the card.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import { IconPause, IconRight, IconUser, IconWarning } from '../../icons/life';
import { recipe as recipeRow } from '../../protocol';
import { isEnabled, isShared, type NameOf, type Recipe, recipeName, sentenceOf, titleOf } from '../../recipes/recipe';
import { actionSide, type Side, triggerSide } from '../../recipes/sides';
import { useLife } from '../../theme/LifeTheme';
import { Touch } from '../../widgets/Touch';
import { RuleIcon } from './RuleIcon';

function Pictures({ side, recipe }: { side: Side; recipe: Recipe }) {
  const { styles, constants } = useLife();
  const size = constants.touch * 0.7;
  return (
    <View style={[styles.row, { flexShrink: 1, flexWrap: 'wrap', gap: constants.space.xs }]}>
      {side.rulesOf(recipe).map((rule) => (
        <RuleIcon
          key={[...rule.key, ...rule.fields].join()}
          side={side}
          rule={rule}
          style={{ width: size, height: size }}
        />
      ))}
    </View>
  );
}

/** Why a recipe isn't simply one's own that runs. */
function stateOf(recipe: Recipe, isBroken: boolean) {
  // The order of these lines is their rank. A shared recipe that is broken shows the warning, and
  // one that is shared and disabled shows its owner only.
  if (isBroken) return { Icon: IconWarning, text: 'Device is gone', warns: true };
  // Takes the owner's first word: "First Last" becomes "First". A name without a space stays
  // whole.
  if (isShared(recipe)) return { Icon: IconUser, text: recipeRow.read(recipe.head).owner.split(' ')[0] ?? '' };
  // Undefined stands for one's own recipe that is enabled and whole; the card then has no icon and
  // isn't dimmed.
  return isEnabled(recipe) ? undefined : { Icon: IconPause, text: 'Disabled' };
}

interface Props {
  recipe: Recipe;
  nameOfRule: NameOf;
  /** Something that it needs has been removed. */
  isBroken?: boolean;
  /** Stands above all else. */
  head?: ReactNode;
  onOpen: () => void;
}

/** A recipe as a sentence, with a picture for each of its parts. */
export function RecipeCard({ recipe, nameOfRule, isBroken = false, head, onOpen }: Props) {
  const { styles, constants } = useLife();
  const name = recipeName(recipe);
  // When no sentence can be made the title stands in, so both the card and its label still have
  // words for the recipe.
  const sentence = sentenceOf(recipe, nameOfRule) ?? titleOf(recipe, nameOfRule);
  const { description } = recipeRow.read(recipe.head);
  const state = stateOf(recipe, isBroken);
  // Stays undefined without a state, and React Native skips that in a list of styles, so the usual
  // colours hold. A state that warns gives its icon the danger colour instead.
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
      {head}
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
        <Pictures side={triggerSide} recipe={recipe} />
        <IconRight style={styles.icon} />
        <Pictures side={actionSide} recipe={recipe} />
      </View>
    </Touch>
  );
}

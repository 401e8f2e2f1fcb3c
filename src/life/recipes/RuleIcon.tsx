import type { ComponentProps } from 'react';
import { useOwnPicture } from '../../frames/panels/ownPanels';
import { IconRecipeSetting, type LifeIconProps } from '../../icons/life';
import type { IconRecipeBlock } from '../../icons/older';
import type { Rule } from '../../protocol/texts/rule';
import { badgeOf } from '../../recipes/badges';
import type { Side } from '../../recipes/sides';
import { placeOf } from '../../recipes/words';
import { useLife } from '../../theme/LifeTheme';

interface BadgeProps extends LifeIconProps, Omit<ComponentProps<typeof IconRecipeBlock>, 'style'> {
  /** The word for its picture; the rest is for that of the older interface. */
  badge: string;
}

/** What a part of a recipe is about. The older interface's pictures tell what it's set to as well. */
export function RecipeBadge({ badge, style, ...block }: BadgeProps) {
  const Block = useOwnPicture('recipeBlock');
  const { touch } = useLife().constants;
  if (!Block) return <IconRecipeSetting opt={badge} style={style} />;
  return <Block {...block} style={style ?? { width: touch, height: touch }} />;
}

interface Props extends LifeIconProps {
  side: Side;
  rule: Rule;
}

export const RuleIcon = ({ side, rule, style }: Props) => (
  <RecipeBadge
    badge={badgeOf(rule)}
    category={placeOf(rule.key)?.category}
    title={side.optionOf(rule)?.title}
    value={side.told(rule)[1]}
    style={style}
  />
);

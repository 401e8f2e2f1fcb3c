/*
 * Pictures what a rule or a source is about. `RuleIcon` reads category, option and value from a
 * rule and passes them to `RecipeBadge`, which works without a rule as well. The badge draws the
 * interface's own block picture where there is one, and otherwise an icon chosen by title and
 * badge.
 */
import type { ComponentProps } from 'react';
import { useOwnPicture } from '../../frames/panels/ownPanels';
import { IconRecipeSetting, type LifeIconProps } from '../../icons/life';
import type { IconRecipeBlock } from '../../icons/older';
import type { Rule } from '../../protocol/texts/rule';
import type { Side } from '../../recipes/sides';
import { type Badge, placeOfMember } from '../../rules/members';
import { useLife } from '../../theme/LifeTheme';

interface BadgeProps extends LifeIconProps, Omit<ComponentProps<typeof IconRecipeBlock>, 'style'> {
  badge?: Badge;
}

/** What a part of a recipe is about. The older interface's pictures tell what it's set to as well. */
export function RecipeBadge({ badge, style, ...block }: BadgeProps) {
  const Block = useOwnPicture('recipeBlock');
  const { touch } = useLife().constants;
  if (!Block) return <IconRecipeSetting opt={block.title} about={badge} style={style} />;
  // Only this picture falls back to a square of touch size; the icon above gets `style` as it
  // came, even undefined.
  return <Block {...block} style={style ?? { width: touch, height: touch }} />;
}

interface Props extends LifeIconProps {
  side: Side;
  rule: Rule;
}

export function RuleIcon({ side, rule, style }: Props) {
  const place = placeOfMember(rule.key);
  const option = side.optionOf(rule);
  return (
    <RecipeBadge
      badge={place?.badge}
      category={place?.category}
      title={option?.key}
      value={side.told(rule)[1]}
      style={style}
    />
  );
}

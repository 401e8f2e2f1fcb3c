/*
 * Draws one rule of a recipe as a line with its picture, names, setting and note. `BinRow` around
 * it keeps track of the bin and calls the inner function with the bin, if it's out, and with a way
 * to hide it. That decides what a press on the line does.
 */
import { Text, View } from 'react-native';

import { IconRight } from '../../icons/life';
import type { Rule } from '../../protocol/texts/rule';
import { type Side, textOf } from '../../recipes/sides';
import { useLife } from '../../theme/LifeTheme';
import { BinRow } from '../../widgets/BinRow';
import { Touch } from '../../widgets/Touch';
import { RuleIcon } from './RuleIcon';
import type { Member } from './useMembers';

interface Props {
  side: Side;
  rule: Rule;
  member: Member;
  /** When it happens, or how often it's looked at. */
  note?: string;
  /** Without them it can only be looked at. */
  onOpen?: () => void;
  onRemove?: () => void;
}

/** A trigger or an action of a recipe. Drawn to the left it shows a bin. */
export function RuleLine({ side, rule, member, note, onOpen, onRemove }: Props) {
  const { styles, constants } = useLife();
  const { name, where } = member;
  const text = textOf(side, rule);
  return (
    <BinRow label={`Remove ${text}`} onRemove={onRemove}>
      {(bin, hide, actions) => {
        // While the bin is out a press hides it again instead of opening the rule, and the arrow
        // is gone. Without `onOpen` the line is disabled. Empty parts are left out of the label,
        // so it has no stray commas.
        const line = (
          <Touch
            label={[name, where, text, note].filter(Boolean).join(', ')}
            disabled={!onOpen}
            onPress={bin ? hide : onOpen}
            {...actions}
            style={[styles.row, styles.fill, { gap: constants.space.m }]}
          >
            <RuleIcon side={side} rule={rule} />
            <View style={styles.fill}>
              {!!name && <Text style={styles.strong}>{name}</Text>}
              {!!where && <Text style={styles.note}>{where}</Text>}
              <Text style={styles.value}>{text}</Text>
              {!!note && <Text style={styles.note}>{note}</Text>}
            </View>
            {!bin && onOpen && <IconRight style={styles.icon} />}
          </Touch>
        );
        // The bin stands beside the touchable line, not within it, so each has its own press.
        return (
          <View style={[styles.tallRow, { width: '100%', paddingVertical: constants.space.s }]}>
            {line}
            {bin}
          </View>
        );
      }}
    </BinRow>
  );
}

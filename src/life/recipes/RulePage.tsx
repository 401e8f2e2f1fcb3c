import { useState } from 'react';
import { Text } from 'react-native';

import { useWhileShown } from '../../data';
import { checkFeatureOnDevice } from '../../devices/firmwareFeatures';
import { FormDelete } from '../../frames/form/FormPage';
import { CellFrame } from '../../frames/lists/cell';
import { PageScroll } from '../../frames/PageScroll';
import { IconRecipeTitle } from '../../icons/life';
import { component, type Row } from '../../protocol';
import type { Rule } from '../../protocol/texts/rule';
import { conflictOf } from '../../recipes/problems';
import { delayText, type Recipe } from '../../recipes/recipe';
import {
  actionSide,
  countsOption,
  delayOption,
  otherEvent,
  repeatOption,
  repeats,
  type Side,
  textOf,
} from '../../recipes/sides';
import { componentOf, placeOfMember } from '../../rules/members';
import { type RuleOption, titleOf } from '../../rules/option';
import { useLife } from '../../theme/LifeTheme';
import { readableRepeatInt } from '../../values/days';
import { ModalRecipeSet, type Setting } from './ModalRecipeSet';
import type { Member } from './useMembers';

interface Props {
  side: Side;
  recipe: Recipe;
  /** Which of the recipe's triggers or actions; behind the last one a new one begins. */
  place: number;
  /** Without fields as long as nothing has been chosen. */
  rule: Rule;
  member: Member;
  /** What another option begins its key with. */
  start: readonly string[];
  canEmail: boolean;
  /** What an empty message says. */
  placeholder: string;
  onChange: (recipe: Recipe, rule: Rule) => void;
  onRemove: () => void;
}

interface LineProps {
  option: RuleOption;
  /** What is set; only the option that holds has it. */
  says?: string;
  onPress: () => void;
}

function OptionLine({ option, says, onPress }: LineProps) {
  const { constants } = useLife();
  const color = says === undefined ? constants.secondaryTextColor : constants.activeInkColor;
  return (
    <CellFrame
      icon={<IconRecipeTitle title={option.key} style={{ color }} />}
      name={titleOf(option)}
      note={says}
      onPress={onPress}
    />
  );
}

/** Older hubs can't tell the buttons of a wall switch apart, and nobody can tell how old some are. */
function useKnowsButtons(row: Row | undefined): boolean {
  const [knowing, setKnowing] = useState('');
  const { uid, Type } = component.read(row);
  useWhileShown(() => {
    if (Type !== 'SWITCH') return;
    void checkFeatureOnDevice(uid, 'SwitchEvent').then((knows) => setKnowing(knows ? uid : ''));
  }, `${Type} ${uid}`);
  return knowing !== '' && knowing === uid;
}

const hasNothingToSet = ({ picker }: RuleOption) => 'choices' in picker && picker.choices.length === 0;

const introductions = {
  Trigger: 'Set when you wish to trigger the recipe',
  Action: 'Set what action you wish the recipe to do',
} as const;

/** What one trigger waits for, or what one action does: everything that its component offers, and what of it holds. */
export function RulePage({ side, recipe, place, rule, member, start, canEmail, placeholder, ...answers }: Props) {
  const { styles, constants } = useLife();
  const { row, name, said } = member;
  const [setting, setSetting] = useState<Setting>();
  const event = otherEvent(recipe, side, place);
  const isChosen = rule.fields.length > 0;
  const present = isChosen ? side.optionOf(rule) : undefined;
  const knowsButtons = useKnowsButtons(row);
  const isKnown = !!row || !componentOf(rule.key);
  const offered = (
    isKnown ? side.offers({ category: placeOfMember(rule.key)?.category, row, event, canEmail }) : []
  ).filter(({ category }, i) => category !== 'Wall Switch' || i === 0 || knowsButtons);
  /** What the recipe has already is shown, whether it could be chosen again or not. */
  const options = present && !offered.some(({ key }) => key === present.key) ? [present, ...offered] : offered;
  const counts = isChosen && side !== actionSide ? countsOption(rule) : undefined;
  const hasDelay = isChosen && side === actionSide && !(present && 'hasNoDelay' in present);

  /** What it contradicts may be changed next: until then it can't be saved. */
  const conflict = isChosen && conflictOf(recipe);
  const isInConflict = conflict && conflict !== conflictOf(side.without(recipe, place));

  const change = (next: Rule) => answers.onChange(side.put(recipe, place, next), next);
  const choose = (option: RuleOption) => {
    const before = isChosen ? rule : undefined;
    const next = option.key === present?.key ? rule : side.begin(option, { member: start, name, event, before });
    if (hasNothingToSet(option)) change(next);
    else setSetting({ option, rule: next });
  };
  return (
    <PageScroll>
      <Text
        role="status"
        style={[isInConflict ? styles.strong : styles.value, { textAlign: 'center', padding: constants.space.m }]}
      >
        {isInConflict ? conflict : introductions[side.name]}
      </Text>
      {options.map((option) => (
        <OptionLine
          key={option.key}
          option={option}
          says={option.key === present?.key ? textOf(side, rule) : undefined}
          onPress={() => choose(option)}
        />
      ))}
      {counts && (
        <OptionLine
          option={counts.option}
          says={counts.says}
          onPress={() => setSetting({ option: counts.option, rule })}
        />
      )}
      {isChosen && side !== actionSide && repeats(rule, event) && (
        <OptionLine
          option={repeatOption}
          says={readableRepeatInt(Number(rule.fields[3]))}
          onPress={() => setSetting({ option: repeatOption, rule })}
        />
      )}
      {hasDelay && (
        <OptionLine
          option={delayOption}
          says={delayText(rule)}
          onPress={() => setSetting({ option: delayOption, rule })}
        />
      )}
      {isChosen && <FormDelete title={`Remove ${side.name}`} isGoing={false} onPress={answers.onRemove} />}
      <ModalRecipeSet
        setting={setting}
        side={side}
        row={row}
        event={event}
        placeholder={placeholder}
        present={said}
        onApply={(next) => {
          setSetting(undefined);
          change(next);
        }}
        onClose={() => setSetting(undefined)}
      />
    </PageScroll>
  );
}

import { useState } from 'react';
import { Text } from 'react-native';

import { useWhileShown } from '../../data';
import { checkFeatureOnDevice } from '../../devices/firmwareFeatures';
import { FormDelete } from '../../frames/form/FormPage';
import { CellFrame } from '../../frames/lists/cell';
import { IconRecipeTitle } from '../../icons/life';
import { component, type Row } from '../../protocol';
import type { Rule } from '../../protocol/texts/rule';
import { delayText, type Recipe, triggerText } from '../../recipes/recipe';
import {
  actionSide,
  countsOption,
  delayOption,
  type Option,
  otherEvent,
  repeatOption,
  repeats,
  type Side,
} from '../../recipes/sides';
import { placeOf } from '../../recipes/words';
import { useLife } from '../../theme/LifeTheme';
import { readableRepeatInt } from '../../values/days';
import { ControlsScroll } from '../../widgets/ControlsScroll';
import { ModalRecipeSet, type Setting } from './ModalRecipeSet';
import { useRuleRow } from './useRuleRow';

interface Props {
  side: Side;
  recipe: Recipe;
  /** Which of the recipe's triggers or actions. */
  place: number;
  rule: Rule;
  canEmail: boolean;
  onChange: (rule: Rule) => void;
  onRemove: () => void;
}

interface LineProps {
  title: string;
  /** What is set; only the option that holds has it. */
  says?: string;
  onPress: () => void;
}

function OptionLine({ title, says, onPress }: LineProps) {
  const { styles, constants } = useLife();
  const color = says === undefined ? constants.secondaryTextColor : constants.activeInkColor;
  return (
    <CellFrame
      icon={<IconRecipeTitle title={title} style={[styles.main_categorylist_row_icon, { color }]} />}
      name={title}
      note={says}
      onPress={onPress}
    />
  );
}

/** Older hubs can't tell the buttons of a wall switch apart. */
function useKnowsButtons(row: Row | undefined): boolean {
  const [lacking, setLacking] = useState('');
  const { uid, Type } = component.read(row);
  useWhileShown(() => {
    if (Type !== 'SWITCH') return;
    void checkFeatureOnDevice(uid, 'SwitchEvent').then((knows) => setLacking(knows === false ? uid : ''));
  }, `${Type} ${uid}`);
  return lacking === '' || lacking !== uid;
}

const hasNothingToSet = ({ picker }: Option) => 'choices' in picker && picker.choices.length === 0;

/** What one trigger waits for, or what one action does: everything that its component offers, and what of it holds. */
export function RulePage({ side, recipe, place, rule, canEmail, onChange, onRemove }: Props) {
  const { styles, constants } = useLife();
  const { row, name } = useRuleRow(rule);
  const [setting, setSetting] = useState<Setting>();
  const event = otherEvent(recipe, side, place);
  const present = side.optionOf(rule);
  const knowsButtons = useKnowsButtons(row);
  const offered = side
    .offers({ category: placeOf(rule.key)?.category, row, event, canEmail })
    .filter(({ category }, i) => category !== 'Wall Switch' || i === 0 || knowsButtons);
  /** What the recipe has already is shown, whether it could be chosen again or not. */
  const options = present && !offered.some(({ title }) => title === present.title) ? [present, ...offered] : offered;
  const counts = countsOption(rule);
  const [first] = recipe.triggers;

  const choose = (option: Option) => {
    const next = option.title === present?.title ? rule : side.begin(option, rule.key, event, name);
    if (hasNothingToSet(option)) onChange(next);
    else setSetting({ option, rule: next });
  };
  return (
    <ControlsScroll showsVerticalScrollIndicator={false}>
      <Text style={[styles.value, { textAlign: 'center', padding: constants.space.m }]}>
        {side === actionSide ? 'Set what action you wish the recipe to do' : 'Set when you wish to trigger the recipe'}
      </Text>
      {options.map((option) => (
        <OptionLine
          key={option.title}
          title={option.title}
          says={option.title === present?.title ? side.textOf(rule) : undefined}
          onPress={() => choose(option)}
        />
      ))}
      {side !== actionSide && counts && (
        <OptionLine title="Counts" says={counts.says} onPress={() => setSetting({ option: counts.option, rule })} />
      )}
      {side !== actionSide && repeats(rule, event) && (
        <OptionLine
          title="Repeat"
          says={readableRepeatInt(Number(rule.fields[3]))}
          onPress={() => setSetting({ option: repeatOption, rule })}
        />
      )}
      {side === actionSide && !(present && 'hasNoDelay' in present) && (
        <OptionLine title="Delay" says={delayText(rule)} onPress={() => setSetting({ option: delayOption, rule })} />
      )}
      <FormDelete title={`Remove ${side.name}`} isGoing={false} onPress={onRemove} />
      <ModalRecipeSet
        setting={setting}
        side={side}
        row={row}
        event={event}
        placeholder={first ? triggerText(first) : ''}
        onApply={(next) => {
          setSetting(undefined);
          onChange(next);
        }}
        onClose={() => setSetting(undefined)}
      />
    </ControlsScroll>
  );
}

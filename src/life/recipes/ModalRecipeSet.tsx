/*
 * Edits one setting of a rule in a card, on a draft that stays here until "Apply". The picker puts
 * each change into the draft and the subtitle says it in words. `apply` then looks at the receiver
 * of an e-mail and at empty messages before it hands the rule to `onApply`. Going back closes the
 * card, and the draft is lost with it.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { isEmail } from '../../account/checks';
import { ask } from '../../control/questions';
import { type Rule, valuesOf } from '../../protocol/texts/rule';
import { delayText } from '../../recipes/recipe';
import { delayOption, repeatOption, textOf } from '../../recipes/sides';
import { type RuleOption, titleOf } from '../../rules/option';
import { readableRepeatInt } from '../../values/days';
import { ModalCard, ModalOption } from '../../widgets/layers';
import { type PickerProps, RulePicker } from './RulePicker';

export interface Setting {
  option: RuleOption;
  rule: Rule;
}

interface Props extends Omit<PickerProps, 'option' | 'rule' | 'onChange'> {
  /** Undefined: closed. */
  setting: Setting | undefined;
  onApply: (rule: Rule) => void;
  onClose: () => void;
}

/** One setting of a trigger or an action. Only "Apply" takes it over. */
export const ModalRecipeSet = ({ setting, ...rest }: Props) =>
  setting && <Open key={setting.option.key} setting={setting} {...rest} />;

/**
 * `useState` takes `rule` only when this is mounted. A fresh draft therefore needs another option,
 * which changes the key above, or a closed card in between; a new `rule` under the same option
 * wouldn't arrive.
 */
function Open({ setting: { option, rule }, onApply, onClose, ...about }: Props & { setting: Setting }) {
  const { side, placeholder } = about;
  const [draft, setDraft] = useState(rule);

  /** A message without words says what has started the recipe. */
  const apply = async () => {
    const isMessage = 'page' in option.picker && option.picker.page === 'message';
    const setting = side.settingOf(draft);
    // Only the 'Email' option has a receiver to look at. For the others, and for a first value
    // that is missing, the check below is skipped.
    const [receiver = ''] = option.key === 'Email' ? valuesOf(draft) : [];
    if (receiver && !isEmail(receiver)) return void ask(receiver, ['OK'], { message: 'Please input a valid email.' });
    // Whatever isn't a message is applied even when it's blank. A message of nothing but spaces
    // counts as empty and goes on to the placeholder.
    if (!isMessage || setting.value.trim() !== '') return onApply(draft);
    if (placeholder === '') return void ask('No trigger', ['Yes'], { message: 'Please set a trigger first.' });
    await ask('No message input', ['Yes'], { message: `A default message "${placeholder}" will be applied.` });
    // Which answer was given isn't looked at: once the question resolves, the placeholder becomes
    // the message.
    onApply(setting.setValue(placeholder));
  };
  // Compared by identity, so the caller has to pass these very objects. Both settings lie beside
  // the rule's main one, which is what `textOf` puts in words.
  const subtitle =
    option === repeatOption
      ? readableRepeatInt(Number(draft.fields[3]))
      : option === delayOption
        ? delayText(draft)
        : textOf(side, draft);
  return (
    <ModalCard visible canClose title={titleOf(option)} subtitle={subtitle} onBack={onClose}>
      <View style={{ alignItems: 'center' }}>
        <RulePicker {...about} option={option} rule={draft} onChange={setDraft} />
      </View>
      <ModalOption title="Apply" onPress={() => void apply()} />
    </ModalCard>
  );
}

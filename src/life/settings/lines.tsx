/** One component for each kind of setting. */
import { type ComponentType, useRef, useState } from 'react';
import { TextInput } from 'react-native';

import { usePanel } from '../../control/panel';
import {
  chosenText,
  type Fact,
  measured,
  type Name,
  type Picker,
  type SettingsLine,
  type Stepper,
  type Switch,
  type Typed,
  valueAfter,
} from '../../control/settings';
import { useBusy } from '../../control/useBusy';
import { type OpenPage, useRefusal, useSettingsLine } from '../../control/useSettingsPage';
import { LineFrame, ValueText } from '../../frames/form/LineFrame';
import { ModalZoneAreaPad } from '../../frames/form/ModalZoneAreaPad';
import { IconLoading, IconPencil } from '../../icons/life';
import type { Row } from '../../protocol';
import { openSelection } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { validatorInputName15, validatorName15 } from '../../values/validators';
import { AdjustBtns } from '../../widgets/AdjustBtns';
import { RichSwitch } from '../../widgets/RichSwitch';
import { Touch } from '../../widgets/Touch';

interface Props<L> {
  line: L;
  isDetail?: boolean;
  warns?: boolean;
  page: OpenPage;
}

function FactLine({ line, page, ...look }: Props<Fact<unknown>>) {
  const { title, says, open } = line;
  const panel = usePanel();
  const isRefused = useRefusal(line, page);
  const [isBusy, during] = useBusy();
  const text = says?.(panel.row, page.facts) ?? '';
  const press = () => {
    if (!isBusy && !isRefused()) void during(Promise.resolve(open?.(panel, page.facts)));
  };
  return (
    <LineFrame title={title} says={text} onPress={open && press} {...look}>
      <ValueText text={text} waits={isBusy} />
    </LineFrame>
  );
}

function SwitchLine({ line, page, ...look }: Props<Switch<unknown>>) {
  const { value = false, waits, set } = useSettingsLine(line, page);
  return (
    <LineFrame title={line.title} {...look}>
      <RichSwitch
        label={line.title}
        value={value}
        loading={waits}
        onChange={async (undo) => {
          if (!(await set(!value))) undo();
        }}
      />
    </LineFrame>
  );
}

function StepperLine({ line, page, ...look }: Props<Stepper<unknown>>) {
  const { title, spoken = title, step, range } = line;
  const { row } = usePanel();
  const { value, waits, set } = useSettingsLine(line, page);
  const stepFrom = (before: number) => (change: number) => {
    const next = valueAfter(line, range(row, page.facts), before, change);
    if (next !== before) void set(next);
  };
  return (
    <LineFrame title={title} {...look}>
      <ValueText text={value === undefined ? '–' : measured(line, value)} />
      {value !== undefined && (
        <AdjustBtns label={spoken.toLowerCase()} step={step} loading={waits} onStep={stepFrom(value)} />
      )}
    </LineFrame>
  );
}

function TypedLine({ line, page, ...look }: Props<Typed<unknown>>) {
  const { title, range } = line;
  const [isOpen, setOpen] = useState(false);
  const { value, waits, isRefused, set } = useSettingsLine(line, page);
  const [min, max] = range(usePanel().row, page.facts);
  const text = value === undefined ? '–' : measured(line, value);
  return (
    <>
      <LineFrame title={title} says={text} onPress={() => setOpen(!isRefused())} {...look}>
        <ValueText text={text} waits={waits} />
      </LineFrame>
      <ModalZoneAreaPad
        visible={isOpen}
        setVisible={setOpen}
        title={title}
        subtitle={`From ${min} to ${measured(line, max)}`}
        min={min}
        max={max}
        selectedArea={value}
        setSelectedArea={(area) => void set(area)}
        unit={typeof line.unit === 'string' ? line.unit : line.unit?.[1]}
      />
    </>
  );
}

function NameLine({ line, page, ...look }: Props<Name<unknown>>) {
  const { styles, constants } = useLife();
  const { value = '', waits, isRefused, set } = useSettingsLine(line, page);
  const [typed, setTyped] = useState<string>();
  const field = useRef<TextInput>(null);

  const finish = () => {
    const name = validatorName15(typed ?? value, value);
    setTyped(undefined);
    if (name !== value) void set(name);
  };
  return (
    <LineFrame title={line.title} {...look}>
      <TextInput
        ref={field}
        aria-label={line.title}
        value={typed ?? value}
        placeholder={value}
        placeholderTextColor={constants.secondaryTextColor}
        maxLength={15}
        autoCapitalize="words"
        autoCorrect={false}
        returnKeyType="done"
        selectTextOnFocus
        underlineColorAndroid="transparent"
        onFocus={isRefused}
        onChangeText={(text) => setTyped(validatorInputName15(text, ''))}
        onSubmitEditing={finish} // a browser's field loses the focus a moment later: the page may be left by then
        onBlur={finish}
        onKeyPress={({ nativeEvent }) => nativeEvent.key === 'Escape' && setTyped(undefined)}
        style={[styles.value, { flexGrow: 1, flexShrink: 1, minWidth: 0, textAlign: 'right', height: constants.touch }]}
      />
      {waits ? (
        <IconLoading style={styles.icon} />
      ) : (
        <Touch label={`Change ${line.title.toLowerCase()}`} onPress={() => field.current?.focus()} style={styles.touch}>
          <IconPencil style={styles.icon} />
        </Touch>
      )}
    </LineFrame>
  );
}

function PickerLine({ line, page, ...look }: Props<Picker<unknown>>) {
  const { title } = line;
  const { row } = usePanel();
  const { value, waits, isRefused, set } = useSettingsLine(line, page);
  const text = chosenText(line, row, page.facts);
  const open = () => {
    if (isRefused()) return;
    const choice = typeof line.choice === 'function' ? line.choice(row, page.facts) : line.choice;
    const seenIn = { row, read: (now: Row) => line.value(now, page.facts) };
    const onChoose = (chosen: unknown) => void set(chosen);
    openSelection({ title: choice.title ?? title, choice, value, seenIn, onChoose });
  };
  return (
    <LineFrame title={title} says={text} onPress={open} {...look}>
      <ValueText text={text} waits={waits} />
    </LineFrame>
  );
}

const lines: { readonly [K in SettingsLine<unknown>['kind']]: ComponentType<Props<never>> } = {
  fact: FactLine,
  switch: SwitchLine,
  stepper: StepperLine,
  name: NameLine,
  picker: PickerLine,
  typed: TypedLine,
};

export function SettingLine({ line, page }: Pick<Props<SettingsLine<unknown>>, 'line' | 'page'>) {
  const { row } = usePanel();
  const Line = lines[line.kind] as ComponentType<Props<SettingsLine<unknown>>>;
  return <Line line={line} page={page} isDetail={line.isDetail} warns={line.warns?.(row, page.facts)} />;
}

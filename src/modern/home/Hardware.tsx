/*
 * Draws one system of the home: a header with its title and name, a line of buttons, and below
 * them the rows of the list that is open. The row's kind picks an entry of the cards table, which
 * decides the title, the buttons and whether the name can be changed; a kind without an entry has
 * no buttons and shows its kind as the title. Which list is open is kept by the parent: a button
 * hands its list up through onToggle, and it comes back as a prop. The other buttons act on the
 * control that they all share.
 */
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';

import { NOT_CONFIRMED, tell } from '../../control/infoMessage';
import { type Control, send, useControl } from '../../data';
import { Picture } from '../../icons/drawing/Picture';
import { Face, vectorImages } from '../../icons/modern';
import { entertainmentSystem, hardware, type Row } from '../../protocol';
import { useModern } from '../../theme/modern';
import { validatorName30 } from '../../values/validators';
import { TapToName } from '../../widgets/TapToName';
import { Touch } from '../../widgets/Touch';
import { CardRows } from './CardRows';
import { type Card, type CardButton, type CardList, cards } from './cards';

interface ButtonProps {
  button: CardButton;
  control: Control;
  isOpen: boolean;
  onToggle: (list: CardList) => void;
}

/**
 * A button with a list only toggles it, and its press is not called even if it has one. Without a
 * list, press gets the control.
 */
function FunctionButton({ button, control, isOpen, onToggle }: ButtonProps) {
  const { styles } = useModern();
  // caption falls back to state, so a button without a caption of its own shows its state as text.
  // The order matters: defaults are worked out from left to right, and state must be there before
  // caption uses it.
  const { face, state, caption = state, list, press } = button;
  const shown = state?.(control.row);
  // The caption may be a fixed text, a function of the row, or missing, which gives an empty
  // label.
  const text = typeof caption === 'function' ? caption(control.row) : (caption ?? '');
  return (
    <Touch
      label={text}
      aria-expanded={list && isOpen}
      onPress={() => (list ? onToggle(list) : void press?.(control))}
      style={styles.main_hardware_iconComponent}
    >
      <View style={[styles.main_hardware_iconImage, { overflow: 'hidden' }]}>
        <Face name={face} state={shown} side={styles.main_hardware_iconImage.width - 2} />
      </View>
      <Text numberOfLines={1} style={[styles.main_hardware_iconText, isOpen && { textDecorationLine: 'underline' }]}>
        {text}
      </Text>
    </Touch>
  );
}

interface NameProps {
  row: Row;
  name: string;
  rename: Card['rename'];
}

/** The system's name; a tap lets it be changed. */
function SystemName({ row, name, rename }: NameProps) {
  const { styles } = useModern();
  /** Until the hub tells it. */
  const [asked, setAsked] = useState<string>();
  // A name just typed goes before the one from the row, so the change shows without waiting for
  // the hub.
  const shown = asked ?? name;
  if (!rename) return <Text style={styles.strong}>{shown}</Text>;

  // A name that comes out of the validator unchanged sends nothing. Otherwise the new one is shown
  // first and sent after; on "ERR" it is dropped again, which brings back the row's name, and a
  // message tells of it.
  const save = async (typed: string) => {
    const next = validatorName30(typed, shown);
    if (next === shown) return;
    setAsked(next);
    if ((await send(rename(row, next))) !== 'ERR') return;
    setAsked(undefined);
    tell(NOT_CONFIRMED);
  };
  return (
    <TapToName
      label="Device Name"
      says={`Rename ${shown}`}
      text={shown}
      onDone={(typed) => void save(typed)}
      style={styles.centred}
      inputStyle={styles.input}
    >
      <Text style={styles.strong}>{shown || 'Tap to name'}</Text>
    </TapToName>
  );
}

interface Props {
  args: Row;
  /** One list is open on the whole page. */
  open: CardList | undefined;
  /**
   * The parent must hand the very same list object back as open: a button finds out whether it is
   * the open one by identity, not by title.
   */
  onToggle: (list: CardList) => void;
}

/** A system with its buttons, and the list that one of them has opened. */
export function Hardware({ args, open, onToggle }: Props) {
  const { styles } = useModern();
  // The header's name and kind come from the row passed in, while the title, the buttons and the
  // open list work on the control's row.
  const { sub, kind = '', islocal, remoteLink, name } = hardware.read(args);
  const control = useControl(args);
  const card = cards[kind];
  // The globe needs three things at once: the system isn't entertainment, it isn't local, and its
  // remoteLink contains 1, 2 or a question mark. A local system with a remoteLink of "2" gets
  // none.
  const isAfar = sub !== entertainmentSystem.group && !islocal && /[12?]/.test(remoteLink);
  return (
    <View role="group" aria-label={name}>
      <View style={styles.main_hardware_header}>
        <Text role="heading" style={styles.note}>
          {card?.title(control.row) ?? kind}
        </Text>
        {isAfar && <Picture style={[styles.icon, { width: 20, height: 20 }]} image={vectorImages.global} />}
        <SystemName row={args} name={name} rename={card?.rename} />
      </View>
      {card && (
        <ScrollView horizontal showsHorizontalScrollIndicator={false}>
          {card.buttons
            .filter((button) => button.if?.(control.row) ?? true)
            .map((button) => (
              <FunctionButton
                key={`${button.face} ${typeof button.caption === 'string' ? button.caption : ''}`}
                button={button}
                control={control}
                isOpen={!!open && button.list === open}
                onToggle={onToggle}
              />
            ))}
        </ScrollView>
      )}
      {open && <CardRows key={open.title} list={open} row={control.row} />}
    </View>
  );
}

import { useRef } from 'react';
import { Text, View } from 'react-native';

import { isLost } from '../../control/contact';
import { asItIs, nameOf } from '../../control/kind';
import { refusing } from '../../control/panel';
import { unlessRefused } from '../../control/unlessRefused';
import { useBusy } from '../../control/useBusy';
import { type Control, useControl } from '../../data';
import { Picture } from '../../icons/drawing/Picture';
import { IconLoading } from '../../icons/life';
import { vectorImages } from '../../icons/older';
import { kindOf } from '../../kinds';
import { component, entertainmentSystem, hardware, type Row } from '../../protocol';
import { isHomeLost, useApp } from '../../state/app';
import { useLife } from '../../theme/LifeTheme';
import { useOlder } from '../../theme/older';
import { validatorName30 } from '../../values/validators';
import { SidewaysScroll } from '../../widgets/SidewaysScroll';
import { TapToName } from '../../widgets/TapToName';
import type { OpenedList } from '../lists/list';
import { ButtonTile } from './ButtonTile';
import { CardRows } from './CardRows';
import { cards } from './cards';
import type { Card, CardButton } from './cards/card';

/** Stands for one component: shows what that does, and sets it going. */
function ComponentButton({ button, row }: { button: CardButton; row: Row }) {
  const control = useControl(row);
  const kind = kindOf(control.row);
  const state = kind?.motion?.(control).state ?? '';
  const press = button.press ?? (() => kind && unlessRefused(kind, control.row, () => kind.toggle?.(control)));
  return (
    <ButtonTile
      button={button}
      state={state}
      text={state}
      name={nameOf(control.row, kind)}
      aria-busy={control.loading}
      onPress={() => void press(control)}
    />
  );
}

interface ButtonProps {
  button: CardButton;
  /** What its face shows, where the system's row doesn't tell. */
  sum?: string;
  control: Control;
  isOpen: boolean;
  onToggle: (list: OpenedList) => void;
}

const useNothingNew = () => false;

function FunctionButton({ button, sum, control, isOpen, onToggle }: ButtonProps) {
  const {
    state = () => sum ?? '',
    caption = state,
    name,
    list,
    onOpen,
    press,
    only,
    useIsNew = useNothingNew,
    useShown = asItIs,
  } = button;
  const { row, reported, ordered } = control;
  /** Several changes may wait: each shows at its own button, where it makes a difference. */
  const says = (one: Row) =>
    [state, caption].map((text) => (typeof text === 'function' ? text(one, one) : text)).join();
  const isNew = useIsNew(row);
  const shown = useShown(row);
  const [isUnderWay, during] = useBusy();
  const one = only?.(row);
  if (one) return <ComponentButton button={button} row={one} />;
  return (
    <ButtonTile
      button={button}
      state={isNew ? 'new' : state(row, reported)}
      text={typeof caption === 'function' ? caption(shown, reported) : (caption ?? '')}
      name={name}
      isNew={isNew}
      aria-expanded={list && isOpen}
      aria-busy={isUnderWay || says(ordered) !== says(reported)}
      onPress={() => {
        if (!list) return void (isUnderWay || during(Promise.resolve(press?.(control))));
        if (!isOpen) onOpen?.(control);
        onToggle(list);
      }}
    />
  );
}

/** Without any members there is no button. */
function MembersButton({ useMembers, ...props }: ButtonProps & Required<Pick<CardButton, 'useMembers'>>) {
  const { button, control } = props;
  const { styles } = useOlder();
  const rows = useMembers(control.row);
  // Its place is kept: what stands beside it must not move away under a finger.
  if (!rows) return <View style={styles.main_hardware_iconComponent} />;
  const [one, another] = rows;
  if (!one) return null;
  if (!another) return <ComponentButton button={button} row={one} />;
  return <FunctionButton {...props} sum={button.sum?.(rows)} />;
}

/** Takes no name. */
const OLD_CONTROLLER = '1';
const OLD_LINK = '1';

/** The system's name; a tap lets it be changed. */
interface NameProps extends Pick<Card, 'rename'> {
  control: Control;
  /** What it is, for who can't see its name because it has none. */
  title: string;
}

function SystemName({ control: { row, change }, rename, title }: NameProps) {
  const { styles } = useOlder();
  const { name, proto } = component.read(row);
  if (!rename || proto === OLD_CONTROLLER) return <Text style={styles.strong}>{name}</Text>;

  const save = (typed: string) => {
    const next = validatorName30(typed, name);
    if (next === name) return;
    change(rename(row, next));
  };
  return (
    <TapToName
      label="Device Name"
      says={`Rename ${name || title}`}
      text={name}
      onDone={save}
      style={[styles.centred, { alignSelf: 'stretch', minWidth: 44 }]}
      inputStyle={styles.input}
    >
      <Text style={styles.strong}>{name || 'Tap to name'}</Text>
    </TapToName>
  );
}

interface Props {
  args: Row;
  /** One list is open on the whole page. */
  open: OpenedList | undefined;
  onToggle: (list: OpenedList) => void;
  /** The list has been read. */
  onOpened: (card: View | null) => void;
}

/** A system with its buttons, and the list that one of them has opened. */
export function Hardware({ args, open, onToggle, onOpened }: Props) {
  const { styles } = useOlder();
  const { styles: life } = useLife();
  const { sub, kind = '', islocal, remoteLink, name } = hardware.read(args);
  const system = useControl(args);
  const control = refusing(system, kindOf(system.row)?.refusal?.(system.row));
  const self = useRef<View>(null);
  const isStale = useApp(isLost(system.isRead ? system.reported : args.slice(0, 1)));
  const isAlone = useApp((app) => !isHomeLost(app));
  const card = cards[kind];
  const isAtHome = islocal || sub === entertainmentSystem.group;
  const isAfar = !isAtHome && /[12?]/.test(remoteLink);
  const title = card?.title(control.row) ?? kind;
  const buttons = card?.buttons.filter((button) => button.if?.(control.row, islocal) ?? true) ?? [];
  // Without its button nobody could close it.
  const isListed = buttons.some(({ list, only }) => list === open && !only?.(control.row));
  return (
    <View ref={self} role="group" aria-label={component.read(control.row).name || name || title}>
      <View style={styles.main_hardware_header}>
        <Text role="heading" aria-level={2} style={styles.note}>
          {title}
        </Text>
        {isAfar && (
          <View role="img" aria-label="Reached through the internet">
            <Picture style={[styles.icon, { width: 20, height: 20 }]} image={vectorImages.global} />
          </View>
        )}
        {isStale && isAlone && <Text style={styles.note}>Offline</Text>}
        <SystemName control={control} rename={card?.rename} title={title} />
        {control.waitsFor(component.at.name) && <IconLoading style={styles.icon} />}
      </View>
      {card && (
        <SidewaysScroll style={isStale && life.stale}>
          {buttons.map((button) => {
            const { face, caption, name: buttonName = '', list, useMembers } = button;
            const props = {
              button,
              control,
              isOpen: !!open && list === open,
              onToggle,
            };
            const key = `${face} ${typeof caption === 'string' ? caption : buttonName}`;
            return useMembers ? (
              <MembersButton key={key} useMembers={useMembers} {...props} />
            ) : (
              <FunctionButton key={key} {...props} />
            );
          })}
        </SidewaysScroll>
      )}
      {open && isListed && (
        <CardRows
          key={open.title}
          list={open}
          row={control.row}
          isOldLink={remoteLink === OLD_LINK}
          onRead={() => onOpened(self.current)}
        />
      )}
    </View>
  );
}

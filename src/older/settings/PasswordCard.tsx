import { useState } from 'react';

import { tell } from '../../control/infoMessage';
import { ask } from '../../control/questions';
import { useBusy } from '../../control/useBusy';
import { useIsOpen } from '../../control/useIsOpen';
import { acSystem, type Row } from '../../protocol';
import { openExtra } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { ModalCard, ModalOption } from '../../widgets/layers';
import { TextBox } from '../../widgets/TextBox';
import { type Access, type Answer, knock } from './access';

const PASSWORD = 'System Config Password';

/** What is told to those who stay outside. */
export const reasons: Readonly<Record<Exclude<Access, 'open'>, string>> = {
  password: 'An installer has set up this hub, and keeps its settings behind a password.',
  guest: 'Only its owner or an installer can set this system up.',
  locked: 'The air conditioner is locked, and so are the settings of its hub.',
  unknown: "Your systems can't be read at the moment.",
};

export const openLock = ([uid = '']: Row): void =>
  openExtra(acSystem.write({ Type: 'Aircon' }, [uid, acSystem.group, '0', '']), 'SystemLock');

export function explain(access: Access, row: Row): void {
  if (access === 'password')
    void ask('Settings', ['OK'], { message: 'Invalid password. Please try again later.', dismissable: true });
  else if (access === 'locked') openLock(row);
  else if (access !== 'open') tell(`${access === 'unknown' ? 'warning' : 'info'}|${reasons[access]}`);
}

interface Props {
  /** What is to be set up. */
  row: Row;
  title?: string;
  /** Nothing has to be typed, as far as is known. */
  isFree?: boolean;
  /** What people can do who are let in. */
  ways: Readonly<Record<string, (answer: Answer) => unknown>>;
  /** Which of these people may do who share the hub, too. */
  forGuests?: string;
  onClose: () => void;
}

/** Asks for one of a hub's passwords. */
export function PasswordCard({ row, title = PASSWORD, isFree = false, ways, forGuests, onClose }: Props) {
  const { constants } = useLife();
  const [typed, setTyped] = useState('');
  const [asks, setAsks] = useState(!isFree);
  const [isBusy, during] = useBusy();
  const isOpen = useIsOpen();
  const [first = ''] = Object.keys(ways);
  const [chosen, choose] = useState(first);
  const enter = async (way = first) => {
    if (isBusy) return;
    choose(way);
    const answer = await during(knock(row, typed));
    if (!isOpen()) return;
    // It has got one since, on another phone.
    if (answer.access === 'password' && !asks) return setAsks(true);
    onClose();
    if (answer.access === 'open' || (answer.access === 'guest' && way === forGuests)) ways[way]?.(answer);
    else explain(answer.access, row);
  };
  return (
    <ModalCard
      visible
      canClose
      title={title}
      subtitle={asks && title !== PASSWORD ? PASSWORD : undefined}
      onBack={onClose}
      onPressOutside={onClose}
    >
      {asks && (
        <TextBox
          label={PASSWORD}
          value={typed}
          onChangeText={setTyped}
          onSubmitEditing={() => void enter()}
          secureTextEntry
          autoFocus
          autoCapitalize="none"
          maxLength={15}
          style={{ margin: constants.space.m }}
        />
      )}
      {Object.keys(ways).map((way) => (
        <ModalOption
          key={way}
          title={way}
          disabled={isBusy}
          loading={isBusy && way === chosen}
          onPress={() => void enter(way)}
        />
      ))}
    </ModalCard>
  );
}

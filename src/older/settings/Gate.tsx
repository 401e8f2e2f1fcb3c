import { useState } from 'react';

import { tell } from '../../control/infoMessage';
import { ask } from '../../control/questions';
import { load, openSettings, refresh } from '../../data';
import { accessibleSystem, acSystem, type Row, settingsAc, settingsSystem } from '../../protocol';
import { isPassword } from '../../protocol/texts/settingsHead';
import { openExtra } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { ModalCard, ModalOption } from '../../widgets/layers';
import { TextBox } from '../../widgets/TextBox';
import { isShown, show, systemOf } from './systems';

export const NOT_READ = "warning|Your systems can't be read at the moment.";
const WRONG = 'Invalid password. Please try again later.';
const FOR_OWNERS = 'info|Only its owner or an installer can set this system up.';
const LINKED = 1;

/** Somebody else shares the hub with this account. Whoever isn't signed in stands in the house itself. */
async function isGuestAt(uid: string): Promise<boolean> {
  const systems = (await load(['AccessibleDevices'])) ?? [];
  return systems
    .map(accessibleSystem.read)
    .some((system) => system.uid === uid && !system.owned && system.access === LINKED);
}

interface Props {
  row: Row;
  onEnter: (hub: string) => void;
  onClose: () => void;
  /** The rows have changed. */
  onChange: () => void;
}

/** Whoever knows the password of a system sets up its hub, and may hide the system from the home. */
export function Gate({ row, onEnter, onClose, onChange }: Props) {
  const { constants } = useLife();
  const [typed, setTyped] = useState('');
  const { uid, name, passwords } = settingsSystem.read(row);
  const needsNone = isPassword(passwords, '');
  const system = systemOf(row);

  const isLetIn = async (): Promise<boolean> => {
    onClose();
    if (!system?.refresh) return true; // no hub has it, and so nobody a password
    if (needsNone && (await isGuestAt(uid))) {
      tell(FOR_OWNERS);
      return false;
    }
    // It may have got another password while the page was open.
    const opened = await openSettings(row, typed);
    if (opened === undefined) tell(NOT_READ);
    if (opened === false) {
      void ask('Settings', ['OK'], { message: WRONG, dismissable: true });
      await refresh([system.refresh, uid, '0']);
      onChange();
    }
    if (!opened) return false;
    const aircon = opened.find(([, group]) => group === acSystem.group);
    if (!settingsAc.read(aircon).locked) return true;
    openExtra(acSystem.write({ Type: 'Aircon' }, aircon?.slice(0, 4)), 'SystemLock');
    return false;
  };
  const enter = async () => {
    if (await isLetIn()) onEnter(uid);
  };
  const hide = async () => {
    if (!(await isLetIn())) return;
    await show(row, !isShown(row));
    onChange();
  };
  return (
    <ModalCard
      visible
      canClose
      title={name}
      subtitle={needsNone ? undefined : 'System Config Password'}
      onBack={onClose}
      onPressOutside={onClose}
    >
      {!needsNone && (
        <TextBox
          label="System Config Password"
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
      {system?.refresh && <ModalOption title="Open Settings" onPress={() => void enter()} />}
      <ModalOption title={isShown(row) ? 'Hide' : 'Unhide'} onPress={() => void hide()} />
    </ModalCard>
  );
}

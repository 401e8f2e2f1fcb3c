import { useEffect, useRef, useState } from 'react';

import { tell } from '../../control/infoMessage';
import { useBusy } from '../../control/useBusy';
import { openSettings, useRows } from '../../data';
import type { HubGateProps } from '../../frames/panels/ownPanels';
import { IconPassword } from '../../icons/life';
import { type Row, settingsSystem } from '../../protocol';
import { isPassword } from '../../protocol/texts/settingsHead';
import { maySetUp, useApp } from '../../state/app';
import { openHub } from '../../state/events';
import { useLife } from '../../theme/LifeTheme';
import { EmptyPage } from '../../widgets/EmptyPage';
import { LoadingPage } from '../../widgets/LoadingPage';
import { ModalCard, ModalOption } from '../../widgets/layers';
import { TextBox } from '../../widgets/TextBox';
import { Button } from '../../widgets/Touch';
import { NOT_READ } from './Gate';

const NEEDED = 'An installer has set up this hub, and keeps its settings behind a password.';
const WRONG = 'warning|This is not the password of the hub.';

/** One system without a password lets everybody into the settings of all. */
export const isLocked = (systems: readonly Row[]): boolean =>
  systems.length > 0 && !systems.some((row) => isPassword(settingsSystem.read(row).passwords, ''));

interface CardProps {
  systems: readonly Row[];
  onOpen: () => void;
  onClose: () => void;
}

function PasswordCard({ systems, onOpen, onClose }: CardProps) {
  const { constants } = useLife();
  const [typed, setTyped] = useState('');
  const [isBusy, during] = useBusy();
  const enter = async () => {
    const answers = await during(Promise.all(systems.map((row) => openSettings(row, typed))));
    onClose();
    if (answers.some(Array.isArray)) onOpen();
    else tell(answers.includes(undefined) ? NOT_READ : WRONG);
  };
  return (
    <ModalCard visible canClose title="System Config Password" onBack={onClose} onPressOutside={onClose}>
      <TextBox
        label="System Config Password"
        value={typed}
        onChangeText={setTyped}
        onSubmitEditing={() => isBusy || void enter()}
        secureTextEntry
        autoFocus
        autoCapitalize="none"
        maxLength={15}
        style={{ margin: constants.space.m }}
      />
      <ModalOption title="Open" onPress={() => isBusy || void enter()} />
    </ModalCard>
  );
}

/** Stands around what is an installer's work, until somebody types one of the hub's passwords. It closes with its page. */
export function HubGate({ uid, closed, children }: HubGateProps) {
  const isOpen = useApp(maySetUp(uid));
  const { rows, isSilent } = useRows(['Settings']);
  const [isAsked, ask] = useState(false);
  const hasOpened = useRef(false);
  useEffect(
    () => () => {
      if (hasOpened.current) openHub('');
    },
    [],
  );
  const systems = rows?.filter((row) => row[0] === uid) ?? [];
  if (isOpen || isSilent || (rows && !isLocked(systems))) return children;
  if (!rows) return closed ? null : <LoadingPage />;
  const open = () => {
    hasOpened.current = true;
    openHub(uid);
  };
  return (
    <>
      {closed?.(() => ask(true)) ?? (
        <EmptyPage icon={IconPassword} text={NEEDED}>
          <Button title="Enter Password" onPress={() => ask(true)} />
        </EmptyPage>
      )}
      {isAsked && <PasswordCard systems={systems} onOpen={open} onClose={() => ask(false)} />}
    </>
  );
}

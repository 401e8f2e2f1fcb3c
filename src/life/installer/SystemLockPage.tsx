/*
 * Shows whether the system is locked and changes that with a code. The lock state is read from the
 * panel's row and decides the texts, the mode of the pad and the direction of the change. The
 * button opens the pad, the pad hands the code and the days to send, and send asks for the
 * opposite state and tells how it went.
 */
import { useState } from 'react';

import { usePanel } from '../../control/panel';
import { useBusy } from '../../control/useBusy';
import { StepBody } from '../../frames/form/StepBody';
import { StepIcon } from '../../frames/form/StepIcon';
import { IconPassword } from '../../icons/life';
import { setLock } from '../../installer/systemLock';
import { acSystem } from '../../protocol';
import { maySetUp, useApp } from '../../state/app';
import { ModalPincodePad } from './ModalPincodePad';

const WRONG = 'warning|This is not the code of the lock.';
const NOT_TAKEN = 'warning|The system has not taken the lock. Please try again.';
const LATER = 'info|The system will lock on the day that you have chosen.';

/** Locks an AC system, or opens it again. */
export function SystemLockPage() {
  const { row, tell } = usePanel();
  const { locked } = acSystem.read(row);
  // Only installers lock; whoever has the code may open.
  const mayChange = useApp(maySetUp(row)) || locked;
  const [isTyping, setTyping] = useState(false);
  const [isBusy, during] = useBusy();
  const send = async (code: string, days?: number) => {
    // One call serves both directions: a locked system is sent false, an open one true.
    const isTaken = await during(setLock(row, !locked, code, days));
    // Here locked is still the value from before the request, so a refused unlocking blames the
    // code. Success is told only with days other than 0.
    if (!isTaken) tell(locked ? WRONG : NOT_TAKEN);
    else if (days) tell(LATER);
  };
  return (
    <StepBody
      picture={<StepIcon icon={<IconPassword />} />}
      title={locked ? 'The system is locked' : 'The system is open'}
      text={
        locked
          ? 'Nobody can change it until the code is entered.'
          : 'An installer can lock it: from the chosen day on nobody changes it without the code.'
      }
      next={mayChange ? { title: locked ? 'Unlock' : 'Lock', run: () => setTyping(true), isBusy } : undefined}
    >
      <ModalPincodePad
        visible={isTyping}
        setVisible={setTyping}
        isLocked={locked}
        subtitle="Choose a code of up to 6 digits, and keep it"
        onCode={(...typed) => void send(...typed)}
      />
    </StepBody>
  );
}

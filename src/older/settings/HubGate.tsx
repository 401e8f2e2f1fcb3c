import { useEffect, useRef, useState } from 'react';

import { useBusy } from '../../control/useBusy';
import { useIsOpen } from '../../control/useIsOpen';
import type { HubGateProps, HubGuardProps } from '../../frames/panels/ownPanels';
import { IconPassword } from '../../icons/life';
import { appState, maySetUp } from '../../state/app';
import { openHub } from '../../state/events';
import { EmptyPage } from '../../widgets/EmptyPage';
import { LoadingPage } from '../../widgets/LoadingPage';
import { Button } from '../../widgets/Touch';
import { type Answer, knock, useAccess } from './access';
import { explain, openLock, PasswordCard, reasons } from './PasswordCard';

/** Stands around what is an installer's work, until somebody is let in. It closes with its page. */
export function HubGate({ row, forGuests, children }: HubGateProps) {
  const [uid = ''] = row;
  const { access, isGuest } = useAccess(row) ?? {};
  const [isAsked, ask] = useState(false);
  const close = useRef(() => {});
  useEffect(() => () => close.current(), []);
  if (access === 'open') return children;
  if (!access) return <LoadingPage />;
  const open = ({ systems }: Answer) => {
    close.current = openHub(uid, systems);
  };
  return (
    <>
      <EmptyPage icon={<IconPassword />} text={reasons[access]}>
        {access === 'password' && <Button title="Enter Password" onPress={() => ask(true)} />}
        {access === 'locked' && <Button title="Unlock" onPress={() => openLock(row)} />}
      </EmptyPage>
      {isGuest && forGuests}
      {isAsked && <PasswordCard row={row} ways={{ Open: open }} onClose={() => ask(false)} />}
    </>
  );
}

/** Lets something be done at once, with the password typed on the way. */
export function HubGuard({ row, isForGuests = false, children }: HubGuardProps) {
  const [isBusy, during] = useBusy();
  const [waiting, wait] = useState<{ run: () => void }>();
  const isOpen = useIsOpen();
  const press = async (run: () => void) => {
    if (maySetUp(row)(appState())) return run();
    const { access, isGuest } = await during(knock(row));
    if (!isOpen()) return;
    if (access === 'open' || (isForGuests && isGuest)) run();
    else if (access === 'password') wait({ run });
    else explain(access, row);
  };
  return (
    <>
      {children((run) => () => void press(run), isBusy)}
      {waiting && <PasswordCard row={row} ways={{ Open: waiting.run }} onClose={() => wait(undefined)} />}
    </>
  );
}

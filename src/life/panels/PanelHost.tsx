import { type PropsWithChildren, useEffect, useEffectEvent, useState } from 'react';
import { NO_ANSWER, useInfoMessage } from '../../control/infoMessage';
import { type HeaderParts, PanelContext } from '../../control/panel';
import { useSceneMember } from '../../control/useSceneMember';
import { useControl } from '../../data';
import { kindOf } from '../../kinds';
import type { Row } from '../../protocol';
import { type Draft, type NameOf, useHandedOver } from '../../state/handovers';
import { ModalInfoBar } from '../../widgets/ModalInfoBar';

/** Warns when the component doesn't answer its hub, be it from the start or later on. */
function useWarning(tell: (message: string) => void, answers: boolean) {
  const warn = useEffectEvent(tell);
  useEffect(() => {
    if (!answers) warn(NO_ANSWER);
  }, [answers]);
}

interface Props {
  /** The component's row, as far as the route knows it. */
  args: Row;
  /** When a scene's editor has opened the page. */
  draft?: NameOf<Draft>;
}

/**
 * Gives a page its component: kept fresh, changed on one road, with the messages that belong to it. All within get at it
 * through `usePanel()`. For another component it needs another `key`.
 */
export function PanelHost({ args, draft, children }: PropsWithChildren<Props>) {
  const member = useHandedOver(draft);
  const control = useControl(args, { polls: !member });
  const { reported, isRead } = control;
  const kind = kindOf(member?.row ?? reported);
  const edited = useSceneMember(member, kind, control);

  const [info, tell, resetInfoFn] = useInfoMessage();
  useWarning(tell, !!member || !isRead || (kind?.answers?.(reported) ?? true));
  const [header, setHeader] = useState<HeaderParts>({});

  return (
    <PanelContext value={{ ...control, ...edited, kind, inScene: !!edited, tell, header, setHeader }}>
      {children}
      <ModalInfoBar info={info} resetInfoFn={resetInfoFn} />
    </PanelContext>
  );
}

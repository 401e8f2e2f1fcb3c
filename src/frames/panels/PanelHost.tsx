import { type PropsWithChildren, useState } from 'react';
import { useContact } from '../../control/contact';
import { type Message, NO_ANSWER, tell, useHubLost, useWhileTold } from '../../control/infoMessage';
import { type HeaderAction, PanelContext, refusing } from '../../control/panel';
import { useSceneMember } from '../../control/useSceneMember';
import { useControl } from '../../data';
import { kindOf } from '../../kinds';
import type { Row } from '../../protocol';
import { type Draft, type NameOf, useHandedOver } from '../../state/handovers';

interface Props {
  /** The component's row, as far as the route knows it. */
  row: Row;
  /** When a scene's editor has opened the page. */
  draft?: NameOf<Draft>;
  entrypage?: string;
}

/**
 * Gives a page its component: kept fresh, changed on one road, with the messages that belong to it. All within get at it
 * through `usePanel()`. For another component it needs another `key`.
 */
export function PanelHost({ row, draft, entrypage, children }: PropsWithChildren<Props>) {
  const member = useHandedOver(draft);
  const control = useControl(row, { polls: !member });
  const { reported, isRead } = control;
  const kind = kindOf(member?.row ?? reported);
  const edited = useSceneMember(member, kind, control);
  const { row: system } = useControl(kind?.system?.(reported) ?? row, { polls: !!kind?.system && !member });
  const refusal = edited ? undefined : kind?.refusal?.(reported, system);

  const contact = useContact(reported, kind);
  const fault = kind?.fault?.(reported);
  const trouble: Message = fault ? `warning|${fault}` : NO_ANSWER;
  const problem = { good: '' as const, trouble, lost: useHubLost(reported) }[contact];
  useWhileTold((!member && isRead && problem) || '');
  const [action, setAction] = useState<HeaderAction>();

  return (
    <PanelContext
      value={{
        ...(edited ?? refusing(control, refusal)),
        ...{ kind, refusal, entrypage, inScene: !!edited, isStale: !edited && contact === 'lost' },
        ...{ tell, action, setAction },
      }}
    >
      {children}
    </PanelContext>
  );
}

import { type PropsWithChildren, useEffect, useEffectEvent, useState } from 'react';

import { type Control, load, useControl, usePinDev } from '../data';
import type { Call, Row } from '../native';
import { deviceSystem } from '../protocol';
import { rowAfter } from '../protocol/outcome';
import { useApp } from '../state/app';
import { closeDraft, draftRow } from '../state/drafts';
import { LOCATION_NEEDED, NOT_CONFIRMED, useInfoMessage } from '../widgets/infoMessage';
import { ModalInfoBar } from '../widgets/ModalInfoBar';
import { type HeaderParts, type Panel, PanelContext, type PanelKind } from './panel';

const NO_ANSWER = 'warning|The device is likely unpowered or encounting communication issue.';
const CPU_DETECTED = deviceSystem.at.CpuDetected;

/** Whether the hub keeps settings of a scene's members; older ones store what the device shows at the moment. */
async function keepsMemberSettings([uid = '']: Row): Promise<boolean> {
  const [system] = (await load(['GetCompKV', uid, '3', '0'])) ?? [];
  return !!system?.[CPU_DETECTED];
}

/** Holds the values of a scene's member while its panel is open, and hands them back when it closes. */
function useDraft(name: string | undefined, { summary, sendsInOldScenes }: Partial<PanelKind>, { change }: Control) {
  const [given] = useState(() => draftRow(name));
  const [row, setRow] = useState(given);

  const handBack = useEffectEvent(() => {
    if (name && given && row) closeDraft(name, summary?.(row, given) ?? row);
  });
  useEffect(() => () => handBack(), []);

  if (!given || !row) return undefined;
  return {
    row,
    async change(command: Call) {
      setRow((held) => held && rowAfter(held, command));
      if (sendsInOldScenes && !(await keepsMemberSettings(given))) change(command);
    },
  };
}

interface Props {
  /** The component's row, as far as the route knows it. */
  args: Row;
  /** Name of the draft, when a scene's editor has opened the panel. */
  draft?: string;
  kind?: PanelKind;
  setHeader: (parts: HeaderParts) => void;
}

/** Gives a panel its component: kept fresh, changed on one road, with the messages that belong to it. */
export function PanelHost({ args, draft, kind = {} as PanelKind, setHeader, children }: PropsWithChildren<Props>) {
  const control = useControl(args, { polls: !draft });
  const edited = useDraft(draft, kind, control);
  const [info, tell, resetInfoFn] = useInfoMessage();
  const { reported, timedOut, dismiss } = control;

  const warn = useEffectEvent(tell);
  const answers = edited || !kind.answers || kind.answers(reported);
  useEffect(() => {
    if (!answers) warn(NO_ANSWER);
  }, [answers]);

  const panel: Panel = {
    row: edited?.row ?? control.row,
    reported: edited?.row ?? reported,
    roomId: reported[5] ?? '',
    loading: !edited && control.loading,
    waitsFor: (field) => !edited && control.waitsFor(field),
    change: (command, options) => (edited ? void edited.change(command) : control.change(command, options)),
    inScene: !!edited,
    tell,
    setHeader,
  };
  return (
    <PanelContext value={panel}>
      {children}
      <ModalInfoBar info={timedOut ? NOT_CONFIRMED : info} resetInfoFn={() => (timedOut ? dismiss() : resetInfoFn())} />
    </PanelContext>
  );
}

/** Pins the panel's component to the home of the chosen location. */
export function usePanelPin({ reported, tell }: Panel) {
  const siteid = useApp((app) => app.selectedsiteid);
  const [pinned, togglePinToHome] = usePinDev(siteid, reported);
  return [pinned, () => togglePinToHome(() => tell(LOCATION_NEEDED))] as const;
}

/** What a settings page holds while it shows a component, and each of its lines. */
import { useEffect, useRef } from 'react';

import { isNear } from '../data';
import { mayChangeAll, useApp } from '../state/app';
import { type Message, takeBack } from './infoMessage';
import { usePanel } from './panel';
import type { ChangeableLine, Held, SettingsPage } from './settings';

const FOR_INSTALLERS = 'info|Only an installer can change this.';
export const TOO_FAR = 'info|Please connect to the same network as your hub to change this.';

/** What its lines go by. */
export interface OpenPage {
  isLocal?: boolean;
  facts: unknown;
}

const useNothing = () => undefined;

/** For another page it needs another `key`. */
export function useSettingsPage({ useFacts = useNothing, isLocal }: SettingsPage): OpenPage {
  const { reported } = usePanel();
  return { isLocal, facts: useFacts(reported) };
}

/** Why the last press came to nothing. */
let lastReason: Message | undefined;

/** Whether it can't be done now: then the user is told why, until something else can be. */
export function useRefusal(
  { changedBy, fromAfar, refuses }: Partial<ChangeableLine<unknown>>,
  { isLocal, facts }: OpenPage,
) {
  const { row, tell } = usePanel();
  const isInstaller = useApp(mayChangeAll(row));
  const [uid = ''] = row;
  return () => {
    const isTooFar = isLocal && !fromAfar && !isNear(uid);
    const reason = (changedBy && !isInstaller && FOR_INSTALLERS) || (isTooFar && TOO_FAR) || refuses?.(row, facts);
    if (reason) tell(reason);
    else if (lastReason) takeBack(lastReason);
    lastReason = reason || undefined;
    return !!reason;
  };
}

/** A line that can be changed, as it stands now. */
export function useSettingsLine<Value>(line: Held<Value, unknown>, page: OpenPage) {
  const { facts } = page;
  const panel = usePanel();
  const { row, reported, ordered, refusal } = panel;
  const refuses = () => refusal ?? line.refuses?.(row, facts);
  const isRefused = useRefusal({ ...line, refuses }, page);
  // A page to choose on answers later: what is sent along must be right then.
  const now = useRef(panel);
  useEffect(() => {
    now.current = panel;
  });
  return {
    value: line.value(row, facts),
    waits: line.waits?.(row, facts) ?? line.value(ordered, facts) !== line.value(reported, facts),
    isRefused,
    /** Resolves to whether anything was changed. */
    set: async (value: Value) => !isRefused() && (await line.set(now.current, value, facts)) !== false,
  };
}

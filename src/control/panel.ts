/** What a control panel works with, whatever kind of component it shows. */
import { createContext, use, useEffect, useEffectEvent } from 'react';

import type { Changeable, ChangeOptions } from '../data';
import type { Call } from '../protocol';
import { type Message, tell } from './infoMessage';
import type { Kind } from './kind';
import type { Subject } from './settings';

export type HeaderIcon =
  | 'settings'
  | 'settingsWithWarning'
  | 'order'
  | 'add'
  | 'records'
  | 'calendar'
  | 'next'
  | 'done'
  | 'charts'
  | 'calculator'
  | 'dashboard';

/** The one button at the right end of a header. */
export interface HeaderAction {
  icon: HeaderIcon;
  onPress: () => void;
}

export interface Panel extends Subject {
  /** What is known of such components; undefined: nothing. */
  kind?: Kind;
  /** Why nothing of it may be changed at present. Who changes it all the same only hears that. */
  refusal?: Message;
  /** In a scene's editor it changes what the scene will set, and nothing goes out. */
  change(command: Call, options?: ChangeOptions): void;
  /** Which of its pages to begin with. */
  entrypage?: string;
  /** The panel edits a member of a scene: no pins, no settings, nothing that only a live component has. */
  inScene: boolean;
  /** What it shows may be old: its hub can't be reached. */
  isStale: boolean;
  /** What the panel has put into its screen's header; see `usePanelAction`. */
  action: HeaderAction | undefined;
  setAction(action: HeaderAction | undefined): void;
}

/** A component that for this reason takes no changes: whoever tries is told. */
export const refusing = <C extends Changeable>(control: C, reason: Message | undefined): C =>
  reason ? { ...control, change: () => tell(reason) } : control;

const Context = createContext<Panel | undefined>(undefined);
export const PanelContext = Context.Provider;

/** The component of the panel, for all in it. */
export function usePanel(): Panel {
  const panel = use(Context);
  if (!panel) throw new Error('usePanel: no PanelHost above');
  return panel;
}

/** The panel's own button takes the place of its screen's for as long as the panel shows. */
export function usePanelAction({ icon, onPress }: HeaderAction): void {
  const { setAction } = usePanel();
  const press = useEffectEvent(onPress);
  useEffect(() => {
    setAction({ icon, onPress: () => press() });
    return () => setAction(undefined);
  }, [setAction, icon]);
}

import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

import { askBeforeReload, historyBeforeReload } from '../platform/reload';
import { isShutOut } from '../state/app';
import { ask } from './questions';

/** Whether changes may be lost. */
export const asksToLeave = async (signal?: AbortSignal): Promise<boolean> => {
  const message = 'Would you like to leave without saving ?';
  const options = { message, dismissable: true, destructive: 'Leave', signal } as const;
  return (await ask('Changes Not Saved', ['Leave', 'Stay'], options)) === 'Leave';
};

/** Lets go of the pages with changes that aren't saved, wherever in the stack they lie. */
const unsaved = new Set<() => void>();

/** What nobody has asked for doesn't close them. */
export const isWorkOpen = (): boolean => unsaved.size > 0;

/** Whoever has said so leaves without another question. */
export const abandonWork = (): void => {
  for (const letGo of unsaved) letGo();
};

/** Aborted once all is saved. */
let closing: AbortController | undefined;

/**
 * For what closes all pages and does something besides: it may begin when this is true, and must then close them at once.
 * What is being saved while people are asked about it closes by itself.
 */
export async function pagesMayClose(): Promise<boolean> {
  closing = new AbortController();
  if (isWorkOpen() && !(await asksToLeave(closing.signal)) && isWorkOpen()) return false;
  abandonWork();
  return true;
}

/**
 * Asks before changes are lost, whichever way the page is left. A page may lie over the edited one: `closeOver` closes it
 * first. The result leaves without a question, back or by `go`: everything is saved. It does nothing once people have gone
 * on by themselves.
 */
export function useLeaveGuard(isChanged: boolean, closeOver?: () => void): (go?: () => void) => void {
  const { goBack, canGoBack, dispatch, isFocused } = useNavigation();
  const isFree = useRef(false);
  const question = useRef<AbortController>(undefined);

  usePreventRemove(isChanged || !!closeOver, ({ data: { action } }) => {
    // Nobody is signed in any more: there is nothing left to save to.
    if (isFree.current || isShutOut()) return dispatch(action);
    // A browser's "back" to what lay there before a reload comes as a new stack of pages, whose parts have no keys yet.
    const isNew = action.type === 'RESET' && !(action.payload && 'key' in action.payload);
    const history = isNew ? historyBeforeReload : undefined;
    const go = () => {
      if (!history) return dispatch(action);
      isFree.current = true;
      history.leave();
    };
    const isBack = !!history || action.type === 'GO_BACK';
    if (!isChanged && !(closeOver && isBack)) return dispatch(action);
    history?.stay();
    if (closeOver && isBack) return closeOver();
    question.current = new AbortController();
    void asksToLeave(question.current.signal).then((leaves) => leaves && go());
  });

  useEffect(() => {
    if (!isChanged) return;
    const letGo = () => {
      isFree.current = true;
    };
    unsaved.add(letGo);
    const endAsking = askBeforeReload();
    return () => {
      unsaved.delete(letGo);
      if (!isWorkOpen()) closing?.abort();
      endAsking();
      question.current?.abort(); // there is nothing left to lose
    };
  }, [isChanged]);

  const back = () => {
    if (canGoBack()) goBack();
  };
  return (go = back) => {
    if (!isFocused()) return;
    isFree.current = true;
    question.current?.abort(); // asked while it was being saved
    go();
  };
}

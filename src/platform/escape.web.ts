import { useEffect, useEffectEvent } from 'react';

const open: object[] = [];

/** A press on the browser's own "back", as far as it can be held up. The app's ways back never are. */
const isBack = ({ navigationType, userInitiated, cancelable, destination }: NavigateEvent): boolean =>
  navigationType === 'traverse' &&
  userInitiated &&
  cancelable &&
  destination.index < (globalThis.navigation.currentEntry?.index ?? 0);

/** Only the layer on top hears of the Escape key and of the browser's "back", and not the menu or the page beneath it. */
export function useEscape(isOpen: boolean, onBack: () => void): void {
  const goBack = useEffectEvent(onBack);
  useEffect(() => {
    if (!isOpen) return;
    const layer = {};
    open.push(layer);
    const listening = new AbortController();
    const { signal } = listening;
    const answer = (event: Event) => {
      if (open.at(-1) !== layer) return;
      event.stopImmediatePropagation();
      event.preventDefault();
      goBack();
    };
    addEventListener('keyup', (event) => event.key === 'Escape' && answer(event), { capture: true, signal });
    // Older browsers lack it, and leave the page.
    const history: Navigation | undefined = globalThis.navigation;
    history?.addEventListener('navigate', (event) => isBack(event) && answer(event), { signal });
    return () => {
      listening.abort();
      open.splice(open.indexOf(layer), 1);
    };
  }, [isOpen]);
}

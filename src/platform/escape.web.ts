import { useEffect, useEffectEvent } from 'react';

const open: object[] = [];

/** Only the layer on top hears of the Escape key, and not the menu beneath it. */
export function useEscape(isOpen: boolean, onBack: () => void): void {
  const goBack = useEffectEvent(onBack);
  useEffect(() => {
    if (!isOpen) return;
    const layer = {};
    open.push(layer);
    const onKeyUp = (event: KeyboardEvent) => {
      if (event.key !== 'Escape' || open.at(-1) !== layer) return;
      event.stopImmediatePropagation();
      goBack();
    };
    addEventListener('keyup', onKeyUp, true);
    return () => {
      removeEventListener('keyup', onKeyUp, true);
      open.splice(open.indexOf(layer), 1);
    };
  }, [isOpen]);
}

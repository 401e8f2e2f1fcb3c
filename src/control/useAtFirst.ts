import { useEffect, useEffectEvent } from 'react';

/** Does something once, as the page opens. */
export function useAtFirst(action: () => unknown): void {
  const act = useEffectEvent(action);
  useEffect(() => void act(), []);
}

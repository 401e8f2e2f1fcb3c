import { useEffect, useEffectEvent } from 'react';

import type { Row } from '../protocol';
import { componentKey, onEachRead } from './components';

/**
 * Runs `onRead` at first and whenever the component has been read, also when its row is the same: for what is looked up
 * along with it. Whoever polls the component sets the pace.
 */
export function useEachRead(row: Row, onRead: () => unknown) {
  const key = componentKey(row);
  const run = useEffectEvent(onRead);
  useEffect(() => {
    run();
    return onEachRead(key, () => run());
  }, [key]);
}

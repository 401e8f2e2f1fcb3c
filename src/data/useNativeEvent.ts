import { useEffect, useEffectEvent } from 'react';

import { onNativeEvent } from '../native';
import type { EventName, EventValue } from '../protocol/events';

/** Listens to an event of the native library for as long as the component lives, always with the newest handler. */
export function useNativeEvent<N extends EventName>(name: N, handler: (value: EventValue<N>) => void): void {
  const handle = useEffectEvent(handler);
  useEffect(() => onNativeEvent(name, (value) => handle(value)), [name]);
}

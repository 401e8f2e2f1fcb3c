import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { life } from '../data';

/**
 * A request to the cloud that an event answers: `ask(saveUserInfo())`, and `end()` once the event is there. `onFailure` is
 * called when the request is refused, or when nothing comes of it.
 */
export function useRequest(onFailure: () => unknown) {
  const [isWaiting, setWaiting] = useState(false);
  /** What nobody has answered yet. It fails once: the refusal may come just as people give up. */
  const open = useRef<Promise<boolean>>(undefined);
  const end = (): boolean => {
    const wasOpen = open.current !== undefined;
    open.current = undefined;
    setWaiting(false);
    return wasOpen;
  };
  const fail = () => {
    if (end()) void onFailure();
  };
  const giveUp = useEffectEvent(fail);
  useEffect(() => {
    if (!isWaiting) return;
    const timer = setTimeout(() => giveUp(), life.timeoutMsecShort);
    return () => clearTimeout(timer);
  }, [isWaiting]);

  return {
    isWaiting,
    /** Gets whether the request was taken. */
    async ask(request: Promise<boolean>): Promise<void> {
      open.current = request;
      setWaiting(true);
      if (!(await request) && open.current === request) fail();
    },
    /** Gives whether anybody was waiting: of two events that tell the same, the second finds nobody. */
    end,
  };
}

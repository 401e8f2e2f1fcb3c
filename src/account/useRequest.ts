import { useEffect, useEffectEvent, useState } from 'react';

import { life } from '../data';

/**
 * A request to the cloud that an event answers: `ask(saveUserInfo())`, and `end()` once the event is there. `onFailure` is
 * called when the request is refused, or when nothing comes of it.
 */
export function useRequest(onFailure: () => unknown) {
  const [isWaiting, setWaiting] = useState(false);
  const fail = () => {
    setWaiting(false);
    void onFailure();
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
      setWaiting(true);
      if (!(await request)) fail();
    },
    end: () => setWaiting(false),
  };
}

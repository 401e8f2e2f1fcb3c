import { life, reportFailure, useIntervalWhileShown, usePolled } from '../data';
import type { Row } from '../protocol';
import { askCloudDoor, setHoliday } from './vendorCloud';

interface Holiday {
  /** Undefined: the maker's cloud doesn't tell. */
  isOn?: boolean;
  /** What was asked for, and when: it waits until the cloud says so. */
  asked?: { on: boolean; since: number };
}

/** The holiday mode of another maker's garage door. */
export function useHoliday(row: Row) {
  const [{ isOn, asked }, setHeld] = usePolled<Holiday>({});

  useIntervalWhileShown(async () => {
    const door = await askCloudDoor(row);
    const now = door?.isOnline ? door.isOnHoliday : undefined;
    let isLate = false;
    setHeld((held) => {
      if (!held.asked) return held.isOn === now ? held : { isOn: now };
      isLate = now !== held.asked.on && performance.now() - held.asked.since > life.timeoutMsecShort;
      return now === held.asked.on || isLate ? { isOn: now } : held;
    });
    if (isLate) reportFailure(row);
  }, life.updtMilliSecs / 3);

  return {
    isOn: asked?.on ?? isOn,
    waits: !!asked,
    async toggle() {
      if (isOn === undefined || asked) return;
      setHeld(() => ({ isOn, asked: { on: !isOn, since: performance.now() } }));
      if (await setHoliday(row, !isOn)) return;
      setHeld(() => ({ isOn }));
      reportFailure(row);
    },
  };
}

import { useState } from 'react';

import { startOfDay } from '../values/dates';
import { useIntervalWhileShown } from './useWhileShown';

const MINUTE = 60_000;

/** The present day, from its midnight on. Wall tablets show a page for weeks: what it calls "Today" must not stay that. */
export function useToday(): Date {
  const [today, setToday] = useState(() => startOfDay(new Date()));
  useIntervalWhileShown(() => {
    const now = startOfDay(new Date());
    setToday((held) => (held.getTime() === now.getTime() ? held : now));
  }, MINUTE);
  return today;
}

/** How long a sleep timer still runs. Rows only tell how long it was set for; the maker's log tells when. */
import { useState } from 'react';

import { AC_SYSTEM, type SystemLog, useIntervalWhileShown, useSystemLog } from '../data';
import { acunitSleepTimerIntMap } from '../protocol/words/acNames';
import { isObject } from '../values/parse';
import { isSleepTimerOn } from './labels';

const MINUTE = 60_000;

const startsIn = (log: SystemLog | undefined): unknown => {
  const system = isObject(log?.datasets) && log.datasets[AC_SYSTEM];
  return isObject(system) ? system.SleepTimer : undefined;
};

/** The timer that was started last. */
export function latestSleepTimer(log: SystemLog | undefined): { minutes: number; endsAt: number } | undefined {
  const entries = Object.entries(startsIn(log) ?? {}).flatMap(([minutes, starts]) =>
    (Array.isArray(starts) ? starts : []).map((start) => ({ minutes: Number(minutes), start: Number(start) })),
  );
  const latest = entries.reduce<(typeof entries)[number] | undefined>(
    (last, entry) => (last && last.start > entry.start ? last : entry),
    undefined,
  );
  if (!log || !latest) return undefined;
  const endsAt = log.start.getTime() + latest.start * 1000 + latest.minutes * MINUTE;
  return { minutes: latest.minutes, endsAt };
}

/** Undefined once it's over. */
export function countdownText(endsAt: number, now: number): string | undefined {
  const minutes = Math.round((endsAt - now) / MINUTE);
  if (!(minutes >= 0)) return undefined;
  const [count, unit] = minutes >= 60 ? [Math.round(minutes / 60), 'Hour'] : [minutes, 'Minute'];
  return `${count} ${unit}${count > 1 ? 's' : ''}`;
}

/** When the value changed last; 0 for the one that was there from the start. */
function useChangeTime(value: string | undefined): number {
  const [held, setHeld] = useState({ value, at: 0 });
  if (value === undefined || value === held.value) return held.at;
  const next = { value, at: held.value === undefined ? 0 : Date.now() };
  setHeld(next);
  return next.at;
}

/** For the timer that the AC system's row shows; undefined when none runs, or when the log doesn't know it. */
export function useSleepCountdown(uid: string, timer: string | undefined): string | undefined {
  const [now, setNow] = useState(Date.now);
  const changedAt = useChangeTime(timer);
  useIntervalWhileShown(() => setNow(Date.now()), MINUTE / 2);

  const isOn = isSleepTimerOn(timer);
  const today = useSystemLog(isOn ? { uid, type: 'events' } : undefined, timer);
  const isOlder = today && !startsIn(today);
  const before = useSystemLog(isOlder ? { uid, type: 'events', back: 1 } : undefined, timer);

  const latest = latestSleepTimer(isOlder ? before : today);
  const isOfBefore = !!latest && latest.endsAt - latest.minutes * MINUTE < changedAt - MINUTE;
  const set: Readonly<Record<string, string>> = acunitSleepTimerIntMap;
  if (!isOn || !latest || isOfBefore || latest.minutes !== Number(set[timer ?? ''])) return undefined;
  return countdownText(latest.endsAt, now);
}

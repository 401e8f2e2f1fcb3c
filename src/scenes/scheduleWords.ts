import type { SceneSchedule } from '../protocol/texts/sceneSchedule';
import type { ClockTime, Times } from '../protocol/texts/schedule';
import { intToTime } from '../values/dates';

/** "07:05"; "Not Set" without a time. */
export const clockWords = (time: ClockTime | undefined): string =>
  time ? `${intToTime(time.hour)}:${intToTime(time.minute)}` : 'Not Set';

/** When it starts and stops: "Start at 07:05", "07:05 - 21:30". */
export function timesWords({ start, stop }: Times): string {
  if (start && stop) return `${clockWords(start)} - ${clockWords(stop)}`;
  if (start) return `Start at ${clockWords(start)}`;
  return stop ? `End at ${clockWords(stop)}` : 'Not Set';
}

const EVERY_DAY = 127;

/** Without a day it never runs, and isn't on. With its first days it is. */
export const withDays = (schedule: SceneSchedule, days: number): SceneSchedule => ({
  ...schedule,
  enabled: days > 0 && (schedule.enabled || schedule.days === 0),
  days,
});

/** With its first time a schedule also gets its days, and is on: nobody sets a time for nothing. */
export function withTimes(schedule: SceneSchedule, times: Times): SceneSchedule {
  const isNew = !schedule.times.start && !schedule.times.stop;
  const isSet = !!times.start || !!times.stop;
  return {
    enabled: isSet && (isNew || schedule.enabled),
    times,
    days: isNew && schedule.days === 0 ? EVERY_DAY : schedule.days,
  };
}

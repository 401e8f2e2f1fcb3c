/** Days of the week as one number: Sunday 1, Monday 2, Tuesday 4 … Saturday 64. */
import { chartLabels } from './chartLabels';

const SUNDAY = 1;

/** Seven texts "1" or "0", Sunday first. */
export const repeatToDaysArr = (mask: number): string[] =>
  chartLabels.weekdayNames.map((_, day) => (mask & (SUNDAY << day) ? '1' : '0'));

const wholeNames: Readonly<Record<number, string>> = { 0: 'Not Set', 62: 'Weekdays', 65: 'Weekends', 127: 'Everyday' };

export function readableRepeatInt(mask: number): string {
  const mondayFirst = [1, 2, 3, 4, 5, 6, 0];
  const days = mondayFirst.filter((day) => mask & (SUNDAY << day)).map((day) => chartLabels.weekdayAbbrs3[day]);
  return wholeNames[mask] ?? days.join(',');
}

/** The same flags in the order of `names`: pickers show days in the order in which the record holds them. */
export const weekdayOrder = <T>(
  flags: Readonly<Record<string, T>>,
  names: readonly string[] = chartLabels.weekdayAbbrs,
): Record<string, T> => Object.fromEntries(names.flatMap((name) => (name in flags ? [[name, flags[name] as T]] : [])));

/** Days of the week as one number: Sunday 1, Monday 2, Tuesday 4 … Saturday 64. */
import { chartLabels } from './chartLabels';

const SUNDAY = 1;
/** The weekdays as lists show them; Sunday is 0. */
export const mondayFirst = [1, 2, 3, 4, 5, 6, 0];

const wholeNames: Readonly<Record<number, string>> = { 0: 'Not Set', 62: 'Weekdays', 65: 'Weekends', 127: 'Everyday' };

export function readableRepeatInt(mask: number): string {
  const days = mondayFirst.filter((day) => mask & (SUNDAY << day)).map((day) => chartLabels.weekdayAbbrs3[day]);
  return wholeNames[mask] ?? days.join(',');
}

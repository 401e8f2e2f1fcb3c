/** Times and dates as people read them, in the local time zone. */
import { chartLabels } from './chartLabels';
import { isObject } from './parse';

/** Two digits, for hours and minutes. */
export const intToTime = (value: number | string): string => String(value).padStart(2, '0');

const upTo = (count: number) => Array.from({ length: count }, (_, i) => i);

/** A wheel's entries; an entry's position is its hour or minute. */
export const formatHrList = upTo(24).map(intToTime);
export const formatMinList = upTo(60).map(intToTime);

const units = [
  { seconds: 86_400, name: 'day' },
  { seconds: 3600, name: 'hour' },
  { seconds: 60, name: 'minute' },
  { seconds: 1, name: 'second' },
];

/** "5 minutes", "1 hour 30 minutes". */
export function readableDelayStr(delay: number | string): string {
  let left = Math.max(0, Math.round(Number(delay) || 0));
  const parts: string[] = [];
  for (const { seconds, name } of units) {
    const count = Math.floor(left / seconds);
    left -= count * seconds;
    if (count > 0) parts.push(`${count} ${name}${count === 1 ? '' : 's'}`);
  }
  return parts.join(' ') || '0 seconds';
}

/** The midnight with which a date's day begins, or one that lies some days away. */
export const startOfDay = (date: Date, days = 0): Date =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate() + days);

/**
 * What to call the day ("Today", "Mon, 02 Jan"), the date, and the time ("09:05"). Three empty texts without a time.
 * What is drawn gives `useToday()`: else it isn't drawn anew when the day is over.
 */
export function toPrettyDate(
  unixSeconds: number | string,
  today = new Date(),
): [label: string, date: string, time: string] {
  const date = new Date(Number(unixSeconds) * 1000);
  if (unixSeconds === '' || Number.isNaN(date.getTime())) return ['', '', ''];
  const isSameDay = (other: Date) => other.toDateString() === date.toDateString();
  const weekday = chartLabels.weekdayAbbrs3[date.getDay()];
  const month = chartLabels.yearMonthAbbrs[date.getMonth()];
  const label = isSameDay(today)
    ? 'Today'
    : isSameDay(startOfDay(today, -1))
      ? 'Yesterday'
      : `${weekday}, ${intToTime(date.getDate())} ${month}`;
  return [label, date.toLocaleDateString(), `${intToTime(date.getHours())}:${intToTime(date.getMinutes())}`];
}

const monthAndDay = (date: Date) => `${chartLabels.yearMonthAbbrs[date.getMonth()]} ${date.getDate()}`;
const dayTitle = (date: Date) => `${monthAndDay(date)},${date.getFullYear()}`;

function weekTitle(date: Date): string {
  const first = startOfDay(date, -date.getDay());
  const last = startOfDay(first, 6);
  const start = first.getFullYear() === last.getFullYear() ? monthAndDay(first) : dayTitle(first);
  return `${start} - ${dayTitle(last)}`;
}

const periodTitles: Readonly<Record<string, (date: Date) => string>> = {
  '2Mins': dayTitle,
  Day: dayTitle,
  Week: weekTitle,
  Month: (date) => `${chartLabels.yearMonthAbbrs[date.getMonth()]} ${date.getFullYear()}`,
  Year: (date) => String(date.getFullYear()),
};

/** The title of a chart's period, for Unix seconds or a reply whose `Date` is [year, month 1 to 12, day]. */
export function prettyDateText(when: unknown, period: string): string | undefined {
  let date: Date | undefined;
  if (Number.isInteger(when)) date = new Date(Number(when) * 1000);
  else if (isObject(when)) {
    const [year = 0, month = 1, day = 1] = Array.isArray(when.Date) ? when.Date.map(Number) : [];
    if (year > 0) date = new Date(year, month - 1, day);
  } else {
    console.log('Variable is neither an object nor an integer');
    return undefined;
  }
  return (date && periodTitles[period]?.(date)) ?? 'Loading...';
}

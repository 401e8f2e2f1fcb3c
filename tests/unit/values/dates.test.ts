/*
 * Checks the texts for repeated days, delays, days near today and the titles of chart periods.
 * Dates are built in local time, so the expected texts hold in any time zone.
 */
import { expect, test, vi } from 'vitest';

import { prettyDateText, readableDelayStr, toPrettyDate } from '../../../src/values/dates';
import { readableRepeatInt } from '../../../src/values/days';

// Bit 0 is Sunday and bit 6 Saturday: 42 = 2 + 8 + 32 is Monday, Wednesday and Friday. Sunday is
// named last, although its bit is the lowest.
test.each([
  [127, 'Everyday'],
  [62, 'Weekdays'],
  [65, 'Weekends'],
  [0, 'Not Set'],
  [42, 'Mon,Wed,Fri'],
  [3, 'Mon,Sun'],
])('the days of %d are %s', (mask, days) => expect(readableRepeatInt(mask)).toBe(days));

test.each([
  [45, '45 seconds'],
  [60, '1 minute'],
  ['5400', '1 hour 30 minutes'],
  [86_400, '1 day'],
])('a delay of %s is %s', (seconds, text) => expect(readableDelayStr(seconds)).toBe(text));

test('days are called by how near they are', () => {
  // Shortly after midnight most of the last 24 hours belong to yesterday, so calendar days must
  // decide and not elapsed hours.
  vi.useFakeTimers({ now: new Date(2026, 0, 1, 0, 30) });
  const label = (...at: [number, number, number, number, number]) => {
    const [day, , time] = toPrettyDate(new Date(...at).getTime() / 1000);
    return `${day} ${time}`;
  };
  expect(label(2026, 0, 1, 0, 5)).toBe('Today 00:05');
  expect(label(2025, 11, 31, 9, 5)).toBe('Yesterday 09:05');
  expect(label(2025, 11, 5, 21, 0)).toBe('Fri, 05 Dec 21:00');
  expect(toPrettyDate('')).toEqual(['', '', '']);
});

test.each([
  ['Day', 'Jan 1,2026'],
  ['Week', 'Dec 28,2025 - Jan 3,2026'],
  ['Month', 'Jan 2026'],
  ['Year', '2026'],
  ['Decade', 'Loading...'],
])('the title of a %s is %s', (period, title) => {
  // A chart's date counts months from 1, a Date from 0; both lines mean the first of January.
  expect(prettyDateText({ Date: [2026, 1, 1] }, period)).toBe(title);
  expect(prettyDateText(new Date(2026, 0, 1, 12).getTime() / 1000, period)).toBe(title);
});

test('a week within one year names it once, and a chart without a date is still loading', () => {
  // The 4th is a Wednesday, and its week runs from Sunday to Saturday.
  expect(prettyDateText({ Date: [2026, 3, 4] }, 'Week')).toBe('Mar 1 - Mar 7,2026');
  expect(prettyDateText({}, 'Day')).toBe('Loading...');
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  // A fraction is no time in whole seconds: it is logged and gives no title.
  expect(prettyDateText(1.5, 'Day')).toBeUndefined();
  expect(log).toHaveBeenCalledWith('Variable is neither an object nor an integer');
  log.mockRestore();
});

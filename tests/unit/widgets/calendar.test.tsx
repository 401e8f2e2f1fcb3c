/*
 * Checks the grid that monthGrid builds for a month, then the ModalCalendar in a phone-sized
 * window. The calendar is worked by role and spoken name, and its answers are read from two mock
 * setters that the tests share. Today is passed in as 20 January 2026, so the results don't depend
 * on the clock.
 */
import { fireEvent, screen } from '@testing-library/react';
import { afterAll, beforeAll, describe, expect, test, vi } from 'vitest';

import { monthGrid } from '../../../src/widgets/calendar';
import { ModalCalendar } from '../../../src/widgets/ModalCalendar';
import { phone, press, resizeWindow, show } from './show';

beforeAll(() => resizeWindow(phone));
afterAll(() => resizeWindow());

// Months count from 0, so month 7 is August. The weeks follow from the blanks before day 1: 6
// blanks and 31 days make 37 cells, which need 6 rows; 0 and 28 need 4; 2 and 29 need 5.
test.each([
  { of: 'begins on a Saturday', year: 2026, month: 7, first: 6, days: 31, weeks: 6 },
  { of: 'begins on a Sunday and has 28 days', year: 2026, month: 1, first: 0, days: 28, weeks: 4 },
  { of: 'has a leap day', year: 2028, month: 1, first: 2, days: 29, weeks: 5 },
])('a month that $of fills $weeks of the seven rows', ({ year, month, first, days, weeks }) => {
  const grid = monthGrid({ year, month });
  expect(grid.map((week) => week.length)).toEqual([7, 7, 7, 7, 7, 7, 7]);
  expect(grid.filter((week) => week.some(Boolean))).toHaveLength(weeks);
  expect(grid[0]?.findIndex(Boolean)).toBe(first);
  const drawn = grid.flat().filter((day) => day !== undefined);
  expect(drawn.map((day) => day.getDate())).toEqual(Array.from({ length: days }, (_, i) => i + 1));
});

describe('the calendar', () => {
  const setVisible = vi.fn();
  const setSelectedDate = vi.fn();
  const open = (selectedDate: Date, today = new Date(2026, 0, 20, 15)) =>
    show(<ModalCalendar visible {...{ today, selectedDate, setVisible, setSelectedDate }} />);

  test('goes back over the turn of the year, and forward up to the month of today', () => {
    open(new Date(2026, 0, 5));
    // January is already the month of today, so this press must change nothing.
    press('Next month');
    screen.getByText('Jan 2026');
    press('Previous month');
    screen.getByText('Dec 2025');
    press('Next month');
    screen.getByText('Jan 2026');
  });

  test('reports the midnight of a day, also of one that is said to be still to come, and closes', () => {
    open(new Date(2026, 0, 5));
    press('25 Jan 2026, still to come', 'radio');
    expect(setSelectedDate).toHaveBeenLastCalledWith(new Date(2026, 0, 25));
    expect(setVisible).toHaveBeenLastCalledWith(false);
  });

  test('is entered at the chosen day, and walked through by the arrow keys', () => {
    open(new Date(2026, 0, 5));
    const days = screen.getAllByRole('radio');
    // The chosen day is the one tab stop; 5 January stands at index 4.
    expect(days.filter((day) => day.tabIndex === 0)).toEqual([days[4]]);
    days[4]?.focus();
    // Each key goes to the day that has the focus by then: from index 4 to 5, to 6, and back to 5.
    for (const key of ['ArrowRight', 'ArrowRight', 'ArrowLeft']) {
      fireEvent.keyDown(document.activeElement ?? document.body, { key });
    }
    expect(document.activeElement).toBe(days[5]);
  });

  // The time of day counts: 5 January at 8:00 differs from that day's midnight, so no day is
  // marked.
  test.each([
    { selected: new Date(2026, 0, 5), marked: ['5 Jan 2026'] },
    { selected: new Date(2026, 0, 5, 8), marked: [] },
  ])('marks $selected', ({ selected, marked }) => {
    open(selected);
    const days = screen.queryAllByRole('radio', { checked: true });
    expect(days.map((day) => day.getAttribute('aria-label'))).toEqual(marked);
  });
});

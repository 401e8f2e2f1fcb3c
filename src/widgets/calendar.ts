/** Months as the calendar draws them. Months count from 0, as in Date. */

export interface Month {
  year: number;
  month: number;
}

export const monthOf = (date: Date): Month => ({ year: date.getFullYear(), month: date.getMonth() });
export const monthAfter = ({ year, month }: Month, step: 1 | -1): Month => monthOf(new Date(year, month + step, 1));
export const isSameMonth = (a: Month, b: Month) => a.year === b.year && a.month === b.month;

const ROWS = 7; // one more than any month needs, so that the card keeps its height

/** Seven rows of seven days, Sunday first; undefined where the month has none. */
export function monthGrid({ year, month }: Month): readonly (Date | undefined)[][] {
  const before = new Date(year, month, 1).getDay();
  const days = new Date(year, month + 1, 0).getDate();
  const dayAt = (cell: number) => {
    const day = cell - before + 1;
    return day >= 1 && day <= days ? new Date(year, month, day) : undefined;
  };
  return Array.from({ length: ROWS }, (_, row) => Array.from({ length: 7 }, (_, column) => dayAt(row * 7 + column)));
}

/** The periods that charts step through. Weeks begin on Sunday. */

const DAY = 86_400_000;
/** Calendar days: one on which the clocks change is a day, too. */
const dayOf = (date: Date) => Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / DAY;
const monthOf = (date: Date) => date.getFullYear() * 12 + date.getMonth();

/** Numbers the periods, so that their difference tells how far they are apart. */
const numbers = {
  day: dayOf,
  week: (date: Date) => Math.floor((dayOf(date) + 4) / 7), // 1 January 1970 was a Thursday
  month: monthOf,
  year: (date: Date) => date.getFullYear(),
};
export type Period = keyof typeof numbers;

/** How many periods lie between the one of a day and the present one. */
export const periodsBack = (period: Period, day: Date, now = new Date()): number =>
  Math.max(0, numbers[period](now) - numbers[period](day));

/** Days of which both ends count, as local midnights. */
export interface DayRange {
  from: Date;
  to: Date;
}

export const monthsIn = ({ from, to }: DayRange): number => monthOf(to) - monthOf(from);

/** Why the cloud has no figures for it. */
export function rangeProblem(range: DayRange): string | undefined {
  if (range.from > range.to) return 'Date range end date must be after start date.';
  if (monthsIn(range) > 3) return 'Date range selection must be no longer than a quarter.';
}

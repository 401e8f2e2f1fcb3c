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

/** The first day of the period that lies so many steps from the one of a day. */
export function startOf(period: Period, day: Date, steps = 0): Date {
  const [year, month, date] = [day.getFullYear(), day.getMonth(), day.getDate()];
  if (period === 'day') return new Date(year, month, date + steps);
  if (period === 'week') return new Date(year, month, date - day.getDay() + 7 * steps);
  return period === 'month' ? new Date(year, month + steps) : new Date(year + steps, 0);
}

/**
 * A day of the period that somebody looks at: it stays the same one when midnight passes. Without one they look at the
 * present period, whichever that is.
 */
export type ShownDay = Date | undefined;

export const shownDay = (period: Period, day: Date): ShownDay => (periodsBack(period, day) > 0 ? day : undefined);

/** How many periods the day lies back, as the cloud counts. */
export const backTo = (period: Period, day: ShownDay): number => (day ? periodsBack(period, day) : 0);

/** Days of which both ends count, as local midnights. */
export interface DayRange {
  from: Date;
  to: Date;
}

/** The days until today, that one included. */
export const lastDays = (count: number, today: Date): DayRange => ({
  from: startOf('day', today, 1 - count),
  to: startOf('day', today),
});

export const monthsIn = ({ from, to }: DayRange): number => monthOf(to) - monthOf(from);

/** Why the cloud has no figures for it. */
export function rangeProblem(range: DayRange): string | undefined {
  if (range.from > range.to) return 'Date range end date must be after start date.';
  if (monthsIn(range) > 3) return 'Date range selection must be no longer than a quarter.';
}

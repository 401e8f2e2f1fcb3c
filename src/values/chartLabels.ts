import { indexes } from './lists';

const twoDigits = (number: number) => String(number).padStart(2, '0');

/** Short labels of charts, calendars and day pickers. Weeks begin on Sunday, months with January. */
export const chartLabels = {
  yearMonthAbbrs: ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'],
  weekdayAbbrs: ['Su', 'M', 'Tu', 'W', 'Th', 'F', 'Sa'],
  weekdayAbbrs3: ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'],
  weekdayNames: ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'],
  dayHours: indexes(24),
  /** The times of a day's 720 samples. */
  day2Minutes: indexes(720).map((_, i) => `${twoDigits(Math.floor(i / 30))}:${twoDigits((i % 30) * 2)}`),
  /** Counted from 0. */
  monthDays: indexes(31),
} as const;

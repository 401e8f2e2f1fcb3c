/** How long an AC system and its zones have run, day by day, and what could be saved in ten years. */
import type { CloudLog } from '../data';
import { isObject } from '../values/parse';

const DAYS_OF_MONTH = 31;

/** The log of a month, and of those before and after it. */
export interface Usage {
  month: Date;
  months: readonly unknown[];
}

export function readUsage(log: CloudLog | undefined): Usage | undefined {
  if (!log || !Array.isArray(log.datasets) || log.datasets.length !== 3) return undefined;
  return { month: new Date(log.start.getFullYear(), log.start.getMonth()), months: log.datasets };
}

/** A month is kept by hours or by days. */
function hoursAt({ month, months }: Usage, key: string, day: Date): readonly number[] | undefined {
  const place = (day.getFullYear() - month.getFullYear()) * 12 + day.getMonth() - month.getMonth() + 1;
  const record = months[place];
  const entry = isObject(record) ? record[key] : undefined;
  const series = isObject(entry) && Array.isArray(entry.rt) ? entry.rt.map(Number) : [];
  const number = day.getDate() - 1;
  if (series.length <= DAYS_OF_MONTH) return series[number] === undefined ? undefined : [series[number]];
  const hours = series.slice(number * 24, number * 24 + 24);
  return hours.length > 0 ? hours : undefined;
}

const sum = (values: readonly number[]) => values.reduce((total, value) => total + value, 0);

/** Minutes of each hour of a day; gaps where only the day as a whole is known. */
export function dayUsage(usage: Usage, key: string, day: Date): readonly (number | undefined)[] {
  const hours = hoursAt(usage, key, day) ?? [];
  return Array.from({ length: 24 }, (_, hour) => (hours.length > 1 ? hours[hour] : undefined));
}

/** Minutes of each day, from the first one on. */
export const daysUsage = (usage: Usage, key: string, first: Date, count: number): readonly (number | undefined)[] =>
  Array.from({ length: count }, (_, i) => {
    const day = new Date(first.getFullYear(), first.getMonth(), first.getDate() + i);
    const hours = hoursAt(usage, key, day);
    return hours && sum(hours);
  });

/** Minutes of the days before `today`, from the first one of the month before on. Later ones have yet to come. */
export function historyOf(usage: Usage, key: string, today: Date): readonly (number | undefined)[] {
  const first = new Date(usage.month.getFullYear(), usage.month.getMonth() - 1);
  const midnight = new Date(today.getFullYear(), today.getMonth(), today.getDate());
  return daysUsage(usage, key, first, Math.max(0, Math.round((midnight.getTime() - first.getTime()) / 86_400_000)));
}

interface SavingsInputs {
  /** How far back the log goes. */
  months: number;
  /** Minutes in them. */
  run: number;
  /** Percent of that time in which outside air would have done; undefined without an economy device. */
  wendex?: number;
  /** Percent of that time in which the bypass was open; undefined without one. */
  bypass?: number;
  /** Percent of the time in which the system had work to do; undefined while nobody has measured it. */
  busy?: number;
  /** Share of the zones that have a sensor. */
  sensed: number;
  /** What the unit draws, in kW. */
  capacity: number;
  /** Dollars a kWh. */
  price: number;
}

interface Saving {
  title: string;
  /** Dollars in ten years. */
  amount: number;
  text: string;
}

const YEARS = 10;

/** What the system's own economy functions could save. Each only where the system has what it takes. */
export function savingsEstimate({
  months,
  run,
  wendex,
  bypass,
  busy,
  sensed,
  capacity,
  price,
}: SavingsInputs): readonly Saving[] {
  const minutes = Math.abs((run / (months > 0 ? months : 12)) * 12);
  const hours = minutes / 60;
  const tariff = `${capacity}kW x $${price.toFixed(2)}/kWh`;
  const opening = `Assume annual run ${Math.round(hours)} hours based on history data. `;
  const worth = (share: number, saved: number) =>
    Math.round((Math.round(minutes) * share * saved * capacity * price * YEARS) / 60);
  const savings: Saving[] = [];

  if (wendex !== undefined) {
    const amount = worth(wendex / 100, 0.35);
    const used = Math.round((hours * wendex) / 100);
    savings.push({
      title: 'Wendex',
      amount,
      text: `${opening}Among them ${used} hours could use Wendex; Assume system normally runs at 50% of its capacity, after turning on Wendex it runs at 15% for fan only, save 35% of running cost.\nWendex Saving = ${used}hrs x ${tariff} x 35% Saving x 10 years = $${amount}`,
    });
  }
  if (bypass) {
    const amount = worth(bypass / 100, 0.3);
    savings.push({
      title: 'Bypass',
      amount,
      text: `${opening}Among them ${bypass}% of time bypass was activated. Assume system normally runs at 50% of its capacity, after bypass was activated, it runs at in average 20% for only cooling/heating a little bit, save 30% of running cost.\nBypass Saving = ${Math.round((hours * bypass) / 100)}hrs x ${tariff} x 30% Saving x 10 years = $${amount}`,
    });
  }
  if (sensed > 0 && busy !== undefined) {
    const idle = Math.max(0, 80 - busy);
    const amount = worth((idle / 100) * sensed, 0.3);
    savings.push({
      title: 'Idle',
      amount,
      text: `${opening}This system runs ${100 - busy}% of time in idle. Assume system normally runs 50% of its capacity, 20% of time runs in idle; When in idle it on 20% of capacity, hence saving 30% of running cost in idle.\nSaving = ${Math.round((hours * idle) / 100)} more idle hrs x ${tariff} x 30% Saving x 10 years = $${amount}`,
    });
  }
  return savings.filter(({ amount }) => amount > 0);
}

/** How long a zone has run. Below a hundred minutes hours would say too little. */
export const zoneRunText = (minutes: number): string =>
  minutes >= 100 ? `${Math.round(minutes / 60)} Hrs` : `${Math.round(minutes)} Mins`;

/** What each circuit of a home has used in a period of up to a quarter: its share, and a report by e-mail. */
import { askCloudLog, type CloudLog } from '../data';
import { buildSettings } from '../platform/settings';
import { appCommand, powerChannel, type Row } from '../protocol';
import { intToTime } from '../values/dates';
import { numberIn } from '../values/parse';
import { type DayRange, monthsIn } from './periods';
import { POWER_LOG, wholeUse } from './powerLog';

interface SharesRequest {
  uid: string;
  range: DayRange;
}

/** One number a channel: its watt-hours in the range. */
export const loadShares = ({ uid, range }: SharesRequest): Promise<CloudLog | undefined> =>
  askCloudLog(buildSettings.powerLogAPIURL, uid, POWER_LOG, {
    Type: 7,
    No: new Date(range.from.getFullYear(), range.from.getMonth()).getTime() / 1000,
    No1: range.from.getDate() - 1,
    No2: monthsIn(range),
    No3: range.to.getDate() - 1,
  });

interface Share {
  /** Undefined for what no circuit tells. */
  channel?: number;
  name: string;
  wattHours: number;
  /** Its share of the whole use, from 0 to 1. */
  part: number;
}

/** The largest first. What a meter of the whole house tells is divided among the circuits behind it. */
export function sharesOf(datasets: unknown, channels: readonly Row[]): { total: number; shares: readonly Share[] } {
  const used = (row: Row) => numberIn(Array.isArray(datasets) ? datasets[Number(row[2])] : undefined) ?? 0;
  const sum = (rows: readonly Row[]) => rows.reduce((total, row) => total + used(row), 0);
  const whole = wholeUse(channels);
  const behind = channels.filter((row) => !powerChannel.read(row).Generate && !whole.includes(row));
  const shown = whole.length === 1 && behind.length > 0 ? behind : whole;
  const total = Math.max(sum(whole), sum(shown));
  const found = shown.map((row) => ({
    channel: Number(row[2]),
    name: powerChannel.read(row).Name,
    wattHours: used(row),
  }));
  const rest = { name: 'Everything else', wattHours: total - sum(shown) };
  return {
    total,
    shares: [...found.sort((a, b) => b.wattHours - a.wattHours), ...(rest.wattHours > 0 ? [rest] : [])].map(
      (share) => ({ ...share, part: total > 0 ? share.wattHours / total : 0 }),
    ),
  };
}

const written = (day: Date) => [day.getFullYear(), intToTime(day.getMonth() + 1), intToTime(day.getDate())].join('');

/** The cloud mails the figures of a range to the account. */
export const mailReport = (uid: string, { from, to }: DayRange, datasets: unknown) =>
  appCommand(
    'exportPwrLog',
    uid,
    JSON.stringify({
      DeviceID: `${uid}PWM`,
      Start: written(from),
      End: written(to),
      ChannelPowerInWatthours: datasets,
    }),
  );

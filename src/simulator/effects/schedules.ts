/** What happens by the clock: favourites, scenes and programs begin and end, lights wake people, rain waits run out. */
import {
  acFavourite,
  device,
  deviceFavourite,
  globalScene,
  irrigationSystem,
  localScene,
  program,
  type Row,
  splitFavourite,
  vrfFavourite,
} from '../../protocol';
import type { ClockTime, Times } from '../../protocol/texts/schedule';
import type { Home } from '../home';
import { beginDay } from './irrigation';
import { end, start } from './runs';

const MINUTE = 60_000;
const MINUTES_OF_DAY = 24 * 60;

/** Acts at each full minute. A house that slept makes up for the last day. */
export function everyMinute(home: Home, act: (time: Date) => void): void {
  // Whole minutes since 1970, so no minute is acted on twice: if last is 100 and the tick comes at
  // 103, act gets 101, 102 and 103. The minute in which this begins is left out, and a clock set
  // back repeats nothing.
  const thisMinute = () => Math.floor(home.clock.now() / MINUTE);
  let last = thisMinute();
  const wait = () => home.clock.after(MINUTE - (home.clock.now() % MINUTE), tick, 'minutes');
  const tick = () => {
    wait();
    const now = thisMinute();
    for (last = Math.max(last, now - MINUTES_OF_DAY); last < now; ) act(new Date(++last * MINUTE));
  };
  wait();
}

const minuteOf = ({ hour, minute }: ClockTime) => 60 * hour + minute;
export const minuteOfDay = (time: Date): number => 60 * time.getHours() + time.getMinutes();
/**
 * Bit 0 of days is Sunday, so 2 means Mondays only. With daysAgo 1 a Monday looks at Sunday's bit;
 * the added 7 keeps the remainder from going below zero.
 */
export const isOnDay = (days: number, time: Date, daysAgo = 0): boolean =>
  (days & (2 ** ((time.getDay() - daysAgo + 7) % 7))) !== 0;

interface Plan {
  enabled: boolean;
  times: Times;
  days?: number | undefined;
}

/**
 * Also true while the irrigation system isn't enabled. It holds back starts only; a program's end
 * goes through regardless.
 */
const waitsForRain = ({ rows }: Home, [uid = '']: Row): boolean => {
  const { Enable, RainWait } = irrigationSystem.read(rows.find(uid, irrigationSystem.group));
  return !Enable || RainWait !== 'Fine';
};

/**
 * A plan from 22:00 to 06:00 has from 1320 and to 360, so its end at 06:00 is checked against
 * yesterday's bit. The end comes before the start: with both at the same minute, yesterday's run
 * ends before today's begins. A missing time matches no minute.
 */
function follow(home: Home, row: Row, { enabled, times, days = 0 }: Plan, time: Date): void {
  if (!enabled) return;
  const now = minuteOfDay(time);
  const [from, to] = [times.start && minuteOf(times.start), times.stop && minuteOf(times.stop)];
  const endsNextDay = from !== undefined && to !== undefined && to <= from;
  if (now === to && isOnDay(days, time, endsNextDay ? 1 : 0)) end(home, row);
  if (now !== from || !isOnDay(days, time)) return;
  if (row[1] !== program.group || !waitsForRain(home, row)) start(home, row);
}

/** Whether it is the time for something that may run all day, unless times are set. */
export function isWithin({ start: from, stop: to }: Times, days: number, time: Date): boolean {
  // The start counts and the stop doesn't: 08:00 to 17:00 holds for minutes 480 to 1019.
  const now = minuteOfDay(time);
  const [first, last] = [from ? minuteOf(from) : 0, to ? minuteOf(to) : MINUTES_OF_DAY];
  return isOnDay(days, time) && now >= first && now < last;
}

const planned = [acFavourite, deviceFavourite, program, splitFavourite, vrfFavourite, localScene];

/**
 * The time given may be a minute being caught up on, so everything here must go by it and not by
 * the clock.
 */
export function runSchedules(home: Home, time: Date): void {
  if (minuteOfDay(time) === 0) beginDay(home);
  for (const { group, read } of planned) for (const row of home.rows.list(group)) follow(home, row, read(row), time);
  for (const row of home.rows.list(globalScene.group)) follow(home, row, globalScene.read(row).schedule, time);
  for (const row of home.rows.list(device.group)) {
    const { alarmOn, alarmHour = 0, alarmMinute = 0, alarmDays = 0 } = device.read(row);
    const isTime = minuteOfDay(time) === 60 * alarmHour + alarmMinute;
    if (alarmOn && isTime && isOnDay(alarmDays, time)) home.command(row, 'toggleLightPower', '1');
  }
}

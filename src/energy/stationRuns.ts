/** For how long a station of the irrigation has run, day by day. */
import { isObject, numberIn } from '../values/parse';

const times = (list: unknown): readonly number[] =>
  Array.isArray(list) ? list.flatMap((time) => numberIn(time) ?? []) : [];

/** Minutes between each start and the next stop; a run that hasn't ended counts for nothing yet. */
function minutesOf(starts: readonly number[], stops: readonly number[]): number {
  let began: number | undefined;
  let total = 0;
  for (const time of [...starts, ...stops].sort((a, b) => a - b)) {
    if (stops.includes(time)) {
      if (began !== undefined) total += time - began;
      began = undefined;
    } else began ??= time;
  }
  return Math.round(total / 60);
}

/** Seven days from Sunday on; days are those of the calendar, also where one has 23 or 25 hours. */
export function weekMinutes(datasets: unknown, weekStart: Date, idx: string): readonly number[] {
  const minutes = Array.from({ length: 7 }, () => 0);
  for (const [key, day] of Object.entries(isObject(datasets) ? datasets : {})) {
    const date = new Date(Number(key) * 1000);
    const place = Math.round(
      (new Date(date.getFullYear(), date.getMonth(), date.getDate()).getTime() - weekStart.getTime()) / 86_400_000,
    );
    const station = isObject(day) ? day[`sprell_stations_${idx}`] : undefined;
    const state = isObject(station) && isObject(station.State) ? station.State : {};
    if (place >= 0 && place < 7) minutes[place] = minutesOf(times(state[2]), times(state[0]));
  }
  return minutes;
}

/*
 * Walks day by day through a hub's programs, adding up one station's minutes and keeping the
 * earliest start that is still ahead.
 */
import { irrigationSystem, program, type Row } from '../../protocol';
import type { Source } from '../home';

const NEVER = 2_147_483_000;
const MINUTE = 60_000;

/** When the programs water a station next, in Unix seconds, and for how many minutes a week. */
export function wateringPlan({ rows, clock }: Source, uid: string, station: Row) {
  const index = Number(station[2]);
  const system = rows.find(uid, irrigationSystem.group);
  const now = clock.now();
  const today = new Date(now);
  // Only the first digit counts; without one, or without a system, nothing is held.
  const heldDays = Number(/\d/.exec(system?.[irrigationSystem.at.RainWait] ?? '')?.[0] ?? 0);
  let next = Number.POSITIVE_INFINITY;
  let weeklyMinutes = 0;

  for (const { enabled, times, days = 0, runtimes } of rows.list(program.group, uid).map(program.read)) {
    const minutes = runtimes[index];
    if (!enabled || !times.start || !minutes) continue;
    // Stations take turns.
    const wait = runtimes.slice(0, index).reduce<number>((sum, before) => sum + (before ?? 0), 0);
    // Goes a full week past the held days, so that a weekly program whose start today has gone by
    // still finds its next day.
    for (let ahead = 0; ahead <= heldDays + 7; ahead++) {
      // Bit 0 is Sunday, so Wednesday is 8.
      if (!(days & (2 ** ((today.getDay() + ahead) % 7)))) continue;
      // Days one to seven hold each weekday once; counting today too would double it.
      if (ahead > 0 && ahead <= 7) weeklyMinutes += minutes;
      const start = new Date(today.getFullYear(), today.getMonth(), today.getDate() + ahead, times.start.hour);
      const run = start.getTime() + (times.start.minute + wait) * MINUTE;
      if (run > now && ahead >= heldDays) next = Math.min(next, run);
    }
  }

  const isOn = system && irrigationSystem.read(system).Enable;
  // A system that is off has no next run but keeps its weekly minutes.
  return { nextRun: isOn && next < Number.POSITIVE_INFINITY ? Math.floor(next / 1000) : NEVER, weeklyMinutes };
}

/** What a station's row tells: who runs it, when, and for how long. */
import { irrigationSystem, type Row, station } from '../protocol';
import { chartLabels } from '../values/chartLabels';
import { intToTime } from '../values/dates';

export const runsByHand = (row: Row): boolean => station.read(row).Mode === 1;

const stationFaults: Readonly<Record<number, string>> = { 1: 'Open', 2: 'Short' };
/** What is wrong with the circuit of its valve, as "Short(2)"; "" when nothing is. */
export function stationFault(row: Row): string {
  const { Error: code } = station.read(row);
  return code ? `${stationFaults[code] ?? ''}(${code})` : '';
}

/** The controller's own code; "" when it's well. */
export function irrigationFault(row: Row): string {
  const { fault } = irrigationSystem.read(row);
  return fault === '0' ? '' : fault;
}

const DISABLED = 2;
/** It waters or soaks now, whoever has started it. */
export const isRunning = (row: Row): boolean => (station.read(row).State ?? 0) > 0;

export const ON_HOLD = 'On Hold';

/** What a station does, in a word. Whether its garden waits for the rain to be over only the controller knows. */
export function stationState(row: Row, isOnHold = false): string {
  const { Mode = 0, State = 0 } = station.read(row);
  if (Mode >= DISABLED) return Mode === DISABLED ? 'Disable' : 'Off';
  if (State > 0) return State === 1 ? 'Soak' : 'Watering';
  if (Mode === 1) return 'Manual';
  return isOnHold ? ON_HOLD : 'Auto';
}

export const isStationUsed = (row: Row): boolean => (station.read(row).Mode ?? 0) < DISABLED;

const FAR_AWAY = 2_147_483_000;
/** Unix seconds; undefined when nothing is planned. */
export function nextRunOf(row: Row): number | undefined {
  const { nextRun = 0 } = station.read(row);
  return nextRun > 0 && nextRun < FAR_AWAY ? nextRun : undefined;
}

/** "Monday 6:30" */
export function nextRunText(row: Row): string {
  const next = nextRunOf(row);
  if (!next) return 'Nothing planned';
  const date = new Date(next * 1000);
  return `${chartLabels.weekdayNames[date.getDay()]} ${date.getHours()}:${intToTime(date.getMinutes())}`;
}

const count = (number: number, one: string, many = `${one}s`) => `${number} ${number > 1 ? many : one}`;

export const weeklyText = (row: Row): string => count(station.read(row).weeklyMinutes ?? 0, 'min');

/** "1 hr 30 mins" */
export function durationText(allMinutes: number): string {
  const [hours, minutes] = [Math.floor(allMinutes / 60), allMinutes % 60];
  return [hours && count(hours, 'hr'), (minutes || !hours) && count(minutes, 'min')].filter(Boolean).join(' ');
}

/** A station runs for so many minutes at most. Higher numbers say that nobody has set one. */
export const LONGEST_RUN = 240;

export function runTimeText(row: Row): string {
  const { runMinutes = LONGEST_RUN + 1 } = station.read(row);
  return runMinutes > LONGEST_RUN ? 'Not set' : durationText(runMinutes);
}

export function lastRunText(row: Row): string {
  const { daysSinceRun: days } = station.read(row);
  if (days === undefined) return '';
  return ['Today', 'Yesterday'][days] ?? (days === 7 ? '7 or more days ago' : `${days} days ago`);
}

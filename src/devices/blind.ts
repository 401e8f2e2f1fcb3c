/** Roller blinds. Positions run from 0, down and closed, to 100, up and open. */
import { kind, type Motion } from '../control/kind';
import { type Changeable, type ChangeOptions, type Control, type Shown, TAKEN } from '../data';
import { device, type Row } from '../protocol';
import { blindSettings } from './blindSettings';
import { deviceAnswers } from './switched';

const { Pos, colourTemp } = device.at;

export const blindPosition = (row: Row): number => device.read(row).Pos ?? 0;
export const isBlindOpen = (row: Row): boolean => blindPosition(row) > 0;

/** Where a blind was sent. Some hubs only tell of orders, and not of what people do at the wall. */
export const blindTarget = (row: Row): number => device.read(row).colourTemp ?? blindPosition(row);

/** Be it that it has been sent, or is still being chosen. */
export const isBlindAimed = ({ row, reported, waitsFor }: Shown): boolean =>
  waitsFor(Pos) || blindTarget(row) !== blindTarget(reported);

/** Where a blind goes, as far as anybody knows, or stands. */
export function blindGoal(shown: Shown): number {
  const position = blindPosition(shown.reported);
  const target = blindTarget(shown.row);
  return isBlindAimed(shown) || Math.sign(target - position) === shown.moving ? target : position;
}

export function blindState(position: number): string {
  if (position <= 0) return 'Closed';
  return position >= 100 ? 'Open' : `${position}% open`;
}

/** Motors stop a little before or after. */
const isAt = (position: number, end: number) => Math.abs(end - position) <= 1;

/** Above 0 on its way up, below 0 on its way down, be it that the app has sent it or somebody at the wall. */
function wayOf(shown: Shown): number {
  const { row, reported, moving } = shown;
  const position = blindPosition(reported);
  const target = blindTarget(row);
  if (moving === 0 || isAt(position, target)) return 0;
  if (isBlindAimed(shown)) return target - position;
  return moving === undefined || isAt(position, moving > 0 ? 100 : 0) ? 0 : moving;
}

export function blindMotion(shown: Shown): Motion {
  const position = blindPosition(shown.reported);
  const openness = position / 100;
  const way = wayOf(shown);
  if (way === 0) return { state: blindState(position), openness };
  return way > 0 ? { state: 'Opening', heading: 'Open', openness } : { state: 'Closing', heading: 'Closed', openness };
}

/** What confirms that it has arrived, and where it's shown to go until then. */
const arrival = (position: number): ChangeOptions => ({
  field: Pos,
  operator: position <= 0 ? '<=' : position >= 100 ? '>=' : '=',
  value: position,
  shown: { [colourTemp]: String(position) },
});

export const moveBlind = ({ row, change }: Changeable, position: number, pause?: number) =>
  change(device.command('setRollerBlindPos', row, position), { ...arrival(position), pause });

/** All the way to the farther end. */
const toggleBlind = (control: Changeable) => moveBlind(control, blindPosition(control.row) < 50 ? 100 : 0);

/** For switches, which show every open blind as on: what is on goes off. */
export const switchBlind = (control: Control) => moveBlind(control, blindGoal(control) > 0 ? 0 : 100);

/** Sends the blind off, unless it is there already. */
export function driveBlind({ row, reported, change }: Control, direction: 'up' | 'down') {
  const end = direction === 'up' ? 100 : 0;
  if (blindPosition(reported) !== end) change(device.command('setRollerBlindDrv', row, direction), arrival(end));
}

export const stopBlind = ({ row, change }: Changeable) =>
  change(device.command('setRollerBlindDrv', row, 'stop'), { ...TAKEN, stops: true });

export const blindKind = kind({
  types: ['CACRB'],
  category: 'Blinds',
  title: 'Blind',
  word: 'Blind',
  isOn: isBlindOpen,
  motion: blindMotion,
  toggle: toggleBlind,
  answers: deviceAnswers,
  sendsInOldScenes: true,
  settings: () => blindSettings,
});

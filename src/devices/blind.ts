/** Roller blinds. Positions run from 0, down and closed, to 100, up and open. */

import { kind } from '../control/kind';
import type { Changeable, Control } from '../data';
import { device, type Row } from '../protocol';
import { blindSettings } from './blindSettings';
import { deviceSceneRow } from './sceneSettings';
import { deviceAnswers } from './switched';

const { Pos, colourTemp } = device.at;

export const blindPosition = (row: Row): number => device.read(row).Pos ?? 0;
export const isBlindOpen = (row: Row): boolean => blindPosition(row) > 0;

/** Where it goes, or stands. */
export const blindTarget = (row: Row): number => device.read(row).colourTemp ?? blindPosition(row);

/** Below zero on its way down, above zero on its way up, be it that the app has sent it or somebody at the wall. */
export function blindWay({ row, reported }: Pick<Control, 'row' | 'reported'>): number {
  const way = blindTarget(row) - blindPosition(reported);
  return Math.abs(way) > 1 ? Math.sign(way) : 0; // motors stop a little before or after
}

export function blindState(position: number, way = 0): string {
  if (way !== 0) return way > 0 ? 'Opening' : 'Closing';
  if (position <= 0) return 'Closed';
  return position >= 100 ? 'Open' : `${position}% open`;
}

/** What confirms that it has arrived, and where it's shown to go until then. */
const arrival = (position: number) => ({
  field: Pos,
  operator: position <= 0 ? '<=' : position >= 100 ? '>=' : '=',
  value: position,
  shown: { [colourTemp]: String(position) },
});

export const moveBlind = ({ row, change }: Changeable, position: number, pause?: number) =>
  change(device.command('setRollerBlindPos', row, position), { ...arrival(position), pause });

/** All the way to the farther end. */
export const toggleBlind = (control: Changeable) => moveBlind(control, blindPosition(control.row) < 50 ? 100 : 0);

/** Sends the blind off, unless it is there already. */
export function driveBlind({ row, change }: Changeable, direction: 'up' | 'down') {
  const end = direction === 'up' ? 100 : 0;
  if (blindPosition(row) !== end) change(device.command('setRollerBlindDrv', row, direction), arrival(end));
}

/** Where it has stopped is right: any position ends the wait. */
export const stopBlind = ({ row, change }: Changeable) =>
  change(device.command('setRollerBlindDrv', row, 'stop'), { field: Pos, operator: '!=', value: -1 });

export const blindKind = kind({
  types: ['CACRB'],
  category: 'Blinds',
  title: 'Blind',
  word: 'Blind',
  isOn: isBlindOpen,
  says: (row) => blindState(blindPosition(row)),
  toggle: toggleBlind,
  answers: deviceAnswers,
  sceneRow: deviceSceneRow,
  sendsInOldScenes: true,
  settings: blindSettings,
});

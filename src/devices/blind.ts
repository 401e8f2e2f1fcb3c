import type { Changeable } from '../data';
import type { Row } from '../native';
import { device } from '../protocol';

const { Pos } = device.at;

/** 0 down (closed) to 100 up (open). */
export const blindPosition = (row: Row): number => device.read(row).Pos ?? 0;
export const isBlindOpen = (row: Row): boolean => blindPosition(row) > 0;

/** A blind has arrived when it is at one of its ends. */
const arrival = (isUp: boolean) => ({ field: Pos, operator: isUp ? '>=' : '<=', value: isUp ? 100 : 0 });

/** All the way to the farther end. */
export function toggleBlind({ row, change }: Changeable) {
  const isUp = blindPosition(row) < 50;
  change(device.command('setRollerBlindPos', row, isUp ? 100 : 0), arrival(isUp));
}

/** Sends the blind off, unless it is there already. */
export function driveBlind({ row, change }: Changeable, direction: 'up' | 'down') {
  const isUp = direction === 'up';
  if (blindPosition(row) !== arrival(isUp).value)
    change(device.command('setRollerBlindDrv', row, direction), arrival(isUp));
}

/** Where it has stopped is right: any position ends the wait. */
export const stopBlind = ({ row, change }: Changeable) =>
  change(device.command('setRollerBlindDrv', row, 'stop'), { field: Pos, operator: '!=', value: -1 });

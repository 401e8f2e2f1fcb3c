import type { Changeable } from '../data';
import type { Row } from '../native';
import { device } from '../protocol';

/** 0 down (closed) to 100 up (open). */
export const blindPosition = (row: Row): number => device.read(row).Pos ?? 0;
export const isBlindOpen = (row: Row): boolean => blindPosition(row) > 0;

/** All the way to the farther end. */
export function toggleBlind({ row, change }: Changeable) {
  const opens = blindPosition(row) < 50;
  const value = opens ? 100 : 0;
  change(device.command('setRollerBlindPos', row, value), {
    field: device.at.Pos,
    operator: opens ? '>=' : '<=',
    value,
  });
}

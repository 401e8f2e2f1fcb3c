/** Connected door locks. */
import { kind, type Motion } from '../control/kind';
import type { Changeable, Shown } from '../data';
import { type Row, vendorLock } from '../protocol';
import { vendorLockSettings } from './vendorSettings';

type Status = NonNullable<ReturnType<typeof lockStatus>>;

export const lockStatus = (row: Row) => vendorLock.read(row).Status;
export const lockAnswers = (row: Row): boolean => vendorLock.read(row).link;

const gainsboroughLockStatusMap = {
  UNLOCKED: 'Unlocked',
  LOCKED_PRIVACY: 'Privacy Locked',
  LOCKED_DEADLOCK: 'Dead Locked',
  ERROR_FORCED: 'Door forced',
  ERROR_JAMMED: 'Error Jammed',
  STATE_UNKNOWN: 'Door Status Unknown',
} satisfies Record<Status, string>;

const lockState = (row: Row): string => gainsboroughLockStatusMap[lockStatus(row) ?? 'STATE_UNKNOWN'];

/** What it is about to be counts for nothing yet: somebody may be waiting to leave the house. */
export function lockMotion({ row, reported }: Shown): Motion {
  if (lockStatus(row) === lockStatus(reported)) {
    const openness = isLockInTrouble(reported) ? undefined : Number(!isLocked(reported));
    return { state: lockState(reported), openness };
  }
  return isLocked(row) ? { state: 'Locking', heading: 'Closed' } : { state: 'Unlocking', heading: 'Open' };
}

/** It can't tell, or somebody has to look. */
export const isLockInTrouble = (row: Row): boolean => !lockStatus(row)?.includes('LOCKED');

/** A lock in trouble counts as locked: a press unlocks it. */
export const isLocked = (row: Row): boolean => lockStatus(row) !== 'UNLOCKED';

export const setLockStatus = ({ row, change }: Changeable, status: 'UNLOCKED' | 'LOCKED_PRIVACY' | 'LOCKED_DEADLOCK') =>
  change(vendorLock.command('setStatus', row, status));

const toggleLock = (control: Changeable) =>
  setLockStatus(control, isLocked(control.row) ? 'UNLOCKED' : 'LOCKED_PRIVACY');

export const doorLockKind = kind({
  types: ['SECLOK'],
  category: 'Doors',
  title: 'Door Lock',
  word: 'Door Strike',
  isOn: isLocked,
  motion: lockMotion,
  toggle: toggleLock,
  answers: lockAnswers,
  settings: () => vendorLockSettings,
});

/** Connected door locks. */
import type { Changeable } from '../data';
import type { Row } from '../native';
import { vendorLock } from '../protocol';

export const lockStatus = (row: Row) => vendorLock.read(row).Status;
export const lockAnswers = (row: Row): boolean => vendorLock.read(row).link;

/** A lock in trouble counts as locked: a press unlocks it. */
export const isLocked = (row: Row): boolean => lockStatus(row) !== 'UNLOCKED';

export const toggleLock = ({ row, change }: Changeable) =>
  change(vendorLock.command('setStatus', row, isLocked(row) ? 'UNLOCKED' : 'LOCKED_PRIVACY'));

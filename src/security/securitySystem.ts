/*
 * Tells whether a security system is armed or on its way there by comparing its row with the
 * reported one, and gives that state, with the toggle, to its kind.
 */
import { kind } from '../control/kind';
import { settings } from '../control/settings';
import type { Changeable } from '../data';
import { type Row, securitySystem } from '../protocol';

export const isArmed = (row: Row): boolean => securitySystem.read(row).ArmMode;

/** In a word. It's armed only when the system says so. */
export function armState(row: Row, reported: Row): 'Armed' | 'Home' | 'Arming' | 'Disarming' {
  // Where the two differ, the row is ahead: armed there but not yet reported gives 'Arming'.
  if (isArmed(row) === isArmed(reported)) return isArmed(reported) ? 'Armed' : 'Home';
  return isArmed(row) ? 'Arming' : 'Disarming';
}

/**
 * Goes by the row, not the report, so toggling while 'Arming' orders disarming.
 */
export const toggleArmed = ({ row, change }: Changeable) =>
  change(securitySystem.command('setArmMode', row, !isArmed(row)));

export const securitySystemKind = kind({
  types: ['Security'],
  category: 'Security',
  isSystem: true,
  title: 'Security System',
  word: 'Security Sys',
  isOn: isArmed,
  motion: ({ row, reported }) => ({ state: armState(row, reported) }),
  toggle: toggleArmed,
  settings: settings(securitySystem, { name: 'renameSecuritySys', about: { Category: 'Security' } }),
});

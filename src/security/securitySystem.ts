import type { Changeable } from '../data';
import { type Row, securitySystem } from '../protocol';

export const isArmed = (row: Row): boolean => securitySystem.read(row).ArmMode;

export const toggleArmed = ({ row, change }: Changeable) =>
  change(securitySystem.command('setArmMode', row, !isArmed(row)));

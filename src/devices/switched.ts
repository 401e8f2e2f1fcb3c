/** What all devices of a hub's lighting system have in common: a power state, and whether they answer. */
import type { Changeable } from '../data';
import { device, type Row } from '../protocol';

export const isPowered = (row: Row): boolean => device.read(row).On;

export const deviceAnswers = (row: Row): boolean => device.read(row).link;

export const togglePower = ({ row, change }: Changeable) =>
  change(device.command('toggleLightPower', row, !isPowered(row)));

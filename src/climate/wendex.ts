/** The economy function of an AC system. Its row is that of the system, under another address. */
import type { Changeable } from '../data';
import type { Row } from '../native';
import { acSystem } from '../protocol';
import { turnACUnitOn, wantsACUnitOn } from './acUnit';

export const isWendexOn = (row: Row): boolean => {
  const { power, wendex } = acSystem.read(row);
  return power && wendex === 'WendexOn';
};

/** Otherwise its settings must switch the function on first. */
export const isWendexEnabled = (row: Row): boolean =>
  ['WendexOn', 'WendexOff'].includes(acSystem.read(row).wendex ?? '');

/** It works only while the AC system runs. */
export async function toggleWendex(control: Changeable) {
  const { row, change } = control;
  const { power, wendex } = acSystem.read(row);
  if (!power && !(await wantsACUnitOn())) return;
  if (!power) turnACUnitOn(control);
  const value = power && wendex === 'WendexOn' ? 'WendexOff' : 'WendexOn';
  if (isWendexEnabled(row) && wendex !== value) {
    change(acSystem.command('toggleAirconWendexOnOff', row, value), { field: acSystem.at.wendex, value });
  }
}

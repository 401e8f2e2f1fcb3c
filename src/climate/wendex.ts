/** The economy function of an AC system. Its row is that of the system, under another address. */

import { kind } from '../control/kind';
import { agrees } from '../control/questions';
import type { Changeable } from '../data';
import { acSystem, type Row } from '../protocol';
import { about, navigation } from '../state/navigation';
import { turnACUnitOn, wantsACUnitOn } from './acUnit';
import { acUnitRefusal } from './systemLock';
import { wendexSettings } from './wendexSettings';

export function isWendexOn(row: Row): boolean {
  const { power, wendex } = acSystem.read(row);
  return power && wendex === 'WendexOn';
}

async function offerSettings(row: Row) {
  if (await agrees('Wendex is Disabled', 'Would you like to go to settings?')) {
    navigation.navigate('LifeSetting', about(row));
  }
}

/** Switches the economy air, which works only while the AC system runs, and when its settings allow it. */
export async function toggleWendex(control: Changeable) {
  const { row, change } = control;
  const { power, wendex } = acSystem.read(row);
  const isEnabled = wendex === 'WendexOn' || wendex === 'WendexOff';
  if (power && !isEnabled) return offerSettings(row);
  if (!power && !(await wantsACUnitOn(row))) return;

  if (!power) turnACUnitOn(control);
  const value = isWendexOn(row) ? 'WendexOff' : 'WendexOn';
  if (!isEnabled || wendex === value) return;
  change(acSystem.command('toggleAirconWendexOnOff', row, value), { field: acSystem.at.wendex, value });
}

export const wendexKind = kind({
  types: ['Wendex'],
  category: 'Airconditioning',
  title: 'Wendex',
  name: () => 'Wendex',
  isOn: isWendexOn,
  refusal: acUnitRefusal,
  toggle: toggleWendex,
  settings: () => wendexSettings,
});

import { type Changeable, genToggleACUnitPower } from '../data';
import type { Row } from '../native';
import { acSystem, zone } from '../protocol';
import { ask } from '../widgets/alert';

export const isACUnitOn = (row: Row): boolean => acSystem.read(row).power;

export const toggleACUnit = ({ row, change }: Changeable) => change(genToggleACUnitPower(row));

/** Asked when something is wanted of a part of an AC system that is off. */
export async function wantsACUnitOn(): Promise<boolean> {
  const answer = await ask('AC Unit is OFF', ['Yes', 'Cancel'], {
    message: 'Would you like to turn AC Unit ON?',
    dismissable: true,
  });
  return answer === 'Yes';
}

/** For a zone or another part of the system: its own row tells that the unit runs. */
export const turnACUnitOn = ({ row, change }: Changeable) =>
  change(acSystem.command('toggleAirconPower', row, true), { field: zone.at.Mode, operator: '!=', value: 'Off' });

import { kind } from '../control/kind';
import { type Changeable, genToggleVrfUnitPower } from '../data';
import { type Row, vrfUnit } from '../protocol';
import { lockedWithUnit } from './systemLock';
import { vrfUnitSettings } from './unitSettings';

const isVrfUnitOn = (row: Row): boolean => vrfUnit.read(row).On;

/** Why the unit isn't well, in words; undefined when it is. */
export function vrfUnitFault(row: Row): string | undefined {
  const { status, unitModel, linkHost, linkModule, linkIndoor } = vrfUnit.read(row);
  if (!linkHost || !linkModule || !linkIndoor) return 'No Comms';
  if (status !== '' && !status.includes('OK')) return `Fault ${status.trim()}`;
  return unitModel === 'Unknown' ? 'Unknown Unit' : undefined;
}

export const isVrfUnitHealthy = (row: Row): boolean => vrfUnitFault(row) === undefined;

export const toggleVrfUnit = ({ row, change }: Changeable) => change(genToggleVrfUnitPower(row));

/** The swings that a person may choose, by those that the unit is set up for; none at all: no choice. */
const swings: Readonly<Record<number, readonly number[] | undefined>> = { 1: [0, 1], 2: [0, 2], 3: [0, 1, 2, 3] };

export const vrfSwings = (row: Row): readonly number[] => swings[vrfUnit.read(row).swingModes ?? 0] ?? [];

/** Some units have limits of their own. */
export function vrfSetpointRange(row: Row) {
  const [max = 30, min = 15] = vrfUnit.read(row).setpointLimits;
  return { min, max };
}

export const vrfUnitKind = kind({
  types: ['VRFFCU'],
  category: 'Airconditioning',
  ...lockedWithUnit,
  title: 'AC Unit Control',
  word: 'FCU',
  isOn: isVrfUnitOn,
  toggle: toggleVrfUnit,
  settings: () => vrfUnitSettings,
});

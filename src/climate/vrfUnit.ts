import { type Changeable, genToggleVrfUnitPower } from '../data';
import type { Row } from '../native';
import { vrfUnit } from '../protocol';

export const isVrfUnitOn = (row: Row): boolean => vrfUnit.read(row).On;

/** Nothing reports a fault, and all links from the hub to the unit stand. */
export function isVrfUnitHealthy(row: Row): boolean {
  const { status, unitModel, linkHost, linkModule, linkIndoor } = vrfUnit.read(row);
  return (status === '' || status.includes('OK')) && unitModel !== 'Unknown' && linkHost && linkModule && linkIndoor;
}

export const toggleVrfUnit = ({ row, change }: Changeable) => change(genToggleVrfUnitPower(row));

/** The swings that a person may choose, by those that the unit is set up for; none at all: no choice. */
const swings: Readonly<Record<number, readonly number[] | undefined>> = { 1: [0, 1], 2: [0, 2], 3: [0, 1, 2, 3] };

export const vrfSwings = (row: Row): readonly number[] => swings[vrfUnit.read(row).swingModes ?? 0] ?? [];

export function vrfSetpointRange(row: Row) {
  const [max = 30, min = 15] = vrfUnit.read(row).setpointLimits;
  return { min, max };
}

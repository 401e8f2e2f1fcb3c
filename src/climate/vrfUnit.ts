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

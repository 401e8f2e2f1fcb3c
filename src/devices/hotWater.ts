import type { Changeable } from '../data';
import type { Row } from '../native';
import { hotWater } from '../protocol';

export const isHeaterOn = (row: Row): boolean => hotWater.read(row).On;
export const heaterAnswers = (row: Row): boolean => hotWater.read(row).Pwr;

/** It heats either for the kitchen or for a bath, each to a setpoint of its own. */
export const heatsForKitchen = (row: Row): boolean => hotWater.read(row).SetM;

export function waterSetpoint(row: Row): number | undefined {
  const { BSet, KSet } = hotWater.read(row);
  return heatsForKitchen(row) ? KSet : BSet;
}

export const toggleHeater = ({ row, change }: Changeable) =>
  change(hotWater.command('toggleHotWaterHeaterPower', row, !isHeaterOn(row)));

export const toggleSetpointMode = ({ row, change }: Changeable) =>
  change(hotWater.command('toggleHotWaterHeaterSetpointMode', row, !heatsForKitchen(row)));

import { type Changeable, genToggleSplitUnitPower } from '../data';
import type { Row } from '../native';
import { splitUnit } from '../protocol';

export const isSplitUnitOn = (row: Row): boolean => splitUnit.read(row).On;

export const toggleSplitUnit = ({ row, change }: Changeable) => change(genToggleSplitUnitPower(row));

/** Undefined while the unit doesn't answer. */
export function splitTemperature(row: Row): number | undefined {
  const { Temp, tempValid } = splitUnit.read(row);
  return tempValid && Temp ? Temp : undefined;
}

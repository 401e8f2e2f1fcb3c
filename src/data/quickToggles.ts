/** Commands that turn a system's state over, from the row that shows it: `change(genToggleACUnitPower(row))`. */
import { acSystem, type Call, type Row, splitUnit, vrfUnit } from '../protocol';

export const genToggleACUnitPower = (row: Row): Call =>
  acSystem.command('toggleAirconPower', row, !acSystem.read(row).power);

export const genToggleWendex = (row: Row): Call =>
  acSystem.command('toggleAirconWendexOnOff', row, acSystem.read(row).wendex === 'WendexOn' ? 'WendexOff' : 'WendexOn');

export const genToggleSplitUnitPower = (row: Row): Call =>
  splitUnit.command('toggleSplitUnitPower', row, !splitUnit.read(row).On);

export const genToggleVrfUnitPower = (row: Row): Call =>
  vrfUnit.command('toggleVrfUnitPower', row, !vrfUnit.read(row).On);

/** Hot-water heaters. They heat either for the kitchen or for a bath, each to a setpoint of its own, and can fill the bath. */

import { kind } from '../control/kind';
import { agrees } from '../control/questions';
import type { Changeable } from '../data';
import { hotWater, type Row } from '../protocol';
import { clamp } from '../values/numbers';
import { hotWaterSettings } from './hotWaterSettings';

export const isHeaterOn = (row: Row): boolean => hotWater.read(row).On;
const heaterAnswers = (row: Row): boolean => hotWater.read(row).Pwr;
export const heatsForKitchen = (row: Row): boolean => hotWater.read(row).SetM;

/** Degrees. */
export const waterRange = (row: Row) => ({ min: 37, max: heatsForKitchen(row) ? 65 : 50 });

/** The setpoint of what it heats for at present. */
export function waterSetpoint(row: Row): number | undefined {
  const { BSet, KSet } = hotWater.read(row);
  const { min, max } = waterRange(row);
  const setpoint = heatsForKitchen(row) ? KSet : BSet;
  return setpoint && clamp(setpoint, min, max);
}

/** Litres. */
const smallest = 30;
const largest = 600;
const volumes = [smallest, 60, 100, 120, 140, 160, 180, 200, 220, 240, 260, 280, 300, 350, 400, largest];

export function bathVolume(row: Row): number | undefined {
  const { BVol } = hotWater.read(row);
  return BVol && clamp(BVol, smallest, largest);
}

/** The next volume that is offered, from any other. */
export const nextVolume = (litres: number, way: 1 | -1): number =>
  way > 0
    ? (volumes.find((volume) => volume > litres) ?? largest)
    : (volumes.findLast((volume) => volume < litres) ?? smallest);

/** Litres in the bath so far; undefined while none is being filled. */
export function filledSoFar(row: Row): number | undefined {
  const { BthF, ActV = 0 } = hotWater.read(row);
  return BthF ? ActV : undefined;
}

const toggleHeater = ({ row, change }: Changeable) =>
  change(hotWater.command('toggleHotWaterHeaterPower', row, !isHeaterOn(row)));

export const toggleSetpointMode = ({ row, change }: Changeable) =>
  change(hotWater.command('toggleHotWaterHeaterSetpointMode', row, !heatsForKitchen(row)));

/** For what only a heater that is on can do: resolves to whether it is now being switched on. */
export async function askToTurnOnHotWater(control: Changeable): Promise<boolean> {
  const isWanted = await agrees('Hotwater heater is OFF', 'Would you like to turn it ON?');
  if (isWanted) toggleHeater(control);
  return isWanted;
}

export const hotWaterKind = kind({
  types: ['HOTWATERHEATER'],
  category: 'HotWater',
  title: 'Hot Water',
  word: 'HotWater',
  isOn: isHeaterOn,
  toggle: toggleHeater,
  answers: heaterAnswers,
  settings: () => hotWaterSettings,
});

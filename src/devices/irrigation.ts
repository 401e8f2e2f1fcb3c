/** Irrigation controllers and their stations. */

import { kind } from '../control/kind';
import { agrees, ask } from '../control/questions';
import { type Changeable, dropOthers, isBegun, loadCompRow } from '../data';
import { irrigationSystem, program, type Row, station } from '../protocol';
import { rainWaits } from '../protocol/words/rainWaits';
import { irrigationSettings, stationSettings } from './irrigationSettings';
import { irrigationFault, isStationUsed, runsByHand, stationFault } from './irrigationStation';

export const isIrrigationOn = (row: Row): boolean => irrigationSystem.read(row).Enable;
export const isWatering = (row: Row): boolean => (irrigationSystem.read(row).CurrentProgram ?? 0) < 9;

export const toggleIrrigation = ({ row, change }: Changeable) =>
  change(irrigationSystem.command('toggleReticSysEnabled', row, !isIrrigationOn(row)));

export const isTesting = (row: Row): boolean => irrigationSystem.read(row).TestMode === 'Testing';

/** How much longer or shorter all stations run than their programs say: "+10%". */
export function waterRatio(row: Row): string {
  const { Ratio } = irrigationSystem.read(row);
  return Ratio === undefined ? '–' : irrigationSystem.fields.Ratio[1].write(Ratio);
}

/** Each station waters for a moment, one after the other. */
export const toggleTestRun = ({ row, change }: Changeable) =>
  change(irrigationSystem.command('toggleReticSysTest', row, isTesting(row) ? 'Test' : 'Testing'));

/** The address of the controller that a station belongs to. */
export const gardenOf = ([uid = '']: Row): Row => [uid, irrigationSystem.group, '0'];

/** Has a station run by hand, or by its programs again. A program that runs would be stopped by it. */
export async function toggleManualRun({ row, change }: Changeable) {
  if (!isStationUsed(row)) return void ask('Station is disabled');
  const { Mode, running = 0 } = station.read(row);
  const garden = (await loadCompRow(gardenOf(row))) ?? [];
  const programs = [row[0] ?? '', program.group];
  // What runs by hand since has ended it.
  const hasBegun = isBegun(programs, program.at.running, '1') && !isBegun(row, station.at.Mode, '1');
  // Some hubs only tell it of the stations that the program waters, and late.
  const isProgramRunning = hasBegun || (running < 0 && running > -10) || isWatering(garden);
  if (isProgramRunning && !(await agrees('A Program Is Running', 'Would you like to stop the program and proceed?')))
    return;
  dropOthers(programs, program.at.running, '1');
  if (Mode !== 1) dropOthers(row, station.at.Mode, '1');
  change(station.command('setReticStationMode', row, Mode === 1 ? 0 : 1));
}

/** The next of the days for which rain makes watering needless. */
export function nextRainWait(row: Row, way: 1 | -1): (typeof rainWaits)[number] {
  const place = rainWaits.indexOf(irrigationSystem.read(row).RainWait ?? 'Fine');
  return rainWaits[(place + way + rainWaits.length) % rainWaits.length] ?? 'Fine';
}

/** When the wait for the rain ends, in Unix seconds; 0 while there is none. */
export function heldUntil(row: Row, now = new Date()): number {
  const days = rainWaits.indexOf(irrigationSystem.read(row).RainWait ?? 'Fine');
  return days > 0 ? new Date(now.getFullYear(), now.getMonth(), now.getDate() + days).getTime() / 1000 : 0;
}

export const irrigationKind = kind({
  types: ['Irrigation'],
  category: 'Irrigation',
  isSystem: true,
  title: 'Irrigation Control',
  word: 'Irrigation',
  isOn: isIrrigationOn,
  toggle: toggleIrrigation,
  answers: (row) => irrigationFault(row) === '',
  fault: (row) => `Error Code: ${irrigationFault(row)}`,
  settings: () => irrigationSettings,
});

export const stationKind = kind({
  types: ['STATION'],
  category: 'Irrigation',
  title: 'Sprinkler',
  word: 'Sprinkler',
  isOn: runsByHand,
  toggle: toggleManualRun,
  answers: (row) => stationFault(row) === '',
  fault: (row) => `Error Code: ${stationFault(row)}`,
  settings: () => stationSettings,
});

/** Irrigation controllers and their stations. */

import { kind } from '../control/kind';
import type { Changeable } from '../data';
import { irrigationSystem, type Row, station } from '../protocol';
import { irrigationSettings, stationSettings } from './irrigationSettings';

export const isIrrigationOn = (row: Row): boolean => irrigationSystem.read(row).Enable;
export const isWatering = (row: Row): boolean => (irrigationSystem.read(row).CurrentProgram ?? 0) < 9;

export const toggleIrrigation = ({ row, change }: Changeable) =>
  change(irrigationSystem.command('toggleReticSysEnabled', row, !isIrrigationOn(row)));

export const runsByHand = (row: Row): boolean => station.read(row).Mode === 1;

/** A disabled station stays as it is. */
export function toggleManualRun({ row, change }: Changeable) {
  const { Mode } = station.read(row);
  if (Mode === 0 || Mode === 1) change(station.command('setReticStationMode', row, 1 - Mode));
}

export const irrigationKind = kind({
  types: ['Irrigation'],
  category: 'Irrigation',
  isSystem: true,
  title: 'Irrigation Control',
  word: 'Irrigation',
  isOn: isIrrigationOn,
  toggle: toggleIrrigation,
  answers: (row) => irrigationSystem.read(row).fault === '0',
  settings: irrigationSettings,
});

export const stationKind = kind({
  types: ['STATION'],
  category: 'Irrigation',
  title: 'Sprinkler',
  word: 'Sprinkler',
  isOn: runsByHand,
  toggle: toggleManualRun,
  answers: (row) => !station.read(row).Error,
  settings: stationSettings,
});

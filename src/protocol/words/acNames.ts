/**
 * Power, modes, fan speeds and sleep timers of AC systems and units: rows and commands carry the names,
 * favourites, scenes and recipes the codes.
 */
import { oneOf } from '../codecs';

type Reverse<M extends Readonly<Record<number, string>>> = { readonly [Name in M[keyof M] & string]: string };

const reverse = <const M extends Readonly<Record<number, string>>>(names: M) =>
  Object.fromEntries(Object.entries(names).map(([code, name]) => [name, code])) as Reverse<M>;

export const acunitModeMap = {
  0: 'NotSet',
  1: 'Cool',
  2: 'Heat',
  3: 'Vent',
  4: 'Dry',
  5: 'Auto',
  6: 'Exhaust',
  7: 'Pump',
} as const;
export const acunitModeIntMap = reverse(acunitModeMap);

export const acunitFanMap = {
  0: 'NotSet',
  1: 'Low',
  2: 'Medium',
  3: 'High',
  4: 'Auto',
  5: 'Boost',
  6: 'Quiet',
  7: 'Turbo',
  99: 'NonGasHeat',
} as const;
export const acunitFanIntMap = reverse(acunitFanMap);

/** The names of sleep timers by their minutes; "Sleep" is no timer. */
export const acunitSleepTimerMap = {
  0: 'Sleep',
  30: '0.5 h',
  60: '1 h',
  120: '2 h',
  240: '4 h',
  360: '6 h',
  480: '8 h',
  720: '12 h',
} as const;
export const acunitSleepTimerIntMap = reverse(acunitSleepTimerMap);

export type AcMode = keyof typeof acunitModeIntMap;
export type AcFanSpeed = keyof typeof acunitFanIntMap;
export type AcSleepTimer = keyof typeof acunitSleepTimerIntMap;

export const acMode = oneOf(...Object.values(acunitModeMap));
export const acFanSpeed = oneOf(...Object.values(acunitFanMap));
export const acSleepTimer = oneOf(...Object.values(acunitSleepTimerMap));
export const acFanType = oneOf('2-speed', '3-speed', 'var-speed', '4-speed', 'disabled');

/** The `cpuType` of a system that stands for VRF units. */
export const VirtualVRFCpuTyp = '873';

/** An evaporative one: it has modes, speeds and settings of its own. */
export const isCooler = ({ cpuType }: { cpuType?: string }): boolean => cpuType === '2';

/** The `gasHeatType` of universal controllers that only bring in fresh air: there is no mode to set. */
export const VENTILATION = 11;
export const isVentilation = ({ unitBrand, gasHeatType }: { unitBrand: string; gasHeatType?: number }): boolean =>
  unitBrand === 'Gas Heat' && gasHeatType === VENTILATION;

/** A mode as people call it: units of one brand have two ways of heating under the names of two fan modes. */
export function getACUnitModeNameWithUnitBrand(mode: string, unitbrand?: string): string {
  if (unitbrand !== 'Brivis') return mode;
  return { Exhaust: 'Gas Heat', Pump: 'Elec Heat' }[mode] ?? mode;
}

import { tell } from '../control/infoMessage';
import { kind } from '../control/kind';
import { agrees } from '../control/questions';
import { type Changeable, genToggleACUnitPower, loadCompRow } from '../data';
import { acSystem, type Row, zone } from '../protocol';
import { isCooler, isVentilation } from '../protocol/words/acNames';
import { isRestarting } from './acUnitFault';
import { acUnitSettings } from './acUnitSettings';
import { useFollowingSystem } from './controlZone';
import { acUnitOf, acUnitRefusal } from './systemLock';

export const isACUnitOn = (row: Row): boolean => acSystem.read(row).power;

export const toggleACUnit = ({ row, change }: Changeable) => change(genToggleACUnitPower(row));

/** Hubs only tell whether it is on: it's there where the field is. Coolers keep their fan speed in that place. */
export const hasPurifier = (row: Row): boolean =>
  !isCooler(acSystem.read(row)) && /^[01]$/.test(row[acSystem.at.airPurifier] ?? '');

/** Asked when something is wanted of a unit that is off. "No" is for what is done all the same. */
export const wantsUnitOn = (otherwise?: 'No') =>
  agrees('AC Unit is OFF', 'Would you like to turn AC Unit ON?', otherwise);

/** Asks before a part of an AC system that is off is switched on. Nobody is asked whether to do what may not be done. */
export async function wantsACUnitOn(row: Row, otherwise?: 'No'): Promise<boolean> {
  const reason = acUnitRefusal(await loadCompRow(acUnitOf(row)));
  if (reason) tell(reason);
  return !reason && wantsUnitOn(otherwise);
}

/** For a zone or another part of the system: its own row tells that the unit runs. */
export const turnACUnitOn = ({ row, change }: Changeable) =>
  change(acSystem.command('toggleAirconPower', row, true), { field: zone.at.Mode, operator: '!=', value: 'Off' });

/** The economy lock can only narrow the range. Its limits count in whole degrees. */
export function setpointRange(row: Row) {
  const { ecoLock, EcoMin = 0, EcoMax = 30 } = acSystem.read(row);
  if (!ecoLock) return { min: 15, max: 30 };
  return { min: Math.max(15, Math.floor(EcoMin)), max: Math.min(30, Math.floor(EcoMax)) };
}

const REMOTE_SWITCH = 10;

/** Some universal controllers only move air: there is no temperature and no mode to set. */
export function isOnlyFan(row: Row): boolean {
  const unit = acSystem.read(row);
  return isVentilation(unit) || (unit.unitBrand === 'Gas Heat' && unit.gasHeatType === REMOTE_SWITCH);
}

/** What it is to reach: ventilation has nothing, whatever its row says. */
export const wantedOf = (row: Row): number | undefined => (isOnlyFan(row) ? undefined : acSystem.read(row).setpoint);

/** What the controller drives; more exact than "AC Unit Control" where the model tells. */
function unitTitle(row: Row): string {
  const unit = acSystem.read(row);
  if (isCooler(unit)) return 'Evaporation AC';
  if (isVentilation(unit)) return 'Ventilation';
  return unit.unitBrand === 'Gas Heat' ? 'Universal Controller' : 'AC Unit Control';
}

export const acUnitKind = kind({
  types: ['Aircon'],
  category: 'Airconditioning',
  isSystem: true,
  isListed: (row) => !isRestarting(row),
  title: unitTitle,
  word: 'AC Unit',
  isOn: isACUnitOn,
  useShown: useFollowingSystem,
  refusal: acUnitRefusal,
  toggle: toggleACUnit,
  answers: (row) => acSystem.read(row).CpuComm !== '0',
  settings: () => acUnitSettings,
});

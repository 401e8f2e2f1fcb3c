/** What hubs tell of an AC or irrigation system only among their settings, or surely only there. */
import { acSystem, irrigationSystem, settingsAc, settingsSystem } from './families';
import type { Row } from './family';

/** A field may be put together from several. */
type Places = readonly (readonly [to: number, ...from: number[]])[];

/**
 * `ac` and `irrigation` give column numbers in a system's own row, `acTold` and `told` those in
 * its settings row.
 */
const { at: ac } = acSystem;
const { at: acTold } = settingsAc;
const { at: irrigation } = irrigationSystem;
const { at: told } = settingsSystem;

const kindOf = (group = '', type = '') => `${group} ${type}`;

/**
 * In an entry the first column is filled from the others, joined in this order: ownMode "1" and
 * extMode "0" make permMode "10".
 */
const places: Readonly<Record<string, Places>> = {
  [kindOf(acSystem.group, acSystem.types[0])]: [
    [ac.airflowLock, acTold.airflowLock],
    [ac.airflowMinLock, acTold.airflowMinLock],
    [ac.scrooge, acTold.scrooge],
    [ac.hideActTemp, acTold.hideActTemp],
    [ac.wiredLed, acTold.wiredLed],
    [ac.DamperTiming, acTold.damperTiming],
    [ac.reverseDamper, acTold.reverseDamper],
    [ac.openWhenOff, acTold.openWhenOff],
    [ac.unitAutoOff, acTold.unitAutoOff],
    [ac.AutoDeadBand, acTold.autoDeadBand],
    [ac.FanCapacity, acTold.unitAirflow],
    [ac.permOnOff, acTold.ownOnOff, acTold.extOnOff],
    [ac.permMode, acTold.ownMode, acTold.extMode],
    [ac.permFan, acTold.ownFan, acTold.extFan],
    [ac.permSetpoint, acTold.ownSetpoint, acTold.extSetpoint],
    [ac.showActTemps, acTold.showActTemps],
    [ac.lockZoneNames, acTold.lockZoneNames],
  ],
  [kindOf(irrigationSystem.group, irrigationSystem.types[0])]: [
    [irrigation.SoakTime, told.soakPauseOrFactor],
    [irrigation.SoakPeriods, told.soakRepeatsOrCost],
    [irrigation.TestTime, told.testRunOrEmission],
    [irrigation.ManualTime, told.manualRunOrEnabled],
    [irrigation.IgnoreLowCurrent, told.ignoreLowCurrent],
  ],
};

/**
 * The group stands in column 1 and the type in column 6; both must match an entry.
 */
const placesOf = ([, group, , , , , type]: Row) => places[kindOf(group, type)];

export const hasSettings = (row: Row): boolean => placesOf(row) !== undefined;

/** The system's row with them. `settings` are those of all hubs. */
export function withSettings(row: Row, settings: readonly Row[]): Row {
  // One uid can have several systems, so the group must match too.
  const own = settings.find(([uid, sub]) => uid === row[0] && sub === row[1]);
  if (!own) return row;
  const whole = [...row];
  // Overwrites what the row had, with an empty text where the settings lack the field.
  for (const [to, ...from] of placesOf(row) ?? []) whole[to] = from.map((field) => own[field] ?? '').join('');
  // Writing past the row's end leaves holes. Array.from visits these too, where `map` would skip
  // them, so that every column holds a text.
  return Array.from(whole, (field) => field ?? '');
}
